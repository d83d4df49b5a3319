/*
 * Makes a level the current one, saves that, has the pages update and hands over to the loading
 * overlay. The two flags add the achievement checks before the overlay and the cloud save after
 * it.
 */
#include "menu/LevelLaunch.h"

#include "content/LoadingPage.h"
#include "pages/AchievementManager.h"
#include "services/GooglePlaySaveManager.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

namespace {

void CheckAchievements() {
  // Without a manager the checks are skipped, and the level still starts.
  if (!AchievementManager::Instance) return;
  using Manager = AchievementManager;
  for (const auto check :
       {&Manager::AchievementsQM6_7, &Manager::AchievementsQM7_13, &Manager::AchievementsQM4_18,
        &Manager::AchievementsQM5_23, &Manager::AchievementsQM1_31, &Manager::AchievementsQM2_38,
        &Manager::AchievementsQM3_43, &Manager::AchievementsQM10_87, &Manager::AchievementsQM11_92,
        &Manager::AchievementsQM12_96, &Manager::AchievementsQM13_101, &Manager::AchievementsQM17_105,
        &Manager::AchievementsQM15_110, &Manager::AchievementsQM16_115})
    ((*Manager::Instance).*check)();
}

}  // namespace

void LevelLaunch::Start(int level, LoadingPage& overlay) const {
  DataManager& data = *DataManager::Instance;
  data.SetCurrentLevelOnOpen(level);
  data.gameData.CurrentLevel = level;
  data.gameData.currentlyPlayingLevel = level;
  data.gameData.isPlayerInLevel = 1;
  // Saved after all the fields are set and before the overlay opens, so the record already names
  // this level as the one being played.
  data.SaveGameData();
  data.InvokeUIUpdate();
  if (checksAchievements) CheckAchievements();
  overlay.Open(level);
  if (pushesCloudSave) GooglePlaySaveManager::SaveGame();
}

}  // namespace ZARN_QOX
