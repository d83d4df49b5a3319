#include <gtest/gtest.h>

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/Player.h"

// What the player owns and has reached, as a label shows it over several starts of the game.

namespace {

using ZARN_QOX::DataManager;

Ref<DataManager>& manager = DataManager::Instance;

class Purse : public engine::Component {
 public:
  // Stands for the game's start.
  void OnFirstFrame() override {
    manager->LoadGameData();
    manager->LoadLevelData();
    manager->SetNewLevelData();
    manager->gameData.CurrentLevelCategory = ZARN_QOX::QM46;
    manager->GetServerDateTime(UTF::UtilityData::TimerServerLink, this, [](engine::DateTime time) {
      manager->GotServerTime = !time.IsNone();
      if (time.IsNone()) return manager->FailedCheckFreeSpinWheel();
      manager->CheckFreeSpinWheel(time);
      manager->CheckDailyGift(time);
    });
  }
  void OnFrame() override {
    const ZARN_QOX::GameData& player = manager->gameData;
    Owner().FindChild("label")->Get<engine::Text>()->Write(
        std::to_string(player.GoldCoinCount) + " coins, " + std::to_string(player.FreeSpinCount) + " spins, gift " +
        (player.DailyGiftOffer.completed ? "taken, " : "open, ") + std::to_string(manager->GetTotalLevelsCompleted()) +
        " completed, next " + std::to_string(manager->levelData.QM46CurrentLevel));
  }
  void PlayLevel() {
    const int level = manager->levelData.QM46CurrentLevel;
    manager->SetCurrentLevelOnOpen(level);
    manager->SetCurrentLevel(level);
    manager->UpdateLevelStateOnComplete();
  }
  void Spin() {
    if (--manager->gameData.FreeSpinCount == 0) manager->OnSpinCountOver();
    manager->SaveGameData();
  }
  void TakeGift() {
    manager->gameData.DailyGiftOffer.completed = true;
    manager->SaveGameData();
  }
  OPERATIONS(PlayLevel, Spin, TakeGift)
};

std::string Label(Player& game) {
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
  game.SetServerClock(start.AddHours(24).AddSeconds(-60));
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 0 spins, gift taken" + rest);
  game.SetServerClock(start.AddHours(24));
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 5 spins, gift open" + rest);
}

TEST(Purse, IsRefilledByTheFirstStartWithNetwork) {
  ExpectError("Error: ");
  Player game("purse");
  game.SetOnline(false);
  for (int i = 0; i < 5; ++i) game.Click("wheel");
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 0 spins, gift open, 0 completed, next 901");
  game.SetOnline(true);
  game.Reopen();
  EXPECT_EQ(Label(game), "0 coins, 5 spins, gift open, 0 completed, next 901");
}
