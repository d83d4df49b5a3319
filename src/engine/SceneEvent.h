#pragma once
#include "engine/Event.h"
#include "engine/Value.h"

namespace engine {

struct Operation;

// One line of a scene file: "path: Class.Operation(constants)".
struct SceneCall {
  Ref<Entity> target;
  const Operation* operation = nullptr;
  Arguments arguments;
  int carried = -1;  // place of the argument that takes the event's value; -1: none does
  std::string text;  // as written, for errors
};

// An event that scene files can answer as well as code. Raising it makes the calls of the scene file first, in their
// order, then calls the listeners that code has added. RemoveAll removes only the latter.
class SceneEvent {
 public:
  // A method without argument, or with one that takes the carried value.
  template <class Owner, class Class, class Result, class... Args>
  void Add(Owner* owner, Result (Class::*method)(Args...)) {
    static_assert(sizeof...(Args) <= 1);
    listeners.AddCall(KeyOf(owner, method), owner, [owner, method]([[maybe_unused]] Value carried) {
      if constexpr (std::is_same_v<Result, Routine>)
        StartListener(*owner, (owner->*method)(carried.As<std::decay_t<Args>>()...));
      else
        (owner->*method)(carried.As<std::decay_t<Args>>()...);
    });
  }
  template <class Code>
    requires std::invocable<Code>
  void Add(Entity* owner, Code code) {
    listeners.Add(owner, [code](Value) mutable { code(); });
  }
  template <class Owner, class Class, class Result, class... Args>
  void Remove(Owner* owner, Result (Class::*method)(Args...)) {
    listeners.RemoveCall(KeyOf(owner, method));
  }
  void Remove(const Entity* owner) { listeners.Remove(owner); }
  void RemoveAll() { listeners.RemoveAll(); }
  bool HasListeners() const { return !calls.empty() || listeners.HasListeners(); }

  void Raise(Value carried = {}) const;

  std::vector<SceneCall> calls;  // from the scene file

 private:
  Event<Value> listeners;
};

}  // namespace engine
