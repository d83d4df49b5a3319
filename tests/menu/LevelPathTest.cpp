/*
 * Plays the level-path scene with records that are written while the game is stopped. Begin sets
 * up the same state for each test, with levels 1 to 6 done and 7 next, and only the coins differ.
 * From there the tests press, drag and lock houses on the path and read what the page shows. House
 * turns a level's number into the place of its button, and what must last is read from the saved
 * record after Quit.
 */
#include <set>

#include "engine/Files.h"
#include "engine/Numbers.h"
#include "state/EncryptedFile.h"
#include "state/GameData.h"
#include "state/LevelData.h"
#include "tests/Player.h"
#include "tests/state/Saved.h"

// The path of levels opens at the one that comes next; a press starts a level, or offers to open it.

namespace {

class LevelPath : public testing::Test {
 protected:
  Player game{"level-path"};

  // Number 7 is next; the player has these coins.
  void Begin(int coins) {
    game.Wait(0.05f);  // makes the records of a new player
    // The game has to be stopped before its files are changed, or it could write its own state
    // over them later.
    game.Quit();
    // Points this program's own file access at the folder of the played game, so that Load and
    // Save below reach its records.
    engine::Files::SetFolder(game.DataFolder());
    ZARN_QOX::GameData player;
    ZARN_QOX::EncryptedFile::Load("GameData.json", player);
    player.CurrentLevelCategory = ZARN_QOX::EnumLevelCategory::QM46;
    player.GoldCoinCount = coins;
    ZARN_QOX::EncryptedFile::Save("GameData.json", player);
    ZARN_QOX::LevelData map;
    ZARN_QOX::EncryptedFile::Load("QMLevelData.json", map);
    // Levels 901 to 906 are done, with 1, 2, 3, 1, 2 and 3 stars; the third has all three, which
    // OpensAtTheNextLevelAndStartsIt relies on.
    for (int i = 0; i < 6; ++i)
      map.QM46LevelState[i] = map.QM46LevelCompleted[i] = 3, map.QM46LevelStars[i] = 1 + i % 3;
    map.QM46CurrentLevel = 907;
    ZARN_QOX::EncryptedFile::Save("QMLevelData.json", map);
    game.Wait(0.5f);
  }
  std::string House(int number) {
    // The first button has no index and the others count from 1: number 7 is "level[6]".
    return "levels/path/way/level" + (number == 1 ? std::string() : "[" + engine::ToText(number - 1) + "]");
  }
};

}  // namespace

TEST_F(LevelPath, OpensAtTheNextLevelAndStartsIt) {
  Begin(0);
  game.Picture("path");
  EXPECT_EQ(game.Read(House(7) + "/house: Picture.picture"), "art/levels/next.png");
  EXPECT_EQ(game.Read(House(3) + "/house: Picture.picture"), "art/levels/done.png");
  EXPECT_TRUE(game.IsActive(House(3) + "/stars/star[2]"));
  EXPECT_EQ(game.Read("levels/progress/count: Text.text"), "6");
  game.Click(House(7));
  game.WaitUntil([this] { return game.IsActive("loading"); });
}

TEST_F(LevelPath, GivesATipWhileALevelComes) {
  std::set<std::string> tips;
  // Each round begins anew with another seed. Six rounds must give at least two different tips,
  // and the set keeps each text once.
  for (int seed = 1; seed <= 6; ++seed) {
    game.SetChance(seed);
    Begin(0);
    game.SetOnline(false);  // the page stays
    game.Click(House(7));
    game.WaitFor("loading/home");
    tips.insert(game.Read("loading/tip: Text.text"));
    game.SetOnline(true);
  }
  game.Picture("tip");
  EXPECT_GT(tips.size(), 1u);
  for (const std::string& tip : tips) EXPECT_GT(tip.size(), 20u) << tip;
}

TEST_F(LevelPath, ShowsHowLongHelpIsStillFree) {
  Begin(0);
  EXPECT_FALSE(game.IsActive("levels/freePack"));
  ChangePlayer(game, [](ZARN_QOX::GameData& player) {
    player.IsFreeForNow = true;
    // 125.9 seconds are 2 minutes and 5 whole seconds; the fraction is cut off, not rounded up to
    // 6. It also leaves room for the half second of waiting.
    player.PackTimer = 125.9f;
  });
  game.Wait(0.5f);
  EXPECT_EQ(game.Read("levels/freePack/time: Text.text"), "00:02:05");
  game.Picture("free");
}

TEST_F(LevelPath, IsLeftByEscapeWhenALevelDoesNotCome) {
  Begin(0);
  game.SetOnline(false);
  game.Click(House(7));
  game.WaitFor("loading/home");
  game.PressBack();
  game.WaitFor("Home/path");
  EXPECT_FALSE(game.IsActive("hub-leave"));
}

TEST_F(LevelPath, IsFollowedByDraggingOrWithTheWheel) {
  Begin(0);
  const float before = game.Where(House(8)).x;
  game.TurnWheel(House(7), -2);
  game.Wait(0.1f);
  // Two steps of the wheel move the path 200 to the left, so 100 for each.
  EXPECT_NEAR(game.Where(House(8)).x, before - 200, 1);
  // Five long drags to the left are more than enough to reach the gate at the end; each begins and
  // ends on the path, where a press would start or offer a level.
  for (int i = 0; i < 5; ++i) game.Drag(engine::Vector2{1200, 150}, engine::Vector2{100, 150}, 0.2f);
  game.Wait(1);
  game.Picture("gate");
  EXPECT_FALSE(game.IsActive("loading")) << "a drag is no press";
  EXPECT_LT(game.Where("levels/path/way/end/gate").x, 1280);
  game.Click("levels/others");
  game.WaitFor("pop-up-hub/community/cross");
  game.Click("pop-up-hub/community/cross");
  game.Wait(0.1f);
  EXPECT_LT(game.Where("levels/path/way/end/gate").x, 1280) << "the path stays where the player has left it";
}

TEST_F(LevelPath, OpensALockedLevelForItsPrice) {
  // Locks number 8 in the running game, checks that the lock has taken the place of the stars, and
  // opens the question for the price.
  const auto ask = [this] {
    game.Click("test/lock");
    EXPECT_TRUE(game.IsActive(House(8) + "/lock"));
    EXPECT_FALSE(game.IsActive(House(8) + "/stars"));
    game.Click(House(8));
    game.WaitFor("pop-up-hub/unlock/yes");
  };
  // The price is 10: with 9 coins the refill question comes and the level stays locked, with
  // exactly 10 it opens and no coin is left.
  Begin(9);
  ask();
  game.Picture("locked");
  game.Click("pop-up-hub/unlock/yes");
  game.WaitFor("pop-up-hub/refill/cross");
  EXPECT_EQ(game.Read("pop-up-hub/refill/text: Text.text"), "You need more gold coins.");
  game.Picture("too few coins");
  game.Click("pop-up-hub/refill/cross");
  EXPECT_TRUE(game.IsActive(House(8) + "/lock"));
  Begin(10);
  ask();
  game.Click("pop-up-hub/unlock/no");
  // Asking and saying no must not cost anything; the same coins pay in the next round.
  EXPECT_EQ(game.Read("levels/purse/gold/number: Text.text"), "10");
  ask();
  game.Click("pop-up-hub/unlock/yes");
  game.WaitUntil([this] { return game.IsActive("loading"); });
  // The record is read once the game has ended, so that it holds the final state.
  game.Quit();
  const auto player = Saved<ZARN_QOX::GameData>(game, "GameData.json");
  EXPECT_EQ(player.GoldCoinCount, 0);
  EXPECT_EQ(player.CurrentLevel, 908);
}

TEST_F(LevelPath, LeadsToOtherPlayersAndOtherGames) {
  Begin(0);
  game.Click("levels/others");
  game.WaitFor("pop-up-hub/community/cross");
  game.Picture("others");
  game.Click("pop-up-hub/community/cross");
  // The other games lie beyond the path, so it has to be dragged along before one can be pressed.
  for (int i = 0; i < 4; ++i) game.Drag(engine::Vector2{1200, 150}, engine::Vector2{400, 150}, 0.2f);
  game.Wait(1);
  game.Picture("games");
  game.Click("PaperLanterns");
  EXPECT_EQ(game.OpenedAddress(), "https://example.org/store/promoted/PaperLanterns");
}
