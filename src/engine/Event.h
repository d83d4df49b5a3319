#pragma once
#include <cstring>
#include <functional>
#include <memory>
#include <vector>

#include "engine/Guard.h"
#include "engine/Ref.h"

namespace engine {

class Component;
class Routine;
void StartListener(Component& owner, Routine routine);

// Names a listener by component and method, so that the same pair can be removed again.
struct ListenerKey {
  const Entity* owner = nullptr;
  char method[2 * sizeof(void*)] = {};
  friend bool operator==(const ListenerKey&, const ListenerKey&) = default;
};
template <class Method>
ListenerKey KeyOf(const Entity* owner, Method method) {
  ListenerKey key{owner, {}};
  static_assert(sizeof method <= sizeof key.method);
  std::memcpy(key.method, &method, sizeof method);
  return key;
}

}  // namespace engine

// A notice of the game. Listeners are called in the order added, the same one twice if it was added twice. Raising
// walks a snapshot, nests, and skips listeners whose owner is gone; an error in one does not reach the others.
template <class... Args>
class Event {
 public:
  // A method of a component; a method that is a routine is started on it.
  template <class Owner, class Class, class Result>
  void Add(Owner* owner, Result (Class::*method)(Args...)) {
    AddCall(engine::KeyOf(owner, method), owner, [owner, method](Args... args) {
      if constexpr (std::is_same_v<Result, engine::Routine>)
        engine::StartListener(*owner, (owner->*method)(std::move(args)...));
      else
        (owner->*method)(std::move(args)...);
    });
  }
  // Any other code. It is called as long as its owner lives, until RemoveAll or Remove(owner).
  template <class Code>
    requires std::invocable<Code, Args...>
  void Add(engine::Entity* owner, Code code) {
    AddCall({owner, {}}, owner, std::move(code));
  }
  template <class Owner, class Class, class Result>
  void Remove(Owner* owner, Result (Class::*method)(Args...)) {
    RemoveCall(engine::KeyOf(owner, method));
  }
  void Remove(const engine::Entity* owner) {
    std::erase_if(listeners, [owner](const auto& listener) { return listener->key.owner == owner; });
  }
  void RemoveAll() { listeners.clear(); }
  bool HasListeners() const { return !listeners.empty(); }

  void Raise(Args... args) const {
    const auto snapshot = listeners;
    for (const auto& listener : snapshot)
      if (engine::Entity* owner = listener->owner.Get())
        engine::Guarded(owner, "listener", [&] { listener->call(args...); });
  }

  void AddCall(engine::ListenerKey key, Ref<engine::Entity> owner, std::function<void(Args...)> call) {
    listeners.push_back(std::make_shared<const Listener>(Listener{key, std::move(owner), std::move(call)}));
  }
  void RemoveCall(const engine::ListenerKey& key) {
    for (auto it = listeners.begin(); it != listeners.end(); ++it)
      if ((*it)->key == key) {
        listeners.erase(it);
        return;
      }
  }

 private:
  struct Listener {
    engine::ListenerKey key;
    Ref<engine::Entity> owner;
    std::function<void(Args...)> call;
  };
  std::vector<std::shared_ptr<const Listener>> listeners;
};
