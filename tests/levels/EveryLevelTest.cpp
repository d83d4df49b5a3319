/*
 * Plays each level that Levels() names, one game per test, and expects it to reach its end by its
 * hints under changing circumstances. A Visit pairs a game with the player who drives it; the
 * fixture is one itself, and some tests make more. The tests first set how that player behaves or
 * what happened to the game before, then let FollowHints do the rest.
 */
#include <limits>

#include "engine/Numbers.h"
#include "level/SaveManager.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Levels.h"
#include "tests/levels/SavePoints.h"
#include "tests/state/Saved.h"

// Each level can be finished by whoever follows the hints, whatever happened before.

namespace {

struct Visit {
  // The name comes from the static parameter of the running test, so a Visit needs no argument and
  // can also be made within a test. The game stands before the player, who is built from it.
  Player game{"QM_" + testing::TestWithParam<std::string>::GetParam()};
  LevelPlayer player{game};
  Visit() { player.skips = true; }
};

class EveryLevel : public testing::TestWithParam<std::string>, protected Visit {};

}  // namespace

// The level's text becomes the end of the test's name, so it may hold just letters, digits and
// underscores and must not occur twice.
INSTANTIATE_TEST_SUITE_P(, EveryLevel, testing::ValuesIn(Levels()), [](const auto& level) { return level.param; });

TEST_P(EveryLevel, IsFinishedByHand) {
  player.skips = false;
  player.FollowHints();
}

TEST_P(EveryLevel, LosesNothingToWhoeverSkipsBoardsAndTalks) {
  game.Set("double clicks", true);  // some press everything like this
  player.FollowHints();
}

TEST_P(EveryLevel, GoesOnWhereThePlayerLeft) {
  player.skips = false;
  player.leave = [this] { game.Reopen(); };
  player.FollowHints([this] { game.Reopen(); });
}

TEST_P(EveryLevel, IsFinishedFromAnyState) {
  player.skips = false;
  player.leave = [this] {  // for home
    game.Click("hud/settings");
    game.WaitFor("pause/frame/home");
    game.Click("pause/frame/home");
    // The level has to be gone before the game is opened again, or this would be a plain reopening
    // instead of a way out through home.
    game.WaitUntil([this] { return !game.IsActive("level"); });
    game.Reopen();
  };
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_P(EveryLevel, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>(GetParam());
}

TEST_P(EveryLevel, IsFinishedWhateverWasTouchedBefore) {
  for (const unsigned seed : {2, 3}) {
    SCOPED_TRACE("seed " + engine::ToText(seed));
    Visit visit;
    // Two players share one game: this one wanders by its seed, the other follows the hints
    // through whatever is left behind.
    LevelPlayer anybody(visit.game, seed);
    for (int stay = 0; stay < 3; ++stay) {
      anybody.Wander(70);
      visit.game.Reopen();
    }
    visit.player.FollowHints();
  }
}

TEST_P(EveryLevel, IsFinishedHoweverOftenTheGameIsKilled) { player.FollowHintsThroughKills(); }

TEST_P(EveryLevel, IsFinishedFromARecordWithImpossibleNumbers) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  Visit visit;
  // The middle save, 4 of 9 for example, so that some of the level is done and some is still to
  // do.
  saves.PutInto(visit.game, saves.Count() / 2);
  const std::string file = "QM46/QM46_" + GetParam() + "_Data.json";
  auto record = Saved<QM_Common::LevelData>(visit.game, file);
  record.currentBGIndex = record.currentTaskIndex = 999;
  record.currentObjectCount = -5;
  record.currentLevelProgress = 1e30f;
  for (const int number : {-1, 999, std::numeric_limits<int>::max(), std::numeric_limits<int>::min()}) {
    for (auto* list : {&record.completedAnimationsID, &record.completedTaskIndex, &record.addZoomShotClick,
                       &record.removeZoomShotClick, &record.completedHints, &record.JSONNewHintShown})
      list->Add(number);
    for (auto* lists : {&record.JSONCompletedAnimationTypesID, &record.JSONCollectedInventoryID,
                        &record.JSONZoomClickEnable, &record.JSONInnerClickEnable}) {
      // Each number serves once as a key and once as an entry under key 0, which so occurs several
      // times in the list.
      lists->Add({number, {0, number}});
      lists->Add({0, {number}});
    }
  }
  Save(visit.game, file, record);
  visit.player.FollowHints();
}

TEST_P(EveryLevel, IsFinishedByWhoeverLooksIntoEverythingAtOnceAndWaitsForNothing) {
  player.skips = false;
  player.leave = [this] { game.PressBack(); };
  player.FollowHints([this] { player.AskInNextCloseUp(); });
}
