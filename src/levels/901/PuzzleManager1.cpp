/*
 * Runs the drone puzzle in three stages, which need 4, 1 and 2 landed pieces. Dragable raises
 * processCount and calls WinCheck, which starts the clip leading to the next stage or ends the
 * puzzle. IsMoving stays set from Begin until FoldEnd or PlugInsertEnd swaps the stage objects.
 */
#include "levels/901/PuzzleManager1.h"

#include "engine/Animator.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Pointer.h"
#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/901/Dragable.h"

COMPONENT(QM_Common::QM_Level_901::PuzzleManager1)

namespace QM_Common::QM_Level_901 {

// Half-built work is not kept: each time the puzzle is enabled, it starts from the first stage.
void PuzzleManager1::OnEnabled() { Restart(); }

void PuzzleManager1::Restart() {
  animator->SetSpeed(0);
  animator->Play("rst", 1);
  processCount = 0;
  CanPlay = true;
  IsMoving = false;
  BeginAgain();
  stage = 1;
  // Covers the pieces of all stages, even those not reached; a piece not yet created ignores the
  // call.
  for (const auto* pieces : {&stage1Dragables, &stage2Dragables, &stage3Dragables})
    for (const Ref<Dragable>& piece : *pieces) piece->Restart();
  for (const auto& shown : {animation1Draagbles, animation2Draables, stage1}) shown->Activate(true);
  for (const auto& hidden : {animationWings, animationDrive, stage2, stage3}) hidden->Activate(false);
  animator->SetSpeed(1);
}

void PuzzleManager1::SetCanPlay(bool state) {
  CanPlay = state;
  // A clip that is under way stops too, and goes on from there when play is allowed again.
  animator->SetSpeed(state ? 1 : 0);
}

void PuzzleManager1::WinCheck() {
  if (stage == 1 && processCount == 4) {
    Begin(2, animationWings, animation1Draagbles, "Folde");
  } else if (stage == 2 && processCount == 1) {
    Begin(3, animationDrive, animation2Draables, "plug insert");
  } else if (stage == 3 && processCount == 2) {
    Skip();
  }
}
void PuzzleManager1::Begin(int nextStage, const Ref<Object>& moving, const Ref<Object>& replaced, const char* clip) {
  IsMoving = true;
  stage = nextStage;
  // The count is per stage: after the fourth piece it returns to 0, so the next single piece
  // completes stage 2.
  processCount = 0;
  moving->Activate(true);
  replaced->Activate(false);
  animator->Play(clip);
}
void PuzzleManager1::FoldEnd() {
  stage1->Activate(false);
  stage2->Activate(true);
  IsMoving = false;
}
void PuzzleManager1::PlugInsertEnd() {
  stage2->Activate(false);
  stage3->Activate(true);
  IsMoving = false;
}

// Solving the last stage ends here as well, so skipping and winning leave the same marker for
// LevelManager_901::Replay.
void PuzzleManager1::Skip() { End(puzzleManager, {"PuzzleManager", 1}); }

engine::Vector3 PuzzleManager1::GetMouseWorldPosition() const {
  const engine::Vector3 at = _camera->ScreenToWorld(engine::Pointer::At());
  // A z of 0 lets the piece's offset alone decide its depth.
  return {at.x, at.y, 0};
}

}  // namespace QM_Common::QM_Level_901
