#include "tests/levels/LevelPlayer.h"
#include "tests/levels/boards/Station.h"
#include "tests/levels/boards/Ways.h"

// The forgotten station can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level911 : public testing::Test {
 protected:
  Player game{"QM_911"};
  LevelPlayer player{game};

  Level911() {
    player.solutions["parcels"] = [this] {
      Station station(game);
      for (const auto& [one, other] : {std::pair("A", "E"), {"B", "F"}, {"C", "D"}}) station.Exchange(one, other);
    };
    player.solutions["keypad"] = [this] {
      for (const char* const key : {"8", "2", "7", "6", "enter"}) game.Click(std::string("keypad/") + key);
    };
    player.solutions["rails"] = [this] {
      Ways::Rails{game}.Solve();
      game.WaitUntil([this] { return game.IsActive("rails/pages/solved"); });
    };
    player.solutions["clock"] = [this] { Station(game).TurnHand(900, 60); };
  }
};

}  // namespace

TEST_F(Level911, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level911, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level911, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level911, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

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
