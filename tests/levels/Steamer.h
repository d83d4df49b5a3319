#pragma once
#include <cmath>
#include <numbers>
#include <string>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards of level 907 are moved by hand.
class Steamer {
 public:
  explicit Steamer(Player& game) : game(game) {}

  // The telegraph's pointer, against the clock, and lets go.
  void TurnPointer(float degrees) {
    const engine::Vector2 middle = game.Where("dial/pointer");
    const auto finger = [middle](float angle) {
      const float turn = angle * std::numbers::pi_v<float> / 180;
      return middle + engine::Vector2{120 * std::cos(turn), 120 * std::sin(turn)};
    };
    game.Press(finger(0));
    for (int step = 1; step <= 6; ++step) {
      game.Move(finger(degrees * static_cast<float>(step) / 6));
      game.Wait(0.05f);
    }
    game.Release();
    game.Wait(0.1f);
  }
  void TurnLamp(int lamp, int times) {
    for (int i = 0; i < times; ++i) {
      game.Click(lamp ? "lamps/press[" + engine::ToText(lamp) + "]" : "lamps/press");
      game.Wait(1.1f);
    }
  }
  void TurnRing(const std::string& ring) {
    game.Click(ring + "/turn");
    game.Wait(0.4f);
  }
  // A piece of the chart shows its own picture, upright.
  void PutRight(int piece) {
    const engine::Vector2 at = game.Where(piece ? "tile[" + engine::ToText(piece) + "]" : "tile");
    game.Drag(at, at + engine::Vector2{piece % 2 ? 60.0f : -60.0f, 0});
    for (int i = 0; i < piece % 4; ++i) game.Click(at);
  }

 private:
  Player& game;
};
