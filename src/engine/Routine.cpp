/*
 * Drives the coroutines of a routine. Start ties a run to its component and resumes the outermost
 * coroutine; each wait hands the run to Schedule, which calls Resume with the coroutine that
 * waited. When one ends, Resume climbs to its caller, taking the error along, until one waits
 * again or none is left.
 */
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
  const auto run = step->run->shared_from_this();
  if (run->HasEnded()) return;  // stopped by its own code
  if (wait.condition)
    wait.condition = [this, run, condition = std::move(wait.condition)] {
      // The run is asked first: once it has ended, the frame that holds step and this may be
      // freed.
      if (run->HasEnded() || step->IsGone()) return true;
      try {
        return condition();
      } catch (...) {
        if (!run->HasEnded()) error = std::current_exception();  // else this has gone with it
        return true;
      }
    };
  // The shared pointer in the callback keeps the run alive while it waits.
  Schedule::Add({.wait = std::move(wait), .owner = run->Owner(), .run = [run, step = step] { run->Resume(step); }});
}

RoutineHandle RoutineRun::Start(Component& on, Routine routine) {
  auto run = std::make_shared<RoutineRun>();
  run->on = &on;
  run->root = std::move(routine);
  // Registered before the first resume, since the routine may end within it and End takes the run
  // off this list.
  on.runs.push_back(run);
  detail::Step& step = run->root.handle.promise().step;
  step.run = run.get();
  run->Resume(&step);
  return RoutineHandle(run);
}

void RoutineRun::Resume(detail::Step* step) {
  if (ended) return;
  running = true;
  std::exception_ptr error;  // of the part that ended last
  while (step) {
    if (step->IsGone()) {  // a part whose component has gone counts as finished
      step->error = error;
    } else {
      // FinalAwaiter sets this when a coroutine ends; still null after resume means that it waits.
      finished = nullptr;
      step->self.resume();
      if (!finished) break;  // it waits
      step = finished;
    }
    error = step->error;
    step = step->caller;
  }
  running = false;
  const Ref<Entity> owner = on;
  if (ended)
    root = Routine(nullptr);  // stopped by its own code; freed now that it waits
  else if (!step)
    End();
  if (!step && error) Guarded(owner.Get(), "routine", [&] { std::rethrow_exception(error); });
}

void RoutineRun::Stop() {
  if (!ended) End();
}

void RoutineRun::End() {
  // The component's list may hold the last other reference, so erasing it could delete this run in
  // mid-function.
  const auto alive = shared_from_this();
  ended = true;
  if (auto* component = static_cast<Component*>(on.Get())) std::erase(component->runs, alive);
  // Code of the routine that stops itself is still executing in its frame, so Resume frees it
  // afterwards.
  if (!running) root = Routine(nullptr);
}

}  // namespace engine
