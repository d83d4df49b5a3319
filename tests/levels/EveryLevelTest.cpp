#include "tests/levels/LevelPlayer.h"
#include "tests/levels/Levels.h"
#include "tests/levels/SavePoints.h"

// Whenever the game is killed, a level can be finished from what was saved last. Each scene of a level is tried.

namespace {

struct Visit {
  Player game{"QM_" + testing::TestWithParam<std::string>::GetParam()};
  LevelPlayer player{game};
  Visit() { player.skips = true; }
};

class EveryLevel : public testing::TestWithParam<std::string>, protected Visit {};

}  // namespace

INSTANTIATE_TEST_SUITE_P(, EveryLevel, testing::ValuesIn(Levels()), [](const auto& level) { return level.param; });

TEST_P(EveryLevel, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>(GetParam());
}

TEST_P(EveryLevel, IsFinishedWhateverWasTouchedBefore) {
  for (const unsigned seed : {2, 3}) {
    SCOPED_TRACE("seed " + std::to_string(seed));
    Visit visit;
    LevelPlayer anybody(visit.game, seed);
    for (int stay = 0; stay < 3; ++stay) {
      anybody.Wander(70);
      visit.game.Reopen();
    }
    visit.player.FollowHints();
  }
}

TEST_P(EveryLevel, IsFinishedHoweverOftenTheGameIsKilled) { player.FollowHintsThroughKills(); }
