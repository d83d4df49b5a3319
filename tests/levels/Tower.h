#pragma once
#include <map>
#include <string>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards of level 903 are moved by hand.
class Tower {
 public:
  explicit Tower(Player& game) : game(game) {}

  void Exchange(const std::string& one, const std::string& other) {
    game.Click(one);
    game.Click(other);
    game.Wait(0.7f);
  }
  void Slide(int piece) {
    game.Click("tiles/" + engine::ToText(piece));
    game.Wait(0.4f);
  }
  void SlideAll() {
    for (const int piece : {2, 1, 0, 3, 4, 2, 1, 0, 2, 1}) Slide(piece);
  }
  void Turn(const std::string& wheel, int taps) {
    for (int i = 0; i < taps; ++i) game.Click(homes.at(wheel));
  }
  void PutOnDial(const std::string& wheel) { game.Drag(homes.at(wheel), game.Where("game/dial")); }
  void PutAllOnDial() {
    for (const auto& [wheel, taps] : {std::pair("red", 0), {"teal", 2}, {"gold", 4}, {"plum", 1}}) {
      Turn(wheel, taps);
      PutOnDial(wheel);
    }
  }

 private:
  // Where the middles of the wheels lie at first, whichever way their arms point
  const std::map<std::string, engine::Vector2> homes{
      {"red", {288, 488}}, {"teal", {992, 488}}, {"gold", {288, 193.6f}}, {"plum", {992, 193.6f}}};
  Player& game;
};
