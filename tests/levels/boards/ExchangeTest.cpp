#include "tests/levels/BoardPlayer.h"

// Boards whose pieces change their places.

namespace {

void Exchange(Player& game, const std::string& places, std::initializer_list<std::pair<int, int>> pairs,
              float seconds) {
  for (const auto& [one, other] : pairs) {
    game.Click(places + "/" + std::to_string(one));
    game.Click(places + "/" + std::to_string(other));
    game.Wait(seconds);
  }
}

}  // namespace

TEST(StoveTiles, JoinToOnePicture) {
  BoardPlayer game("tiles919");
  game.Picture("begin");
  game.LookAt("tiles/canvas/how", "hints/close");
  game.LookAt("tiles/canvas/help", "hints/close");
  const engine::Vector2 place = game.Where("places/1/2");
  game.Click("places/0", 2);
  EXPECT_FALSE(game.IsActive("places/0/1/glow")) << "laid down again";
  game.Click("places/0");
  game.Click("places/5");
  EXPECT_TRUE(game.IsActive("places/5/4/glow") && !game.IsActive("places/0/1/glow")) << "too far away: picked instead";
  game.Picture("picked");
  game.Click("places/5");
  game.Click("places/1");
  game.Click("places/2");
  game.Wait(0.2f);
  game.Picture("sliding");
  game.Click("tiles/canvas/close");  // in the middle of it
  game.Wait(1);
  game.Open();
  EXPECT_EQ(game.Where("places/1/2"), place);
  game.Click("places/1");
  game.Click("places/2");
  game.Click("tiles/canvas/again");
  game.Wait(2);
  EXPECT_EQ(game.Where("places/1/2"), place);
  Exchange(game, "places", {{1, 2}, {0, 1}, {3, 4}}, 0.6f);
  EXPECT_EQ(game.Story(), "");
  Exchange(game, "places", {{4, 5}}, 0.6f);
  game.Picture("solved");
  EXPECT_EQ(game.Story(), "PuzzleComplete; ");
  game.Wait(5);
  EXPECT_EQ(game.Story(), "PuzzleComplete; solved; ");
  EXPECT_EQ(StoryOfSkipping("tiles919", "tiles/canvas/skip"), "PuzzleComplete; solved; ");
}
