/*
 * Hands prizes to a player through Grant and checks what becomes of the balances, first near the
 * top of the number range, then in the saved file. The second test reads GameData.json back, so it
 * sees what was written there and not what the running game remembers.
 */
#include "rewards/Prize.h"

#include "state/EncryptedFile.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {
class Prizes : public PlayerState {};
}  // namespace

// More than a number holds would be a debt.
TEST_F(Prizes, NeverMakeAFullPurseEmpty) {
  // Only 7 below the largest 32-bit int, so 50 more can't fit and each balance has to stay as it
  // is.
  constexpr int full = 2'147'483'640;
  const auto purse = {&GameData::GoldCoinCount,  &GameData::SilverCoinCount, &GameData::KeyCount,
                      &GameData::SilverKeyCount, &GameData::HintCount,       &GameData::SkipCount,
                      &GameData::VideoCount};
  for (int GameData::*balance : purse) player.*balance = full;
  Grant({.gold = 50, .silver = 50, .keys = 50, .hints = 50, .skips = 50, .videos = 50});
  manager.AddSilverKeyCount(50, -1);
  for (int GameData::*balance : purse) EXPECT_EQ(player.*balance, full);
}

TEST_F(Prizes, AreInTheFileWithAllThatTheyHoldBeforeAnythingIsShown) {
  player = {};
  Grant({.gold = 1, .silver = 2, .keys = 3, .hints = 4, .skips = 5, .videos = 6, .minutes = 7, .lives = 8});
  // Adds to the first grant: 1 + 10 = 11 gold in the file.
  Grant({.gold = 10});
  EXPECT_EQ(refreshes, 0) << "the effect refreshes the labels when its coins arrive";
  GameData saved;
  EncryptedFile::Load("GameData.json", saved);
  // The differences are taken from a default GameData, so starting balances needn't be zero.
  const GameData fresh;
  EXPECT_EQ(saved.GoldCoinCount - fresh.GoldCoinCount, 11);
  EXPECT_EQ(saved.SilverCoinCount - fresh.SilverCoinCount, 2);
  EXPECT_EQ(saved.KeyCount - fresh.KeyCount, 3);
  EXPECT_EQ(saved.HintCount - fresh.HintCount, 4);
  EXPECT_EQ(saved.SkipCount - fresh.SkipCount, 5);
  EXPECT_EQ(saved.VideoCount - fresh.VideoCount, 6);
  // Minutes are kept as seconds: 7 * 60 = 420.
  EXPECT_EQ(saved.easyMemoryGameTimeData.timeDuration - fresh.easyMemoryGameTimeData.timeDuration, 420);
  EXPECT_EQ(saved.lifeLeftBallShooterGame.lifeleft - fresh.lifeLeftBallShooterGame.lifeleft, 8);
}
