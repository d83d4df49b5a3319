#pragma once

// What an advert pays when it was watched to its end, as GameData::RewardedAdID keeps it.
namespace ZARN_QOX::AdvertReward {

enum : int {
  Hint = 1,
  Skip,
  Video,
  Key,
  GoldCoins,
  SilverCoins,
  KeysOfLevel,  // those of its end once more
  PuzzleMoves = 10,
  MiniGameMoves,
  PuzzleSkip,  // these four one more coin towards a skip
  MiniGameSkip,
  SolvingSkip,
  HuntSkip,
  MiniGameHint,
  DailyGift,
  Spin,
  TaskCoinsTwice
};

}  // namespace ZARN_QOX::AdvertReward
