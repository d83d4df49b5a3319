#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"
#include "tests/levels/SavePoints.h"

// The bee station can be finished by whoever follows the hints, whatever happened before.

namespace {

struct Visit {
  Player game{"QM_906"};
  LevelPlayer player{game};

  Visit() {
    player.solutions["pattern"] = [this] {
      const auto dot = [this](int i) {
        return game.Where("pattern/dot" + (i ? "[" + engine::ToText(i) + "]" : std::string()));
      };
      game.Press(dot(0));
      for (const int i : {3, 4, 1, 2, 5, 8}) {
        game.Move(dot(i));
        game.Wait(0.05f);
      }
      game.Release();
      game.WaitUntil([this] { return game.IsActive("pattern/host/solved"); });
    };
    player.solutions["wheels"] = [this] {
      for (const auto& [button, times] : {std::pair("wheel/up", 2), {"wheel[1]/up", 2}, {"wheel[2]/down", 1}})
        for (int i = 0; i < times; ++i) game.Click(button);
      game.WaitUntil([this] { return game.IsActive("wheels/host/solved"); });
    };
    player.solutions["buttons"] = [this] {
      for (const char* button : {"up", "up", "down", "up", "down", "down"}) {
        game.Click("buttons/" + std::string(button));
        game.Wait(0.3f);
      }
    };
    player.solutions["hex"] = [this] {
      constexpr std::pair<int, int> cells[] = {{0, 3}, {1, 6}, {0, 4}, {1, 6}, {2, 4},
                                               {3, 6}, {5, 2}, {4, 6}, {5, 3}, {4, 6}};
      for (const auto& [column, row] : cells) {
        const float x = -2.25f + 0.9f * static_cast<float>(column);
        const float y = 3.9f - 1.0392f * (static_cast<float>(row) + (column % 2 ? 0 : 0.5f));
        game.Click(engine::Vector2{640 + 64 * x, 360 + 64 * y});
        game.Wait(0.5f);
      }
      game.WaitUntil([this] { return game.IsActive("hex/pages/solved"); });
    };
  }
};

class Level906 : public testing::Test, protected Visit {};

}  // namespace

TEST_F(Level906, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level906, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level906, GoesOnWhereThePlayerLeft) {
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level906, IsFinishedFromAnyState) {
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(Level906, IsFinishedFromEachOfItsSaves) {
  const SavePoints saves(game);
  player.FollowHints();
  game.Quit();
  saves.EachLeadsToTheEnd<Visit>("906");
}

TEST_F(Level906, IsFinishedHoweverOftenTheGameIsKilled) { player.FollowHintsThroughKills(); }

// The screwdriver opens a crate and a flap, and is gone after the second.
TEST_F(Level906, ItsScrewdriverOpensTheFlapBeforeTheCrate) {
  player.skips = true;
  while (player.SlotOf("screwdriver").empty()) player.FollowHint();
  game.WaitUntil([this] { return !game.IsActive("frame/border"); });  // the workbench is empty
  for (const char* thing : {"T16", "T12"}) {
    game.WaitFor(thing);
    game.Click(thing);
  }
  game.WaitFor("frame/border/close");
  game.Wait(0.5f);  // the flap's view has taken the press's place
  game.Drag(player.SlotOf("screwdriver"), "aim53");
  game.WaitFor("i7");
  game.Picture("after");
  game.WaitUntil([this] { return !player.SlotOf("screwdriver").empty(); });
  player.FollowHints();
}
