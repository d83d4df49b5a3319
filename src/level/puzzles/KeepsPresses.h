#pragma once
#include <functional>

#include "engine/Component.h"

namespace QM_Common {

// A board that moves by itself after a move of the player. Nobody has to wait for it: a press that comes too early is
// kept.
class KeepsPresses : public engine::Component {
 public:
  // Begins whatever answers a press: if (MustWait(isMoving, [this, &piece] { Pick(piece); })) return;
  // It is called again until the board rests; of several presses the last one counts.
  bool MustWait(bool isMoving, std::function<void()> press);
  void ForgetPress() { waiting.Stop(); }

 private:
  engine::Routine PressAgain(std::function<void()> press);
  engine::RoutineHandle waiting;
};

}  // namespace QM_Common
