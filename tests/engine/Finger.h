#pragma once
#include "engine/Loop.h"
#include "engine/Pointer.h"

// Fingers on the picture, each step of them in a frame of its own. Places are canvas units from the picture's middle.
namespace finger {

inline engine::Vector2 Place(engine::Vector2 fromMiddle) { return fromMiddle + engine::Vector2{640, 360}; }

inline void Press(engine::Vector2 at, int finger = 0) {
  engine::Pointer::Press(finger, Place(at));
  engine::Loop::Frame(0.02);
}
inline void Move(engine::Vector2 at, int finger = 0) {
  engine::Pointer::Move(finger, Place(at));
  engine::Loop::Frame(0.02);
}
inline void Release(engine::Vector2 at, int finger = 0) {
  engine::Pointer::Release(finger, Place(at));
  engine::Loop::Frame(0.02);
}

}  // namespace finger
