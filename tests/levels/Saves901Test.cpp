#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Save901.h"

// Earlier versions saved each part of a step by itself, the marker that leads on behind the others. Players may still
// have such a save of level 901.

namespace {

using QM_Common::SaveManager;

class HalfAStep : public testing::Test {
 protected:
  Player game{"QM_901"};
  LevelPlayer player{game};
};

}  // namespace

TEST_F(HalfAStep, OfTheDoorLeadsOn) {
  Save901(game.DataFolder(), 0, {{0, {0}}, {1, {0}}, {2, {0}}, {3, {0}}}, "FirstCutsceneplayed");
  SaveManager::LevelData.completedHints = {1, 2, 36, 4, 5, 8, 9, 11};
  SaveManager::LevelData.JSONCollectedInventoryID = {{0, {0}}, {1, {0}}, {5, {0}}};
  SaveManager::SaveLevelData("QM46", "901");
  SaveManager::WriteLevelData();
  player.skips = true;
  player.FollowHints();
}

TEST_F(HalfAStep, OfTheWindowIsTheEnd) {
  Save901(game.DataFolder(), 1, {{9, {0}}}, "FirstCutsceneplayed");
  player.FollowHints();
}
