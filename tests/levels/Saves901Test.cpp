#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"
#include "tests/levels/SavePoints.h"

// Whenever the game is killed, level 901 can be finished from what was saved last.

namespace {

using QM_Common::SaveManager;

struct Visit {
  Player game{"QM_901"};
  LevelPlayer player{game};

  Visit() {
    player.solutions["arrows"] = [this] {
      for (const char* arrow : {"down", "up", "down", "down", "up"}) {
        game.Click(std::string("panel/arrows/") + arrow);
        game.Wait(0.3f);
      }
    };
    player.solutions["drone"] = [this] {
      for (const char* number : {"1", "2", "3", "4"}) Put("stage1/parts/wing", "stage1/parts/place", number);
      Put("stage2/parts/plug", "stage2/parts/place", "");
      for (const char* number : {"1", "2"}) Put("stage3/drive", "stage3/place", number);
      game.WaitUntil([this] { return !game.IsActive("drone/canvas"); });
    };
  }
  void Put(const std::string& piece, const std::string& place, const std::string& number) {
    const std::string table = "drone/game/table/";
    game.WaitFor(table + piece + number);
    game.Drag(table + piece + number, table + place + number);
  }
};

class Saves901 : public testing::Test, protected Visit {};

}  // namespace

TEST_F(Saves901, EachLeadsToTheEnd) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>("901");
}

TEST_F(Saves901, LeadToTheEndHoweverOftenTheGameIsKilled) { player.FollowHintsThroughKills(); }

// Earlier versions saved each part of a step by itself, the marker that leads on behind the others.
TEST_F(Saves901, HalfAStepOfTheDoorLeadsOn) {
  Save901(game.DataFolder(), 0, {{0, {0}}, {1, {0}}, {2, {0}}, {3, {0}}}, "FirstCutsceneplayed");
  SaveManager::LevelData.completedHints = {1, 2, 36, 4, 5, 8, 9, 11};
  SaveManager::LevelData.JSONCollectedInventoryID = {{0, {0}}, {1, {0}}, {5, {0}}};
  SaveManager::SaveLevelData("QM46", "901");
  SaveManager::WriteLevelData();
  player.FollowHints();
}
TEST_F(Saves901, HalfAStepOfTheWindowIsTheEnd) {
  Save901(game.DataFolder(), 1, {{9, {0}}}, "FirstCutsceneplayed");
  game.WaitUntil([this] { return player.HasEnded(); });
}
