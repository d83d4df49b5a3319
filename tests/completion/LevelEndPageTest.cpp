#include "engine/Files.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "state/LevelData.h"
#include "tests/Player.h"

// The page at the end of a level pays once, however the game ends, and leads on.

namespace {

using ZARN_QOX::GameData;

class LevelEndPage : public testing::Test {
 protected:
  Player game{"CongratulationPage"};

  // The record as the level's end leaves it.
  void Finish(int level, int seconds, int helpUsed, int pageId = 0) {
    game.Wait(0.05f);  // makes the records of a new player
    game.Quit();
    engine::Files::SetFolder(game.DataFolder());
    GameData player;
    ZARN_QOX::EncryptedFile::Load("GameData.json", player);
    player.CurrentLevel = level;
    player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
    player.lastLevelCompletedTime = seconds;
    player.congratulationPageId = pageId;
    ZARN_QOX::EncryptedFile::Save("GameData.json", player);
    ZARN_QOX::LevelData map;
    ZARN_QOX::EncryptedFile::Load("QMLevelData.json", map);
    map.QM46HintSpent[level - 901] = helpUsed;
    ZARN_QOX::EncryptedFile::Save("QMLevelData.json", map);
  }
  int Coins() {
    return std::stoi(game.Read("page/purse/gold/number: Text.text"));
  }
};

}  // namespace

TEST_F(LevelEndPage, PaysForHelpOnceAndCountsStars) {
  Finish(901, 1200, 65);
  game.WaitFor("claim/panel/collect");
  const int before = Coins();
  EXPECT_EQ(game.Read("claim/panel/amount: Text.text"), "6");
  game.Picture("claim");
  game.Click("claim/panel/collect");
  game.WaitUntil([&] { return Coins() == before + 6; });  // with the last coin that flies
  game.Wait(4);
  EXPECT_EQ(game.Read("page/score: Text.text"), "20000");
  EXPECT_EQ(game.Read("page/time: Text.text"), "00:20:00");
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "3");
  game.Picture("stars");
  Finish(901, 1300, 65);
  game.WaitFor("page/next");
  EXPECT_FALSE(game.IsActive("claim/panel"));
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "3");
  EXPECT_EQ(Coins(), before + 6);
}

TEST_F(LevelEndPage, GivesNothingForASkippedLevel) {
  Finish(902, 700, 100, 1);
  game.WaitFor("page/next");
  EXPECT_EQ(game.Read("page/score: Text.text"), "0");
  EXPECT_EQ(game.Read("page/stars/number: Text.text"), "0");
  EXPECT_FALSE(game.IsActive("claim/panel"));
}

TEST_F(LevelEndPage, OpensTheStoreWhereItWasAskedFor) {
  Finish(901, 100, 0, 1);
  game.WaitFor("page/purse/gold");
  game.Click("page/purse/gold");
  game.WaitFor("pages/store/close");
  game.Picture("store coins");
  game.Click("pages/store/close");
  game.Click("page/purse/skips");
  game.WaitFor("pages/store/tabs/exchange");
  game.Picture("store help");
  game.Click("pages/store/tabs/exchange");
  game.Wait(0.5f);
  game.Picture("exchange");
}
