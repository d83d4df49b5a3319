#include "level/puzzles/KeepsPresses.h"

namespace QM_Common {

bool KeepsPresses::MustWait(bool isMoving, std::function<void()> press) {
  ForgetPress();
  if (isMoving) waiting = Start(PressAgain(std::move(press)));
  return isMoving;
}

engine::Routine KeepsPresses::PressAgain(std::function<void()> press) {
  co_await engine::NextFrame();
  press();
}

}  // namespace QM_Common
