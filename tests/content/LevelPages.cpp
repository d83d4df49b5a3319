/*
 * Opens, finishes and leaves levels and mini-games on the press of a button. What is to be opened
 * is written down first, in the game data or in UtilityData, and then the scene's LoadingPage or
 * the scene loader is set going. Finishing deletes a level's files before the next scene is
 * loaded.
 */
#include "tests/content/LevelPages.h"

#include "content/AddressableDownloadManager.h"
#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Scenes.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(LevelPages)

using engine::Scenes;
using ZARN_QOX::DataManager;
using ZARN_QOX::LoadingPage;
namespace UtilityData = UTF::UtilityData;

// Find's result is dereferenced at once, so the open scene must hold a LoadingPage.
static LoadingPage& PageFor(int level) {
  DataManager::Instance->gameData.CurrentLevel = level;
  LoadingPage& page = *Scenes::Find<LoadingPage>(true);
  page.LevelNumber = level;
  return page;
}

void LevelPages::Open(int level) { PageFor(level).showLoadingPage(UtilityData::LOADLEVELONLINEID); }
void LevelPages::OpenAfterLookingForChanges(int level) { PageFor(level).MainLoadScene(); }
void LevelPages::OpenByItsOldKey(int level) { PageFor(level).RemoveOldCacheFile(); }
void LevelPages::OpenAfterWhatAllLevelsShare(int level) {
  LoadingPage& page = PageFor(level);
  page.LoadingPageGameObject->Activate(true);
  page.LoadingPageCoroutine = page.Start(page.CheckQMCommonFile());
}
void LevelPages::Finish() {
  const auto& player = DataManager::Instance->gameData;
  // Copied once, so that the three deletions name the same level. Category 0 is passed on as 1.
  const int level = player.CurrentLevel;
  DataManager::Instance->DeleteFiles(level);
  UTF::UtilityClass::DeleteLocalizationFiles(level);
  ZARN_QOX::AddressableDownloadManager::Instance->DeleteQMLevel(player.CurrentLevelCategory + 1, level);
  Scenes::Load("overlay");
}
void LevelPages::End(int level) {
  // Has to come first, for UpdateLevelStateOnComplete is not told the level.
  DataManager::Instance->gameData.CurrentLevel = level;
  DataManager::Instance->UpdateLevelStateOnComplete();
  Scenes::Load(UtilityData::newMainMenuSceneName);
}

void LevelPages::OpenMiniGame(int number) {
  UtilityData::dailyPuzzleState = number;
  Scenes::Find<LoadingPage>(true)->showLoadingPage(UtilityData::LOADPUZZLEID);
}
void LevelPages::LeaveMiniGame() { LoadingPage::ReleaseloadedScene(); }

void LevelPages::Repair() { Scenes::Load("ReloadAssets"); }
