/*
 * Checks that the player's records survive writing, reading, damage and sudden ends of the game.
 * Most tests change the records in memory, save them, and use Reload to see what the files hold.
 * Several put the file system into a bad state first, and then check both the data and what the
 * log says the player was told. The last tests cover the table of chapters and how the level lists
 * are fitted to it.
 */
#include <sys/wait.h>

#include <algorithm>

#include "engine/Cipher.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Record.h"
#include "platform/Device.h"
#include "state/SaveLater.h"
#include "tests/Errors.h"
#include "tests/FileChanges.h"
#include "tests/NoFreeFile.h"
#include "tests/OwnFolder.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;
using engine::Files::Read;

namespace {
class Records : public PlayerState {
 protected:
  // How often the player was told something with these words.
  static long Told(const std::string& words = "") {
    // With the default, empty words this counts every message to the player.
    return std::ranges::count_if(engine::Log::Lines(), [&](const engine::Log::Line& line) {
      return line.text.starts_with("the player is told") && line.text.find(words) != line.text.npos;
    });
  }
};
}  // namespace

TEST(PlayerRecord, BeginsWithItsDefaults) {
  const GameData record;
  EXPECT_EQ(record.HintCount, 10);
  EXPECT_EQ(record.SkipCount, 1);
  EXPECT_EQ(record.VideoCount, 1);
  EXPECT_EQ(record.GoldCoinCount + record.SilverCoinCount + record.SilverKeyCount + record.KeyCount, 0);
  EXPECT_EQ(record.VideoCountAdsWatchCount, 4);
  EXPECT_EQ(record.FreeSpinCount, 5);
  EXPECT_EQ(record.MusicVolume, 1);
  EXPECT_TRUE(record.IsVoiceOverOn && record.NeedHintConfirmation && record.glitterConfirmation);
  EXPECT_EQ(record.currentLang, "ENGLISH");
  EXPECT_EQ(record.MiniGameIndex, -1);
  EXPECT_EQ(record.bestTimeCompletions.Count(), 1000);
  EXPECT_FALSE(record.LastCompletedMinigame);
}

TEST(PlayerRecord, IsTheSameAfterItWasWrittenAndRead) {
  GameData record;
  record.GoldCoinCount = 77;
  record.CurrentLevelCategory = QM46;
  record.currentLang = "FRENCH";
  record.MusicVolume = 0.2f;
  record.bestTimeCompletions[919].bestTimeCompletion = 300;
  record.FirstTimeTaskShown[903] = 1;
  // The list and LastCompletedMinigame share one object, so the name set through the pointer
  // belongs to the list's entry too. After reading, the pointer has to lead to an object again.
  record.LastCompletedMinigame = record.miniGames.Add(Shared<MiniGamesData>::New());
  record.LastCompletedMinigame->minigameName = MiniGameType::MiniGameName::FixHex;
  record.savepromocode.Add("a \"code\"");

  GameData read;
  EXPECT_FALSE(engine::Same(record, read));
  ASSERT_TRUE(engine::FromText(engine::ToText(record), read));
  EXPECT_TRUE(engine::Same(record, read));
  EXPECT_EQ(read.LastCompletedMinigame->minigameName, MiniGameType::MiniGameName::FixHex);
}

TEST(PlayerRecord, LevelsThatRunAloneHaveOneToo) {
  // No manager exists yet, so the record has to come from elsewhere. As soon as there is a
  // manager, its gameData takes over.
  DataManager::PlayerRecord().CurrentLevel = 905;
  EXPECT_EQ(DataManager::PlayerRecord().CurrentLevel, 905);

  auto& manager = Object::Make("state").Add<DataManager>();
  EXPECT_EQ(&DataManager::PlayerRecord(), &manager.gameData);
}

TEST_F(Records, AreMadeAtTheFirstStartAndReadAtTheNext) {
  const auto load = [this] {
    manager.LoadGameData();
    manager.LoadLevelData();
    manager.LoadVersionData();
    manager.LoadUserData();
    manager.LoadChatData();
  };
  // The level record has to be missing as well, as it is at a first start.
  engine::Files::Delete("QMLevelData.json");
  load();
  EXPECT_EQ(engine::Files::List(""), (std::vector<std::string>{"ChatData.json", "GameData.json", "QMLevelData.json",
                                                               "UserData.json", "VersionData.json"}));
  EXPECT_TRUE(player.AlreadyPlayed && player.chapterNewPlayer && player.FirstTimeInstallRefferal &&
              player.OneTimeRecommendedPopUp);
  EXPECT_EQ(map.QM46LevelState, List<int>::Sized(20, 1));

  player.GoldCoinCount = 7;
  map.QM46LevelStars[2] = 3;
  manager.versionData.IsCurrentFullpromotion = true;
  manager.userData.PlayerUserName = "Zoë";
  manager.chatData.RecentFriends.Add("friend");
  manager.SaveGameData();
  manager.SaveLevelData();
  manager.SaveVersionData();
  manager.SaveUserData();
  manager.SaveChatData();
  // Everything in memory is emptied, so the values checked below can only come from the files.
  player = {};
  map = {};
  manager.versionData = {};
  manager.userData = {};
  manager.chatData = {};
  load();
  EXPECT_EQ(player.GoldCoinCount, 7);
  EXPECT_EQ(map.QM46LevelStars[2], 3);
  EXPECT_TRUE(manager.versionData.IsCurrentFullpromotion);
  EXPECT_EQ(manager.userData.PlayerUserName, "Zoë");
  EXPECT_EQ(manager.chatData.RecentFriends, List<std::string>{"friend"});
}

TEST_F(Records, KeepWhatWasSavedWhenTheGameIsKilled) {
  manager.SaveGameData();
  // Each round forks a game that dies at a later change to its files, so the end hits different
  // steps of a save. The child adds coins without end and reports each new count only after
  // AddGoldCoinCount has returned.
  for (int change = 1; change <= 12; ++change) {
    int told[2];
    ASSERT_EQ(pipe(told), 0);
    const pid_t game = fork();
    if (game == 0) FileChanges::DieAt(change);
    while (game == 0) {
      manager.AddGoldCoinCount(1, -1);
      if (write(told[1], &player.GoldCoinCount, sizeof(int)) < 0) _exit(1);
    }
    // The parent must give up its writing end, or read would wait forever after the child's death.
    close(told[1]);
    int saved = player.GoldCoinCount;
    while (read(told[0], &saved, sizeof(int)) > 0) {
    }
    close(told[0]);
    waitpid(game, nullptr, 0);
    Reload();
    // The file may be one coin ahead of the last report, if the child died after replacing the
    // file but before writing to the pipe. Fewer coins would mean that a finished save was lost.
    EXPECT_TRUE(player.GoldCoinCount == saved || player.GoldCoinCount == saved + 1)
        << player.GoldCoinCount << " instead of " << saved;
  }
  // Shows that the children did get to save, since the count carries on from round to round.
  EXPECT_GE(player.GoldCoinCount, 30);
}

TEST_F(Records, SavesThatMayWaitComeTogetherAtTheEndOfTheFrame) {
  manager.SaveGameData();
  const auto before = Read("GameData.json");
  {
    const SaveLater together;
    manager.AddGoldCoinCount(3, -1);
    manager.AddGoldCoinCount(4, -1);
  }
  // Even the end of the block writes nothing yet. The file changes only with the next frame, and
  // then holds both sums.
  EXPECT_EQ(Read("GameData.json"), before);
  engine::Loop::Frame(0.02);
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 7);
}

TEST_F(Records, ADamagedFileIsKeptBesideAndTheGameGoesOn) {
  manager.SaveGameData();
  const std::string whole = *Read("GameData.json");
  const std::string noRecord =
      engine::Encrypt("[1]", BaseDataManager::encryptionKey, std::string_view(BaseDataManager::iv));
  ExpectError("Failed To Load Level Data AT MAIN MENU ERROR : GameData.json: ");
  ExpectError("GameData cannot be read: ");
  std::string kept = "GameData.json.unreadable";
  int number = 1;
  // These fail in different ways: 100 bytes are no multiple of 16 but 160 are, then come an empty
  // file, about the first half in whole blocks of 16, and the file without its first block.
  // noRecord can be decrypted but holds a list instead of a record.
  for (const std::string& damaged : {std::string(100, 'x'), std::string(160, 'x'), std::string(),
                                     whole.substr(0, whole.size() / 32 * 16), whole.substr(16), noRecord}) {
    SCOPED_TRACE(number);
    engine::Files::Write("GameData.json", damaged);
    player = {};
    manager.LoadGameData();
    EXPECT_EQ(player.HintCount, 10);
    EXPECT_FALSE(player.AlreadyPlayed) << "this is no new player";
    EXPECT_EQ(Read(kept), damaged);
    // Each damaged file gets a name of its own, from ".unreadable" to ".unreadable6", so that no
    // earlier copy is lost.
    kept = "GameData.json.unreadable" + engine::ToText(++number);

    EXPECT_TRUE(manager.DeductHintCount(DeductHintCountID::SHOW_PUZZLE_HINT));
    Reload();
    // The hint takes 2 of the 10, which also shows that saving works again after the damage.
    EXPECT_EQ(player.HintCount, 8);
  }
}

TEST_F(Records, AreThereAgainWhenTheyCouldNotBeReadForAMoment) {
  player.GoldCoinCount = 7;
  player.currentLanguage = 4;
  manager.SaveGameData();
  ASSERT_TRUE(engine::Files::Hold());
  platform::Device::SetOpensNothing(true);
  ExpectError("Failed To Load Level Data AT MAIN MENU ERROR : GameData.json stays as it is");
  ExpectError("cannot read GameData.json: Too many open files");
  ExpectError("Failed To Save QM Game Data ERROR");
  ExpectError("cannot replace GameData.json: it could not be read");
  {
    // Files can be opened again after this block, but saving is still refused. The record in
    // memory was never read, and writing it would replace the 7 coins.
    const NoFreeFile now;
    manager.LoadGameData();
  }
  manager.AddGoldCoinCount(1, -1);
  manager.AddGoldCoinCount(1, -1);
  EXPECT_EQ(Told(), 1);
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 7);
}

TEST_F(Records, ThatCannotBeSavedAreToldOnceInThePlayersLanguage) {
  ASSERT_TRUE(engine::Files::Hold());
  platform::Device::SetOpensNothing(true);
  player.currentLanguage = 4;
  std::filesystem::remove_all(engine::Files::Folder());
  // A plain file now stands where the folder was, so every attempt to write into it fails.
  WriteFile("data", "");
  ExpectError("cannot write GameData.json: Not a directory");
  ExpectError("Failed To Save QM Game Data ERROR");
  manager.SaveGameData();
  manager.SaveGameData();
  EXPECT_EQ(Told("Dein Spielstand kann nicht gespeichert werden.\n"), 1);
  EXPECT_EQ(Told(engine::Files::Folder() + "\n\nYour progress can't be saved.\n"), 1);
}

TEST_F(Records, VolumesThatCannotBeAreRenewedWhenTheyAreRead) {
  player.GoldCoinCount = 7;
  // 0 is a valid volume and stays. Negative and huge values become 1, and the rest of the record
  // is kept.
  for (const auto& [saved, read] : {std::pair(0.0f, 0.0f), {-0.5f, 1.0f}, {1e30f, 1.0f}}) {
    player.MusicVolume = player.SFXVolume = saved;
    manager.SaveGameData();
    Reload();
    EXPECT_EQ(player.MusicVolume, read);
    EXPECT_EQ(player.SFXVolume, read);
    EXPECT_EQ(player.GoldCoinCount, 7);
  }
}

TEST_F(Records, AreRenewedWhenTheyAreDeleted) {
  manager.userData.PlayerUserName = "Zoë";
  manager.DeleteUserData();
  // DeleteUserData leaves the name in memory alone while there is no file. Once the record was
  // saved, it clears both.
  EXPECT_EQ(manager.userData.PlayerUserName, "Zoë") << "there was no file yet";

  player.GoldCoinCount = 7;
  map.QM46LevelState[0] = 3;
  manager.chatData.RecentFriends.Add("friend");
  manager.SaveGameData();
  manager.SaveLevelData();
  manager.SaveChatData();
  // Renews only the game and level records. The user and chat records stay.
  manager.DeleteSaveData();
  EXPECT_EQ(refreshes, 1);
  Reload();
  EXPECT_EQ(player.GoldCoinCount, 0);
  EXPECT_TRUE(player.AlreadyPlayed);
  EXPECT_EQ(map.QM46LevelState[0], 1);
  EXPECT_EQ(manager.userData.PlayerUserName, "Zoë");
  manager.LoadChatData();
  EXPECT_EQ(manager.chatData.RecentFriends.Count(), 1);

  manager.SaveUserData();
  manager.DeleteUserData();
  EXPECT_EQ(manager.userData.PlayerUserName, "");
  EXPECT_FALSE(engine::Files::Exists("UserData.json"));
}

TEST(Chapters, NumberTheirLevelsWithoutAGap) {
  int levels = 0, released = 0;
  for (int category = 0; category < ChapterFields::Count; ++category) {
    const ChapterFields& chapter = *ChapterFields::Of(category);
    // Each chapter has to begin right after the levels counted so far, so adding levels to one
    // moves the first level of all later ones.
    EXPECT_EQ(chapter.first, levels + 1);
    EXPECT_EQ(LevelData().*chapter.CurrentLevel, chapter.first);
    levels += chapter.levels;
    released += chapter.released;
  }
  EXPECT_EQ(levels, 1015);
  EXPECT_EQ(released, 742);
  EXPECT_FALSE(ChapterFields::Of(-1) || ChapterFields::Of(51));
}

TEST(Chapters, AreOneFieldListInTheSave) {
  LevelData map;
  map.QM46LevelCompleted = {3, 0, 3, 1, 3};
  EXPECT_EQ(map.GetQM46CompletedLevels(), 3);
  EXPECT_EQ((map.*ChapterFields::Of(QM46)->GetCompletedLevels)(), 3);
  EXPECT_FALSE(map.QM46IsLevelAdded(20));
  // As with CheckIsLevelAdded, true means not yet released. The argument is the place within the
  // chapter, not the level's number.
  EXPECT_TRUE(map.QM46IsLevelAdded(21));

  LevelData read;
  ASSERT_TRUE(engine::FromText(engine::ToText(map), read));
  EXPECT_TRUE(engine::Same(map, read));
  // Changes with each field added to or removed from the level record.
  EXPECT_EQ(engine::TypeOf<LevelData>().members().size(), 411u);
}

TEST_F(Records, ChaptersAreFittedToTheirSizeAtEveryStart) {
  map = {};
  map.QM12LevelState = {2, 3, 2, 4, 0, 0, 0, 0, 0, 0};
  map.QM12LevelStars = {0, 2, 0, 0, 0, 0, 0, 0, 0, 0};
  map.QM14LevelState = {0, 2, 2, 3, 3, 3, 3, 3, 3, 3};
  map.QM46LevelStars = List<int>::Sized(19, 3);
  map.GoldCoinsSpent = List<int>::Sized(500, 7);
  map.QM2CurrentLevel = 1;
  map.QM3CurrentLevel = 60;
  // Fits the lists before they are saved and read. Each 2 in these chapters becomes 1, and so does
  // the 0 at the start of QM14, while the later zeros of QM12 stay. The 19 stars do not match 20
  // levels and are replaced by zeros, but GoldCoinsSpent is extended and keeps its values. Level 1
  // lies outside QM2 and becomes its first level, 26, while 60 lies within QM3 and stays.
  manager.SetNewLevelData();
  Reload();
  EXPECT_EQ(map.QM12LevelState, (List<int>{1, 3, 1, 4, 0, 0, 0, 0, 0, 0}));
  EXPECT_EQ(map.QM12LevelStars[1], 2);
  EXPECT_EQ(map.QM14LevelState, (List<int>{1, 1, 1, 3, 3, 3, 3, 3, 3, 3}));
  EXPECT_EQ(map.QM46LevelStars, List<int>::Sized(20));
  EXPECT_EQ(map.QM46LevelState, List<int>::Sized(20, 1));
  EXPECT_EQ(map.GoldCoinsSpent.Count(), 1000);
  EXPECT_EQ(map.GoldCoinsSpent[499] + map.GoldCoinsSpent[500], 7);
  EXPECT_EQ(map.QM2CurrentLevel, 26);
  EXPECT_EQ(map.QM3CurrentLevel, 60);
}
