#pragma once
#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <string_view>

#include "engine/Ref.h"

namespace engine {

class Component;
class RoutineRun;

// What a routine waits for, by `co_await`: Seconds(0.5f), RealSeconds(1), NextFrame(), EndOfFrame(), or a condition.
struct Wait {
  enum class For { GameTime, RealTime, Frame, EndOfFrame, Condition };
  For what;
  float seconds = 0;
  std::function<bool()> condition = nullptr;
};
inline Wait Seconds(float seconds) { return {Wait::For::GameTime, seconds}; }
inline Wait RealSeconds(float seconds) { return {Wait::For::RealTime, seconds}; }
inline Wait NextFrame() { return {Wait::For::Frame}; }
inline Wait EndOfFrame() { return {Wait::For::EndOfFrame}; }
inline Wait Until(std::function<bool()> condition) { return {Wait::For::Condition, 0, std::move(condition)}; }

// A started routine. Other routines can wait for its end with co_await, whether it ends by itself or is stopped.
class RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::shared_ptr<RoutineRun> run) : run(std::move(run)) {}
  bool IsRunning() const;
  bool IsDone() const { return !IsRunning(); }
  void Stop();

 private:
  std::shared_ptr<RoutineRun> run;
};

namespace detail {
// The state that every coroutine of the engine shares, whatever its type.
struct Step {
  std::coroutine_handle<> self;
  Step* caller = nullptr;  // the coroutine that awaits this one
  RoutineRun* run = nullptr;
  bool watches = false;  // the coroutine ends when `component` is gone
  Ref<Entity> component;
  std::exception_ptr error;
  bool IsGone() const { return watches && !component; }
};

// An error in the condition comes out of the co_await that waits for it.
struct Waiting {
  Wait wait;
  std::exception_ptr error = nullptr;
  bool await_ready() const { return wait.what == Wait::For::Condition && wait.condition(); }
  void await_resume() const {
    if (error) std::rethrow_exception(error);
  }
};

struct WaitAwaiter : Waiting {
  Step* step;
  void await_suspend(std::coroutine_handle<>);
};

// Waits for work that will be done one day, and hands over its result if it has one.
template <class Waits, class Work>
struct WorkAwaiter : Waits {
  Work work;
  auto await_resume() const {
    Waits::await_resume();
    if constexpr (requires { work.Get(); }) return work.Get();
  }
};
template <class Work>
concept Awaitable = requires(const Work& work) {
  { work.IsDone() } -> std::convertible_to<bool>;
};

// At its end a coroutine hands on to the one that awaits it.
struct FinalAwaiter {
  bool await_ready() const noexcept { return false; }
  template <class Promise>
  void await_suspend(std::coroutine_handle<Promise> ended) const noexcept {
    ended.promise().step.run->finished = &ended.promise().step;
  }
  void await_resume() const noexcept {}
};
}  // namespace detail

// Code of a component that takes several frames: a member function that returns Routine and waits with co_await.
// Parameters are taken by value. It starts with Component::Start, or by being awaited in another routine.
class [[nodiscard]] Routine {
 public:
  struct promise_type {
    // The component is the object that the member function was called on.
    template <std::derived_from<Component> Owner, class... Args>
    explicit promise_type(const Owner& owner, const Args&...) {
      Watch(const_cast<Owner*>(&owner));
    }
    Routine get_return_object();
    std::suspend_always initial_suspend() noexcept { return {}; }
    detail::FinalAwaiter final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() { step.error = std::current_exception(); }

    detail::WaitAwaiter await_transform(Wait wait) { return {{std::move(wait)}, &step}; }
    struct ChildAwaiter;
    ChildAwaiter await_transform(Routine child);
    // Anything that will be done one day: a started routine, a scene being loaded, a request, a clip, a task.
    template <detail::Awaitable Work>
    detail::WorkAwaiter<detail::WaitAwaiter, Work> await_transform(Work work) {
      return {{{Until([work] { return work.IsDone(); })}, &step}, work};
    }

    void Watch(Entity* component) {
      step.component = component;
      step.watches = true;
    }
    detail::Step step;
  };
  using Handle = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(handle, other.handle);
    return *this;
  }
  ~Routine() {
    if (handle) handle.destroy();
  }

 private:
  friend class RoutineRun;
  explicit Routine(Handle handle) : handle(handle) {}
  explicit Routine(std::nullptr_t) {}
  Handle handle;
};

struct Routine::promise_type::ChildAwaiter {
  Routine child;
  detail::Step* caller;
  bool await_ready() const noexcept { return !child.handle; }
  std::coroutine_handle<> await_suspend(std::coroutine_handle<>) noexcept {
    detail::Step& step = child.handle.promise().step;
    step.caller = caller;
    step.run = caller->run;
    return child.handle;
  }
  void await_resume() const {
    if (child.handle && child.handle.promise().step.error) std::rethrow_exception(child.handle.promise().step.error);
  }
};

inline Routine Routine::promise_type::get_return_object() {
  const Handle handle = Handle::from_promise(*this);
  step.self = handle;
  return Routine(handle);
}
inline Routine::promise_type::ChildAwaiter Routine::promise_type::await_transform(Routine child) {
  return {std::move(child), &step};
}

// One started routine with all the coroutines that it awaits directly.
class RoutineRun : public std::enable_shared_from_this<RoutineRun> {
 public:
  static RoutineHandle Start(Component& on, Routine routine);
  void Stop();
  bool HasEnded() const { return ended; }
  const Ref<Entity>& Owner() const { return on; }
  void Resume(detail::Step* step);  // the coroutine goes on: its wait is over

 private:
  friend struct detail::FinalAwaiter;
  void End();
  Ref<Entity> on;
  Routine root{nullptr};
  detail::Step* finished = nullptr;  // the coroutine that has just ended
  bool running = false, ended = false;
};

}  // namespace engine

// Mistakes with what a routine keeps over its waits are compile errors.
template <std::derived_from<engine::Component> Owner, class... Args>
struct std::coroutine_traits<engine::Routine, Owner&, Args...> {
  static_assert((!std::is_reference_v<Args> && ...), "a routine takes its parameters by value");
  static_assert((!std::is_pointer_v<Args> && ...), "a routine holds Refs, not pointers");
  static_assert((!std::is_same_v<Args, std::string_view> && ...), "a routine holds std::string, not std::string_view");
  using promise_type = engine::Routine::promise_type;
};
