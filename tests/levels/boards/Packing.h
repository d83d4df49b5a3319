#pragma once
#include <string>
#include <vector>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards that are filled with pieces of several cells are solved by hand, here and in their levels.
namespace Packing {

struct Board {
  Player& game;
  std::string pieces, cells;

  std::string Piece(int piece) const { return pieces + "/" + engine::ToText(piece); }
  // By the first of its cells: its picture's middle may be beside it.
  std::string Grip(int piece) const { return Piece(piece) + "/cell"; }
  void Lay(int piece, const std::string& cell) const { game.Drag(Grip(piece), cells + "/" + cell); }
  bool LiesOn(int piece, const std::string& cell) const {
    return (game.Where(Grip(piece)) - game.Where(cells + "/" + cell)).Length() < 1;
  }
  // Each piece's first cell comes to lie on the cell that bears its number.
  void LayAll(const std::vector<std::string>& places) const {
    for (size_t i = 0; i < places.size(); ++i) Lay(static_cast<int>(i), places[i]);
  }
};

inline Board Jetty(Player& game) { return {game, "jetty/beams", "jetty/cells"}; }
inline void SolveJetty(Player& game) { Jetty(game).LayAll({"00", "01", "13", "21", "30", "41"}); }

inline Board Plates(Player& game) { return {game, "lamp/sheets", "lamp/cells"}; }
inline void SolvePlates(Player& game) { Plates(game).LayAll({"00", "12", "30", "11", "03"}); }

}  // namespace Packing
