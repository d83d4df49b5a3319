#pragma once
#include "engine/Object.h"

namespace QM_Common {

// A finger that turns a thing around the thing's own middle.
class FingerTurn {
 public:
  void Begin(const Object& thing, engine::Vector2 finger) { last = Direction(thing, finger); }
  float Next(const Object& thing, engine::Vector2 finger);  // degrees since the last call, against the clock

 private:
  static engine::Vector2 Direction(const Object& thing, engine::Vector2 finger);
  engine::Vector2 last;  // from the middle to the finger
};

}  // namespace QM_Common
