/*
 * Lets a run end at its first file change, then at its second and so on until one gets through,
 * and starts the game anew after each. Start() reloads the state and then puts stars and gold
 * right, as the game does. What the player owns in the end must add up wherever the run broke off.
 */
#include "completion/CongratulationPage.h"
#include "completion/GameManager.h"
#include "tests/FileChanges.h"
#include "tests/state/PlayerState.h"

// What a level has brought is noted in two files. Wherever the game ends between them, the next start puts it right.

namespace {

using FileChanges::DiesAt;

class SuddenEnd : public PlayerState {
 protected:
  void Start() {
    // The repairs must work on what the files hold, not on what the broken run left in memory.
    Reload();
    manager.CountStars();
    manager.PayGoldOfLevel();
  }
};

}  // namespace

TEST_F(SuddenEnd, HelpIsPaidOnce) {
  bool hasDied = true;
  int paid = 0;
  for (int change = 1; hasDied; ++change) {
    SCOPED_TRACE(change);
    player.GoldCoinCount = player.GoldOfLevelWaits = 0;
    map.QM46HintSpent[0] = 60;
    map.QM46HintRewardGiven[0] = false;
    manager.SaveGameData();
    manager.SaveLevelData();
    hasDied = DiesAt(change, [this] { manager.KeepGoldOfLevel(6); });
    Reload();
    const bool waits = player.GoldOfLevelWaits == 6;
    // The start itself may end early too, at each of its changes in turn. Gold paid twice by a
    // repeated repair would show up as 12.
    for (int again = 1; DiesAt(again, [this] { Start(); }); ++again) {
    }
    Start();
    EXPECT_EQ(player.GoldCoinCount, waits ? 6 : 0);
    EXPECT_EQ(map.QM46HintRewardGiven[0], waits) << "otherwise the end of the level comes again, and pays";
    EXPECT_EQ(map.QM46HintSpent[0], waits ? 0 : 60);
    paid += waits;
  }
  // Only the last round runs through, so more than one paid round means that a broken one has paid
  // too.
  EXPECT_GT(paid, 1);
}

TEST_F(SuddenEnd, NoStarIsMissing) {
  manager.AddStarEarnedCoinCount(4, -1);
  manager.SaveLevelData();
  bool hasDied = true;
  int stars = 4;
  // Each round takes a fresh level, 901 with slot 0, 902 with slot 1, so nothing needs to be reset
  // and the total keeps growing.
  for (int level = 901; hasDied; ++level) {
    player.CurrentLevel = level;
    player.CurrentLevelCategory = ZARN_QOX::QM46;
    hasDied = DiesAt(level - 900, [] { ZARN_QOX::CongratulationPage::NoteStars(100); });
    Start();
    stars += map.QM46LevelStars[level - 901];
    EXPECT_EQ(player.TotalStarCount, stars) << level;
  }
  EXPECT_GT(stars, 4);
}

// Between a level's last step and the page that shows what it pays.
TEST_F(SuddenEnd, ACompletedLevelPaysItsHelp) {
  const auto finish = [] { Object::Make("meta").Add<ZARN_QOX::GameManager>().LoadCongratulationsPage(0, 100); };
  bool hasDied = true;
  for (int change = 1; hasDied; ++change) {
    SCOPED_TRACE(change);
    player.GoldCoinCount = player.GoldOfLevelWaits = 0;
    map.QM46HintSpent[0] = 60;
    map.QM46HintRewardGiven[0] = false;
    map.QM46LevelCompleted[0] = 0;
    manager.SaveGameData();
    manager.SaveLevelData();
    hasDied = DiesAt(change, finish);
    Start();
    if (map.QM46LevelCompleted[0] == 0) {  // its end comes again
      finish();
      Start();
    }
    EXPECT_EQ(player.GoldCoinCount, 6);
  }
}
