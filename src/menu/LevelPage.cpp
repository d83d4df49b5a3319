/*
 * Shows pop-ups by number, and starts the level kept in currentLevelForPurchase, which LevelButton
 * sets when a locked level is pressed.
 */
#include "menu/LevelPage.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "menu/LevelLaunch.h"
#include "pages/PopUpPage.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::LevelPage)

namespace ZARN_QOX {

void LevelPage::showPopUp(int id) {
  if (popUpPage) popUpPage->ShowPopup(id);
  engine::Log::Info("Show PopUp");
}

void LevelPage::OpenNextLevelOnUnlock() {
  const int level = DataManager::Instance->gameData.currentLevelForPurchase;
  if (UTF::UtilityClass::IsLevelStillToCome(level)) return showPopUp(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  // Start still saves the game data here, but leaves out the achievement checks and
  // GooglePlaySaveManager.
  LevelLaunch{.checksAchievements = false, .pushesCloudSave = false}.Start(level, *loadingPage);
}

}  // namespace ZARN_QOX
