/*
 * Takes the player from the menu into a level and shows how far the current chapter is. The
 * chapter in gameData.CurrentLevelCategory drives everything here: it decides which level starts,
 * which path opens when none can, and which progress and picture are drawn.
 */
#include "menu/MainMenuUpdated.h"
#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Text.h"
#include "menu/LevelLaunch.h"
#include "menu/MainMenuLevels.h"
#include "menu/MainMenuPage.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

// Into the level that the player has come to, or the next that there is. After the last one the path shows what is
// left.
void MainMenuUpdated::OnClickPlayContinueLevel() {
  const DataManager& data = *DataManager::Instance;
  const int chapter = data.gameData.CurrentLevelCategory;
  // Walks up from the player's level while the number still belongs to the chapter, and starts the
  // first level that exists. If 12 is still to come and 13 is there, 13 starts. Leaving the
  // chapter ends the search.
  for (int level = UtilityClass::GetCurrentLevelFromCategoryValue(chapter, data.levelData);
       UtilityClass::GetCategoryFromLevelNumber(level) == chapter; ++level)
    if (!UtilityClass::IsLevelStillToCome(level)) return LoadLevel(level);
  ContinuBtnFunc();
}

void MainMenuUpdated::LoadLevel(int level) { LevelLaunch{}.Start(level, *mainMenuPage->loadingPage); }

void MainMenuUpdated::ContinuBtnFunc() {
  const EnumLevelCategory chapter = DataManager::Instance->gameData.CurrentLevelCategory;
  // The page takes the chapter counted from one and then as its own value: chapter 0 is passed as
  // 1 and 0.
  mainMenuLevels->OpenQMLevelSelectionPage(chapter + 1, chapter);
}
void MainMenuUpdated::ContinuBtnFuncNew() { ContinuBtnFunc(); }
void MainMenuUpdated::PlayFunc() { ContinuBtnFunc(); }

// How far the current chapter is, unless a mini-game was chosen last.
void MainMenuUpdated::SetCategory() {
  const DataManager& data = *DataManager::Instance;
  // A MiniGameIndex of -1 means that no mini-game was chosen last; with another value the progress
  // display is left as it was.
  if (data.gameData.MiniGameIndex != -1) return;
  if (progressText) progressText->Owner().Activate(true);
  if (progressImg) progressImg->Owner().Activate(true);
  if (Continue) Continue->Owner().Activate(true);
  const int chapter = data.gameData.CurrentLevelCategory;
  const int completed = UtilityClass::GetTotalNoOfLevelCompleted(chapter, data.levelData);
  const int total = UtilityClass::GetTotalNoOfLevels(chapter, data.levelData);
  // With 3 of 12 levels done the bar is filled to 0.25. The conversion to float avoids integer
  // division, which would give 0, and a chapter without levels gives 0 instead of dividing by
  // zero.
  if (progressImg) progressImg->SetFilled(total ? float(completed) / float(total) : 0);
  SetImg();
  if (progressText) progressText->Write(engine::ToText(completed) + "/" + engine::ToText(total));
  if (ChapterBadge) ChapterBadge->Activate(true);
  SetLevelCompleted();
}

void MainMenuUpdated::SetImg() {
  const int chapter = DataManager::Instance->gameData.CurrentLevelCategory;
  // A chapter without a picture in the list keeps the one that is shown.
  if (CurrentChapterImg && allCategorySprites.IsIndex(chapter)) CurrentChapterImg->Show(allCategorySprites[chapter]);
}

}  // namespace ZARN_QOX
