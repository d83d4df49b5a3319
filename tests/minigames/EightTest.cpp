/*
 * Lets a player inside the program lay tile after tile and holds the game against rules written a
 * second time. The watcher hand drags a tile in three steps, keeps the board and the stars it
 * expects, and throws when the Manager shows something else. The first test switches it on and off
 * through "tile player" and looks at the panels and stars from outside. The last test does without
 * it and drags the tiles itself.
 */
#include <array>

#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "minigames/hex-merge/Card.h"
#include "minigames/hex-merge/Manager.h"
#include "state/DataManager.h"
#include "tests/PlayedGame.h"
#include "tests/minigames/MiniGame.h"

using engine::Pointer;
using engine::Vector2;
using QM_Common::ExtraHex::Manager;

namespace {

constexpr int places = 19;

Vector2 OnScreen(Vector2 world) { return world * 64 + Vector2{640, 360}; }
const Vector2 tray = OnScreen({6, -0.4f});

// Row by row, from the top
Vector2 PlaceOf(int number) {
  // Rows from -2 to 2 hold 3, 4, 5, 4 and 3 places. Number 9 loses 3 and then 4, which leaves 2 in
  // row 0: the middle of the board, at (-1.5, -0.4).
  int row = -2;
  for (; number >= 5 - std::abs(row); ++row) number -= 5 - std::abs(row);
  const float column = static_cast<float>(number) - static_cast<float>(4 - std::abs(row)) / 2;
  // Neighbours are 1.6 apart in all six directions, the next places about 2.77, so a limit of 1.7
  // finds exactly the neighbours.
  return {-1.5f + 1.6f * column, -0.4f - 1.6f * std::sqrt(0.75f) * static_cast<float>(row)};
}

// The board as it has to look, by rules of its own.
struct Expected {
  std::array<int, places> values{};

  bool IsFull() const { return std::ranges::count(values, 0) == 0; }
  int Lay(int place, int value) {  // the merges that come of it
    values[place] = value;
    std::vector<int> group{place};
    // The group grows while the loop runs, until no equal neighbour is left.
    for (size_t i = 0; i < group.size(); ++i)
      for (int other = 0; other < places; ++other)
        if (values[other] == value && std::ranges::count(group, other) == 0 &&
            (PlaceOf(other) - PlaceOf(group[i])).Length() < 1.7f)
          group.push_back(other);
    if (group.size() < 3) return 0;
    for (const int one : group) values[one] = 0;
    // The merged tile is laid on the same place and may merge again. An 8 has no successor, so its
    // group just leaves the board.
    return value == 8 ? 1 : 1 + Lay(place, value + 1);
  }
  int Best(int value) const {  // the place where most comes of it
    int best = -1, most = -1;
    for (int place = 0; place < places; ++place) {
      if (values[place] != 0) continue;
      int worth = 0;
      for (int other = 0; other < places; ++other)
        worth += values[other] == value && (PlaceOf(other) - PlaceOf(place)).Length() < 1.7f;
      // Tried on a copy. Ten for a merge outweighs the six neighbours a place can have at most;
      // between equal places the first one wins.
      worth += 10 * Expected(*this).Lay(place, value);
      if (worth > most) best = place, most = worth;
    }
    return best;
  }
};

// Somebody who plays from within, tile after tile, and looks whether the board is as it should be.
enum class Skill { None, Blind, Good } skill;
const Surrounding player("tile player", [](const engine::Json& how) { skill = static_cast<Skill>(how.Whole()); });

void Compare(const Manager& game, const Expected& board, int stars) {
  std::array<int, places> found{};
  for (const auto& card : game.presentCards)
    for (int place = 0; place < places; ++place)
      if ((card->Owner().Position().Flat() - PlaceOf(place)).Length() < 0.01f) found[place] = card->value;
  if (found != board.values) throw std::logic_error("the board isn't as the rules say");
  if (ZARN_QOX::DataManager::PlayerRecord().TotalStarCount != stars)
    throw std::logic_error("not a star for each merge");
}

const Watcher hand([] {
  static Expected board;
  static int stars = 0, target = -1;
  // A drag that has begun is finished before anything else, even if the player has been switched
  // off: move in one call, release in the next.
  if (target >= 0 && Pointer::At() == tray) return Pointer::Move(0, OnScreen(PlaceOf(target)));
  if (std::exchange(target, -1) >= 0) return Pointer::Release(0, Pointer::At());
  const auto* game = skill == Skill::None ? nullptr : engine::Scenes::Find<Manager>();
  if (!game || !game->canPlay) return;
  // A full board is the end of a game. When play is possible again the expected board begins empty
  // too, but the stars go on.
  if (board.IsFull()) board = {};
  Compare(*game, board, stars);
  const int value = game->SpwanedObject->value;
  target = skill == Skill::Good ? board.Best(value)
                                : static_cast<int>(std::ranges::find(board.values, 0) - board.values.begin());
  stars += board.Lay(target, value);
  Pointer::Press(0, tray);
});

}  // namespace

TEST(Eight, PaysAStarForEachMergeUntilTheBoardIsFull) {
  MiniGame game(9);
  game.Picture("start");
  int stars = 0;
  for (const Skill how : {Skill::Blind, Skill::Good}) {
    game.Set("tile player", static_cast<int>(how));
    game.WaitFor("over/paper/again", 1800);
    game.Set("tile player", 0);
    game.Picture(how == Skill::Good ? "good" : "blind");
    game.Click("over/paper/again");
    game.Wait(3);
    const int total = std::stoi(game.Read("stars/number: Text.text"));
    EXPECT_GT(total, stars + (how == Skill::Good ? 30 : 5));
    stars = total;
  }
  game.Set("tile player", static_cast<int>(Skill::Good));
  game.Wait(10);
  game.Set("tile player", 0);
  game.Wait(3);
  const std::string shown = game.Read("stars/number: Text.text");
  EXPECT_GT(std::stoi(shown), stars);
  game.Kill();
  game.WaitFor("frame/home");
  EXPECT_EQ(game.Read("stars/number: Text.text"), shown);
}

TEST(Eight, GoesOnWhenTheHighestNumberLeavesAnEmptyBoard) {
  Player game("eights");
  const auto lay = [&](Vector2 place) {
    game.Drag(tray, OnScreen(place));
    game.Wait(0.5f);
    const std::string cards = game.Read("QM_Common::ExtraHex::Manager.presentCards");
    // One name in quotes stands for a card, hence two marks each.
    return std::ranges::count(cards, '"') / 2;
  };
  EXPECT_EQ(lay(PlaceOf(0)), 1);
  EXPECT_EQ(lay(PlaceOf(0)), 1) << "taken";
  EXPECT_EQ(lay({3.6f, -0.4f}), 1) << "beside the board";
  EXPECT_EQ(lay(PlaceOf(2)), 2);
  EXPECT_EQ(lay(PlaceOf(1)), 0) << "between the two others";
  EXPECT_EQ(lay(PlaceOf(9)), 1);
}
