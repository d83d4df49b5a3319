/*
 * Opens levels, changes their records and checks what reaches the files and what comes back from
 * them. The records live in static data of SaveManager, so a test empties that data to stand for a
 * new start of the game. Markers wait in memory until a frame of the loop writes them, and many
 * checks here depend on whether Loop::Frame has run. Files of different kinds must also arrive in
 * an order that does no harm if the game ends in between.
 */
#include "level/SaveManager.h"

#include <gtest/gtest.h>

#include <climits>

#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Object.h"
#include "engine/Picture.h"
#include "level/BaseLevelManager.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/ProgressManager.h"
#include "level/hud/QMGameManager.h"
#include "level/hud/SilverManager.h"
#include "level/hud/TimerManager.h"
#include "tests/Arrivals.h"
#include "tests/Errors.h"
#include "tests/NoFreeFile.h"
#include "tests/level/GameAround.h"
#include "tests/state/PlayerState.h"

// The files of a level, and what must never get into them.

namespace {

using namespace QM_Common;
namespace Files = engine::Files;
using Names = std::vector<std::string>;

class Saves : public PlayerState {
 protected:
  // Static data outlives a test, so the records of the one before would otherwise still be here.
  Saves() { SaveManager::ResetAllStaticData(); }

  // The level is opened, as its scene does it; nothing else of it is there.
  BaseLevelManager& Open(const std::string& level) {
    // The former level goes first, so two of them never stand at once through Open.
    if (open) open->Destroy();
    open = Object::Make("level");
    // Switched off while the manager is added, or it would wake before it has the name of its
    // level.
    open->Activate(false);
    auto& root = open->Add<BaseLevelManager>();
    root.CurrentLevelName = level;
    open->Activate(true);
    return root;
  }
  static const List<std::string>& Markers() { return SaveManager::LevelData.customSave; }

 private:
  Ref<Object> open;
};

}  // namespace

TEST_F(Saves, ADamagedLevelStartsNewAndCostsNothingElse) {
  // Times are saved apart from the level's own file, so damage to that file must not cost them.
  SaveManager::LevelTimerData.JSONLevelTimer = {{"Attic", 95.25f}};
  Open("Attic").AddCustomStringToSaveData("attic");
  SaveManager::SaveTimerData("QM46");
  // Leaves the cellar's marker in memory, where a failed load of the attic could wrongly pick it
  // up.
  Open("Cellar").AddCustomStringToSaveData("cellar");
  Files::Write("QM46/QM46_Attic_Data.json", "damaged");
  ExpectError("Failed To Load Level Data ERROR : QM46/QM46_Attic_Data.json");
  Open("Attic");
  EXPECT_EQ(Markers().Count(), 0) << "not those of the cellar";
  // The damaged bytes are kept under another name instead of being lost.
  EXPECT_EQ(Files::Read("QM46/QM46_Attic_Data.json.unreadable"), "damaged");
  Open("Cellar");
  EXPECT_EQ(Markers(), List<std::string>{"cellar"});
  // Emptied, so the time can only come from its file.
  SaveManager::LevelTimerData = {};
  SaveManager::LoadTimerData("QM46");
  EXPECT_EQ(SaveManager::LevelTimerData.JSONLevelTimer[0].value, 95.25f);
}

TEST_F(Saves, ALevelThatCannotBeReadForAMomentIsThereAtTheNextStart) {
  Open("Attic").AddCustomStringToSaveData("lid open");
  // Brings "lid open" to the file before the trouble begins.
  engine::Loop::Frame(0.02);
  ExpectError("Failed To Load Level Data");
  ExpectError("Failed To Save Level Data");
  ExpectError("QM46/QM46_Attic_Data.json: ");
  // Nothing in memory may help out when the file can't be read.
  SaveManager::LevelData = {};
  {
    // Loading and saving fail for as long as this object lives.
    const NoFreeFile now;
    Open("Attic").AddCustomStringToSaveData("door open");
  }
  // Files work again here, but the record that was begun without the old one must not be written
  // over it.
  engine::Loop::Frame(0.02);
  SaveManager::LevelData = {};
  Files::SetFolder(std::string(Files::Folder()));
  Open("Attic");
  EXPECT_EQ(Markers(), List<std::string>{"lid open"});
}

TEST_F(Saves, AStepIsWrittenOnceAndBeforeWhatItEarns) {
  BaseLevelManager& level = Open("Attic");
  // Lets the opening write what it has to, so the watch below sees only the steps.
  engine::Loop::Frame(0.02);
  Arrivals files{"", "QM46"};
  level.AddCustomStringToSaveData("lid open");
  manager.AddGoldCoinCount(5, 0);
  level.AddCustomStringToSaveData("coin taken");
  EXPECT_EQ(files.Take(), "") << "no file holds half a step";
  engine::Loop::Frame(0.02);
  // Both coins and both marks arrive in one write each, the marks first. If the game ended between
  // the two files, the coin would be marked without being paid, which is better than being paid
  // twice.
  EXPECT_EQ(files.Take(), "QM46_Attic_Data.json GameData.json ");
  manager.AddGoldCoinCount(5, 0);
  EXPECT_EQ(files.Take(), "GameData.json ") << "what has no mark to wait for is safe at once";

  level.AddCustomStringToSaveData("door open");
  // No frame has run since "door open", so loading must not fall back to the older file and lose
  // the marker.
  SaveManager::LoadLevelData("QM46", "Attic");
  EXPECT_EQ(Markers(), (List<std::string>{"lid open", "coin taken", "door open"}));
}

TEST_F(Saves, ALevelThatWasFinishedIsNotedBeforeItsRecordIsEmptied) {
  Open("Attic").AddCustomStringToSaveData("door open");
  Arrivals files{"", "QM46"};
  SaveManager::ResetLevelData("QM46", "Attic");
  // Drops what has arrived so far; only the order of the following files counts.
  files.Take();
  manager.UpdateLevelStateOnComplete();
  manager.SaveGameData();
  engine::Loop::Frame(0.02);
  // The reset was asked for first, yet the emptied record arrives last. If the game ended in
  // between, the level would be noted as finished and not merely lose its progress.
  EXPECT_EQ(files.Take(), "QMLevelData.json GameData.json QM46_Attic_Data.json ");
}

TEST_F(Saves, WhatComesAfterTheEndIsNotInTheNextPlay) {
  BaseLevelManager& level = Open("Attic");
  level.AddCustomStringToSaveData("played");
  SaveManager::LevelTimerData.JSONLevelTimer = {{"Attic", 95}, {"Cellar", 12}};
  SaveManager::ResetLevelData("QM46", "Attic");
  // The scene still stands after its reset, and what it adds now must not reach the emptied
  // record.
  level.AddCustomStringToSaveData("too late");
  // The same goes for a time that is added late.
  SaveManager::LevelTimerData.JSONLevelTimer.Add({"Attic", 99});
  SaveManager::SaveTimerData("QM46");
  Open("Attic");
  SaveManager::LoadTimerData("QM46");
  EXPECT_EQ(Markers().Count(), 0);
  for (const JSONLevelTimer& time : SaveManager::LevelTimerData.JSONLevelTimer) EXPECT_NE(time.key, "Attic");
  // Opening the level again ends this: markers of the new play are kept.
  Open("Attic").AddCustomStringToSaveData("played again");
  engine::Loop::Frame(0.02);
  SaveManager::LevelData = {};
  Open("Attic");
  EXPECT_EQ(Markers(), List<std::string>{"played again"});
}

TEST_F(Saves, AFriendsChallengeLeavesNoTrace) {
  Open("Attic").AddCustomStringToSaveData("mine");
  engine::Loop::Frame(0.02);
  // The files and the attic's content before the challenge, to compare with at the end.
  const Names before = Files::List("QM46");
  const auto file = Files::Read("QM46/QM46_Attic_Data.json");
  ZARN_QOX::CurrentActiveChallenge::IsInChallenge = true;
  SaveManager::ResetAllStaticData();
  for (const char* level : {"Attic", "Cellar"}) {
    Open(level).AddCustomStringToSaveData("challenge");
    // One marker and not two: the player's own "mine" is not loaded into a challenge, though the
    // challenge keeps its markers in memory.
    EXPECT_EQ(Markers().Count(), 1);
    SaveManager::SaveTimerData("QM46");
    SaveManager::ResetLevelData("QM46", level);
    SaveManager::ResetAllStaticData();
  }
  // Puts a challenge marker into memory, so that after the flag is cleared the calls below still
  // have something they must not save.
  Open("Attic").AddCustomStringToSaveData("challenge");
  ZARN_QOX::CurrentActiveChallenge::IsInChallenge = false;
  // The player has left it, but its scene still stands: a restart resets it, and a last step is saved.
  SaveManager::ResetLevelData("QM46", "Attic");
  SaveManager::SaveLevelData("QM46", "Attic");
  SaveManager::SaveTimerData("QM46");
  engine::Loop::Frame(0.02);
  EXPECT_EQ(Files::List("QM46"), before);
  EXPECT_EQ(Files::Read("QM46/QM46_Attic_Data.json"), file);
  Open("Attic");
  EXPECT_EQ(Markers(), List<std::string>{"mine"});
}

TEST_F(Saves, SilverOfOtherLevelsIsKept) {
  BaseLevelManager& level = Open("Attic");
  SaveManager::LevelSilverManagerData.JSONCoins = {{"Cellar", {4, 6}}};
  SaveManager::SaveSilverManagerData("QM46");
  SaveManager::LevelSilverManagerData = {};  // another start of the game
  Object& sleeping = Object::Make("controls");
  // Switched off, so the managers added here don't wake; they only complete the way from the level
  // to the game.
  sleeping.Activate(false);
  level.MainContainerLevelManager = sleeping.Add<MainContainerLevelManager>();
  level.MainContainerLevelManager->GameManager = sleeping.Add<QMGameManager>();
  level.MainContainerLevelManager->GameManager->BaseGameManager = sleeping.Add<GameAround>();
  auto& silver = Object::Make("silver").Add<SilverManager>();
  silver.BaseLevelManager = level;
  silver.SilverCoins = {{.ID = 1}};
  engine::Loop::Frame(0.02);
  silver.OnCollectSilverCoin(1);
  // The level has only coin 1, so 9 must not be noted.
  silver.OnCollectSilverCoin(9);
  // Read back from the file, which must hold the cellar's coins as well as the new one.
  SaveManager::LoadSilverManagerData("QM46");
  const auto& coins = SaveManager::LevelSilverManagerData.JSONCoins;
  ASSERT_EQ(coins.Count(), 2);
  EXPECT_EQ(coins[0].values, (List<int>{4, 6}));
  EXPECT_EQ(coins[1].values, List<int>{1});
}

TEST_F(Saves, AGameForCoinsHasItsFileFromItsFirstOpeningOn) {
  SaveManager::LoadEarnedCoinsPuzzleState("Blocks");
  // Loading alone creates the file, without any save.
  EXPECT_EQ(Files::List("Earned Coins"), Names{"Blocks_Data.json"});
}

TEST_F(Saves, ATimeThatNobodyPlaysBeginsAnew) {
  // A time that can't be true starts again at 0: 1e11 seconds are more than 3000 years, and -5 is
  // below zero. 95.25 comes back as it was.
  for (const auto& [saved, shown] : {std::pair(95.25f, 95.25f), {1e11f, 0.0f}, {-5.0f, 0.0f}}) {
    BaseLevelManager& level = Open("Attic");
    SaveManager::LevelTimerData.JSONLevelTimer = {{"Attic", saved}};
    SaveManager::SaveTimerData("QM46");
    // The object is active, so the timer wakes as it is added and must find both the saved time
    // and its level by itself.
    auto& timer = Object::Make("timer").Add<TimerManager>();
    EXPECT_EQ(timer.Timer, shown);
    EXPECT_EQ(timer.BaseLevelManager, Ref(level));
    timer.Owner().Destroy();
  }
}

TEST_F(Saves, AProgressThatCannotBeStaysWithinTheLevel) {
  Open("Attic");
  Object& bar = Object::Make("bar");
  auto& progress = bar.Add<ProgressManager>();
  progress.progressImage = bar.Add<engine::Picture>();
  progress.totalObjectCount = 10;
  // With 10 objects a step is worth 10 percent: a saved 20 goes on to 30. Values far too high end
  // at 100, and values far too low count as 0 and go on to 10. The extreme integers would overflow
  // if they were counted on unchecked.
  for (const auto& [steps, percent, next] : {std::tuple(INT_MAX, 1e11f, 100), {INT_MIN, -1e11f, 10}, {2, 20, 30}}) {
    SaveManager::LevelData.currentObjectCount = steps;
    SaveManager::LevelData.currentLevelProgress = percent;
    progress.InitLevelProgress();
    progress.SetProgressPercent();
    EXPECT_EQ(progress.progressValue, static_cast<float>(next));
  }
  // The last round left the progress at 30, so this has to jump to the end.
  progress.Complete();
  EXPECT_EQ(progress.progressValue, 100);
}

TEST_F(Saves, ARoomThatIsNotThereIsTheFirstOne) {
  Open("Attic");
  // The level below gets two rooms, so the saved index 7 leads nowhere.
  SaveManager::LevelData.currentBGIndex = 7;
  Object& rooms = Object::Make("rooms");
  // Off until its rooms are listed, because the manager chooses the room to show when it wakes.
  rooms.Activate(false);
  auto& level = rooms.Add<BaseLevelManager>();
  level.CurrentLevelName = "Attic";
  for (int i = 0; i < 2; ++i) {
    level.BGs.Add(Object::Make("room"));
    level.ZoomShots.Add(Object::Make("closeUps"));
  }
  rooms.Activate(true);
  // One number for both rooms: 1 is the first alone, 2 the second alone, 3 both and 0 none.
  const auto shown = [&] { return (level.BGs[0]->IsActive() ? 1 : 0) + (level.BGs[1]->IsActive() ? 2 : 0); };
  EXPECT_EQ(shown(), 1);
  level.ChangeToBG(1, false);
  // One past the last room and one before the first: neither may change the room shown or the
  // saved index.
  for (const int wrong : {2, -1}) level.ChangeToBG(wrong, false);
  EXPECT_EQ(shown(), 2);
  EXPECT_EQ(SaveManager::LevelData.currentBGIndex, 1);
}
