#pragma once
#include "engine/Component.h"

// Ends levels as their scenes do. Tests say which one, and how it went:
//   game.Set("level", engine::Json::Parse(R"({"number": 901, "seconds": 90})"));
// with "language", "skipped": true (as whoever makes the game does it) or "challenge": true. With the "scene" of a
// level it begins there; a challenge then has so many seconds as "target".
class LevelEndings : public engine::Component {
 public:
  void End();
  OPERATIONS(End)
};
