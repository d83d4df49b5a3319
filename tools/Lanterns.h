#pragma once
#include <algorithm>
#include <cmath>
#include <numbers>

#include "minigames/shooters/Flight.h"

// Somebody who plays the two games with lanterns: tries all shots in mind and makes the best.
namespace lanterns {

using engine::Vector2;
using QM_Common::Shooters::Flight;
using QM_Common::Shooters::HexGrid;
using QM_Common::Shooters::Sky;

struct Shot {
  float angle = 90;  // degrees from the right
  bool isSpare = false;
  Vector2 cell;    // where the ball comes to hang
  int popped = 0;  // balls of the group, and those that fell with it
  Sky after;
  float worth = 0;
};

// As in assets/parts/minigames/shooter.json, and the walls of game 4
constexpr Vector2 cannon{0, -4.4f};
constexpr float holder = 1.12f;
constexpr Flight::Room room{-4.6f, 4.6f, 5};

// The rows of a level: a digit is a ball of that colour, and the upper ones hang by themselves.
inline Sky Hang(const std::vector<std::string>& rows) {
  Sky sky;
  for (size_t row = 0; row < rows.size(); ++row)
    for (size_t column = 0; column < rows[row].size(); ++column)
      if (rows[row][column] != ' ') {
        const float x = static_cast<float>(column) + (row % 2 ? 0.5f : 0);
        sky.places.push_back(HexGrid().CentreAt({0.65f * x - 3.9f, 5 - 0.5f * static_cast<float>(row)}));
        sky.colors.push_back(rows[row][column] - '0');
        sky.isTop.push_back(row == 0);
      }
  return sky;
}

// A place so far from the cannon, in the direction in which it aims.
inline Vector2 Along(float angle, float distance) {
  const float turn = angle * std::numbers::pi_v<float> / 180;
  return cannon + Vector2{std::cos(turn), std::sin(turn)} * distance;
}

inline Shot Try(const Sky& sky, const Flight::Room& room, float angle, int color) {
  Flight flight{Along(angle, holder), angle - 90};
  while (!flight.Go(0.05f, room, sky.places)) {
  }
  Shot shot{.angle = angle, .after = sky};
  shot.cell = HexGrid().CentreAt(flight.at);
  shot.after.places.push_back(shot.cell);
  shot.after.colors.push_back(color);
  shot.after.isTop.push_back(flight.at.y >= room.top);
  const auto remove = [&](std::vector<int> balls) {
    for (; !balls.empty(); balls.pop_back()) {
      shot.after.places.erase(shot.after.places.begin() + balls.back());
      shot.after.colors.erase(shot.after.colors.begin() + balls.back());
      shot.after.isTop.erase(shot.after.isTop.begin() + balls.back());
      ++shot.popped;
    }
  };
  // A pair waits for its third one; what hangs high is in nobody's way.
  const auto group = shot.after.GroupOf(static_cast<int>(sky.places.size()));
  shot.worth = 10.0f * static_cast<float>(group.size()) + flight.at.y;
  if (group.size() >= 3) {
    remove(group);
    remove(shot.after.Loose());
    shot.worth = 100.0f * static_cast<float>(shot.popped);
  }
  return shot;
}

// With the ball that is loaded, or the other one. `step` is how closely the player looks; a `hair` beside, in degrees,
// the shot must end in the same cell.
inline Shot Best(const Sky& sky, const Flight::Room& room, int loaded, int spare, float step = 1, float hair = 0) {
  Shot best{.worth = -1000};
  for (const int color : {loaded, spare})
    for (float angle = 31; angle < 150; angle += step) {
      Shot shot = Try(sky, room, angle, color);
      shot.isSpare = color != loaded;
      const auto endsThere = [&](float beside) { return Try(sky, room, angle + beside, color).cell == shot.cell; };
      if (shot.worth > best.worth && (hair == 0 || (endsThere(-hair) && endsThere(hair)))) best = std::move(shot);
    }
  return best;
}

}  // namespace lanterns
