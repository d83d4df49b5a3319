#pragma once
#include <cmath>
#include <numbers>
#include <string>

#include "tests/Player.h"

// How the boards of level 911 are moved by hand.
class Station {
 public:
  explicit Station(Player& game) : game(game) {}

  // Two parcels of different sides change places.
  void Exchange(const std::string& one, const std::string& other) {
    game.Click("parcels/lying/" + one);
    game.Wait(0.6f);
    game.Click("parcels/lying/" + other);
    game.Wait(3.6f);
  }
  // The big hand, with the clock, and lets go.
  void TurnHand(float degrees, int steps = 30) {
    const engine::Vector2 middle = game.Where("clock/face");
    const auto finger = [middle](float angle) {
      const float turn = angle * std::numbers::pi_v<float> / 180;
      return middle + engine::Vector2{110 * std::sin(turn), 110 * std::cos(turn)};
    };
    game.Press(finger(0));
    for (int step = 1; step <= steps; ++step) {
      game.Move(finger(degrees * static_cast<float>(step) / static_cast<float>(steps)));
      game.Wait(0.02f);
    }
    game.Release();
    game.Wait(0.1f);
  }

 private:
  Player& game;
};
