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
