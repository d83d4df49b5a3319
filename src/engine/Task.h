#pragma once
#include <optional>
#include <type_traits>

#include "engine/Routine.h"

namespace engine {

template <class Result = void>
class Task;

namespace detail {

// What a task and those who wait for it share; it lives until the last of them has gone.
template <class Result>
struct TaskState {
  bool done = false, awaited = false;
  std::exception_ptr error;
  std::optional<std::conditional_t<std::is_void_v<Result>, char, Result>> result;
};

void LogTaskError(std::exception_ptr error);
// Goes on in a later frame, when the condition holds.
void ResumeWhen(std::function<bool()> condition, float seconds, std::coroutine_handle<> handle);

struct TaskPromiseBase {
  std::suspend_never initial_suspend() noexcept { return {}; }
  std::suspend_never final_suspend() noexcept { return {}; }

  struct WaitForWait {
    Wait wait;
    bool await_ready() const { return wait.what == Wait::For::Condition && wait.condition(); }
    void await_suspend(std::coroutine_handle<> handle) { ResumeWhen(wait.condition, wait.seconds, handle); }
    void await_resume() const {}
  };
  WaitForWait await_transform(Wait wait) { return {std::move(wait)}; }
  template <class Work>
    requires requires(const Work& work) {
      { work.IsDone() } -> std::convertible_to<bool>;
    }
  WaitForWait await_transform(Work work) {
    return {Until([work] { return work.IsDone(); })};
  }
  template <class R>
  auto await_transform(Task<R> task) {
    return task.Wait();
  }
};

template <class Result>
struct TaskPromise : TaskPromiseBase {
  std::shared_ptr<TaskState<Result>> state = std::make_shared<TaskState<Result>>();
  Task<Result> get_return_object() { return Task<Result>(state); }
  void return_value(Result value) {
    state->result = std::move(value);
    state->done = true;
  }
  void unhandled_exception() {
    state->error = std::current_exception();
    state->done = true;
    if (!state->awaited) LogTaskError(state->error);
  }
};
template <>
struct TaskPromise<void> : TaskPromiseBase {
  std::shared_ptr<TaskState<void>> state = std::make_shared<TaskState<void>>();
  Task<void> get_return_object();
  void return_void() { state->done = true; }
  void unhandled_exception() {
    state->error = std::current_exception();
    state->done = true;
    if (!state->awaited) LogTaskError(state->error);
  }
};

}  // namespace detail

// A routine without an object, for chains of service calls that must reach their end. It starts at once, goes on in
// later frames of the main thread, may give a result, and hands an error to whoever awaits it, otherwise to the log.
// Its code holds Refs, never `this`. Tasks await it for its result; routines wait for it like for anything else, then
// ask.
template <class Result>
class Task {
 public:
  using promise_type = detail::TaskPromise<Result>;
  explicit Task(std::shared_ptr<detail::TaskState<Result>> state) : state(std::move(state)) {}

  bool IsDone() const { return state->done; }
  // The result of a task that is done; throws its error.
  Result Get() const {
    state->awaited = true;
    if (state->error) std::rethrow_exception(state->error);
    if constexpr (!std::is_void_v<Result>) return *state->result;
  }

 private:
  friend struct detail::TaskPromiseBase;
  struct Awaiter {
    Task task;
    bool await_ready() const { return task.IsDone(); }
    void await_suspend(std::coroutine_handle<> handle) const {
      task.state->awaited = true;
      detail::ResumeWhen([state = task.state] { return state->done; }, 0, handle);
    }
    Result await_resume() const { return task.Get(); }
  };
  Awaiter Wait() const { return {*this}; }
  std::shared_ptr<detail::TaskState<Result>> state;
};

inline Task<void> detail::TaskPromise<void>::get_return_object() { return Task<void>(state); }

}  // namespace engine
