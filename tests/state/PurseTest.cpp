/*
 * Plays a small scene from outside, through clicks, restarts and a clock that the tests set, and
 * checks what the player still owns afterwards. The Purse component runs inside the game: its
 * operations change the records through DataManager, and its label shows their state anew in each
 * frame. The tests compare that label, and in some cases the record files themselves.
 */
#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Sound.h"
#include "engine/Text.h"
#include "state/DataManager.h"
#include "tests/Errors.h"
#include "tests/state/Saved.h"

// What the player owns and has reached, as a label shows it over several starts of the game.

namespace {

using ZARN_QOX::DataManager;

// A reference to the Instance itself and not a copy, so it follows when the game sets Instance
// later.
Ref<DataManager>& manager = DataManager::Instance;

class Purse : public engine::Component {
 public:
  // Names of the root objects that outlive a change of scene, gathered anew in each frame. A
  // second copy of one of them would show up here.
  List<std::string> stay;  // what stays for good
  float music = 0;         // how loud it is
  void OnFrame() override {
    music = engine::Mixer::Named(manager->AudioMixer)->Gain("Music");
    stay.Clear();
    for (const auto& root : engine::Scenes::Kept().roots) stay.Add(root->Name());
    const ZARN_QOX::GameData& player = manager->gameData;
    Owner().FindChild("label")->Get<engine::Text>()->Write(
        engine::ToText(player.GoldCoinCount) + " coins, " + engine::ToText(player.FreeSpinCount) + " spins, gift " +
        (player.DailyGiftOffer.completed ? "taken, " : "open, ") + engine::ToText(manager->GetTotalLevelsCompleted()) +
        " completed, next " + engine::ToText(manager->levelData.QM46CurrentLevel));
  }
  void PlayLevel() {
    const int level = manager->levelData.QM46CurrentLevel;
    manager->SetCurrentLevelOnOpen(level);
    manager->SetCurrentLevel(level);
    manager->UpdateLevelStateOnComplete();
  }
  void Spin() {
    // Tells the manager at the moment the last spin is used. The save comes after it, so that it
    // includes what OnSpinCountOver changes in the record.
    if (--manager->gameData.FreeSpinCount == 0) manager->OnSpinCountOver();
    manager->SaveGameData();
  }
  void TakeGift() {
    manager->gameData.DailyGiftOffer.completed = true;
    manager->SaveGameData();
  }
  void EnterAgain() { engine::Scenes::Reload(); }
  // Makes the fields readable by name from the tests, as in "Purse.stay".
  FIELDS(stay, music)
  OPERATIONS(PlayLevel, Spin, TakeGift, EnterAgain)
};

// The records, letter by letter.
std::map<std::string, std::string> Files(const Player& game) {
  std::map<std::string, std::string> files;
  // This sets the folder for the whole test process, and it stays set after the call.
  engine::Files::SetFolder(game.DataFolder());
  for (const std::string& name : engine::Files::List(""))
    if (name.ends_with(".json")) files[name] = engine::Files::Read(name).value();
  return files;
}

std::string Label(Player& game) {
  // The label is written once per frame, so the game needs a moment to show the effect of the last
  // click.
  game.Wait(0.2f);
  return game.Read("label: Text.text");
}

}  // namespace

COMPONENT(Purse)

TEST(Purse, KeepsWhatWasBoughtAndReached) {
  Player game("purse");
  game.Click("earn");
  game.Click("hint");
  game.Click("hint");
  game.Click("level");
  EXPECT_EQ(Label(game), "4 coins, 5 spins, gift open, 1 completed, next 902");
  // A killed game cannot save on its way out, so everything must have been saved when it happened.
  game.Kill();
  EXPECT_EQ(Label(game), "4 coins, 5 spins, gift open, 1 completed, next 902");
}

TEST(Purse, IsRefilledAfterADayOfServerTime) {
  const engine::DateTime start(2026, 12, 22, 10);
  Player game("purse");
  game.SetServerClock(start);
  game.Wait(0.2f);
  const auto spendAll = [&] {
    for (int i = 0; i < 5; ++i) game.Click("wheel");
    game.Click("gift");
    return Label(game);
  };
  const std::string rest = ", 0 completed, next 901";
  EXPECT_EQ(spendAll(), "0 coins, 0 spins, gift taken" + rest);
  // One minute before the 24 hours are over nothing may come back. Exactly at 24 hours both the
  // spins and the gift do.
  game.SetServerClock(start.AddHours(24).AddSeconds(-60));
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 0 spins, gift taken" + rest);
  game.SetServerClock(start.AddHours(24));
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 5 spins, gift open" + rest);
}

TEST(Purse, IsRefilledByTheFirstStartWithNetwork) {
  for (const char* request : {": Error: ", "Failed to get location", "Login logging failed", "Install Track Failed",
                              "Failed to update progress"})
    ExpectError(request);
  Player game("purse");
  game.SetOnline(false);
  for (int i = 0; i < 5; ++i) game.Click("wheel");
  game.Reopen();
  // A restart without network does not refill the spins. The first one that reaches the server
  // does.
  EXPECT_EQ(Label(game), "0 coins, 0 spins, gift open, 0 completed, next 901");
  game.SetOnline(true);
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 5 spins, gift open, 0 completed, next 901");
}

TEST(Purse, StaysTheSameWhenTheFirstSceneComesAgain) {
  Player game("purse");
  game.Click("earn");
  // Gives saves that are still pending time to reach the files before they are compared.
  game.Wait(0.5f);
  const auto files = Files(game);
  EXPECT_EQ(files.size(), 6u);
  const std::string stay = game.Read("Purse.stay");
  for (int i = 0; i < 2; ++i) {
    game.Click("again");
    EXPECT_EQ(Label(game), "9 coins, 5 spins, gift open, 0 completed, next 901");
    EXPECT_EQ(game.Read("Purse.stay"), stay);
  }
  // Entering the first scene again must not alter a single byte of the records.
  EXPECT_EQ(Files(game), files);
}

TEST(Purse, IsThereAlsoWhenADateInTheRecordCannotBe) {
  ZARN_QOX::GameData damaged;
  damaged.GoldCoinCount = 3;
  damaged.IsOldUsers = true;
  damaged.offer1TimeSpan.initialCheck = true;
  damaged.offer1TimeSpan.MonthData = 13;
  Player game("purse");
  // The game has to be closed first, since a running one could write over the damaged record.
  game.Quit();
  Save(game, "GameData.json", damaged);
  EXPECT_EQ(Label(game), "3 coins, 5 spins, gift open, 0 completed, next 901");
}

TEST(Purse, IsNewWhenItsFilesAreDamaged) {
  Player game("purse");
  game.Click("earn");
  game.Quit();
  engine::Files::SetFolder(game.DataFolder());
  const char* const records[] = {"GameData.json", "QMLevelData.json", "VersionData.json", "UserData.json",
                                 "ChatData.json"};
  const std::string noise(1000, '?');
  for (const char* record : records) engine::Files::Write(record, noise);
  ExpectError("Failed To Load Level Data AT MAIN MENU ERROR : ");
  ExpectError("Failed To Load Level Data : ");
  ExpectError("Failed To Load User Data : ");
  EXPECT_EQ(Label(game), "0 coins, 5 spins, gift open, 0 completed, next 901");
  // The unreadable content is kept beside the new record under its own name.
  for (const char* record : records) EXPECT_EQ(engine::Files::Read(record + std::string(".unreadable")), noise);

  game.Click("earn");
  // Reading the log here discards the errors so far, so that the check at the end sees only the
  // lines of the next start.
  game.Log();
  game.Reopen();
  EXPECT_EQ(Label(game), "9 coins, 5 spins, gift open, 0 completed, next 901");
  EXPECT_EQ(game.Log().find("Failed To Load"), std::string::npos);
}
