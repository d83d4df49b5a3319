#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Station.h"

// What is special in the forgotten station: EveryLevel plays it to its end.

namespace {

class Level911 : public testing::Test {
 protected:
  Player game{"QM_911"};
  LevelPlayer player{game};
};

}  // namespace

// Their board has told nobody yet that it is solved.
TEST_F(Level911, KeepsParcelsThatWereSortedAMomentAgo) {
  int sorted = 0;
  player.solutions["parcels"] = [&] {
    Station station(game);
    station.Exchange("A", "E");
    station.Exchange("B", "F");
    game.Click("parcels/lying/C");
    game.Wait(0.6f);
    game.Click("parcels/lying/D");
    game.WaitUntil([&] { return game.Read("AnimationManager.Animations[6].AnimationTypes[1].IsDone") == "true"; });
    game.Reopen();
    ++sorted;
  };
  player.FollowHints();
  EXPECT_EQ(sorted, 1);
}

// The dog still wags its tail when the key can be seen.
TEST_F(Level911, ItsKeyDoesNotLieThereAgainForWhoeverTakesItAtOnce) {
  while (player.SlotOf("iron key").empty()) player.FollowHint();
  game.WaitUntil([this] { return game.IsActive("kennel-done"); });
  EXPECT_FALSE(game.IsActive("Z1/i6"));
}

TEST_F(Level911, ItsHandsGoForWhoeverLeftWhenTheClockWasSolved) {
  bool isSolved = false;
  player.solutions["clock"] = [&] {
    Station(game).TurnHand(900, 60);
    game.Reopen();
    isSolved = true;
  };
  while (!isSolved) player.FollowHint();
  game.WaitFor("T11");
  game.Click("T11");
  game.WaitUntil([this] { return game.Read("AnimationManager.Animations[11].AnimationTypes[2].IsDone") == "true"; });
  player.FollowHints();
}

// Until the nest is gone, a remark lies on the dial that has stopped.
TEST_F(Level911, GivesTheLampOilToWhoeverSkipsTheClockBeforeTheNestIsSeen) {
  while (!game.IsActive("rooms/room2")) player.FollowHint();
  player.Settle();
  game.Click("frame/border/close");
  player.Settle();
  game.Click("rooms/room2/T10");
  for (const char* button : {"clock/host/buttons/skip", "Z10/i13"}) {
    game.WaitFor(button);
    game.Click(button);
  }
  player.Settle();
  EXPECT_NE(player.SlotOf("lamp oil"), "");
}
