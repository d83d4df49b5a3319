#include "menu/StartPage.h"

#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::StartPage)

namespace ZARN_QOX {

namespace {

// The one that the player has come to, or the next that there is. After the last one the chapter begins anew.
int NextLevel(const DataManager& data) {
  using namespace UTF;
  const int chapter = data.gameData.CurrentLevelCategory;
  const int last = UtilityClass::GetChapterStartEndIndex(chapter + 1).second;
  for (int level = UtilityClass::GetCurrentLevelFromCategoryValue(chapter, data.levelData); level <= last; ++level)
    if (!platform::ContentCatalogue::FolderOf(UtilityClass::GetQMAddressableKeyForLevel(level)).empty()) return level;
  return UtilityData::offlineLevels[0];
}

}  // namespace

void StartPage::OnFirstFrame() {
  playButton->click.Add(this, &StartPage::Play);
  DataManager::Instance->gameData.isPlayerInLevel = 0;
  Start(LoadTexts());
}

// A new record gets its language at the end of the first frame.
engine::Routine StartPage::LoadTexts() {
  co_await engine::NextFrame();
  DataManager& data = *DataManager::Instance;
  data.LoadLocalizationFromResources(engine::ToText(data.gameData.currentLanguage));
  LocalizationManager::Language(data.gameData.currentLang);
}

void StartPage::Play() {
  DataManager& data = *DataManager::Instance;
  const int level = NextLevel(data);
  data.SetCurrentLevelOnOpen(level);
  data.gameData.CurrentLevel = level;
  data.gameData.currentlyPlayingLevel = level;
  data.gameData.isPlayerInLevel = 1;
  data.SaveGameData();
  loadingPage->LevelNumber = level;
  loadingPage->showLoadingPage(UTF::UtilityClass::CheckIsCurrentIsOffline(level) ? UTF::UtilityData::LOADLEVELOFFLINEID
                                                                                 : UTF::UtilityData::LOADLEVELONLINEID);
}

}  // namespace ZARN_QOX
