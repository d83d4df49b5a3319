#pragma once

namespace engine {

// As long as a Hold exists, game time and all sounds stand still and real time goes on: for a screen that doesn't
// belong to the game. There may be several. A scale of time or a pause of the sounds that the game sets meanwhile takes
// effect when the last Hold is gone.
class Hold {
 public:
  Hold();
  ~Hold();
  Hold(const Hold&) = delete;
  Hold& operator=(const Hold&) = delete;
};

}  // namespace engine
