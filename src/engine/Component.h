#pragma once
#include <functional>
#include <memory>
#include <vector>

#include "engine/Event.h"
#include "engine/Operations.h"
#include "engine/Routine.h"
#include "engine/SceneEvent.h"
#include "engine/Type.h"

namespace engine {

class Class;
class Collider;
class Life;
class Object;
struct PointerEvent;

// Life-cycle calls that are only walked for the classes that answer them.
struct LifeCall {
  enum : unsigned {
    FirstFrame = 1,
    Frame = 2,
    LateFrame = 4,
    PhysicsStep = 8,
    // What the pointer looks for on the way up from the object that it touches.
    Press = 16,
    Hold = 32,
    Click = 64,
    Drag = 128,
    Drop = 256,
    Hover = 512,
    Touch = 1024
  };
};

// Classes of which the first instance stays: `static inline Ref<X> Instance; static constexpr engine::Keep kept = …;`
enum class Keep {
  No,
  Object,     // its object survives scene changes; a second instance destroys its object before any call
  Component,  // the same, but a second instance removes only itself
  Scene       // it lives as long as its scene; a second one in that time destroys its object
};

// The behaviour of an object. Game code derives from this class and overrides the calls that it needs, as public
// members.
class Component : public Entity {
 public:
  static constexpr int Order = 0;  // lower numbers are called first; a class hides it with its own
  static constexpr Keep kept = Keep::No;

  Component();
  ~Component() override;

  virtual void OnCreated() {}     // once, when its object is first active; every field is set
  virtual void OnEnabled() {}     // each time the object becomes active or the component is switched on
  virtual void OnFirstFrame() {}  // once, before its first frame
  virtual void OnFrame() {}
  virtual void OnLateFrame() {}
  virtual void OnPhysicsStep() {}
  virtual void OnDisabled() {}
  virtual void OnDestroyed() {}
  virtual void OnFocus(bool /*won*/) {}
  virtual void OnPaused(bool /*paused*/) {}
  virtual void OnQuit() {}

  // The pointer: it finds the topmost thing that takes touches, then the nearest object above it that answers the call.
  virtual void OnPressed(const PointerEvent&) {}
  virtual void OnHeld(const PointerEvent&) {}  // every frame while its object is pressed
  virtual void OnReleased(const PointerEvent&) {}
  virtual void OnClick(const PointerEvent&) {}
  virtual void OnDragBegin(const PointerEvent&) {}
  virtual void OnDragged(const PointerEvent&) {}
  virtual void OnDragEnd(const PointerEvent&) {}
  virtual void OnDrop(const PointerEvent&) {}  // a dragged object was let go above this one
  virtual void OnPointerIn(const PointerEvent&) {}
  virtual void OnPointerOut(const PointerEvent&) {}

  // Two colliders of a scene begin to touch, whether physics or code has moved them. The nearest object from `own`
  // upwards that answers this call hears it.
  virtual void OnTouched(Collider& /*own*/, Collider& /*other*/) {}

  Object& Owner() const;
  const Class& GetClass() const;
  bool IsOn() const { return on; }
  // Off: the component gets no frames, drawing or pointer calls; its operations and routines still work.
  void Switch(bool on);
  bool IsLive() const;  // on, and its object active in the scene

  // Runs the routine up to its first wait at once. On an inactive object nothing starts, and an error is logged.
  RoutineHandle Start(Routine routine);
  void StopRoutines();

  // Calls the method after that many seconds of game time, on the next frame at the earliest, and then again every
  // `every` seconds if that is above 0. The call comes also while the object is inactive, but not once it is destroyed.
  template <class C, class R>
  void CallLater(R (C::*method)(), float seconds, float every = 0) {
    C* self = static_cast<C*>(this);
    AddCall(KeyOf(this, method), seconds, every, [self, method] {
      if constexpr (std::is_same_v<R, Routine>)
        self->Start((self->*method)());
      else
        (self->*method)();
    });
  }
  template <class Code>
    requires std::invocable<Code>
  void CallLater(Code code, float seconds) {
    AddCall({this, {}}, seconds, 0, std::move(code));
  }
  template <class C, class R>
  void CancelCalls(R (C::*method)()) {
    CancelCalls(KeyOf(this, method));
  }
  void CancelCalls();  // all delayed calls of this component
  template <class C, class R>
  bool IsCallWaiting(R (C::*method)()) const {
    return IsCallWaiting(KeyOf(this, method));
  }

  OPERATIONS(Switch)

 private:
  friend class Class;
  friend class Life;
  friend class Object;
  friend class RoutineRun;
  friend class SceneBuilder;
  friend class Scenes;

  void AddCall(const ListenerKey& key, float seconds, float every, std::function<void()> call);
  void CancelCalls(const ListenerKey& key);
  bool IsCallWaiting(const ListenerKey& key) const;

  Object* owner = nullptr;
  mutable const Class* ownClass = nullptr;  // once somebody has asked and it is made
  std::vector<std::shared_ptr<RoutineRun>> runs;
  unsigned serial = 0;  // components with the same Order are called as they were enabled
  bool on = true;
  bool created = false, enabled = false, hadFirstFrame = false, refused = false, dying = false;
};

}  // namespace engine
