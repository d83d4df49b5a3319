#include "tests/Player.h"

// What lies over every mini-game, around the smallest one: one-star.json.

namespace {

class Hub : public testing::Test {
 protected:
  Player game{"one-star"};
};

}  // namespace

TEST_F(Hub, ShowsTheRulesOnceAndPaysFourTimes) {
  game.WaitFor("rules/paper/ok");
  game.Picture("rules");
  game.Click("rules/paper/ok");
  game.Picture("frame");
  game.Click("game/three");
  game.Picture("won");
  game.Click("won/paper/collect");
  game.WaitFor("game/star");
  EXPECT_EQ(game.Read("stars/number: Text.text"), "12");
  EXPECT_TRUE(game.IsActive("heard/goOn"));
  game.Reopen();
  game.WaitFor("game/star");  // no rules this time
}
