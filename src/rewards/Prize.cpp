#include "rewards/Prize.h"

#include "state/DataManager.h"

namespace ZARN_QOX {

void Grant(const Prize& prize) {
  GameData& player = DataManager::Instance->gameData;
  player.GoldCoinCount += prize.gold;
  player.SilverCoinCount += prize.silver;
  player.KeyCount += prize.keys;
  player.HintCount += prize.hints;
  player.SkipCount += prize.skips;
  player.VideoCount += prize.videos;
  player.easyMemoryGameTimeData.timeDuration += static_cast<float>(prize.minutes) * 60;
  player.lifeLeftBallShooterGame.lifeleft += prize.lives;
  DataManager::Instance->SaveGameData();
}

}  // namespace ZARN_QOX
