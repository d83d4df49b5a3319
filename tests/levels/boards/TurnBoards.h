#pragma once
#include "engine/Numbers.h"
#include "tests/Player.h"

// How the boards whose pieces turn, shift or wait to be taken in order are solved by hand, from their beginning.

inline void SolvePipes(Player& game) {
  for (const auto& [piece, presses] : {std::pair("left", 1),
                                       {"upper-left", 2},
                                       {"upper-right", 1},
                                       {"middle", 1},
                                       {"lower-left", 3},
                                       {"lower-right", 1},
                                       {"right", 2}})
    for (int press = 0; press < presses; ++press) {
      game.Click(std::string("pipes/game/pieces/") + piece);
      game.Wait(0.3f);
    }
}

// The lid of the ring chest.
inline void SolveRings(Player& game) {
  for (const char* knob : {"turnOuter", "turnOuter", "swap1", "turnInner", "turnInner"}) {
    game.Click(std::string("rings/game/lid/") + knob);
    game.Wait(1.3f);
  }
}

// The windows of the ghost train.
inline void SolveMonsters(Player& game) {
  for (const char* arrow : {"down0", "right1", "down1", "left2", "down0"}) {
    game.Click(std::string("monsters/game/windows/") + arrow);
    game.Wait(0.8f);
  }
}

// Three things of a kind, in the meadow before the weather house.
inline void TakeAll(Player& game, int kind) {
  for (const char* which : {"", "[1]", "[2]"}) {
    game.Click("figures/game/meadow/" + engine::ToText(kind) + which);
    game.Wait(0.3f);
  }
}
inline void SolveFigures(Player& game) {
  for (int kind = 1; kind <= 8; ++kind) TakeAll(game, kind);
  game.WaitFor("figures/game/meadow/latch");
  game.Click("figures/game/meadow/latch");
}
