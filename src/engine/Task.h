#pragma once
#include <optional>
#include <type_traits>

#include "engine/Routine.h"

namespace engine {

template <class Result = void>
class Task;

namespace detail {

void LogTaskError(std::exception_ptr error);

// The state that all copies of a task share. An error that nobody has asked for is logged when the last copy is gone.
template <class Result>
struct TaskState {
  bool done = false, asked = false;
  std::exception_ptr error;
  std::optional<std::conditional_t<std::is_void_v<Result>, char, Result>> result;
  ~TaskState() {
    if (error && !asked) LogTaskError(error);
  }
};

struct TaskWaiting : Waiting {
  void await_suspend(std::coroutine_handle<> task);
};

template <class Result>
struct TaskPromiseBase {
  std::shared_ptr<TaskState<Result>> state = std::make_shared<TaskState<Result>>();
  Task<Result> get_return_object() { return Task<Result>(state); }
  std::suspend_never initial_suspend() noexcept { return {}; }
  std::suspend_never final_suspend() noexcept { return {}; }
  void unhandled_exception() {
    state->error = std::current_exception();
    state->done = true;
  }

  TaskWaiting await_transform(Wait wait) { return {{std::move(wait)}}; }
  template <Awaitable Work>
  WorkAwaiter<TaskWaiting, Work> await_transform(Work work) {
    return {{{Until([work] { return work.IsDone(); })}}, work};
  }
};

template <class Result>
struct TaskPromise : TaskPromiseBase<Result> {
  void return_value(Result value) {
    this->state->result = std::move(value);
    this->state->done = true;
  }
};
template <>
struct TaskPromise<void> : TaskPromiseBase<void> {
  void return_void() { state->done = true; }
};

}  // namespace detail

// A routine without an object, for chains of service calls that must reach their end. It starts at once, goes on in
// later frames of the main thread, and may give a result, which other tasks and routines get by co_await. An exception
// goes the same way, or into the log when nobody awaits the task. Its code holds Refs, never `this`.
template <class Result>
class Task {
 public:
  using promise_type = detail::TaskPromise<Result>;
  explicit Task(std::shared_ptr<detail::TaskState<Result>> state) : state(std::move(state)) {}

  bool IsDone() const { return state->done; }
  // The result of a task that is done; throws its error.
  Result Get() const {
    state->asked = true;
    if (state->error) std::rethrow_exception(state->error);
    if constexpr (!std::is_void_v<Result>) return *state->result;
  }

 private:
  std::shared_ptr<detail::TaskState<Result>> state;
};

}  // namespace engine
