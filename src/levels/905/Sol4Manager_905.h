#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_905 {

class Sol4Point905;

// The torn photograph: two pieces that are picked exchange their places, until each lies on its own.
class Sol4Manager_905 : public Board {
 public:
  Ref<SolvingManager> solvingManager;  // its sounds: 1 a piece is touched, 2 two exchange their places
  bool Can_Paly = true;
  List<Ref<Sol4Point905>> g_gameobj;
  float lerpDuration = 0.4f;  // of an exchange

  void m_OnClicked(Sol4Point905& piece);
  void m_ResetAllObjects();
  void m_Skip();
  void mCanplay(bool lcanplay) { Can_Paly = lcanplay; }

  void OnEnabled() override { m_ResetAllObjects(); }

  FIELDS(solvingManager, Can_Paly, g_gameobj, lerpDuration)
  OPERATIONS(m_ResetAllObjects, m_Skip, mCanplay)

 private:
  void m_start_swapping(Ref<Sol4Point905> one, Ref<Sol4Point905> other);
  void m_check_location();
  PickTwo picked;
};

}  // namespace QM_Common::QM_Level_905
