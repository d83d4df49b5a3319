#pragma once
#include <cmath>
#include <string>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards of level 905 are moved by hand.
class Cinema {
 public:
  explicit Cinema(Player& game) : game(game) {}

  // The hand of the clock, from point to point: u, d, l, r.
  void Push(int from, const std::string& ways) {
    for (const char way : ways) {
      const engine::Vector2 at = game.Where("path/points/" + engine::ToText(from));
      const float x = way == 'r' ? 80 : way == 'l' ? -80 : 0, y = way == 'u' ? 80 : way == 'd' ? -80 : 0;
      game.Drag(at, at + engine::Vector2{x, y});
      game.Wait(0.5f);
      from += x > 0 ? 1 : x < 0 ? -1 : y > 0 ? -3 : 3;
    }
  }
  // What lies on two places of the floor; then planks tilt and slide.
  void Exchange(int one, int other) {
    for (const int place : {one, other}) game.Click("planks/places/" + engine::ToText(place));
    game.Wait(7);
  }
  void Type(const std::string& word) {
    for (const char letter : word) game.Click("letters/keys/" + std::string(1, letter));
  }
  void Swap(int one, int other) {
    for (const int piece : {one, other}) game.Click("photo/pieces/" + engine::ToText(piece));
    game.Wait(0.6f);
  }
  // A column of the curtain, until it stands there.
  void Draw(int column, float to) {
    const std::string name = column ? "curtain/column[" + engine::ToText(column) + "]" : "curtain/column";
    const auto left = [&] { return to - std::stof(game.Read(name + ": Scroll._t")); };
    engine::Vector2 at = game.Where(name);
    at.y = 360;
    game.Press(at);
    const float way = std::copysign(2.0f, left());
    for (int step = 0; left() * way > 0 && step < 200; ++step) {
      game.Move(at = at + engine::Vector2{0, way});
      game.Wait(0.01f);
    }
    game.Release();
    game.Wait(0.1f);
  }

 private:
  Player& game;
};
