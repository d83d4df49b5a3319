#include "level/puzzles/KeepsPresses.h"

#include <utility>

#include "engine/Pointer.h"
#include "engine/Time.h"

namespace QM_Common {

bool KeepsPresses::MustWait(bool isMoving, std::function<void()> press) {
  ForgetPress();
  if (isMoving) waiting = Start(PressAgain(std::move(press)));
  return isMoving;
}

bool KeepsPresses::MustWaitToPick(bool isMoving, std::function<void()> press) {
  constexpr double soon = 0.5;                             // in seconds …
  constexpr float near = engine::Pointer::leastTouch / 2;  // … and on the screen: it was a double click
  if (!waiting.IsRunning()) {                              // a kept press is made again wherever the pointer is now
    const Press now{engine::Pointer::At(), engine::Time::Now()}, before = std::exchange(last, now);
    if (isMoving && now.time - before.time < soon && (now.at - before.at).Length() < near) return true;
  }
  return MustWait(isMoving, std::move(press));
}

engine::Routine KeepsPresses::PressAgain(std::function<void()> press) {
  co_await engine::NextFrame();
  press();
}

}  // namespace QM_Common
