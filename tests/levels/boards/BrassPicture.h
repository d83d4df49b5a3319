#pragma once
#include <array>
#include <string>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the brass picture of level 910 is moved by hand. Its grooves are counted from above.
class BrassPicture {
 public:
  explicit BrassPicture(Player& game) : game(game) {}

  // What is free of the carriage under its piece
  engine::Vector2 Handle(int groove) {
    return game.Where("groove[" + engine::ToText(groove) + "]/carriage/place") + engine::Vector2{0, -41};
  }
  void Drive(int groove) {
    game.Click(Handle(groove));
    game.Wait(0.6f);
  }
  void Move(const std::string& piece) {
    game.Click(piece);
    game.Wait(0.6f);
  }
  void PutRight(int groove) {
    Drive(groove);
    Move(std::array{"moon", "cloud", "tower", "train"}.at(static_cast<size_t>(groove)));
    for (int i = std::array{2, 2, 1, 0}.at(static_cast<size_t>(groove)); i > 0; --i) Drive(groove);
  }

 private:
  Player& game;
};
