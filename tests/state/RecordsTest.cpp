#include <gtest/gtest.h>

#include "engine/Files.h"
#include "engine/Object.h"
#include "engine/Record.h"
#include "state/DataManager.h"
#include "tests/Errors.h"

using namespace ZARN_QOX;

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
  DataManager::PlayerRecord().CurrentLevel = 905;
  EXPECT_EQ(DataManager::PlayerRecord().CurrentLevel, 905);

  engine::Files::SetFolder(testing::TempDir() + "records-" + std::to_string(getpid()));
  auto& manager = Object::Make("state").Add<DataManager>();
  EXPECT_EQ(&DataManager::PlayerRecord(), &manager.gameData);
}

TEST(PlayerRecord, ADamagedFileIsKeptBesideAndTheGameGoesOn) {
  engine::Files::SetFolder(testing::TempDir() + "damaged-" + std::to_string(getpid()));
  auto& manager = Object::Make("state").Add<DataManager>();
  manager.AddHintCount(5, -1);
  engine::Files::Write("GameData.json", std::string(100, 'x'));
  manager.gameData = GameData();
  ExpectError("GameData.json: damaged");
  manager.LoadGameData();
  EXPECT_EQ(manager.GetHintCount(), 10);
  EXPECT_EQ(engine::Files::Read("GameData.json.unreadable"), std::string(100, 'x'));

  EXPECT_TRUE(manager.DeductHintCount(DeductHintCountID::SHOW_PUZZLE_HINT));
  manager.gameData = GameData();
  manager.LoadGameData();
  EXPECT_EQ(manager.GetHintCount(), 8);
}

TEST(Chapters, NumberTheirLevelsWithoutAGap) {
  int levels = 0, released = 0;
  for (int category = 0; category < ChapterFields::Count; ++category) {
    const ChapterFields& chapter = *ChapterFields::Of(category);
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
  EXPECT_TRUE(map.QM46IsLevelAdded(21));

  LevelData read;
  ASSERT_TRUE(engine::FromText(engine::ToText(map), read));
  EXPECT_TRUE(engine::Same(map, read));
  EXPECT_EQ(engine::TypeOf<LevelData>().members().size(), 410u);
}

TEST(Chapters, ListsAreFittedToTheirSizeAtEveryStart) {
  engine::Files::SetFolder(testing::TempDir() + "chapters-" + std::to_string(getpid()));
  DataManager& manager = Object::Make("state").Add<DataManager>();
  LevelData& map = manager.levelData;
  map = LevelData();
  map.QM12LevelState = {2, 3, 2, 4, 0, 0, 0, 0, 0, 0};
  map.QM12LevelStars = {0, 2, 0, 0, 0, 0, 0, 0, 0, 0};
  map.QM14LevelState = {0, 2, 2, 3, 3, 3, 3, 3, 3, 3};
  map.QM46LevelStars = List<int>::Sized(19, 3);
  map.GoldCoinsSpent = List<int>::Sized(500, 7);
  map.QM2CurrentLevel = 1;
  map.QM3CurrentLevel = 60;
  manager.SetNewLevelData();
  manager.levelData = LevelData();
  manager.LoadLevelData();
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
