#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_905 {

class Pointmove_905;

// The clock of the ticket desk: its hand is pushed from point to point, and must leave each as often as the point says.
class Movements_905 : public Board {
 public:
  bool isMoving = false;  // or won, or paused: swipes wait
  List<Ref<Pointmove_905>> allPointmove_905;
  Ref<Object> handObj, strtobj, endObj;  // the hand is the only child of the point on which it stands
  Ref<AudioManager> audioManager;        // 1 it moves
  Ref<SolvingManager> solvingManager;

  void GetObj(Object& strt, const Ref<Object>& end);
  void SwapSolvingReset();
  void SwapSolvingSkip();
  void m_CanPlay(bool canplay) { isMoving = canplay || move.IsRunning(); }

  void OnEnabled() override { SwapSolvingReset(); }

  FIELDS(allPointmove_905, handObj, strtobj, endObj, audioManager, solvingManager)
  OPTIONAL(audioManager)
  OPERATIONS(SwapSolvingReset, SwapSolvingSkip, m_CanPlay)

 private:
  void Arrive(const Ref<Object>& point);
  void SwapSolvingWin();
  void Win();
  void Put(const Ref<Object>& point);
  engine::Tween move;
};

}  // namespace QM_Common::QM_Level_905
