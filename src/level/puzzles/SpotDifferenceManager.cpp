/*
 * Plays a search for differences against a timer. Opening resets the board and starts the timer,
 * each spot found fills the bar, and the last one saves the level's name and closes the game a
 * second later. If the time runs out, the lose canvas shows until a restart. Restarts are delayed
 * calls, so closing has to cancel them along with the timer.
 */
#include "level/puzzles/SpotDifferenceManager.h"

#include "level/puzzles/SpotDifferenceTimer.h"

#include <algorithm>

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Sparkle.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::SpotDifferenceManager)

namespace QM_Common {

void SpotDifferenceManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  SaveManager::LoadSpotDifferenceData(BaseLevelManager->GetFolderName());
  // Must follow the loading above, as it looks the level up in the data just read.
  IsCompleted = SaveManager::LevelSpotDifference.JSONSpotDifference.Has(BaseLevelManager->CurrentLevelName);
  for (const Ref<engine::Button>& spot : SpotButtons)
    spot->click.Add(this, [this, spot] { OnDifferenceSpotted(spot); });
  Bind(this, BackButton, &SpotDifferenceManager::OnClickBackButton);
  Bind(this, ResetButton, &SpotDifferenceManager::OnClickResetButton);
}
void SpotDifferenceManager::SpotDifferenceOpen() {
  if (IsCompleted) return;
  SetShown({SpotDifferenceCamera, SpotDifferenceGameObject, SpotDifferenceCanvas, SpotDifferenceTimer->Owner()}, true);
  SetShown(SpotDifferenceLoseCanvas, false);
  SpotDifferenceReset();
  StartSpotDifferenceTimer();
}
void SpotDifferenceManager::SpotDifferenceClose() {
  SpotDifferenceTimer->StopTimer();
  // A restart that is still waiting would start the timer again behind the closed game.
  CancelCalls(&SpotDifferenceManager::StartAgain);
  SetShown({SpotDifferenceCamera, SpotDifferenceGameObject, SpotDifferenceCanvas}, false);
}
void SpotDifferenceManager::OnClickBackButton() {
  PlaySound(AudioManager, 0);
  SpotDifferenceClose();
}

void SpotDifferenceManager::OnClickResetButton() {
  PlaySound(AudioManager, 0);
  SpotDifferenceReset();
  SpotDifferenceRestart();
}
// Sets the board back but does not start the timer. The callers do that, at once when opening and
// after a second when restarting.
void SpotDifferenceManager::SpotDifferenceReset() {
  for (const Ref<engine::Button>& spot : SpotButtons) spot->Owner().Activate(true);
  SpotDifferenceTimer->ResetTimer();
  CurrentCount = 0;
  ProgressValue = 0;
  SpotDifferenceBar->SetFilled(0);
}
void SpotDifferenceManager::SpotDifferenceRestart() {
  // Several quick clicks lead to one start, a second after the last of them.
  CancelCalls(&SpotDifferenceManager::StartAgain);
  CallLater(&SpotDifferenceManager::StartAgain, 1);
}
void SpotDifferenceManager::StartAgain() {
  SetShown(SpotDifferenceLoseCanvas, false);
  StartSpotDifferenceTimer();
}
void SpotDifferenceManager::StartSpotDifferenceTimer() { SpotDifferenceTimer->StartTimer(); }
void SpotDifferenceManager::OnTimerComplete() { SetShown(SpotDifferenceLoseCanvas, true); }

void SpotDifferenceManager::OnDifferenceSpotted(Ref<engine::Button> spot) {
  // A spot that was found is switched off, so it can't be clicked and counted twice.
  spot->Owner().Activate(false);
  PlaySound(AudioManager, 1);
  if (CollectEffect) {
    CollectEffect->Owner().SetPosition(spot->Owner().Position());
    CollectEffect->Play();
  }
  // The last spot leaves here, and Complete fills the bar by itself.
  if (++CurrentCount == TotalCount) return Complete();
  // A division of whole numbers: with 7 differences each adds 14, so six make 84. The lost
  // remainder does not matter, as the seventh sets the bar to full. The lower bound of 1 keeps a
  // count of zero from dividing by zero.
  ProgressValue += 100 / std::max(TotalCount, 1);
  SpotDifferenceBar->SetFilled(ProgressValue / 100);
}
void SpotDifferenceManager::Complete() {
  // Writes the file only when the name is new in the list.
  if (SaveManager::LevelSpotDifference.JSONSpotDifference.AddOnce(BaseLevelManager->CurrentLevelName))
    SaveManager::SaveSpotDifferenceData(BaseLevelManager->GetFolderName());
  IsCompleted = true;
  SpotDifferenceBar->SetFilled(1);
  SpotDifferenceTimer->StopTimer();
  // Leaves the full bar in view for a second.
  CallLater(&SpotDifferenceManager::SpotDifferenceClose, 1);
}

void SpotDifferenceManager::Check(engine::Report& report) const {
  // With 5 buttons and a TotalCount of 6 the count would stop at 5 and the game could not be won.
  SceneFacts(*this, report).MustCount("TotalCount", TotalCount, SpotButtons.Count());
}

}  // namespace QM_Common
