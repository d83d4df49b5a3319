#include "state/DataManager.h"

#include "engine/Class.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::DataManager)

namespace ZARN_QOX {

DataManager::DataManager() : testUrl(platform::Settings::Text("testUrl")) {
  const struct {
    const char* name;
    int count;
    List<std::string>&names, &links;
  } lists[] = {{"LatestGame", 16, latestGameName, latestGame},
               {"NewReleaseGame", 5, newReleaseGameName, newReleaseGame},
               {"RecommendedGame", 23, recommendedGameName, recommendedGame},
               {"TrendingGame", 28, trendingGameName, trendingGame}};
  for (const auto& list : lists)
    for (int i = 0; i < list.count; ++i) {
      const std::string& name = list.names.Add(list.name + std::to_string(i));
      list.links.Add(UTF::UtilityData::gameUrl + "/" + name);
    }
  locaticationGameText = {"QM_C_B400", "QM_C_B401", "QM_C_B402", "QM_C_B403"};
}

GameData& DataManager::PlayerRecord() {
  if (DataManager* manager = Instance.Get()) return manager->gameData;
  // A level that runs alone
  static GameData own = [] {
    GameData record;
    record.CurrentLevelCategory = QM46;
    record.CurrentLevel = 901;
    return record;
  }();
  return own;
}

}  // namespace ZARN_QOX
