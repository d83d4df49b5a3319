#include "tests/levels/LevelPlayer.h"
#include "tests/levels/SavePoints.h"

// A level that is nothing but a table and a few lines of code can be played to its end.

namespace {

struct Visit {
  Player game{"new-level"};
  LevelPlayer player{game};
};

class NewLevel : public testing::Test, protected Visit {};

}  // namespace

TEST_F(NewLevel, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(NewLevel, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(NewLevel, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(NewLevel, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(NewLevel, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>("990");
}
