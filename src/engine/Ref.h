#pragma once
#include <concepts>
#include <utility>

#include "engine/Entity.h"

// A reference to an object or component: the only way to hold one beyond the current call. From the end of the frame in
// which the target was destroyed, the Ref points at nothing, and throws when it is used all the same.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* target)
      : anchor(target ? static_cast<engine::Entity*>(const_cast<std::remove_const_t<T>*>(target))->TakeAnchor()
                      : nullptr) {}
  Ref(T& target) : Ref(&target) {}
  Ref(const Ref& other) : anchor(other.anchor) { Hold(); }
  Ref(Ref&& other) noexcept : anchor(std::exchange(other.anchor, nullptr)) {}
  template <class U>
    requires std::convertible_to<U*, T*>
  Ref(const Ref<U>& other) : anchor(other.anchor) {
    Hold();
  }
  ~Ref() { engine::ReleaseAnchor(anchor); }
  Ref& operator=(Ref other) noexcept {
    std::swap(anchor, other.anchor);
    return *this;
  }

  // The target or null, for code that asks first.
  T* Get() const { return anchor && anchor->target ? static_cast<T*>(anchor->target) : nullptr; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (T* target = Get()) return *target;
    throw engine::EmptyReference(this, engine::ClassName<T>());
  }
  explicit operator bool() const { return anchor && anchor->target; }

  engine::Entity* Target() const { return anchor ? anchor->target : nullptr; }
  // Without a check of the class: only for scene loading and copying, which have checked it.
  void Point(engine::Entity* target) {
    engine::Anchor* old = std::exchange(anchor, target ? target->TakeAnchor() : nullptr);
    engine::ReleaseAnchor(old);
  }

  friend bool operator==(const Ref& a, const Ref& b) { return a.Target() == b.Target(); }
  friend bool operator==(const Ref& a, std::nullptr_t) { return !a; }
  friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

 private:
  template <class U>
  friend class Ref;
  void Hold() {
    if (anchor) ++anchor->holders;
  }
  engine::Anchor* anchor = nullptr;
};
