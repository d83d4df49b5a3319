/*
 * Checks what players earn and spend: prices, refusals, rewards for adverts, and when the display
 * is told. The tests set the player's counts, call the DataManager and compare memory, the stored
 * file and the number of refreshes. Spending either succeeds as a whole or answers false and
 * changes nothing.
 */
#include "engine/Numbers.h"
#include "state/EncryptedFile.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {

class Money : public PlayerState {};

// Loads into a record of its own, so this tells what was really saved and not what the running
// manager holds.
int CoinsInFile() {
  GameData record;
  EncryptedFile::Load("GameData.json", record);
  return record.GoldCoinCount;
}

}  // namespace

TEST_F(Money, LabelFileAndChapterMapAgreeOnABoughtHint) {
  player.GoldCoinCount = 9;
  player.CurrentLevel = 903;
  std::string label;
  // The listener reads the file while the update is being raised, so the saving has to come before
  // the update.
  manager.OnUIUpdate.Add(&manager, [&] {
    label = engine::ToText(manager.GetGoldCoinCount()) + ", in the file " + engine::ToText(CoinsInFile());
  });
  // A hint costs 5 of the 9 coins, which leaves 4; the next one is refused for lack of one coin.
  // The spending of level 903 is counted at place 902, as places start at 0 with level 1.
  EXPECT_TRUE(manager.DeductGoldCoinCount(DeductGoldCoinCountID::LEVEL_HINT));
  EXPECT_EQ(label, "4, in the file 4");
  EXPECT_EQ(map.GoldCoinsSpent[902], 5);
  EXPECT_EQ(pushes, 1);

  EXPECT_FALSE(manager.DeductGoldCoinCount(DeductGoldCoinCountID::LEVEL_HINT));
  EXPECT_EQ(player.GoldCoinCount, 4);
  EXPECT_EQ(refreshes, 1);

  player.CurrentLevel = 1001;  // beyond the levels whose coins are counted
  EXPECT_TRUE(manager.DeductGoldCoinCount(DeductGoldCoinCountID::LEVEL_SKIP));
  EXPECT_EQ(player.GoldCoinCount, 4) << "skipping a level costs nothing here";
}

TEST_F(Money, EachHelpHasItsPrice) {
  // Walks the actions from 1 to the last one, fills the count up to 100 before each, and writes
  // down what is missing afterwards. A new action in the middle therefore shifts the expected
  // lists.
  const auto pricesOf = [&](auto last, int& count, auto deduct) {
    std::string prices;
    for (int action = 1; action <= static_cast<int>(last); ++action) {
      count = 100;
      EXPECT_TRUE((manager.*deduct)(static_cast<decltype(last)>(action)));
      prices += engine::ToText(100 - count) + " ";
    }
    return prices;
  };
  EXPECT_EQ(pricesOf(DeductGoldCoinCountID::HIDDEN_GAME_SKIP, player.GoldCoinCount, &DataManager::DeductGoldCoinCount),
            "5 5 0 5 5 0 0 10 5 0 10 10 5 10 ");
  EXPECT_EQ(pricesOf(DeductHintCountID::SHOW_PUZZLE_MEDIUM_MODE, player.HintCount, &DataManager::DeductHintCount),
            "1 2 1 1 0 0 0 0 0 ");
  EXPECT_EQ(pricesOf(DeductSkipCountID::SHOW_HIDDEN_GAME_SKIP, player.SkipCount, &DataManager::DeductSkipCount),
            "5 5 2 2 2 ");
  EXPECT_EQ(pricesOf(DeductVideoCountID::SHOW_PUZZLE_VIDEO, player.VideoCount, &DataManager::DeductVideoCount),
            "15 1 ");
}

TEST_F(Money, WhatIsAddedIsShownAfterItsDelay) {
  // A delay of -1 adds without ever refreshing. Delay 0 refreshes within the first quarter second,
  // while delay 2 hasn't after 1.75 seconds and has after 2.25. Both additions of 3 hints are
  // stored all the same.
  manager.AddHintCount(3, -1);
  Wait(1);
  EXPECT_EQ(refreshes, 0);
  manager.AddHintCount(3, 0);
  manager.AddKeyCount(1, 2);
  EXPECT_EQ(refreshes, 0);
  Wait(0.25f);
  EXPECT_EQ(refreshes, 1);
  Wait(1.5f);
  EXPECT_EQ(refreshes, 1);
  Wait(0.5f);
  EXPECT_EQ(refreshes, 2);
  Reload();
  EXPECT_EQ(player.HintCount, 16);
  EXPECT_EQ(player.KeyCount, 1);
}

TEST_F(Money, LevelsAreOpenedForKeysOrCoins) {
  // Level 905 takes one of the two keys; 906 needs two, so the one that is left stays.
  player.KeyCount = 2;
  player.currentLevelForPurchase = 905;
  EXPECT_TRUE(manager.DeductKeys());
  player.currentLevelForPurchase = 906;
  EXPECT_FALSE(manager.DeductKeys()) << "from the sixth level on it takes two";
  EXPECT_EQ(player.KeyCount, 1);

  player.GoldCoinCount = 10;
  // The first purchase takes all ten coins, so the second is refused. None of these purchases
  // refreshes the display.
  EXPECT_TRUE(manager.DeductCoin());
  EXPECT_FALSE(manager.DeductCoin());
  Reload();
  EXPECT_EQ(player.KeyCount, 1);
  EXPECT_EQ(player.GoldCoinCount, 0);
  EXPECT_EQ(refreshes, 0);
}

TEST_F(Money, WatchedAdvertsPay) {
  int videos = 0, keys = 0, needed = -1;
  manager.OnVideoCollectEffect.Add(&manager, [&] { ++videos; });
  manager.OnKeyCollectEffect.Add(&manager, [&](int count) { keys += count; });
  manager.OnNeedSkipAdWatched.Add(&manager, [&](int index) { needed = index; });

  // Three adverts refresh but give nothing yet; the fourth raises the count from 1 to 3 and plays
  // the effect once.
  for (int i = 0; i < 3; ++i) manager.OnVideoAdWatched();
  EXPECT_EQ(player.VideoCount, 1);
  EXPECT_EQ(refreshes, 3);
  manager.OnVideoAdWatched();
  EXPECT_EQ(player.VideoCount, 3) << "four adverts give two videos";
  EXPECT_EQ(player.VideoCountAdsWatchCount, 4);
  EXPECT_EQ(videos, 1);

  manager.OnKeyAdWatched();
  manager.OnHintAdWatched();
  manager.OnSkipAdWatched();
  // One advert was counted; asking for two more to skip passes the 2 on to the listener and sets
  // the count back to 0.
  UTF::UtilityData::WatchAdTimesCount = 1;
  manager.OnWatchAdNeedSkipCount(2);
  EXPECT_EQ(keys, 1);
  EXPECT_EQ(needed, 2);
  EXPECT_EQ(UTF::UtilityData::WatchAdTimesCount, 0);
  Reload();
  EXPECT_EQ(player.KeyCount, 1);
  EXPECT_EQ(player.HintCount, 12);
  EXPECT_EQ(player.SkipCount, 3);
  EXPECT_EQ(player.GoldCoinCount, 5);
}
