/*
 * Plays the "progress" scene on several devices that share accounts, and checks what reaches the
 * account and what comes back. Push sends and merges progress through the game itself, while
 * SavedText and Replace read and change the stored text directly in the shared file. Between the
 * two, the tests let steps fail, run late, overlap or be killed. Coins and completed levels must
 * survive each of these.
 */
#include <fstream>
#include <thread>

#include "engine/Numbers.h"
#include "engine/Record.h"
#include "platform/SharedFile.h"
#include "state/GameData.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/Player.h"

// Several devices and players, whose accounts lie in the one file that all games of a test share.

namespace {

namespace UtilityData = UTF::UtilityData;
using ZARN_QOX::GameData, ZARN_QOX::LevelData;

void Push(Player& device) {
  device.Click("push");
  // Saving needs a moment to begin. Without this pause isSaving could still be false from before,
  // and the wait would end too early.
  device.Wait(0.1f);
  device.WaitUntil([&] { return device.Read("ProgressPage.isSaving") == "false"; });
  device.Wait(0.3f);  // the chapter map goes its own way
}

// What an account has under a name; `player` is as much of the account's name as is needed.
std::string SavedText(const Player& device, const std::string& name, const std::string& player = "Player") {
  // The devices' data folders lie side by side, so their common parent is where the shared file is
  // found.
  platform::SharedFile::SetFolder(device.DataFolder().parent_path());
  const auto rows = platform::SharedFile::Do(
      "SELECT bytes FROM saved_games JOIN accounts ON account = id WHERE saved_games.name = ? AND "
      "accounts.name LIKE ?",
      {name, player + "%"});
  // "none" is no record, so Saved reports a missing row as a failed expectation.
  return rows.empty() ? "none" : rows[0][0].Text();
}
template <class Record>
Record Saved(const Player& device, const std::string& name, const std::string& player = "Player") {
  Record record;
  EXPECT_TRUE(engine::FromText(SavedText(device, name, player), record)) << name;
  return record;
}
GameData SavedGame(const Player& device, const std::string& player = "Player") {
  return Saved<GameData>(device, UtilityData::onlineSaveFileName, player);
}
LevelData SavedLevels(const Player& device, const std::string& player = "Player") {
  return Saved<LevelData>(device, UtilityData::onlineLevelDataSaveFileName, player);
}
void Replace(const Player& device, const std::string& name, const std::string& text) {
  platform::SharedFile::SetFolder(device.DataFolder().parent_path());
  // The row is chosen by its name alone, so the text changes for every account that has one of
  // that name.
  platform::SharedFile::Do("UPDATE saved_games SET bytes = ? WHERE name = ?", {text, name});
}

}  // namespace

TEST(CloudSave, BringsProgressToASecondDeviceAndBack) {
  Player first("progress"), second("progress");
  first.Click("earn");
  first.Click("first");
  Push(first);

  // The second device has nothing yet, so its push brings it the account's 500 coins and the
  // level.
  Push(second);
  EXPECT_EQ(second.Read("ProgressPage.coins"), "500");
  EXPECT_EQ(second.Read("ProgressPage.coinsShown"), "500");
  EXPECT_EQ(second.Read("ProgressPage.levels"), "1");
  second.Click("spend");
  Push(second);
  EXPECT_EQ(SavedGame(first).GoldCoinCount, 400);

  // Restoring takes the account's state as it is: the first device goes down from 500 coins to
  // 400, which a larger-value rule would prevent.
  first.Click("restore");
  first.WaitUntil([&] { return first.Read("ProgressPage.restored") == "done"; });
  first.Reopen();
  EXPECT_EQ(first.Read("ProgressPage.coins"), "400");
  EXPECT_EQ(first.Read("ProgressPage.levels"), "1");
}

// The page on which the player chooses between device and account.
TEST(CloudSave, ShowsWhatTheAccountHasBesideTheDevice) {
  Player first("progress"), second("progress");
  first.Click("earn");
  first.Click("first");
  Push(first);
  second.Click("look");
  second.Wait(0.5f);
  EXPECT_EQ(second.Read("ProgressPage.cloudCoins"), "500");
  EXPECT_EQ(second.Read("ProgressPage.cloudLevels"), "1");
  // Looking must not change the device, which still has its own 0 coins.
  EXPECT_EQ(second.Read("ProgressPage.coins"), "0");
  second.Set("outside", engine::Json::Parse(R"({"SavedGames.Read": "TimeoutError"})"));
  second.Click("look");
  second.Wait(0.5f);
  // A failed read shows as -2 coins, while the number of levels keeps its value from the look
  // before.
  EXPECT_EQ(second.Read("ProgressPage.cloudCoins"), "-2");
  EXPECT_EQ(second.Read("ProgressPage.cloudLevels"), "1");  // this failure is reported to nobody
}

TEST(CloudSave, KeepsThePlayersOfOneDeviceApart) {
  Player device("progress"), other("progress");
  device.Click("earn");
  device.Click("first");
  Push(device);
  // Ada earns twice and completes another level, so the two accounts can be told apart by coins
  // and by level.
  other.options["account"] = "Ada";
  other.Click("earn");
  other.Click("earn");
  other.Click("third");
  Push(other);

  for (const bool isAda : {true, false}) {
    device.options =
        isAda ? std::map<std::string, std::string>{{"account", "Ada"}} : std::map<std::string, std::string>();
    device.Reopen();
    // The device changes to Ada and back, pushing twice each time. Neither account may lose its
    // coins or its completed level through what the device still holds from the other player.
    for (int push = 0; push < 2; ++push) Push(device);
    EXPECT_GE(SavedGame(device, "Ada").GoldCoinCount, 1000);
    EXPECT_EQ(SavedLevels(device, "Ada").QM46LevelCompleted[2], 3);
    EXPECT_GE(SavedGame(device).GoldCoinCount, 500);
    EXPECT_EQ(SavedLevels(device).QM46LevelCompleted[0], 3);
  }
}

TEST(CloudSave, KeepsADamagedSavedGameBesideAndGoesOn) {
  Player device("progress");
  device.Click("earn");
  Push(device);
  for (const std::string name : {UtilityData::onlineSaveFileName, UtilityData::onlineLevelDataSaveFileName}) {
    // The length is given because the text ends in a zero byte, which a plain C string would cut
    // off.
    const std::string noise("\x01{\"GoldCoinCount\":9\xff\0", 21);
    Replace(device, name, noise);
    // The error has to be announced before the push that causes it.
    ExpectError(name == UtilityData::onlineSaveFileName ? "GameData cannot be read" : "LevelData cannot be read");
    Push(device);
    // The unreadable text is kept unchanged under a second name, and the device's good record
    // takes its place in the account.
    EXPECT_EQ(SavedText(device, name + ".unreadable"), noise);
  }
  EXPECT_EQ(SavedGame(device).GoldCoinCount, 500);
  EXPECT_EQ(SavedLevels(device).QM46LevelCompleted.Count(), 20);

  Replace(device, UtilityData::onlineSaveFileName, "no record");
  ExpectError("GameData cannot be read");
  device.Click("restore");
  // Restoring has nothing to fall back on in the account, so it reports failure and leaves the
  // device's 500 coins alone.
  device.WaitUntil([&] { return device.Read("ProgressPage.restored") == "failed"; });
  EXPECT_EQ(device.Read("ProgressPage.coins"), "500");
}

// Saved games are long, and read in several frames.
TEST(CloudSave, ReadsLongSavedGamesWholeOrNotAtAll) {
  Player first("progress"), second("progress");
  first.Click("earn");
  Push(first);
  GameData record = SavedGame(first);
  // Quotes and brackets inside a string would mislead a reader that cuts the text at brackets
  // without heeding the quotes.
  const std::string difficult = R"(",{[\"}],)";
  for (int i = 0; i < 20000; ++i) record.savepromocode.Add(difficult + engine::ToText(i));
  const std::string text = engine::ToText(record);
  Replace(first, UtilityData::onlineSaveFileName, text);
  for (int push = 0; push < 2; ++push) Push(second);  // takes it, and sends its own
  EXPECT_EQ(SavedGame(first).savepromocode, record.savepromocode);

  // Half a text is no record. It must be refused whole, after which the second device's push puts
  // the full list back.
  Replace(first, UtilityData::onlineSaveFileName, text.substr(0, text.size() / 2));
  ExpectError("GameData cannot be read");
  Push(second);
  EXPECT_EQ(SavedGame(first).savepromocode, record.savepromocode);
  EXPECT_EQ(second.Read("ProgressPage.coins"), "500");
}

// An older version of the game may have saved less, or lists of another length.
TEST(CloudSave, LeavesWhatTheAccountLacksAsItIs) {
  Player device("progress");
  device.Click("first");
  Push(device);
  // Here the lists are shorter than the device's and an inner record is empty. What is present is
  // taken, such as the 70 coins, and the rest of the device's record stays.
  Replace(device, UtilityData::onlineSaveFileName, R"({"GoldCoinCount":70,"levelCompleted":[3],"miniLevelData":{}})");
  Replace(device, UtilityData::onlineLevelDataSaveFileName, R"({"QM46LevelCompleted":[0,3],"QM46LevelStars":[2]})");
  device.Click("restore");
  device.WaitUntil([&] { return device.Read("ProgressPage.restored") == "done"; });
  device.Wait(0.5f);
  device.Reopen();
  EXPECT_EQ(device.Read("ProgressPage.coins"), "70");
  EXPECT_EQ(device.Read("ProgressPage.bestTime"), "101");
  device.Click("third");
  Push(device);
  EXPECT_EQ(SavedLevels(device).QM46LevelState[2], 3);  // played since
  // The account sent two entries, but the device's list keeps its full length of 20. A shorter one
  // would lack places for later levels.
  EXPECT_EQ(SavedLevels(device).QM46LevelCompleted.Count(), 20);
  EXPECT_EQ(SavedLevels(device).QM46LevelCompleted[1], 3);
  EXPECT_EQ(SavedGame(device).miniLevelData.dotCount.Count(), 1550);

  Replace(device, UtilityData::onlineSaveFileName, R"({"HintCount":40})");
  // The earlier restore may have left the same message, so the log is emptied before the next one.
  device.Log();
  device.Click("restore");
  device.WaitUntil([&] { return device.Log().find("GameData loaded successfully!") != std::string::npos; });
  // The new record has no coins in it, so the device's 70 must stay and not become 0.
  EXPECT_EQ(device.Read("ProgressPage.coins"), "70");
}

TEST(CloudSave, GoesOnAfterAnyFailure) {
  Player device("progress");
  device.Click("earn");
  // Each step of saving fails once. Push returns only when isSaving is false again, so this also
  // shows that a failure doesn't leave the page saving for good.
  for (const std::string operation : {"Open", "Read", "Commit"}) {
    device.Set("outside", engine::Json::Parse(R"({"SavedGames.)" + operation + R"(": "TimeoutError"})"));
    Push(device);
  }
  EXPECT_NE(device.Log().find("Failed to save game: TimeoutError"), std::string::npos);
  device.Set("outside", {});
  Push(device);
  EXPECT_EQ(SavedGame(device).GoldCoinCount, 500);
}

TEST(CloudSave, StaysWholeWhenTwoCopiesPushAtTheSameMoment) {
  Player devices[] = {Player("progress"), Player("progress")};
  std::vector<std::thread> players;
  for (Player& device : devices) device.Click("earn");
  for (Player& device : devices)
    players.emplace_back([&device] {
      // The pushes start every 0.2 seconds without waiting for the one before, so those of the two
      // devices overlap.
      for (int push = 0; push < 15; ++push) {
        device.Click("push");
        device.Wait(0.2f);
      }
    });
  for (std::thread& player : players) player.join();
  // Both devices earned 500 for the same account. Merging doesn't add them up, so the result isn't
  // 1000.
  EXPECT_EQ(SavedGame(devices[0]).GoldCoinCount, 500);
  EXPECT_EQ(SavedLevels(devices[0]).QM46LevelCompleted.Count(), 20);
}

TEST(CloudSave, HasWhatOnePlayerCompletesOnTwoDevicesAtTheSameTime) {
  Player devices[] = {Player("progress"), Player("progress")}, third("progress");
  for (Player& device : devices) {
    // With a slow read and a still slower commit, both devices can read the same old state before
    // either has written.
    device.Set("outside", engine::Json::Parse(R"({"SavedGames.Read": 0.2, "SavedGames.Commit": 0.7})"));
    Push(device);
  }
  std::vector<std::thread> players;
  for (const std::string level : {"first", "third"})
    players.emplace_back([level, &device = devices[level == "third"]] {
      device.Click("earn");
      device.Click(level);
      for (int push = 0; push < 4; ++push) Push(device);
    });
  for (std::thread& player : players) player.join();
  // One more push from each device, now in turn, carries over whatever the last overlapping one
  // left out.
  for (Player& device : devices) Push(device);
  Push(third);
  EXPECT_EQ(third.Read("ProgressPage.levels"), "2");
  EXPECT_EQ(third.Read("ProgressPage.coins"), "500");
}

TEST(CloudSave, LosesNothingWhenTheGameIsKilledDuringAPush) {
  Player device("progress");
  device.Click("earn");
  device.Click("first");
  // Each round kills the game one change later, until a push runs through unharmed. After each
  // kill the device must still have its own progress.
  for (int change = 1; device.KillDuring(change, [&] { Push(device); }); ++change) {
    SCOPED_TRACE(change);
    EXPECT_EQ(device.Read("ProgressPage.coins"), "500");
    EXPECT_EQ(device.Read("ProgressPage.levels"), "1");
  }
  Push(device);
  EXPECT_EQ(SavedGame(device).GoldCoinCount, 500);
  EXPECT_EQ(SavedLevels(device).QM46LevelCompleted[0], 3);
}

TEST(CloudSave, BeginsAnewWhenAllAccountsAreLost) {
  Player device("progress");
  device.Click("earn");
  Push(device);
  device.Quit();
  const std::string file = (device.DataFolder().parent_path() / "shared.sqlite").string();
  // SQLite keeps recent changes in these two files. They go as well, since it could otherwise
  // bring old contents back over the damaged file.
  for (const char* beside : {"-wal", "-shm"}) std::filesystem::remove(file + beside);
  // Five thousand letters are no database, so the next access must find the file damaged and begin
  // a new one. The progress then comes from the device, which kept its 500 coins.
  std::ofstream(file) << std::string(5000, 'x');
  ExpectError("the shared file is damaged");
  EXPECT_EQ(device.Read("ProgressPage.coins"), "500");
  Push(device);
  EXPECT_EQ(SavedGame(device).GoldCoinCount, 500);
}
