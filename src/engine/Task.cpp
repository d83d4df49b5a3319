#include "engine/Task.h"

#include "engine/Guard.h"
#include "engine/Schedule.h"

namespace engine::detail {

namespace {
// Tasks have no object: this stands for all of them as the owner of their waits.
Entity& Tasks() {
  static Entity tasks;
  return tasks;
}

// A task that waits. Those that still do when the program ends are freed with it.
struct Suspended {
  std::coroutine_handle<> task;
  ~Suspended() {
    if (task) task.destroy();
  }
  void GoOn() { std::exchange(task, nullptr).resume(); }
};
}  // namespace

void LogTaskError(std::exception_ptr error) {
  Guarded(nullptr, "task", [&] { std::rethrow_exception(error); });
}

void TaskWaiting::await_suspend(std::coroutine_handle<> task) {
  if (wait.condition)
    wait.condition = [this, condition = std::move(wait.condition)] {
      try {
        return condition();
      } catch (...) {
        error = std::current_exception();
        return true;
      }
    };
  Schedule::Add({.wait = std::move(wait), .owner = &Tasks(), .run = [waits = std::make_shared<Suspended>(task)] {
                   waits->GoOn();
                 }});
}

}  // namespace engine::detail
