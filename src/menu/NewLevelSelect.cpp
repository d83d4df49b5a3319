#include "menu/NewLevelSelect.h"

#include "content/AddressableDownloadProgress.h"
#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Picture.h"
#include "level/SceneParts.h"
#include "menu/LevelLaunch.h"
#include "menu/LevelSelectionManager.h"
#include "menu/NewLevelSelectionManager.h"
#include "menu/PopUpPage.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::NewLevelSelect)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

void NewLevelSelect::LevelSelection() {
  if (PopUpPage::isPopuP) return;
  UtilityClass::CheckPromotionForEnterLevels();
  OpenSelectedLevel();
}
void NewLevelSelect::OpenSelectedLevel() {
  if (UtilityClass::IsLevelStillToCome(level))
    return LevelSelectionManager->showPopUp(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  if (currentlevelState == UtilityData::LOCK_STATE) {
    DataManager::Instance->gameData.currentLevelForPurchase = level;
    return LevelSelectionManager->showPopUp(static_cast<int>(POPUPID::NEXTLEVELUNLOCKPURCHASEPOPUP));
  }
  LevelLaunch{.checksAchievements = false}.Start(level, *LevelSelectionManager->loadingPage);
}

void NewLevelSelect::NewUpdateLevels() {
  const ZARN_QOX::NewLevelSelectionManager& path = *NewLevelSelectionManager;
  const DataManager& data = *DataManager::Instance;
  const bool isLocked = currentlevelState == UtilityData::LOCK_STATE;
  // The one that comes next has a lantern at its door.
  const bool isNext = currentlevelState == UtilityData::RESUME_STATE ||
                      (!isLocked && level == UtilityClass::GetCurrentLevelFromCategoryValue(
                                                 data.gameData.CurrentLevelCategory, data.levelData));
  const std::string& look = isNext                                                       ? path.resumeStateSprite
                            : currentlevelState == UtilityData::UNLOCK_STATE             ? path.unlockStateSprite
                            : currentlevelState == UtilityData::COMPLETED_STATE          ? path.completedLevelSprite
                            : currentlevelState == UtilityData::CURRENTLY_PLAYING_STATE ? path.currentlyPlayingSprite
                                                                                         : path.defaultSprite;
  slotImg->Show(look);
  StarState(star);
  LockState(isLocked);
  PortalState(isNext);
}
void NewLevelSelect::updateState() { NewUpdateLevels(); }
void NewLevelSelect::LockState(bool on) {
  SetShown(LockImg, on);
  SetShown(StarObject, !on);
}
void NewLevelSelect::PortalState(bool on) { SetShown(CurrentLevelAnim, on); }
void NewLevelSelect::StarState(int stars) {
  for (int i = 0; i < Stars.Count(); ++i) Stars[i]->Activate(i < stars);
}
void NewLevelSelect::SetDownloader() {
  if (downloadProgress) downloadProgress->SetCurrentLevelNumber(level);
}

}  // namespace ZARN_QOX
