#include "level/hud/TimerManager.h"

#include "engine/Class.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hud/ProgressManager.h"
#include "level/hud/QMGameManager.h"
#include "level/puzzles/Hosts.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "state/TextManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::TimerManager)

namespace QM_Common {

void TimerManager::OnCreated() {
  FindLevel(BaseLevelManager);
  SaveManager::LoadTimerData(BaseLevelManager->GetFolderName());
}

void TimerManager::OnEnabled() {
  const auto& times = SaveManager::LevelTimerData.JSONLevelTimer;
  const int index =
      times.IndexWhere([&](const JSONLevelTimer& time) { return time.key == BaseLevelManager->CurrentLevelName; });
  if (index < 0 || times[index].value < 0 || times[index].value > 1e9f) return;  // no level takes so long
  Timer = times[index].value;
  SetTimerText();
}

void TimerManager::OnFirstFrame() {
  story = engine::Scenes::Find<BaseCutsceneManager>();
  CallLater(&TimerManager::UpdateTimerData, 1, 60);
}

// Whoever reads to the end loses no place among the fastest. The last task may be ticked only after what is said.
bool TimerManager::IsLastStoryTold() const {
  if (!story || !story->IsTelling()) return false;
  const auto& tasks = BaseLevelManager->TaskManager;
  const auto& progress = BaseLevelManager->ProgressManager;
  return (tasks && tasks->AreAllShown()) || (progress && progress->ProgressBarValue() >= 100);
}

void TimerManager::OnFrame() {
  // It rests while a page of the game lies over the level, or the question whether to leave.
  const QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager);
  if (IsStopTimer || BaseLevelManager->IsInSettingsPage || BaseLevelManager->IsInStorePage ||
      (game && game->IsAsking) || UTF::UtilityData::popUp || IsLastStoryTold())
    return;
  Timer += engine::Time::Delta();
  SetTimerText();
}

void TimerManager::SetTimerText() {
  const int shown = static_cast<int>(Timer);
  if (!TimerText || shown == lastShown) return;
  lastShown = shown;
  TimerText->SetTextValue(UTF::UtilityClass::FormatTimer({shown}));
}

void TimerManager::UpdateTimerData() {
  if (!IsStopTimer) SaveTimer(BaseLevelManager->CurrentLevelName);
}

// What was played until then counts, however the level is left afterwards.
void TimerManager::StopTimer(bool value) {
  if (value) UpdateTimerData();
  IsStopTimer = value;
}

void TimerManager::SaveTimer(std::string levelName) {
  EntryOf(SaveManager::LevelTimerData.JSONLevelTimer, levelName).value = Timer;
  SaveManager::SaveTimerData(BaseLevelManager->GetFolderName());
}

}  // namespace QM_Common
