/*
 * Turns the finished steps of a level into a percentage that is stored, reported and drawn.
 * InitLevelProgress restores the stored state and has to run before the first step, since Save
 * would otherwise overwrite it with counts begun at zero. Each later change goes through Save:
 * level data first, then report and screen.
 */
#include "level/hud/ProgressManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/TextManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(QM_Common::ProgressManager)

namespace QM_Common {

using ZARN_QOX::DataManager;

void ProgressManager::OnEnabled() {
  FindLevel(BaseLevelManager);
  EnableChanges();
}

void ProgressManager::EnableChanges() {
  const ZARN_QOX::GameData& record = DataManager::PlayerRecord();
  playerId = platform::Device::Id();
  level = SetCurrentLevelNumber(record.CurrentLevelCategory, record.CurrentLevel);
}

void ProgressManager::OnFirstFrame() {
  if (DataManager::Instance)
    DataManager::Instance->LogLevelActivity(playerId, UTF::UtilityData::gameName, level, "started");
}

void ProgressManager::InitLevelProgress() {
  if (!progressImage) return;
  progressValue = std::clamp(SaveManager::LevelData.currentLevelProgress, 0.0f, 100.0f);
  currentObjectCount = std::clamp(SaveManager::LevelData.currentObjectCount, 0, static_cast<int>(totalObjectCount));
  EnableChanges();
  // No percentage equals -1, so the restored value is reported even when it is 0.
  lastReportedProgress = -1;
  Progress(static_cast<int>(progressValue));
  Show();
}

void ProgressManager::SetProgressPercent() {
  if (!progressImage || totalObjectCount == 0) return;
  ++currentObjectCount;
  // The last step sets 100 outright, because added fractions may fall short: three steps give
  // 33.3, 66.7 and 100, shown as 33, 66 and 100. Steps beyond the total stay capped.
  progressValue = totalObjectCount == static_cast<float>(currentObjectCount)
                      ? 100
                      : std::min(100.0f, progressValue + 100 / totalObjectCount);
  Save();
}

void ProgressManager::Complete() {
  if (!progressImage || progressValue >= 100) return;
  progressValue = 100;
  Save();
}

void ProgressManager::Save() {
  SaveManager::LevelData.currentObjectCount = currentObjectCount;
  SaveManager::LevelData.currentLevelProgress = progressValue;
  BaseLevelManager->Save();
  Progress(static_cast<int>(progressValue));
  Show();
}

void ProgressManager::Show() {
  if (progressText) progressText->SetTextValue(engine::ToText(static_cast<int>(progressValue)) + "%");
  // Needs no check, as all paths to Show have returned early without a picture.
  progressImage->SetFilled(progressValue / 100);
}

void ProgressManager::Progress(int progress) {
  // Fractions are cut off before, so small steps within one percent send nothing.
  if (progress == lastReportedProgress) return;
  lastReportedProgress = progress;
  if (DataManager::Instance)
    DataManager::Instance->UpdateProgress(playerId, level, progress, UTF::UtilityData::gameName);
}

// As the reports count levels. They know no chapter after this one.
int ProgressManager::SetCurrentLevelNumber(int category, int levelID) {
  if (category > ZARN_QOX::QM46) return 0;
  // Level 566 is reported as 1.
  if (category == ZARN_QOX::QM30) return levelID - 565;  // goes on where another one ended
  return UTF::UtilityClass::GetCurrentLevelNumber(category, levelID);
}

}  // namespace QM_Common
