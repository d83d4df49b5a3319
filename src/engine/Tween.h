#pragma once
#include <functional>
#include <memory>

#include "engine/Object.h"

namespace engine {

// The first is the design's default; InFlash is quadratic in.
ENUM(Ease, OutQuad, Linear, InQuad, InOutQuad, InOutSine, InFlash, InBack, OutBack, OutElastic)

// A movement of one property towards a target, or a sequence of them. Copies mean the same movement. It ends exactly on
// its target, goes on while its object is inactive, and ends silently with it.
class Tween {
 public:
  Tween() = default;
  Tween& With(Ease ease);
  Tween& After(float seconds);  // start delay; the value to start from is read when it begins
  Tween& InRealTime();
  Tween& Repeat(int times, bool thereAndBack = false);  // -1: endless
  // What comes at its end, for a component that asked; not when it is killed.
  Tween& Then(Component* owner, std::function<void()> call);
  template <class C, class R>
  Tween& Then(C* owner, R (C::*method)()) {
    return Then(owner, [owner, method] {
      if constexpr (std::is_same_v<R, Routine>)
        owner->Start((owner->*method)());
      else
        (owner->*method)();
    });
  }

  bool IsRunning() const;
  bool IsDone() const { return !IsRunning(); }
  void Kill();      // leaves the value and calls nothing
  void Complete();  // jumps to the end, with its callback

  struct State;

 private:
  friend class Sequence;
  friend struct TweenAccess;
  explicit Tween(std::shared_ptr<State> state) : state(std::move(state)) {}
  std::shared_ptr<State> state;
};

namespace Tweens {

Tween Move(Object& object, Vector3 world, float seconds);
Tween MoveLocal(Object& object, Vector3 place, float seconds);
Tween MoveAnchored(Object& object, Vector2 place, float seconds);
Tween MoveAnchoredX(Object& object, float x, float seconds);
Tween MoveAnchoredY(Object& object, float y, float seconds);
Tween Turn(Object& object, Vector3 localAngles, float seconds);  // plain degrees, no shortest way
Tween TurnWorld(Object& object, Vector3 angles, float seconds);
Tween Scale(Object& object, Vector3 scale, float seconds);
inline Tween Scale(Object& object, float scale, float seconds) { return Scale(object, {scale, scale, scale}, seconds); }
Tween Fade(Object& object, float alpha, float seconds);  // its group, else its picture, text or sprite
Tween Value(Component& owner, float from, float to, float seconds, std::function<void(float)> set);
// Some ten swings a second that die out; strength per axis, randomness in degrees. Ends exactly where it began.
Tween ShakeTurn(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween ShakeScale(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween ShakePlace(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween PunchScale(Object& object, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1);

void KillAll(const Object& object);         // of one object
void KillAllOfScene(const Object& inside);  // of the scene that the object lies in
void Frame();

}  // namespace Tweens

// Movements one after another or side by side. It runs by itself, from the next frame on.
class Sequence {
 public:
  explicit Sequence(Component& owner);
  Sequence& Append(Tween tween);  // when all before it has ended
  Sequence& Join(Tween tween);    // together with the last one
  Sequence& Pause(float seconds);
  Sequence& Call(std::function<void()> call);
  Sequence& Repeat(int times);  // -1: endless
  Tween Handle() const { return whole; }

 private:
  Tween whole;
};

}  // namespace engine
