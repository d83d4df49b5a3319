/*
 * Keeps the state of the monster puzzle while the arrows do the moving. An arrow hands its shift
 * to Begin, and the shift ends in CheckWin, which frees the board or reports the win.
 */
#include "levels/913/MPM_L13_P1_Manager.h"

#include "engine/Class.h"
#include "levels/913/MPM_L13_P1_MonsterIndex.h"

COMPONENT(QM_Common::QM_Level_913::MPM_L13_P1_Manager)

namespace QM_Common::QM_Level_913 {

void MPM_L13_P1_Manager::Begin(engine::Tween shift) {
  IsMoving = true;
  running = std::move(shift);
}
void MPM_L13_P1_Manager::Stop() {
  // The shift is killed before pieces are placed anew, or it would go on moving them.
  running.Kill();
  IsMoving = false;
}

void MPM_L13_P1_Manager::CheckWin() {
  IsMoving = false;
  // Only rows are compared, so monsters of one kind may stand in any order within theirs.
  for (const Ref<MPM_L13_P1_MonsterIndex>& monster : monsters)
    if (monster->CurrentRowIndex != monster->WinIndex) return;
  PuzzleCompletion();
}
void MPM_L13_P1_Manager::PuzzleCompletion() {
  // Set again after CheckWin cleared it, so the solved board stays shut.
  IsMoving = true;
  CanPlay = false;
  WinPanel->Activate(true);
  End(puzzleManager, {SaveData, 1});
}

void MPM_L13_P1_Manager::ResetPuzzle() {
  Stop();
  CanPlay = true;
  // Monster i goes to window i, so points must be at least as long as monsters.
  for (int i = 0; i < monsters.Count(); ++i) monsters[i]->ResetPieces(*points[i]);
  WinPanel->Activate(false);
  BeginAgain();
}

void MPM_L13_P1_Manager::SkipPuzzle() {
  Stop();
  for (int i = 0; i < winMonsters.Count(); ++i) winMonsters[i]->WinPieces(*points[i]);
  PuzzleCompletion();
}

}  // namespace QM_Common::QM_Level_913
