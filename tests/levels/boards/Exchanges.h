#pragma once
#include <string>
#include <utility>
#include <vector>

#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards whose pieces change their places are solved by hand, here and in their levels.
namespace Exchanges {

using Pairs = std::vector<std::pair<int, int>>;

inline void Exchange(Player& game, const std::string& places, const Pairs& pairs, float seconds = 0.6f) {
  for (const auto& [one, other] : pairs) {
    game.Click(places + "/" + engine::ToText(one));
    game.Click(places + "/" + engine::ToText(other));
    game.Wait(seconds);
  }
}

inline void SolveTiles(Player& game) { Exchange(game, "tiles/game/picture/places", {{1, 2}, {0, 1}, {3, 4}, {4, 5}}); }
// By the pictures' own numbers, since they move.
inline void SolvePictures(Player& game) { Exchange(game, "pictures/cards", {{2, 0}, {2, 1}, {5, 3}, {5, 4}}, 1.1f); }
inline void SolveMoon(Player& game) {
  Exchange(game, "moon/game/disc/places", {{0, 1}, {1, 2}, {0, 2}, {2, 3}, {3, 0}});
}

}  // namespace Exchanges
