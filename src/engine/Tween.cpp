/*
 * Moves values of objects over time. A Tween is a handle on a shared State; the functions in
 * Tweens make one and put it in a list, and Frame advances that list until a movement ends, is
 * killed or loses its object or owner. When the delay is over, begin reads the start value and
 * returns the setter, which then gets a part from 0 to 1. A Sequence is itself such a State whose
 * items are other States; Frame passes over those, and AdvanceItems drives them instead.
 */
#include "engine/Tween.h"

#include <algorithm>
#include <cmath>
#include <deque>
#include <numbers>

#include "engine/Chance.h"
#include "engine/Numbers.h"
#include "engine/Sprite.h"
#include "engine/Time.h"
#include "engine/Widgets.h"

namespace engine {

namespace {

constexpr float pi = std::numbers::pi_v<float>;

// Maps the part of the time to the part of the way. The Back and Elastic curves leave the range
// from 0 to 1 on purpose: at 0.5, InBack gives about -0.09 and OutBack about 1.09. Setters must
// therefore cope with values beyond both ends.
float Eased(Ease ease, float x) {
  constexpr float overshoot = 1.70158f;
  switch (ease) {
    case Ease::Linear:
      return x;
    case Ease::InQuad:
    case Ease::InFlash:
      return x * x;
    case Ease::OutQuad:
      return x * (2 - x);
    case Ease::InOutQuad:
      return x < 0.5f ? 2 * x * x : 1 - 2 * (1 - x) * (1 - x);
    case Ease::InOutSine:
      return (1 - std::cos(pi * x)) / 2;
    case Ease::InBack:
      return x * x * ((overshoot + 1) * x - overshoot);
    case Ease::OutBack:
      return 1 + (x - 1) * (x - 1) * ((overshoot + 1) * (x - 1) + overshoot);
    case Ease::OutElastic:
      return x <= 0 ? 0 : std::pow(2.0f, -10 * x) * std::sin((x - 0.075f) * 2 * pi / 0.3f) + 1;
  }
  return x;
}

}  // namespace

struct Tween::State {
  // It ends silently with its object, and with the component whose code it calls.
  Ref<Object> object;
  // The object itself, or the component that made the movement; either one's end stops it.
  Ref<Entity> owner;
  // Called when the movement begins, after its delay: reads the value to start from and answers what sets it on its
  // way.
  std::function<std::function<void(float part)>()> begin;
  // Empty until begin has run. It is kept when the movement is rewound, so a repeated sequence
  // starts from the values read the first time.
  std::function<void(float part)> set;
  Ease ease = Ease::OutQuad;
  bool eased = true;  // shakes and punches have a course of their own
  float duration = 0, delay = 0;
  bool realTime = false;
  int repeats = 1;  // -1: endless
  bool thereAndBack = false;
  struct Listener {
    Ref<Component> owner;
    std::function<void()> call;
  };
  std::vector<Listener> listeners;

  // Of a sequence: what it runs, and when each begins.
  struct Item {
    double start;
    std::shared_ptr<State> tween;
    std::function<void()> call;
    // Set once the item is over in this round, and cleared by RewindItems for the next.
    bool called = false;
  };
  std::deque<Item> items;  // a call may add to its own sequence
  // Where the last appended item starts; Join puts its item at the same time.
  double lastStart = 0;

  double elapsed = 0;
  int round = 0;
  // The frame in which it was made. Frame leaves it alone until the next one, so the settings
  // chained after its making are in place before it moves.
  int madeIn = 0;
  // Both an ended and a killed movement no longer run, but only the ended one can be rewound and
  // run again.
  bool running = true, killed = false, inSequence = false;

  bool IsGone() const { return !owner || !object || object->IsDestroyed(); }
  // Only sets flags and tells no listener. The list stays as it is until Frame clears it, so this
  // may be called while the list is walked.
  void Kill() {
    running = false;
    killed = true;
    for (const Item& item : items) item.tween->Kill();
  }
  // Also what moves the object within a sequence of another one.
  void KillOf(const Object& target) {
    if (object == &target) Kill();
    // Items leave the common list once they belong to a sequence, so they can only be reached
    // through it.
    for (const Item& item : items) item.tween->KillOf(target);
  }

  // An item of 1 second at 0 and one of 2 seconds at 0.5 make a round of 2.5 seconds. Delays and
  // repeats of the items are included.
  double RoundLength() const {
    double length = duration;
    for (const Item& item : items) length = std::max(length, item.start + item.tween->Length());
    return length;
  }
  // The delay counts once, not for each round. An endless movement is reckoned as a single round,
  // so it has a finite length within a sequence.
  double Length() const { return delay + RoundLength() * std::max(1, repeats); }

  // Back to where everything was when it first began, the last movement first.
  void RewindItems() {
    // If one item moves an object from 0 to 10 and the next from 10 to 20, going backwards writes
    // 10 and then 0. The other order would leave the object at 10.
    for (auto item = items.rbegin(); item != items.rend(); ++item) {
      item->called = false;
      item->tween->Rewind();
    }
  }
  void Rewind() {
    RewindItems();
    if (killed || IsGone()) return;
    // An item that has not begun yet has changed nothing, so there is nothing to put back.
    if (set) Apply(0);
    elapsed = 0;
    round = 0;
    running = true;
  }

  // Moves on; true while there is more to come.
  bool Advance(double seconds) {
    elapsed += seconds;
    const double into = elapsed - delay;
    // Times are sums of many small steps; the tolerance lets a start or an end that is missed by
    // rounding alone still count.
    if (into < -1e-6) return true;
    if (!items.empty()) return AdvanceItems(into);
    if (!set) set = begin();
    // The rounds completed so far. Without a duration a finite movement is through at once, while
    // an endless one stays in its first round, at the end value.
    const int rounds = duration > 0 ? static_cast<int>((into + 1e-6) / duration) : repeats < 0 ? 0 : repeats;
    if (repeats >= 0 && rounds >= repeats) {
      // Going there and back an even number of times ends where it began, an odd number at the
      // target.
      Apply(thereAndBack && repeats % 2 == 0 ? 0 : 1);
      return false;
    }
    // With a duration of 2 and 3.5 seconds gone, one round is complete and the part is 0.75; there
    // and back makes that 0.25. The clamp catches a part slightly below 0, which the tolerance
    // above can bring about.
    const float part =
        duration > 0 ? Clamp01(static_cast<float>((into - rounds * static_cast<double>(duration)) / duration)) : 1;
    Apply(thereAndBack && rounds % 2 == 1 ? 1 - part : part);
    return true;
  }

  // The end is exactly 1 whatever the curve says, as OutElastic would stop at about 1.0005.
  void Apply(float part) { set(eased ? part >= 1 ? 1 : Eased(ease, part) : part); }

  bool AdvanceItems(double into) {
    const double length = RoundLength();
    // The elapsed time of a sequence is not reset between rounds, so the completed rounds are
    // taken off here.
    const double before = round * length;
    // A call may kill the sequence, hence the look at running before each item.
    for (size_t i = 0; i < items.size() && running; ++i) {
      Item& item = items[i];
      const double since = into - before - item.start;
      if (item.called || since < -1e-6) continue;
      if (item.tween->running) {
        if (item.tween->IsGone())
          item.tween->running = false;
        else if (item.tween->Advance(since - item.tween->elapsed))
          continue;
        else
          item.tween->End();
      }
      item.called = true;
      if (item.call) item.call();
    }
    if (into - before < length - 1e-6) return true;
    ++round;
    if (repeats >= 0 && round >= repeats) return false;
    // The time left over is not lost: the next call reckons from the new round, and the items get
    // it then.
    RewindItems();
    return true;
  }

  void End() {
    running = false;
    // Copied, since a listener may add another one to this movement. Listeners whose owner is gone
    // are passed over.
    const std::vector<Listener> ended = listeners;
    for (const Listener& listener : ended)
      if (listener.owner) Guarded(listener.owner.Get(), "end of a movement", listener.call);
  }
};

// The movements on their way, in the order in which they were made.
struct TweenAccess {
  static std::vector<std::shared_ptr<Tween::State>>& All() {
    static std::vector<std::shared_ptr<Tween::State>> all;
    return all;
  }
  static Tween Of(std::shared_ptr<Tween::State> state) { return Tween(std::move(state)); }
  static Tween Make(Object& object, float seconds, std::function<std::function<void(float)>()> begin,
                    bool eased = true) {
    auto state = std::make_shared<Tween::State>();
    state->object = object;
    state->owner = object;
    state->begin = std::move(begin);
    state->duration = seconds;
    state->eased = eased;
    state->madeIn = Time::FrameCount();
    // Being in the list is all that starts a movement; there is no separate call for it.
    All().push_back(state);
    return Tween(state);
  }
  static Tween Make(Component& owner, float seconds, std::function<std::function<void(float)>()> begin) {
    Tween tween = Make(owner.Owner(), seconds, std::move(begin));
    // The object is still the one that moves, but the movement now also ends with the component.
    tween.state->owner = owner;
    return tween;
  }
};

Tween& Tween::With(Ease ease) {
  state->ease = ease;
  return *this;
}
Tween& Tween::After(float seconds) {
  state->delay = seconds;
  return *this;
}
Tween& Tween::InRealTime() {
  state->realTime = true;
  return *this;
}
Tween& Tween::Repeat(int times, bool thereAndBack) {
  state->repeats = times;
  state->thereAndBack = thereAndBack;
  return *this;
}
Tween& Tween::Then(Component* owner, std::function<void()> call) {
  state->listeners.push_back({owner, std::move(call)});
  return *this;
}
bool Tween::IsRunning() const { return state && state->running && !state->IsGone(); }
void Tween::Kill() {
  if (state) state->Kill();
}
void Tween::Complete() {
  if (!IsRunning()) return;
  // Keeps the state alive and within reach even if a listener gives this Tween another movement or
  // destroys it.
  const auto kept = state;
  // An endless movement gets a single round here, so it too reaches an end.
  kept->repeats = std::max(1, kept->repeats);
  Guarded(kept->owner.Get(), "movement", [&] { kept->Advance(kept->Length() + 1e6); });
  // Tells the listeners, unless something killed the movement on its way.
  if (kept->running) kept->End();
}

namespace Tweens {

namespace {

// A movement of a value that is read at its beginning.
template <class T, class Read, class Write>
Tween Between(Object& object, T target, float seconds, Read read, Write write) {
  return TweenAccess::Make(
      object, seconds, [ref = Ref<Object>(object), target, read, write]() -> std::function<void(float)> {
        const T from = read(*ref);
        // At the end the target itself is written, as the sum could miss it by a rounding error.
        return
            [ref, from, target, write](float part) { write(*ref, part == 1 ? target : from + (target - from) * part); };
      });
}

// Swings around the value that the property has at the beginning, and back to exactly that.
template <class Read, class Write>
Tween Swing(Object& object, float seconds, Vector3 strength, int vibrato, float randomness, Read read, Write write) {
  return TweenAccess::Make(
      object, seconds,
      [=, ref = Ref<Object>(object)]() -> std::function<void(float)> {
        const Vector3 base = read(*ref);
        // With a vibrato of 10 and half a second there are 5 swings. The turning points are then
        // 0, 0.8, -0.6, 0.4, -0.2 and 0 times the strength, before chance makes them smaller. At
        // least 2 are needed to get away from the base at all.
        const int swings = std::max(2, static_cast<int>(vibrato * seconds));
        std::vector<Vector3> ends{{}};
        for (int i = 1; i < swings; ++i) {
          const float left = 1 - static_cast<float>(i) / swings;
          // A randomness of 90 gives each axis a factor between 0.5 and 1, and 0 leaves the
          // strength as it is.
          const auto random = [&] { return 1 - Chance::Between(0, randomness / 180); };
          ends.push_back(strength * Vector3(random(), random(), random()) * (i % 2 ? left : -left));
        }
        ends.push_back({});
        return [=](float part) {
          // At part 1 the product equals the number of swings; the limit keeps the following index
          // within the list.
          const int i = std::min(static_cast<int>(part * swings), swings - 1);
          const float within = part * swings - i;
          write(*ref, part >= 1 ? base : base + ends[i] + (ends[i + 1] - ends[i]) * within);
        };
      },
      false);
}

Vector3 ReadScale(const Object& object) { return object.LocalScale(); }
void WriteScale(Object& object, Vector3 value) { object.SetLocalScale(value); }
Vector3 ReadPlace(const Object& object) { return object.LocalPosition(); }
void WritePlace(Object& object, Vector3 value) { object.SetLocalPosition(value); }
Vector3 ReadAngles(const Object& object) { return object.LocalAngles(); }
void WriteAngles(Object& object, Vector3 value) { object.SetLocalAngles(value); }

template <class Use>
auto OfFading(const Object& object, Use use) {
  if (auto* group = object.Get<Group>()) return use(*group);
  if (auto* picture = object.Get<Picture>()) return use(*picture);
  if (auto* text = object.Get<Text>()) return use(*text);
  if (auto* sprite = object.Get<Sprite>()) return use(*sprite);
  throw std::logic_error(object.Path() + " has nothing that fades");
}

}  // namespace

Tween Move(Object& object, Vector3 world, float seconds) {
  return Between(
      object, world, seconds, [](Object& o) { return o.Position(); }, [](Object& o, Vector3 v) { o.SetPosition(v); });
}
Tween MoveLocal(Object& object, Vector3 place, float seconds) {
  return Between(object, place, seconds, ReadPlace, WritePlace);
}
Tween MoveAnchored(Object& object, Vector2 place, float seconds) {
  return Between(
      object, place, seconds, [](Object& o) { return o.AnchoredPosition(); },
      [](Object& o, Vector2 v) { o.SetAnchoredPosition(v); });
}
Tween MoveAnchoredX(Object& object, float x, float seconds) {
  return Between(
      object, x, seconds, [](Object& o) { return o.AnchoredPosition().x; },
      [](Object& o, float v) {
        // The other coordinate is read anew at each step, so movements along x and y can run side
        // by side.
        o.SetAnchoredPosition({v, o.AnchoredPosition().y});
      });
}
Tween MoveAnchoredY(Object& object, float y, float seconds) {
  return Between(
      object, y, seconds, [](Object& o) { return o.AnchoredPosition().y; },
      [](Object& o, float v) {
        o.SetAnchoredPosition({o.AnchoredPosition().x, v});
      });
}
// The angles are blended as plain numbers, not by the shortest way: from 350 to 10 the object
// turns back by 340.
Tween Turn(Object& object, Vector3 localAngles, float seconds) {
  return Between(object, localAngles, seconds, ReadAngles, WriteAngles);
}
Tween TurnWorld(Object& object, Vector3 angles, float seconds) {
  return Between(
      object, angles, seconds, [](Object& o) { return o.Angles(); }, [](Object& o, Vector3 v) { o.SetAngles(v); });
}
Tween Scale(Object& object, Vector3 scale, float seconds) {
  return Between(object, scale, seconds, ReadScale, WriteScale);
}
Tween Fade(Object& object, float alpha, float seconds) {
  return Between(
      object, alpha, seconds, [](Object& o) { return OfFading(o, [](auto& c) { return c.Alpha(); }); },
      [](Object& o, float v) { OfFading(o, [v](auto& c) { c.SetAlpha(v); }); });
}
Tween Value(Component& owner, float from, float to, float seconds, std::function<void(float)> set) {
  // Both ends are fixed when this is called; nothing is read at the beginning.
  return TweenAccess::Make(owner, seconds, [=]() -> std::function<void(float)> {
    return [=](float part) { set(part == 1 ? to : from + (to - from) * part); };
  });
}

Tween ShakeTurn(Object& object, float seconds, Vector3 strength, int vibrato, float randomness) {
  return Swing(object, seconds, strength, vibrato, randomness, ReadAngles, WriteAngles);
}
Tween ShakeScale(Object& object, float seconds, Vector3 strength, int vibrato, float randomness) {
  return Swing(object, seconds, strength, vibrato, randomness, ReadScale, WriteScale);
}
Tween ShakePlace(Object& object, float seconds, Vector3 strength, int vibrato, float randomness) {
  return Swing(object, seconds, strength, vibrato, randomness, ReadPlace, WritePlace);
}
Tween PunchScale(Object& object, Vector3 by, float seconds, int vibrato, float elasticity) {
  return TweenAccess::Make(
      object, seconds,
      [=, ref = Ref<Object>(object)]() -> std::function<void(float)> {
        const Vector3 base = ref->LocalScale();
        const float swings = std::max(2.0f, vibrato * seconds);
        return [=](float part) {
          // The sine makes one half wave per swing, and the last factor lets them fade. With 5
          // swings, part 0.1 gives 0.9 and part 0.3 gives -0.7, which the elasticity then scales.
          // An elasticity of 0 never goes below the base.
          const float swing = std::sin(part * swings * pi) * (1 - part);
          ref->SetLocalScale(part >= 1 ? base : base + by * (swing < 0 ? swing * elasticity : swing));
        };
      },
      false);
}

void KillAll(const Object& object) {
  for (const auto& state : TweenAccess::All()) state->KillOf(object);
}
void KillAllOfScene(const Object& inside) {
  for (const auto& state : TweenAccess::All())
    if (Object* object = state->object.Get(); object && &object->GetScene() == &inside.GetScene()) state->Kill();
}
bool CompleteBelow(const Object& root) {
  bool any = false;
  // Listeners may make new movements and so change the list, therefore a copy is walked.
  const auto snapshot = TweenAccess::All();
  for (const auto& state : snapshot) {
    Tween tween = TweenAccess::Of(state);
    // Items are left to their sequence, and endless movements have no end to jump to. Whether one
    // still runs is asked here, as completing an earlier one may have killed it.
    if (!tween.IsRunning() || state->inSequence || state->repeats < 0 || !state->object->IsBelow(root)) continue;
    tween.Complete();
    any = true;
  }
  return any;
}

void Frame() {
  auto& all = TweenAccess::All();
  const auto snapshot = all;
  for (const auto& state : snapshot) {
    if (!state->running || state->inSequence || state->madeIn == Time::FrameCount()) continue;
    // While game time stands still, only movements in real time go on; the others do not even
    // begin.
    if (!state->realTime && Time::Scale() == 0) continue;
    if (state->IsGone()) {
      state->running = false;
      continue;
    }
    bool goesOn = false;
    const bool worked = Guarded(state->owner.Get(), "movement",
                                [&] { goesOn = state->Advance(state->realTime ? Time::RealDelta() : Time::Delta()); });
    // A movement whose code failed stops for good, and its listeners are not told.
    if (!worked) state->running = false;
    if (state->running && !goesOn) state->End();
  }
  // Drops what is over and what a sequence has taken in. A State lives on as long as a Tween or a
  // sequence holds it.
  std::erase_if(all, [](const auto& state) { return !state->running || state->inSequence; });
}

}  // namespace Tweens

// Its own duration is 0, so the items alone make up its length. Without items it ends the first
// time it is advanced.
Sequence::Sequence(Component& owner) : whole(TweenAccess::Make(owner, 0, [] { return [](float) {}; })) {}

Sequence& Sequence::Append(Tween tween) {
  // Has to come before Join, which takes this as the start. After an item of 1 second with another
  // of 2 joined to it, the next appended one starts at 2.
  whole.state->lastStart = whole.state->RoundLength();
  return Join(std::move(tween));
}
Sequence& Sequence::Join(Tween tween) {
  tween.state->inSequence = true;
  whole.state->items.push_back({whole.state->lastStart, tween.state, nullptr});
  return *this;
}
Sequence& Sequence::Pause(float seconds) {
  // Made by hand and not put in the list, because only the sequence is to drive it.
  auto pause = std::make_shared<Tween::State>();
  pause->duration = seconds;
  pause->begin = [] { return [](float) {}; };
  pause->object = whole.state->object;
  pause->owner = whole.state->owner;
  return Append(Tween(pause));
}
Sequence& Sequence::Call(std::function<void()> call) {
  // A call hangs on a pause of no length, so it comes when all that was added before is over, once
  // in each round.
  Pause(0);
  whole.state->items.back().call = [owner = whole.state->owner, call = std::move(call)] {
    Guarded(owner.Get(), "sequence", call);
  };
  return *this;
}
Sequence& Sequence::Repeat(int times) {
  whole.state->repeats = times;
  return *this;
}

}  // namespace engine
