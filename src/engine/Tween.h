#pragma once
#include <functional>
#include <memory>

#include "engine/Object.h"

namespace engine {

// How a movement speeds up and slows down. OutQuad is the default; InFlash is the same as InQuad.
ENUM(Ease, OutQuad, Linear, InQuad, InOutQuad, InOutSine, InFlash, InBack, OutBack, OutElastic)

// A running movement of one property towards a target, or a sequence of movements. Copies of a Tween stand for the same
// movement. It ends exactly on its target and goes on while its object is inactive; when the object is destroyed, it
// ends without a call.
class Tween {
 public:
  Tween() = default;
  Tween& With(Ease ease);
  Tween& After(float seconds);  // a delay; the property's value is read when the delay is over
  Tween& InRealTime();
  Tween& Repeat(int times, bool thereAndBack = false);  // -1: endless
  // Calls the code when the movement has come to its end, if the owner still lives; not when the tween is killed.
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
  void Kill();      // stops it where it is, without a call
  void Complete();  // jumps to its end, with the call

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
Tween Fade(Object& object, float alpha, float seconds);  // of the object's group, else of its picture, text or sprite
Tween Value(Component& owner, float from, float to, float seconds, std::function<void(float)> set);
// `vibrato` swings a second that die out, at most `strength` wide on each axis. `randomness`, 0 to 180, is how much
// they differ. The object ends exactly where it began.
Tween ShakeTurn(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween ShakeScale(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween ShakePlace(Object& object, float seconds, Vector3 strength, int vibrato = 10, float randomness = 90);
Tween PunchScale(Object& object, Vector3 by, float seconds, int vibrato = 10, float elasticity = 1);

void KillAll(const Object& object);         // of that object
void KillAllOfScene(const Object& inside);  // of all objects in the same scene
bool CompleteBelow(const Object& root);     // each that ends one day; false when there is none
void Frame();

}  // namespace Tweens

// Movements one after another or side by side. A sequence needs no start: it runs from the next frame on.
class Sequence {
 public:
  explicit Sequence(Component& owner);
  Sequence& Append(Tween tween);  // begins when all earlier ones have ended
  Sequence& Join(Tween tween);    // begins together with the one added last
  Sequence& Pause(float seconds);
  Sequence& Call(std::function<void()> call);
  Sequence& Repeat(int times);  // -1: endless
  Tween Handle() const { return whole; }

 private:
  Tween whole;
};

}  // namespace engine
