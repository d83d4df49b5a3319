/*
 * Decides what a press on a level does and which picture its button wears. A press goes through
 * LevelSelection to OpenSelectedLevel, which ends in the coming-soon pop-up, the purchase pop-up
 * or a launch with the settings that the derived class returns from Launch. The lock and the
 * picture both follow currentlevelState, so a derived class has to fill it first.
 */
#include "menu/LevelButton.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "menu/LevelLaunch.h"
#include "menu/LevelSelectionManager.h"
#include "pages/PopUpPage.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelButton)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

void LevelButton::LevelSelection() {
  if (PopUpPage::isPopuP) return;
  UtilityClass::CheckPromotionForEnterLevels();
  OpenSelectedLevel();
}
void LevelButton::OpenSelectedLevel() {
  if (UtilityClass::IsLevelStillToCome(level))
    return LevelSelectionManager->showPopUp(static_cast<int>(POPUPID::COMING_SOON_PANEL));
  if (IsLocked()) {
    // Stored before the pop-up, because LevelPage::OpenNextLevelOnUnlock reads the level to start
    // from here.
    DataManager::Instance->gameData.currentLevelForPurchase = level;
    return LevelSelectionManager->showPopUp(static_cast<int>(POPUPID::NEXTLEVELUNLOCKPURCHASEPOPUP));
  }
  Launch().Start(level, *LevelSelectionManager->loadingPage);
}

bool LevelButton::IsLocked() const { return currentlevelState == UtilityData::LOCK_STATE; }
bool LevelButton::IsNext() const {
  const DataManager& data = *DataManager::Instance;
  return currentlevelState == UtilityData::RESUME_STATE ||
         (!IsLocked() &&
          level == UtilityClass::GetCurrentLevelFromCategoryValue(data.gameData.CurrentLevelCategory, data.levelData));
}
void LevelButton::ShowLook(const Looks& looks) {
  // The order matters: IsNext is asked first, so an unlocked level with which the player goes on
  // gets looks.next and not looks.open.
  slotImg->Show(IsNext()                                                    ? looks.next
                : currentlevelState == UtilityData::UNLOCK_STATE            ? looks.open
                : currentlevelState == UtilityData::COMPLETED_STATE         ? looks.completed
                : currentlevelState == UtilityData::CURRENTLY_PLAYING_STATE ? looks.entered
                                                                            : looks.other);
}
void LevelButton::LockState(bool on) {
  SetShown(LockImg, on);
  SetShown(StarObject, !on);
}

}  // namespace ZARN_QOX
