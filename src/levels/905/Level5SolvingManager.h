#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::Qm_Level905::SwapSolving {

// A plank with the places at its two ends, and the stones that belong there.
struct GemObj {
  Ref<Object> Parent1, Parent2, Child1, Child2;
  Ref<Object> plank, plank2;  // as it lies there, and pushed aside
  FIELDS(Parent1, Parent2, Child1, Child2, plank, plank2)
};

// The floor below the chandelier: two stones that are picked exchange their places. A plank with one right stone tilts,
// one with two slides aside.
class Level5SolvingManager : public Board {
 public:
  bool isMoving = false;  // or won, or paused: picks wait
  float MoveSpeed = 5;    // of stones in world units a second, of tilting planks in degrees
  List<GemObj> GemObjects;
  List<Ref<Object>> ResetPanelStrtPoints, ResetPanel, SkipPanel;  // where planks begin, the planks, pushed aside
  List<Ref<Object>> strtPoints, strtObjects;                      // the places, and the stones that begin there
  Ref<SolvingManager> solvingManager;                             // its sounds: 1 stones exchange, 2 a plank moves

  void GetObj(Object& place);
  void ResetFun();
  void SkipFun();
  void canplay(bool L_canplay) { isMoving = L_canplay || turn.IsRunning(); }

  void OnEnabled() override { Begin(); }

  FIELDS(MoveSpeed, GemObjects, ResetPanelStrtPoints, ResetPanel, SkipPanel, strtPoints, strtObjects, solvingManager)
  OPERATIONS(ResetFun, SkipFun, canplay)

 private:
  void Begin();
  engine::Routine Exchange(Ref<Object> one, Ref<Object> other);
  engine::Routine CheckPlank();
  engine::Routine RotatePlank(Ref<Object> plank, float degrees);
  engine::Routine MovePlank(Ref<Object> from, Ref<Object> to);
  bool IsSolved() const;
  void WinFun();
  void Win();
  PickTwo picked{PickTwo::Mark::Ring};
  engine::RoutineHandle turn;  // an exchange, and what the planks do afterwards
};

}  // namespace QM_Common::Qm_Level905::SwapSolving
