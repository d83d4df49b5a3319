#include "engine/SceneEvent.h"

#include "engine/Class.h"

namespace engine {

void SceneEvent::Raise(Value carried) const {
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
}

}  // namespace engine
