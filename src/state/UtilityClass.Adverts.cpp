/*
 * Builds the names under which level scenes, texts and bundles are found, and keeps the counters
 * and times that adverts and promotions depend on. The name builders only join text and a number.
 * The promotion functions change DataManager's gameData and save it at once, so
 * DataManager::Instance must exist before they are called.
 */
#include "state/UtilityClass.h"

#include "engine/Numbers.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

using ZARN_QOX::DataManager;
using ZARN_QOX::FullPromotionType;

namespace UTF::UtilityClass {

namespace {

// Where the content catalogue keeps a scene.
std::string SceneKey(const std::string& folder, const std::string& scene, int number) {
  // The number goes in twice: level 3 of "QM/Level " and "QM_" gives "Assets/QM/Level
  // 3/Scenes/QM_3.json".
  return "Assets/" + folder + engine::ToText(number) + "/Scenes/" + scene + engine::ToText(number) + ".json";
}

}  // namespace

void ResetLastAdSeenTime() {
  UtilityData::IsAdShown = true;
  UtilityData::LastAdTime = engine::DateTime::Now();
}

std::string GetQMAddressableKeyForLevel(int currentLevel) { return SceneKey("QM/Level ", "QM_", currentLevel); }
std::string GetTheAddressableKeyForLevel(int currentLevel) {
  return SceneKey("Escape/Level ", "Escape_", currentLevel);  // as in the first releases
}
std::string GetTheAddressableKeyForMiniGame(int gameIndex) {
  return SceneKey("QM/Earned Coins/Earned Coins P", "QM_EarnedCoins_P", gameIndex);
}
std::string GetQMLevelTextKey(int currentLevel) {
  const std::string level = "Level " + engine::ToText(currentLevel);
  return "Assets/QM/" + level + "/Localization/QM 1 " + level + ".csv";
}
std::string GetQMAddressableBundleName(int currentLevel) {
  return "qm1level" + engine::ToText(currentLevel) + "_scenes_all.bundle";
}
std::string LevelAddressableBundleName(int currentLevel) {
  return "level" + engine::ToText(currentLevel) + "_assets_all";
}

int FullPromotionData(int type) {
  switch (static_cast<FullPromotionType>(type)) {
    case FullPromotionType::LatestGame:
      return 16;
    case FullPromotionType::NewReleaseGame:
      return 5;
    case FullPromotionType::RecommendedGame:
      return 23;
    case FullPromotionType::TrendingGame:
      return 28;
  }
  // Reached for a number that matches none of the four cases.
  return 0;
}

void FullPromotionReset() {
  DataManager& manager = *DataManager::Instance;
  // An index of 0 also takes CheckPromotionForEnterLevels off its newPromotionAppClose_10 limit.
  manager.gameData.newPromotionIndex = manager.gameData.newPromotionScenarioCompleted = 0;
  manager.SaveGameData();
}

void CheckPromotionForEnterLevels() {
  DataManager& manager = *DataManager::Instance;
  // Without a promotion picture, entries are not counted.
  if (manager.promoImg.empty()) return;
  ZARN_QOX::GameData& player = manager.gameData;
  int& entries = player.promotionNormallyGoToLevel;
  const auto count = [&] {
    ++entries;
    manager.SaveGameData();
  };
  // Under this condition one entry may count twice.
  if (player.promotionCondition == "110") {
    // Entries are counted up to one past numOfTimeAppClose: with 2 closes, the values 0, 1 and 2
    // still count, and 3 returns before the second check.
    if (entries > player.numOfTimeAppClose) return;
    count();
  }
  // With neither limit below chosen, -1 keeps a count that starts at 0 from rising.
  int atMost = -1;
  if (player.newPromotionIndex == 1)
    atMost = UtilityData::newPromotionAppClose_10;
  else if (player.promotionCondition == "111")
    atMost = UtilityData::newPromotionAppClose_6;
  if (entries <= atMost) count();
}

}  // namespace UTF::UtilityClass
