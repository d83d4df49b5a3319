/*
 * Raises an event by running its scene calls with the carried value filled in where wanted, then
 * its listeners.
 */
#include "engine/SceneEvent.h"

#include "engine/Class.h"

namespace engine {

void SceneEvent::Raise(Value carried) const {
  // Counts nested raises of all events together.
  static int depth = 0;
  if (depth == 100) throw std::runtime_error("the event calls itself without end");
  ++depth;
  // A call may change the list while it runs.
  const std::vector<SceneCall> snapshot = calls;
  for (const SceneCall& call : snapshot) {
    Entity* target = call.target.Get();
    if (!target) continue;  // gone, or reported when the scene was read
    Guarded(target, call.text, [&] {
      Arguments arguments = call.arguments;
      if (call.carried >= 0) arguments[call.carried] = carried;
      call.operation->call(*target, arguments);
    });
  }
  listeners.Raise(std::move(carried));
  --depth;
}

}  // namespace engine
