/*
 * Turns the level number from the host's record into a level in play: one index picks both the
 * number on show, which counts from one, and the entry handed to the ball manager. The first frame
 * and each move onward end in the same Play.
 */
#include "minigames/shooters/4/LevelManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "minigames/shooters/CannonController.h"

COMPONENT(QM_Common::QM_Extra_4::LevelManager)

namespace QM_Common::QM_Extra_4 {

void LevelManager::OnFirstFrame() {
  levelIndex = earnedPuzzleManager->GetLevelBelow(levels.Count());
  Play();
}

void LevelManager::Play() {
  currentLevelNumText->Write(engine::ToText(levelIndex + 1));
  ballManager->Play(levels.Share(levelIndex));
}

void LevelManager::LoadNextLevel() {
  levelIndex = earnedPuzzleManager->SaveLevelAfter(levelIndex, levels.Count());
  Play();
}

engine::Routine LevelManager::SkipBalls() {
  if (!ballManager->IsReady()) co_return;
  // Keeps the holder from shooting during the half second before the next level loads.
  ballManager->cannonController->isPlayable = false;
  ballManager->StopRoutines();  // one may be about to look at what the last ball has hit
  ballManager->Clear();
  co_await engine::Seconds(0.5f);
  LoadNextLevel();
}

}  // namespace QM_Common::QM_Extra_4
