#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_904 {

class LeafClick;

// The wet leaves in the rail of the sliding door: they are taken away in pairs. A wrong pair comes back.
class CS1Manager : public Board {
 public:
  bool canPlay = false;
  List<Ref<LeafClick>> leaves;
  Ref<SolvingManager> solvingManager;
  Ref<AudioManager> audiomanager;  // 0 a leaf is picked

  void Pick(LeafClick& leaf);
  void CheckWin();
  void CanPlay(bool state) { canPlay = state; }
  void ResetGame();
  void Skip();

  void OnDisabled() override { ResetGame(); }

  FIELDS(canPlay, leaves, solvingManager, audiomanager)
  OPTIONAL(audiomanager)
  OPERATIONS(CanPlay, ResetGame, Skip)

 private:
  // Without one of them, each later leaf would be tried with a wrong one.
  int MostWaiting() const override { return leaves.Count(); }
  engine::Routine TakeAway(Ref<LeafClick> leaf);
  engine::Routine BringBack(Ref<LeafClick> current, Ref<LeafClick> previous);
  Ref<LeafClick> firstSelected;  // the half of a pair, already gone
  engine::RoutineHandle turn;    // a leaf that comes or goes: meanwhile the next one waits
};

}  // namespace QM_Common::QM_Level_904
