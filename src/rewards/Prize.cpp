/*
 * Books a prize onto the player's counts and saves the record once, after the last of them, so no
 * part of a prize is saved without the others.
 */
#include "rewards/Prize.h"

#include "state/AddTo.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

void Grant(const Prize& prize) {
  GameData& player = DataManager::Instance->gameData;
  AddTo(player.GoldCoinCount, prize.gold);
  AddTo(player.SilverCoinCount, prize.silver);
  AddTo(player.KeyCount, prize.keys);
  AddTo(player.HintCount, prize.hints);
  AddTo(player.SkipCount, prize.skips);
  AddTo(player.VideoCount, prize.videos);
  // Kept in seconds: 5 minutes add 300.
  player.easyMemoryGameTimeData.timeDuration += static_cast<float>(prize.minutes) * 60;
  AddTo(player.lifeLeftBallShooterGame.lifeleft, prize.lives);
  DataManager::Instance->SaveGameData();
}

}  // namespace ZARN_QOX
