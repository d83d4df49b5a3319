#pragma once
#include "tests/Player.h"

// The game has no films of its own. From its next start on it has: "https://example.org/films/GAME/LEVEL".
void GiveFilms(Player& game);

// Plays a mini-game from level to level, as its player does: through the win panel.
//
//   TEST(TurningBox, CanBeWonOnEveryLevel) {
//     MiniGame game(2);
//     game.WinAll("board", [](const std::string& solution) {
//       MiniGame::Moves moves;
//       for (const char turn : solution) moves.push_back({turn == 'L' ? "left" : "right"});
//       return moves;
//     });
//   }
class MiniGame : public Player {
 public:
  using Moves = std::vector<std::vector<Spot>>;  // a click on a spot, or a drag from one to another

  // Opens the game alone, "QM_EarnedCoins_P<number>", and has read its rules, which that button closes.
  explicit MiniGame(int number, const std::string& ok = "rules/paper/ok", Here here = Here::current());

  int Level(Here here = Here::current());             // the frame shows it
  void GoTo(int state, Here here = Here::current());  // opened again, it has this saved level
  // Wins the level with these moves, collects the stars, and waits for the next level.
  void Win(const std::string& board, const Moves& moves, Here here = Here::current());
  // Every level by its solution, a line of tests/minigames/solutions/p<number>.txt. What it fails at says the level.
  void WinAll(const std::string& board, const std::function<Moves(const std::string& solution)>& read,
              Here here = Here::current());

 private:
  int number;
};
