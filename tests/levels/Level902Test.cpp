#include "tests/levels/LevelPlayer.h"

// What is special in the museum at night: EveryLevel plays it to its end.

namespace {

class Level902 : public testing::Test {
 protected:
  Player game{"QM_902"};
  LevelPlayer player{game};
};

}  // namespace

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

// The lion may be whole before anybody knows what lies under its claws.
TEST_F(Level902, ShowsItsKeyInTheRoomAsSoonAsNearBy) {
  const auto look = [this](std::initializer_list<const char*> things) {
    for (const char* thing : things) {
      player.Settle();
      game.WaitFor(thing, 60);
      game.Click(thing);
    }
  };
  const char *close = "frame/border/close", *far = "lion-done/far/key";
  look({"T1", close});
  while (player.SlotOf("stone wing").empty() || game.IsActive("frame/border")) {
    player.FollowHint();
    game.Wait(1);  // the drawer opens, and closes once it is empty
  }
  look({"toHall", "T3"});
  game.WaitFor(close);
  game.Drag(player.SlotOf("stone wing"), "aim10");
  game.WaitUntil([&] { return game.IsActive("lion-done"); });
  EXPECT_FALSE(game.IsActive(far) || game.IsActive("i1.0"));
  look({close, "bg_1_back_btn", "T2", close, "toHall"});
  game.WaitUntil([&] { return game.IsActive(far); });
  look({"T3", "i1.0"});
  game.WaitUntil([&] { return !game.IsActive(far); });
  game.Reopen();
  game.WaitUntil([&] { return game.IsActive("lion-done"); });
  EXPECT_FALSE(game.IsActive(far));
}
