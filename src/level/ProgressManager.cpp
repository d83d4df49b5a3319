/*
 * Counts the objects a player has dealt with in a level, turns the count into a percentage, and
 * shows, saves and reports it. InitLevelProgress takes the saved values from
 * SaveManager::LevelData, so that record has to be loaded first. Each SetProgressPercent then adds
 * one object, writes both values back and saves through the level manager. Reports go to
 * DataManager when there is one, under a level number counted within its chapter.
 */
#include "level/ProgressManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/TextManager.h"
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
  progressValue = SaveManager::LevelData.currentLevelProgress;
  currentObjectCount = SaveManager::LevelData.currentObjectCount;
  // Refreshes playerId and level before Progress below sends them.
  EnableChanges();
  // No percentage is -1, so the first Progress call after loading always reports.
  lastReportedProgress = -1;
  Progress(static_cast<int>(progressValue));
  Show();
}

void ProgressManager::SetProgressPercent() {
  // The zero check also guards the division below.
  if (!progressImage || totalObjectCount == 0) return;
  ++currentObjectCount;
  // The last object gives exactly 100. Added steps such as 33.33 for three objects could end just
  // under it and be cut to 99.
  progressValue = totalObjectCount == static_cast<float>(currentObjectCount)
                      ? 100
                      : std::min(100.0f, progressValue + 100 / totalObjectCount);
  SaveManager::LevelData.currentObjectCount = currentObjectCount;
  SaveManager::LevelData.currentLevelProgress = progressValue;
  // Comes after both fields are set, so the save holds the new count.
  BaseLevelManager->Save();
  Progress(static_cast<int>(progressValue));
  Show();
}

void ProgressManager::Show() {
  if (progressText) progressText->SetTextValue(engine::ToText(static_cast<int>(progressValue)) + "%");
  progressImage->SetFilled(progressValue / 100);
}

void ProgressManager::Progress(int progress) {
  // Steps smaller than one percent repeat the same whole number: 33.3 and 33.6 are both 33 and are
  // reported once.
  if (progress == lastReportedProgress) return;
  lastReportedProgress = progress;
  if (DataManager::Instance)
    DataManager::Instance->UpdateProgress(playerId, level, progress, UTF::UtilityData::gameName);
}

// As the reports count levels: a few chapters go on where the one before them ended.
int ProgressManager::SetCurrentLevelNumber(int category, int levelID) {
  // Categories above QM46 have no number here and give 0, as does one without a chapter below.
  if (category > ZARN_QOX::QM46) return 0;
  switch (category) {
    case ZARN_QOX::QM3:
      category = ZARN_QOX::QM2;
      break;
    case ZARN_QOX::QM5:
      category = ZARN_QOX::QM4;
      break;
    case ZARN_QOX::QM18:
      category = ZARN_QOX::QM17;
      break;
    case ZARN_QOX::QM30:
      return levelID - 565;
  }
  // Numbers start at 1: with a first level of 101, level 105 becomes 105 - 100 = 5. QM3 counts
  // from the start of QM2, so its numbers run on.
  const ZARN_QOX::ChapterFields* chapter = ZARN_QOX::ChapterFields::Of(category);
  return chapter ? levelID - (chapter->first - 1) : 0;
}

}  // namespace QM_Common
