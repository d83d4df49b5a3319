#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"

// The museum at night can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level902 : public testing::Test {
 protected:
  Player game{"QM_902"};
  LevelPlayer player{game};

  Level902() {
    player.solutions["lasers"] = [this] {
      constexpr int taps[] = {6, 3, 3, 3};
      for (int mirror = 0; mirror < 4; ++mirror)
        for (int tap = 0; tap < taps[mirror]; ++tap)
          game.Click("lasers/game/mirror[" + engine::ToText(mirror) + "]/mount");
      game.WaitUntil([this] { return game.IsActive("lasers/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level902, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level902, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level902, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level902, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(Level902, ShowsTheWingsInTheRoomUntilTheyAreTaken) {
  const std::string drawer = "show-case-done", left = drawer + "/left", right = drawer + "/right";
  while (!game.IsActive("i0.0")) {
    player.FollowHint();
    game.Wait(1);  // the drawer opens
  }
  EXPECT_TRUE(game.IsActive(left) && game.IsActive(right));
  game.Click("i0.0");
  EXPECT_TRUE(!game.IsActive(left) && game.IsActive(right));
  game.Reopen();
  game.Wait(1);
  EXPECT_TRUE(!game.IsActive(left) && game.IsActive(right));
  while (game.IsActive(right)) player.FollowHint();  // until it is taken too
}

// Who came last may be seen before the opening night, and the eagle mended before the lion.
TEST_F(Level902, ItsPhotographsAndAnimalsComeInAnyOrder) {
  player.skips = true;
  const auto look = [this](std::initializer_list<const char*> things) {
    for (const char* thing : things) {
      game.WaitFor(thing, 60);
      game.Click(thing);
    }
  };
  look({"textPanel/page/close", "T2", "frame/border/close", "T1", "frame/border/close"});
  while (player.SlotOf("stone wing").empty() || game.IsActive("frame/border")) {
    player.FollowHint();
    game.Wait(1);  // the drawer opens, and closes once it is empty
  }
  look({"toHall", "T4"});
  game.WaitFor("frame/border/close");
  game.Drag(player.SlotOf("stone wing"), "aim12");
  game.WaitFor("i1.1");
  EXPECT_FALSE(game.IsActive("T3/done"));
  player.FollowHints();
}
