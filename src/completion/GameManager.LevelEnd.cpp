#include <algorithm>

#include "completion/CongratulationPage.h"
#include "completion/GameManager.h"
#include "content/LoadingPage.h"
#include "engine/Canvas.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Routine.h"
#include "engine/Scenes.h"
#include "engine/Text.h"
#include "level/BaseLevelManager.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/hud/QMGameManager.h"
#include "level/hud/TimerManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// What is noted when a level is over, and the ways out of it.

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

namespace {
GameData& Player() { return DataManager::Instance->gameData; }
}  // namespace

void GameManager::LoadCongratulationsPage(int id, float time) {
  if (isLevelOver) return;
  const bool isSkipped = id == 1;
  UtilityClass::AnalyticsLevelEnd(Player().CurrentLevel);
  const int seconds = static_cast<int>(time);
  // A level that was skipped has been played by nobody: its time is no record. Stars and coins are there as soon as the
  // time: the game may be closed before the next page can count them.
  if (!isSkipped) {
    NoteTime(seconds);
    CongratulationPage::NewStars = CongratulationPage::NoteStars(seconds);
    CongratulationPage::KeepCoins();
  }
  if (!CurrentActiveChallenge::IsInChallenge) {
    DataManager::Instance->ResetFirstTaskShown(Player().CurrentLevel);
    DataManager::Instance->UpdateLevelStateOnComplete();
  }
  OpenCongratulationPage(id, seconds);
  DataManager::Instance->SaveGameData();
}

void GameManager::OpenCongratulationPage(int pageID, int seconds) {
  isLevelOver = true;
  CongratulationPage::ChallengeTimeOver = IsChallengeTimerOver;
  Player().congratulationPageId = pageID;
  Player().lastLevelCompletedTime = seconds;
  engine::Scenes::Load(UtilityData::congratulationPage);
}

void GameManager::NoteTime(int seconds) {
  constexpr int levels = UtilityData::totalLevels;
  List<BestTimeCompletion>& times = Player().bestTimeCompletions;
  while (times.Count() < levels) times.Add(BestTimeCompletion());
  const int level = Player().CurrentLevel;
  const int index = std::max(0, level - 1);
  if (times.IsIndex(index)) {
    BestTimeCompletion& best = times[index];
    const auto log = [&best](const char* what) { engine::Log::Info(what + engine::ToText(best.bestTimeCompletion)); };
    if (!std::exchange(best.initialCheck, true)) {
      best.bestTimeCompletion = best.lastTimeCompletion = seconds;
      log("Set First Best Time");
    } else {
      if (seconds < best.bestTimeCompletion) {
        best.bestTimeCompletion = seconds;
        log("Set Second Best Time");
      }
      log("Get NOrmal Best Time");
    }
  }
  // Whoever looks for a level to challenge friends with finds the newest records at the end.
  List<LevelCompletionData>& completed = Player().AllCompletedLevels;
  const int known = completed.IndexWhere([level](const LevelCompletionData& entry) { return entry.LevelNo == level; });
  if (known >= 0 && seconds >= completed[known].LevelTime) return;
  if (known >= 0) completed.RemoveAt(known);
  completed.Add({level, seconds});
}

// Friend challenges

void GameManager::ShowChallenge() {
  SetShown(ChallengeTimerObject, CurrentActiveChallenge::IsInChallenge);
  if (!CurrentActiveChallenge::IsInChallenge) return;
  // By the same clock the time to beat was measured. It rests while a page lies over the level.
  levelClock = engine::Scenes::Find<QM_Common::TimerManager>();
  const ChallengeFriends& challenge = *CurrentActiveChallenge::CurrentChallenge;
  if (ChallengeTimer)
    ChallengeTimer->Write(UtilityClass::SecondsToHoursFormat(static_cast<int>(challenge.TargetTimer)));
  if (!ChallengerImage || challenge.ChallengerImage.empty()) return;
  ChallengerImage->Show(challenge.ChallengerImage);
  ChallengerImage->TakeOwnSize();
}
// The level is not finished, so nothing of it is noted.
void GameManager::LoseChallenge() {
  IsChallengeTimerOver = true;
  OpenCongratulationPage(0, static_cast<int>(ChallengeTime));
}

// Ways out

void GameManager::OnHome() {
  DataManager::Instance->OnChallengeLeftAsync();
  QMGameManager->GoHome();
}
// A level that is over, or begins again in a moment, takes no price any more.
void GameManager::SkipCurrentLevel() {
  if (!isLevelOver) QMGameManager->OnClickLevelSkip();
}
void GameManager::SkipLevel() {
  if (auto* const level = engine::Scenes::Find<QM_Common::BaseLevelManager>()) level->OnLevelCompleted.Raise();
}
void GameManager::ResetCurrentLevel() {
  isLevelOver = true;
  DataManager::Instance->OnChallengeLeftAsync();
  QMGameManager->ResetCurrentLevel();
  Start(Reload());
}
engine::Routine GameManager::Reload() {
  co_await engine::Seconds(0.5f);
  loadingPage->Open(Player().CurrentLevel);
}

}  // namespace ZARN_QOX
