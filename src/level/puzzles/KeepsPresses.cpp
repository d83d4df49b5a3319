/*
 * Queues the presses that come while a board moves and replays them one a frame through the Answer
 * routine, which marks each replay with isAsked so that MustWait can let it through or put it back
 * in front.
 */
#include "level/puzzles/KeepsPresses.h"

namespace QM_Common {

bool KeepsPresses::MustWait(bool isMoving, std::function<void()> press) {
  if (IsOver()) return true;
  if (answering.IsDone()) {  // the board was closed meanwhile
    waiting.clear();
    isAsked = false;
  }
  // A new press waits behind older ones even when the board rests, or it would overtake them.
  if (!isMoving && (isAsked || waiting.empty())) return false;
  // What is asked again keeps its place.
  if (std::exchange(isAsked, false))
    waiting.push_front(std::move(press));
  else if (std::ssize(waiting) < MostWaiting())
    waiting.push_back(std::move(press));
  if (answering.IsDone()) answering = Start(Answer());
  return true;
}

void KeepsPresses::ForgetPresses() { waiting.clear(); }

engine::Routine KeepsPresses::Answer() {
  while (!waiting.empty()) {
    co_await engine::NextFrame();
    if (waiting.empty()) break;
    const std::function<void()> press = std::move(waiting.front());
    waiting.pop_front();
    isAsked = true;
    press();
    isAsked = false;
  }
}

}  // namespace QM_Common
