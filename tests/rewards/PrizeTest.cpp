#include "rewards/Prize.h"

#include "state/EncryptedFile.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;

namespace {
class Prizes : public PlayerState {};
}  // namespace

TEST_F(Prizes, AreInTheFileWithAllThatTheyHoldBeforeAnythingIsShown) {
  player = {};
  Grant({.gold = 1, .silver = 2, .keys = 3, .hints = 4, .skips = 5, .videos = 6, .minutes = 7, .lives = 8});
  Grant({.gold = 10});
  EXPECT_EQ(refreshes, 0) << "the effect refreshes the labels when its coins arrive";
  GameData saved;
  EncryptedFile::Load("GameData.json", saved);
  const GameData fresh;
  EXPECT_EQ(saved.GoldCoinCount - fresh.GoldCoinCount, 11);
  EXPECT_EQ(saved.SilverCoinCount - fresh.SilverCoinCount, 2);
  EXPECT_EQ(saved.KeyCount - fresh.KeyCount, 3);
  EXPECT_EQ(saved.HintCount - fresh.HintCount, 4);
  EXPECT_EQ(saved.SkipCount - fresh.SkipCount, 5);
  EXPECT_EQ(saved.VideoCount - fresh.VideoCount, 6);
  EXPECT_EQ(saved.easyMemoryGameTimeData.timeDuration - fresh.easyMemoryGameTimeData.timeDuration, 420);
  EXPECT_EQ(saved.lifeLeftBallShooterGame.lifeleft - fresh.lifeLeftBallShooterGame.lifeleft, 8);
}
