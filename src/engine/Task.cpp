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
}  // namespace

void LogTaskError(std::exception_ptr error) {
  Guarded(nullptr, "task", [&] { std::rethrow_exception(error); });
}

void ResumeWhen(std::function<bool()> condition, float seconds, std::coroutine_handle<> handle) {
  Wait wait = condition ? Until(std::move(condition)) : RealSeconds(seconds);
  Schedule::Add({.wait = std::move(wait), .owner = &Tasks(), .run = [handle] { handle.resume(); }});
}

}  // namespace engine::detail
