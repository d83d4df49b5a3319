#include "engine/Routine.h"

#include <algorithm>

#include "engine/Component.h"
#include "engine/Object.h"
#include "engine/Schedule.h"

namespace engine {

void StartListener(Component& owner, Routine routine) { owner.Start(std::move(routine)); }

bool RoutineHandle::IsRunning() const { return run && !run->HasEnded(); }

void RoutineHandle::Stop() {
  if (run) run->Stop();
}

void detail::WaitAwaiter::await_suspend(std::coroutine_handle<>) {
  Schedule::Add({.wait = std::move(wait),
                 .owner = step->run->Owner(),
                 .run = [run = step->run->shared_from_this(), step = step] { run->Resume(step); }});
}

RoutineHandle RoutineRun::Start(Component& on, Routine routine) {
  auto run = std::make_shared<RoutineRun>();
  run->on = &on;
  run->root = std::move(routine);
  on.runs.push_back(run);
  detail::Step& step = run->root.handle.promise().step;
  step.run = run.get();
  run->Resume(&step);
  return RoutineHandle(run);
}

void RoutineRun::Resume(detail::Step* step) {
  if (ended) return;
  // A part whose component has gone counts as finished.
  while (step->IsGone()) {
    step = step->caller;
    if (!step) return End();
  }
  running = true;
  step->self.resume();
  running = false;
  if (ended) {  // stopped by its own code; freed now that it waits
    root = Routine(nullptr);
    return;
  }
  if (!root.handle.done()) return;
  const std::exception_ptr error = root.handle.promise().step.error;
  const Ref<Entity> owner = on;
  End();
  if (error) Guarded(owner.Get(), "routine", [&] { std::rethrow_exception(error); });
}

void RoutineRun::Stop() {
  if (!ended) End();
}

void RoutineRun::End() {
  const auto alive = shared_from_this();
  ended = true;
  if (auto* component = static_cast<Component*>(on.Get())) std::erase(component->runs, alive);
  if (!running) root = Routine(nullptr);
}

}  // namespace engine
