/*
 * Runs two copies of the game under one account and checks that their progress is joined without
 * loss. A device changes its state with buttons such as earn or first, then Push sends it and
 * takes in what the account has, and Has reads the result as text. News travels from one device to
 * the other by way of the account, so the order of the pushes matters. The last test calls
 * CloudMerge::Join directly, without a running game.
 */
#include <thread>

#include "engine/Record.h"
#include "platform/SharedFile.h"
#include "services/CloudMerge.h"
#include "tests/state/Saved.h"

// One player on several devices: neither of them makes the other one poorer.

namespace {

using ZARN_QOX::GameData, ZARN_QOX::LevelData;
namespace CloudMerge = ZARN_QOX::CloudMerge;

class TwoDevices : public testing::Test {
 protected:
  static void Push(Player& device) {
    device.Click("push");
    device.WaitUntil([&] { return device.Read("ProgressPage.isSaving") == "false"; });
    device.Wait(0.3f);  // the chapter map goes its own way
  }
  // Coins, completed levels, stars, and the level that comes next.
  static std::string Has(Player& device) {
    // For 500 coins, one level, three stars and level 902 next this gives "500 1 3 902 ", with a
    // space at the end. The first 8 characters of such a text leave the next level out.
    std::string all;
    for (const char* what : {"coins", "levels", "stars", "next"})
      all += device.Read(std::string("ProgressPage.") + what) + " ";
    return all;
  }
  Player first{"progress"}, second{"progress"};
};

}  // namespace

TEST_F(TwoDevices, OneThatIsOnlyStartedTakesNothingAway) {
  Push(second);  // it knows the account from before
  first.Click("earn");
  first.Click("first");
  Push(first);
  second.Reopen();
  for (int push = 0; push < 2; ++push) Push(second);
  EXPECT_EQ(Has(second), "500 1 3 902 ");
  first.Reopen();
  Push(first);
  EXPECT_EQ(Has(first), "500 1 3 902 ");
}

// They play in turn, and one of them is killed at each of its writes: to its own records, and to the account's.
TEST_F(TwoDevices, MissNothingWhereverTheyAreKilled) {
  const auto owned = [](Player& device) {
    std::vector<int> all;
    for (const char* what : {"coins", "levels", "stars", "next"})
      all.push_back(std::stoi(device.Read(std::string("ProgressPage.") + what)));
    return all;
  };
  std::vector<int> before = owned(first);
  Player *player = &first, *other = &second;
  bool isKilled = true;
  for (int change = 1; isKilled; change += 2) {  // a file is written, and gets its name
    SCOPED_TRACE(change);
    player->Click("advance");
    // Kills the game at the given change and tells whether it came to that. Once a push needs
    // fewer changes than this, it ends unharmed and the loop is over.
    isKilled = player->KillDuring(change, [&] { Push(*player); });
    const std::vector<int> after = owned(*player);
    Push(*player);
    Push(*other);
    const std::vector<int> now = owned(first);
    EXPECT_EQ(now, owned(second));
    for (size_t i = 0; i < now.size(); ++i) {
      // The killed device may lack its newest step, but nothing that it had before.
      EXPECT_GE(after[i], before[i]) << i;
      EXPECT_GE(now[i], after[i]) << i;
    }
    before = now;
    std::swap(player, other);
  }
  // Index 1 is the levels. A pass adds at most one, so more than 3 take at least four passes, and
  // all but the last had a kill.
  EXPECT_GT(before[1], 3);
}

TEST(TwoDevicesAtHome, TheSecondGoesOnWhereTheFirstStands) {
  Player devices[] = {Player("NewMainMenu"), Player("NewMainMenu")};
  for (Player& device : devices) ChangePlayer(device, AnswerHome);
  auto map = Saved<LevelData>(devices[0], "QMLevelData.json");
  for (int level = 0; level < 3; ++level) {
    map.QM46LevelCompleted[level] = map.QM46LevelState[level] = map.QM46LevelStars[level] = 3;
    map.QM46HintRewardGiven[level] = true;
  }
  map.QM46CurrentLevel = 904;
  Save(devices[0], "QMLevelData.json", map);
  for (Player& device : devices) {
    device.WaitFor("Home/play");
    // Only the first device was given the three levels; the second can show 3/20 only through the
    // account. It comes later in the loop, after the wait below has given the first one time to
    // send.
    device.WaitUntil([&] { return device.Read("Home/solved: Text.text") == "3/20"; });
    device.Picture(&device == devices ? "first" : "second");
    device.Wait(1);
  }
  devices[1].Click("Home/play");
  devices[1].WaitUntil([&] { return Saved<GameData>(devices[1], "GameData.json").CurrentLevel == 904; });
  devices[1].Quit();
  map = Saved<LevelData>(devices[1], "QMLevelData.json");
  // The first three levels were already rewarded on the first device, so that mark must come along
  // with them.
  for (int level = 0; level < 4; ++level) EXPECT_EQ(map.QM46HintRewardGiven[level], level < 3) << "help is paid once";
  EXPECT_EQ(Saved<GameData>(devices[1], "GameData.json").TotalStarCount, 9);
}

// Both send at the same time, again and again.
TEST_F(TwoDevices, PlayAtTheSameTime) {
  std::vector<std::thread> players;
  for (Player* device : {&first, &second}) {
    device->Set("outside", engine::Json::Parse(R"({"SavedGames.Read": 0.2, "SavedGames.Commit": 0.5})"));
    device->Wait(0.1f);
  }
  for (Player* device : {&first, &second})
    players.emplace_back([device, level = device == &first ? "first" : "third"] {
      device->Click("earn");
      device->Click(level);
      for (int push = 0; push < 4; ++push) Push(*device);
    });
  for (std::thread& player : players) player.join();
  // The first pushes once more, since its earlier push can't have what the second sends after it.
  // Both earned 500, yet 500 and not 1000 is wanted; levels 1 and 3 make two levels and six stars.
  for (Player* device : {&first, &second, &first}) Push(*device);
  for (Player* device : {&first, &second}) EXPECT_EQ(Has(*device).substr(0, 8), "500 2 6 ");
}

TEST_F(TwoDevices, WhatWasPlayedSignedOutIsKept) {
  first.Click("earn");
  first.Click("first");
  Push(first);
  second.options["account"] = "none";
  // Level 3 is played under no account. The next push, signed in again, must add it to level 1 of
  // the first device.
  second.Click("third");
  second.Quit();
  second.options.clear();
  Push(second);
  EXPECT_EQ(Has(second), "500 2 6 902 ");
  Push(first);
  EXPECT_EQ(Has(first), "500 2 6 902 ");
}

TEST_F(TwoDevices, KeepTheirProgressWhenTheAccountLosesItsOwn) {
  first.Click("earn");
  first.Click("first");
  Push(first);
  second.Click("third");
  platform::SharedFile::SetFolder(first.DataFolder().parent_path());
  // The account is emptied while both games hold progress. The second then brings level 3, the
  // first adds the coins and level 1, and the second's last push fetches those.
  platform::SharedFile::Do("DELETE FROM saved_games");
  Push(second);
  Push(first);
  Push(second);
  for (Player* device : {&first, &second}) EXPECT_EQ(Has(*device).substr(0, 8), "500 2 6 ");
}

TEST_F(TwoDevices, ObeyWhoWantsOneSideOnly) {
  first.Click("earn");
  first.Click("first");
  Push(first);
  // This makes the commit fail, so choose can't be carried out at once. After the restart the push
  // must still replace the account's progress: joining would give 500 coins and two levels, not 0
  // and one.
  second.Set("outside", engine::Json::Parse(R"({"SavedGames.Commit": "TimeoutError"})"));
  second.Click("third");
  second.Click("choose");
  second.Wait(0.5f);
  second.Set("outside", {});
  second.Reopen();  // the wish is kept until it is fulfilled
  Push(second);
  EXPECT_EQ(Has(second), "0 1 3 904 ");
  first.Click("restore");
  first.WaitUntil([&] { return first.Read("ProgressPage.restored") == "done"; });
  first.Wait(0.3f);
  EXPECT_EQ(Has(first), "0 1 3 904 ");
}

TEST_F(TwoDevices, SpendWhatTheyTakeFromTheAccountOnce) {
  first.Click("earn");
  Push(first);
  second.Click("restore");
  second.WaitUntil([&] { return second.Read("ProgressPage.restored") == "done"; });
  second.Click("spend");
  Push(second);
  // The account still had 500 when this push began; taking the larger number would undo the
  // spending of 100.
  EXPECT_EQ(Has(second).substr(0, 4), "400 ");
}

// Somebody puts back an older copy of the game's files.
TEST_F(TwoDevices, GetBackWhatAnOlderCopyLacks) {
  namespace fs = std::filesystem;
  const fs::path folder = first.DataFolder(), copy = folder.parent_path() / "copy";
  Push(first);
  first.Quit();
  fs::copy(folder, copy, fs::copy_options::recursive);
  second.Click("third");
  Push(second);
  first.Click("earn");
  first.Click("first");
  Push(first);
  first.Quit();
  fs::remove_all(folder);
  // From here on the first device's own files know nothing of its coins and level 1. It must get
  // them back from the account rather than send its zeros.
  fs::rename(copy, folder);
  for (Player* device : {&first, &second}) {
    Push(*device);
    EXPECT_EQ(Has(*device).substr(0, 8), "500 2 6 ");
  }
}

TEST(CloudMerge, GivesBothSidesTheBestOfBoth) {
  GameData device, other;
  device.GoldCoinCount = other.KeyCount = 7;
  device.EarnedStarCount = 4;
  other.SpinCount = 2;
  device.savepromocode = {"a", "b"};
  other.savepromocode = {"c", "b"};
  device.PiggyBankFreeReward1 = "010000";
  other.PiggyBankFreeReward1 = "100100";
  device.levelCompleted[3] = other.levelCompleted[5] = 3;
  device.bestTimeCompletions[0] = {true, 90, 120};
  other.bestTimeCompletions[0] = {true, 80, 80};
  other.bestTimeCompletions[1] = {true, 50, 50};
  device.AllCompletedLevels = {{901, 90}, {903, 10}};
  other.AllCompletedLevels = {{902, 50}, {901, 80}};
  other.miniLevelData.carCount[9] = 1;
  LevelData map, otherMap;
  map.QM46CurrentLevel = 902;
  otherMap.QM46CurrentLevel = 904;
  map.QM46LevelCompleted = {3, 0, 0, 0};
  otherMap.QM46LevelCompleted = {3, 0, 3, 0};
  map.QM46LevelState = {4, 1, 2, 0};
  otherMap.QM46LevelState = {3, 4, 3, 2};
  map.QM46LevelStars = {3, 0, 0, 0};
  otherMap.QM46LevelStars = {1, 0, 2, 0};
  map.QM46HintSpent = {0, 8, 0, 0};
  otherMap.QM46HintSpent = {0, 5, 0, 9};
  map.QM46HintRewardGiven = {true, false, false, false};
  otherMap.QM46HintRewardGiven = {false, false, true, false};

  // The second argument receives the result, so the checks look at device and map.
  CloudMerge::Join(other, device);
  CloudMerge::Join(otherMap, map);
  EXPECT_EQ(device.GoldCoinCount + device.KeyCount + device.EarnedStarCount + device.SpinCount, 7 + 7 + 4 + 2);
  EXPECT_EQ(device.savepromocode, (List<std::string>{"a", "b", "c"}));
  // Joined place by place: 010000 and 100100 give 110100.
  EXPECT_EQ(device.PiggyBankFreeReward1, "110100") << "each gift comes once";
  EXPECT_EQ(device.levelCompleted[3] + device.levelCompleted[5], 6);
  EXPECT_EQ(engine::ToText(device.bestTimeCompletions[0]),
            R"({"initialCheck":true,"bestTimeCompletion":80,"lastTimeCompletion":120})");
  EXPECT_EQ(device.bestTimeCompletions[1].bestTimeCompletion, 50);
  // 901 is on both sides, so four entries make three, and it keeps the shorter time, 80 instead of
  // 90.
  ASSERT_EQ(device.AllCompletedLevels.Count(), 3);
  EXPECT_EQ(device.AllCompletedLevels[0].LevelTime, 80);
  EXPECT_EQ(device.miniLevelData.carCount[9], 1);
  EXPECT_EQ(map.QM46CurrentLevel, 904);
  EXPECT_EQ(map.QM46LevelCompleted, (List<int>{3, 0, 3, 0}));
  // Not a plain maximum: for the first level 4 meets 3 and 3 is wanted, while for the second 1
  // meets 4 and gives 4.
  EXPECT_EQ(map.QM46LevelState, (List<int>{3, 4, 3, 2}));
  EXPECT_EQ(map.QM46LevelStars, (List<int>{3, 0, 2, 0}));
  EXPECT_EQ(map.QM46HintSpent, (List<int>{0, 8, 0, 9}));
  EXPECT_EQ(map.QM46HintRewardGiven, (List<bool>{true, false, true, false}));

  const std::string joined = engine::ToText(device) + engine::ToText(map);
  otherMap.QM46CurrentLevel = 903;  // another device with nothing new
  CloudMerge::Join(other, device);
  CloudMerge::Join(otherMap, map);
  // Joining the same data once more must change nothing: with sums KeyCount would go from 7 to 14,
  // and 903 must not lower 904.
  EXPECT_EQ(engine::ToText(device) + engine::ToText(map), joined);
}
