#include "engine/Numbers.h"
#include "tests/levels/LevelPlayer.h"

// The tea house in the rain can be finished by whoever follows the hints, whatever happened before.

namespace {

class Level904 : public testing::Test {
 protected:
  Player game{"QM_904"};
  LevelPlayer player{game};

  Level904() {
    player.solutions["leaves"] = [this] {
      for (const auto& [one, other] : {std::pair(0, 8), {1, 3}, {2, 12}, {4, 14}, {5, 13}, {6, 10}, {7, 9}, {11, 15}})
        for (const int leaf : {one, other}) {
          game.Click("leaves/rail/leaf" + (leaf ? "[" + engine::ToText(leaf) + "]" : ""));
          game.Wait(0.6f);
        }
    };
    player.solutions["gems"] = [this] {
      for (const auto& [one, other] : {std::pair(5, 1), {5, 2}, {9, 3}, {5, 4}, {7, 5}, {9, 6}, {9, 7}, {9, 8}}) {
        game.Click("gems/stones/" + engine::ToText(one));
        game.Click("gems/stones/" + engine::ToText(other));
        game.Wait(0.6f);
      }
    };
    // The upper ones first, as they lie in the part
    player.solutions["tiles"] = [this] {
      constexpr std::pair<int, int> pairs[] = {
          {16, 57}, {32, 42}, {40, 50}, {41, 51}, {43, 45}, {44, 53}, {47, 58}, {48, 56}, {49, 55}, {52, 59},
          {0, 27},  {1, 24},  {2, 25},  {3, 6},   {4, 54},  {5, 29},  {7, 34},  {8, 14},  {9, 20},  {12, 28},
          {13, 26}, {15, 17}, {22, 33}, {30, 35}, {31, 37}, {38, 46}, {10, 36}, {11, 39}, {18, 23}, {19, 21}};
      for (const auto& [one, other] : pairs)
        for (const int tile : {one, other})
          game.Click(tile < 40 ? "table/0[" + engine::ToText(tile) + "]"
                               : "table/1[" + engine::ToText(tile - 40) + "]");
      game.WaitUntil([this] { return game.IsActive("tiles/pages/solved"); });
    };
  }
};

}  // namespace

TEST_F(Level904, IsFinishedByWhoeverFollowsTheHints) { player.FollowHints(); }

TEST_F(Level904, LosesNothingToWhoeverSkipsEachBoard) {
  player.skips = true;
  player.FollowHints();
}

TEST_F(Level904, GoesOnWhereThePlayerLeft) {
  player.skips = true;
  player.FollowHints([this] { game.Reopen(); });
}

TEST_F(Level904, IsFinishedFromAnyState) {
  player.skips = true;
  player.Wander(150);
  game.Reopen();
  player.Wander(150);
  player.FollowHints();
}

TEST_F(Level904, BeginsAgainForWhoeverLeftDuringItsFirstWords) {
  game.WaitFor("dialogue/strip/next");
  game.Reopen();
  game.WaitFor("dialogue/strip/next");
  player.FollowHint();
  game.Reopen();
  game.Wait(1);
  EXPECT_FALSE(game.IsActive("dialogue/strip/next"));
}

TEST_F(Level904, SaysItsLastWordsWhenThePhoneHasGoneDown) {
  player.skips = true;
  while (!game.IsActive("Z7/ticket")) {
    player.FollowHint();
    game.Wait(2);  // the drawer opens
  }
  game.Click("Z7/ticket");
  game.WaitFor("dialogue/strip/next");
  EXPECT_FALSE(game.IsActive("phone"));
}
