#pragma once

namespace engine {

// Holds the game while it lives, for a screen that doesn't belong to it: game time and all sounds stand still, real
// time goes on. Several may hold at once. What the game sets meanwhile, the scale of time or a pause of the sounds,
// counts when the last of them is gone.
class Hold {
 public:
  Hold();
  ~Hold();
  Hold(const Hold&) = delete;
  Hold& operator=(const Hold&) = delete;
};

}  // namespace engine
