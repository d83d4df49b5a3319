/*
 * Keeps a single level button in step with the stored level data. Enabling it joins OnUIUpdate and
 * draws at once, and later updates take the same guarded path into Show. Show reads state and
 * stars first, since the lock, the picture and the animation all depend on them.
 */
#include "menu/LevelSelect.h"

#include "engine/Class.h"
#include "engine/Guard.h"
#include "engine/Numbers.h"
#include "menu/LevelLaunch.h"
#include "menu/LevelSpriteSO.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LevelSelect)

using namespace UTF;
using QM_Common::SetShown;

namespace ZARN_QOX {

LevelLaunch LevelSelect::Launch() const { return {}; }

void LevelSelect::OnEnabled() {
  shown.Join(&DataManager::OnUIUpdate, this, &LevelSelect::updateState);
  updateState();
}
void LevelSelect::updateState() {
  engine::Guarded(this, "level select error", [this] { Show(); });
}

void LevelSelect::Show() {
  // A level that was read is first shown as open, and the next line turns that back if its state
  // is locked.
  if (ReadState()) LockState(false);
  if (IsLocked()) LockState(true);
  // The shorter of the two ends the loop: 3 stars with 2 objects light 2.
  for (int i = 0; i < star && i < Stars.Count(); ++i) Stars[i]->Activate(true);
  const LevelSpriteSO& looks = *currentLevelSpriteSO;
  ShowLook({looks.unlockStateSprite, looks.completedLevelSprite, looks.currentlyPlayingSprite, looks.resumeStateSprite,
            looks.defaultSprite});
  // It stays on until the level has no state any more.
  if (IsNext())
    SetShown(CurrentLevelAnim, true);
  else if (currentlevelState < UtilityData::UNLOCK_STATE || currentlevelState > UtilityData::RESUME_STATE)
    SetShown(CurrentLevelAnim, false);
  SetLevelNumber();
}
bool LevelSelect::ReadState() {
  const EnumLevelCategory chapter = DataManager::Instance->gameData.CurrentLevelCategory;
  // Outside QM1 to QM24 nothing is read, and currentlevelState and star keep the values they had.
  if (chapter < QM1 || chapter > QM24) return false;
  LevelData& map = DataManager::Instance->levelData;
  // The arrays count from 0, so number 1 of a chapter is found at index 0.
  const int number = UtilityClass::GetCurrentLevelNumberFromCategory(chapter, level) - 1;
  const bool isCompleted =
      (*UtilityClass::GetLevelStateArrayLevelCompleted(chapter, map))[number] == UtilityData::COMPLETED_STATE;
  // Completion has an array of its own and wins over whatever the general state says.
  currentlevelState =
      isCompleted ? UtilityData::COMPLETED_STATE : (*UtilityClass::GetLevelStateArrayLevelState(chapter, map))[number];
  star = (*UtilityClass::GetLevelStateArrayLevelStars(chapter, map))[number];
  return true;
}
void LevelSelect::SetLevelNumber() {
  QM_Common::Write(LevelNumberText, LocalizationManager::Joined(LocalizationManager::Localize("QM_Common_Level"),
                                                                engine::ToText(level)));
}

}  // namespace ZARN_QOX
