/*
 * Plays the boards of one table in up to three ways and waits until the story holds "solved; ":
 * with hardly a pause between presses, leaving right after the last press, and with double clicks.
 * A board's presses are a string of names that a stream splits at blanks; each is clicked with the
 * board's prefix before it. The timings in the table say how long a move takes and how soon the
 * next press may follow.
 */
#include <algorithm>
#include <iterator>
#include <sstream>
#include <vector>

#include "tests/levels/BoardPlayer.h"

// Nobody has to wait for a board that moves: each is solved by a player who presses the next things meanwhile.
namespace {

enum class Moves { EachPress, EachPair };  // what sets the board moving

struct Board {
  const char* scene;
  Moves moves;
  float seconds;  // of a move with all that follows …
  float haste;    // … and after which the next thing is pressed
  std::string things, presses;
  // So many presses follow one another quickly before the player pauses; four unless a board says
  // otherwise, as leaves does with all its sixteen.
  int atOnce = 4;
  // GoogleTest prints a parameter with this, so a failure names the scene.
  friend std::ostream& operator<<(std::ostream& out, const Board& board) { return out << board.scene; }
};
const Board boards[] = {
    {"statues1", Moves::EachPair, 0.7f, 0.1f, "", "oldman child oldman woman"},
    {"slide", Moves::EachPress, 0.4f, 0.1f, "tiles/", "2 1 0 3 4 2 1 0 2 1"},
    {"leaves", Moves::EachPress, 0.6f, 0.1f, "leaf",
     "[3] [1] [0] [8] [2] [12] [4] [14] [5] [13] [6] [10] [7] [9] [11] [15]", 16},
    {"gems", Moves::EachPair, 0.6f, 0.1f, "stones/", "5 1 5 2 9 3 5 4 7 5 9 6 9 7 9 8"},
    {"planks", Moves::EachPair, 7, 0.2f, "places/", "0 3 1 4 2 5"},
    {"photo", Moves::EachPair, 0.6f, 0.3f, "pieces/", "3 0 1 3 2 3 6 3 6 5 7 6 7 8"},
    {"lamps", Moves::EachPress, 1.1f, 0.1f, "lamps/press", "[0] [0] [0] [1] [1] [1] [2] [3] [3]"},
    {"symbols", Moves::EachPress, 0.4f, 0.1f, "", "left/turn left/turn right/turn"},
    {"swap", Moves::EachPair, 0.5f, 0.1f, "",
     "round round[1] round[1] round[2] square square[1] square[1] square[2] pointed pointed[1] pointed[1] pointed[2]"},
    {"rings", Moves::EachPress, 0.8f, 0.25f, "tile", "[4] [8] [11] [7]"},
    {"pipes", Moves::EachPress, 0.3f, 0.05f, "pieces/",
     "left upper-left upper-left upper-right middle lower-left lower-left lower-left lower-right right right"},
    {"parcels", Moves::EachPair, 3.6f, 0.3f, "lying/", "A E B F C D"},
    {"monsters", Moves::EachPress, 0.8f, 0.1f, "windows/", "down0 right1 down1 left2 down0"},
    {"moon", Moves::EachPair, 0.6f, 0.1f, "places/", "1 0 1 2 0 2 3 2 0 3"},
    {"ringsOfGems", Moves::EachPress, 1.3f, 0.3f, "lid/", "turnOuter turnOuter swap1 turnInner turnInner"},
    {"pictures", Moves::EachPair, 1.1f, 0.1f, "cards/", "2 0 2 1 5 3 5 4"},
    {"tiles919", Moves::EachPair, 0.6f, 0.1f, "places/", "1 2 1 0 3 4 5 4"}};

std::vector<Board> PairBoards() {
  std::vector<Board> found;
  std::ranges::copy_if(boards, std::back_inserter(found),
                       [](const Board& some) { return some.moves == Moves::EachPair; });
  return found;
}

}  // namespace

class Haste : public testing::TestWithParam<Board> {};
// The scene becomes part of the test's name, so it must be unique and made of letters and digits.
INSTANTIATE_TEST_SUITE_P(, Haste, testing::ValuesIn(boards), [](const auto& board) { return board.param.scene; });

TEST_P(Haste, LosesNoPress) {
  const Board& board = GetParam();
  BoardPlayer game(board.scene);
  std::istringstream presses(board.presses);
  std::string thing;
  for (int press = 1; presses >> thing; ++press) {
    game.Click(board.things + thing);
    // For planks the first three presses are 0.2 seconds apart, and after the fourth come 4 * 7 =
    // 28 seconds in which all four can be worked off.
    game.Wait(press % board.atOnce == 0 ? static_cast<float>(board.atOnce) * board.seconds : board.haste);
  }
  game.WaitUntil([&] { return game.Story().find("solved; ") != std::string::npos; });
}

// Closing resets a board, but first what still moves in it arrives.
TEST_P(Haste, CountsTheLastMoveOfWhoeverLeavesAtOnce) {
  const Board& board = GetParam();
  BoardPlayer game(board.scene);
  std::istringstream presses(board.presses);
  std::string thing;
  for (int press = 1; presses >> thing; ++press) {
    // Before an odd press the last pair has time to finish; before an even one 0.6 seconds do.
    // Nothing is waited for after the last press, so going back falls into its move.
    if (press > 1) game.Wait(press % 2 ? board.seconds : 0.6f);
    game.Click(board.things + thing);
  }
  game.PressBack();
  game.WaitUntil([&] { return game.Story().find("solved; ") != std::string::npos; }, 2);
}

// Two pieces that are picked change places. Whoever double-clicks them means no more than that.
class DoubleClick : public testing::TestWithParam<Board> {};
// Boards on which each press moves something are left out: there a double click does mean two
// moves.
INSTANTIATE_TEST_SUITE_P(, DoubleClick, testing::ValuesIn(PairBoards()),
                         [](const auto& board) { return board.param.scene; });

TEST_P(DoubleClick, MakesOneMove) {
  const Board& board = GetParam();
  BoardPlayer game(board.scene);
  std::istringstream presses(board.presses);
  std::string first, second;
  while (presses >> first >> second)
    for (const std::string& piece : {first, second}) {
      // Taken before the first click, since the piece may move off; the second click has to fall
      // on the same spot.
      const engine::Vector2 place = game.Where(board.things + piece);
      game.Player::Click(place);
      game.Wait(0.1f);
      game.Player::Click(place);
      game.Wait(piece == first ? 0.6f : 2 * board.seconds);
    }
  game.WaitUntil([&] { return game.Story().find("solved; ") != std::string::npos; });
}
