/*
 * Checks how a level ends: by its own end or bought with skips. Each test plays a scene, and the
 * results are read from the game's record file. RecordOf is used after Quit, when the record has
 * been written; GiveSkips writes one before the level's first second.
 */
#include "level/hud/QMDataManager.h"
#include "tests/state/Saved.h"

namespace {

const char* const file = "QM46/QM46_GameData.json";

QM_Common::QMGameData RecordOf(const Player& game) { return Saved<QM_Common::QMGameData>(game, file); }
void GiveSkips(const Player& game, int count) {
  // All other fields keep their defaults.
  QM_Common::QMGameData record;
  record.SkipCount = count;
  Save(game, file, record);
}

}  // namespace

TEST(LevelEnd, ComesOnceAndTellsTheWholeSeconds) {
  Player game("ending");
  game.Wait(3.5f);
  game.Click("end");
  game.Click("end");
  // The second click adds no second message, and 3.5 seconds count as 3.
  EXPECT_EQ(game.Read("GameAround.heard"), "completed after 3 ");
  game.Quit();
  EXPECT_EQ(RecordOf(game).CurrentLevel, 4);
}

TEST(LevelEnd, LeadsBackToTheMenuInALevelThatRunsAlone) {
  Player game("phone");
  game.Wait(1);
  game.Click("settings");
  game.Click("pages/settings/music");  // its middle
  game.Click("pages/settings/close");
  game.Click("end");
  game.Wait(0.1f);
  EXPECT_TRUE(game.IsActive("menu/play"));
  game.Quit();
  const QM_Common::QMGameData record = RecordOf(game);
  EXPECT_EQ(record.CurrentLevel, 4);
  EXPECT_EQ(record.PuzzleSkip, List<std::string>::Sized(20, "0000000000"));
  game.Reopen();
  game.Wait(1);
  game.Click("settings");
  // The click on its middle set one half, which has to survive the Quit.
  EXPECT_EQ(game.Read("pages/settings/music: Slider.value"), "0.5");
}

TEST(LevelEnd, IsBoughtWithSkips) {
  Player game("phone");
  GiveSkips(game, 5);
  game.Wait(1);
  game.Click("settings");
  game.Click("pages/settings/skip");
  game.Click("questions/levelSkip/yes");
  game.Wait(0.1f);
  EXPECT_TRUE(game.IsActive("menu/play"));
  game.Quit();
  // The level costs all 5 skips.
  EXPECT_EQ(RecordOf(game).SkipCount, 0);
}

// It takes half a second to begin again.
TEST(LevelEnd, CannotBeBoughtWhileTheLevelBeginsAgain) {
  Player game("phone");
  GiveSkips(game, 5);
  game.Wait(1);
  game.Click("settings");
  // Kept as a point, so that the later click lands there whatever is shown by then.
  const engine::Vector2 skip = game.Where("pages/settings/skip");
  game.Click("pages/settings/again");
  game.Click("restart/question/yes");
  // Comes right after the yes and must not call the restart back.
  game.Click("restart/question/no");
  game.Click(skip);
  EXPECT_FALSE(game.IsActive("questions/levelSkip"));
  game.Wait(1);
  game.Click("settings");
  game.Click("pages/settings/skip");
  EXPECT_TRUE(game.IsActive("questions/levelSkip"));
}
