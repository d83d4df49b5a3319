#include "engine/Pointer.h"

#include <algorithm>
#include <functional>
#include <limits>
#include <optional>

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/DrawOrder.h"
#include "engine/OnePress.h"
#include "engine/Picture.h"
#include "engine/Sprite.h"
#include "engine/Time.h"
#include "engine/WayBack.h"
#include "engine/Widgets.h"

namespace engine {

namespace {

constexpr unsigned anyCall = LifeCall::Press | LifeCall::Click | LifeCall::Drag | LifeCall::Drop | LifeCall::Hover;

// A finger from its press to its release, or the mouse while it is pressed.
struct Finger {
  int number;
  Vector2 at, pressedAt;
  Vector2 told;         // the place that the last call carried
  Ref<Object> pressed;  // hears that it is held and released
  Ref<Object> clicked;  // hears the click if the release finds it again
  Ref<Object> dragged;  // hears the drag
  bool dragging = false;
  bool leads = false;  // it came down alone: what code sees that asks for the pointer
  bool taken = false;  // by a button: such code does not see it
  bool slips = false;  // so far the second press of a double click: nothing has heard it
};

// The last press that came down alone
struct LastPress {
  Vector2 at;
  double time = 0;
  int inRow = 0;  // so many came quickly, one after the other, at one place
  bool wasHeard = false;
  Ref<Object> hearer;  // none when it is gone since
};

struct Input {
  enum { Press, Move, Release } kind;
  int finger;
  Vector2 at;
};

struct State {
  std::vector<Input> waiting;
  std::vector<Finger> fingers;       // as they came down
  std::vector<Ref<Object>> entered;  // the pointer is over them, outer ones first
  Vector2 place;                     // where the pointer was last
  LastPress lastPress;
  int pressCount = 0;
  bool wasPressed = false, wasReleased = false;
  bool hasMouse = true;
  // What comes in the next frame, and what came in this one.
  float nextWheel = 0, wheel = 0;
  bool nextBack = false, back = false;
  std::vector<std::function<void(TextField&)>> strokes;  // on the keyboard, in their order
};
State state;

// Who hears

bool Hears(const Component& component, unsigned calls) { return component.GetClass().calls & calls; }

// The nearest object upwards on which something hears one of these calls. What a button would hear ends there, also
// when it is switched off.
Object* HearerOf(Object* object, unsigned calls) {
  for (; object; object = object->Parent()) {
    for (const auto& component : object->Components())
      if (component->IsOn() && Hears(*component, calls)) return object;
    if (const auto* button = object->Get<Button>(); button && Hears(*button, calls)) return nullptr;
  }
  return nullptr;
}

bool IsSwitch(const Component& component) {
  return dynamic_cast<const Button*>(&component) || dynamic_cast<const Toggle*>(&component) ||
         dynamic_cast<const Slider*>(&component) || dynamic_cast<const DropDown*>(&component) ||
         dynamic_cast<const TextField*>(&component);
}

template <class Test>
bool HasAny(const Object& object, Test test) {
  return std::any_of(object.Components().begin(), object.Components().end(),
                     [&](const auto& component) { return test(*component); });
}

bool HasSwitch(const Ref<Object>& object) { return object && HasAny(*object, IsSwitch); }

using Call = void (Component::*)(const PointerEvent&);

void Tell(const Ref<Object>& hearer, const PointerEvent& event, std::string_view name, Call call) {
  if (!hearer || !hearer->IsActive()) return;
  std::vector<Ref<Component>> components;
  for (const auto& component : hearer->Components()) components.emplace_back(component.get());
  for (const auto& component : components)
    if (component && component->IsLive()) Guarded(component.Get(), name, [&] { ((*component).*call)(event); });
}

PointerEvent EventOf(const Finger& finger) {
  return {.at = finger.at,
          .pressedAt = finger.pressedAt,
          .moved = finger.at - finger.told,
          .finger = finger.number,
          .pressed = finger.pressed,
          .dragged = finger.dragging ? finger.dragged : nullptr};
}

// What lies where

// The point of the object's plane that is seen at this place of the world; none when it is seen edge-on.
std::optional<Vector2> LocalPoint(const Object& object, Vector2 world) {
  const Transform& way = object.ToWorld();
  const Vector2 x = way.x.Flat(), y = way.y.Flat(), from = world - way.at.Flat();
  const float area = x.x * y.y - x.y * y.x;
  if (std::abs(area) <= way.x.Length() * way.y.Length() * 0.001f) return std::nullopt;
  return Vector2{(from.x * y.y - from.y * y.x) / area, (x.x * from.y - x.y * from.x) / area};
}

Box TouchAreaOf(const Object& widget) {
  const auto* picture = widget.Get<Picture>();
  return picture ? picture->TouchArea() : widget.LocalBox();
}

bool TakesTouches(const Object& widget) {
  const auto* picture = widget.Get<Picture>();
  if (picture && (!picture->IsOn() || picture->LetsThrough())) return false;
  if (picture && picture->TakesTouches()) return true;
  // A picture with a button that is switched off still stops the pointer.
  if (picture) return HasAny(widget, [](const Component& some) { return Hears(some, anyCall); });
  return HasAny(widget, [](const Component& some) {
    return some.IsOn() && (IsSwitch(some) || dynamic_cast<const ScrollView*>(&some));
  });
}

bool IsWidgetTouchedAt(const Object& object, Vector2 world) {
  const std::optional<Vector2> point = LocalPoint(object, world);
  return point && TouchAreaOf(object).Has(*point) && TakesTouches(object);
}

bool HasColliderAt(const Object& object, Vector2 world) {
  return HasAny(object, [world](const Component& some) {
    const auto* collider = dynamic_cast<const Collider*>(&some);
    return collider && collider->IsOn() && collider->Has(world);
  });
}

bool IsTouchedAt(const Drawn& drawn, Vector2 screenPlace) {
  if (!drawn.camera) return false;
  const Vector2 world = drawn.camera->ScreenToWorld(screenPlace).Flat();
  if (!drawn.window.Has(world)) return false;
  if (drawn.object->IsWidget() && IsWidgetTouchedAt(*drawn.object, world)) return true;
  return drawn.looks & Drawn::Collider && HasColliderAt(*drawn.object, world) && HearerOf(drawn.object, anyCall);
}

Object* TopmostOf(const std::vector<Drawn>& drawn, Vector2 screenPlace) {
  for (size_t i = drawn.size(); i-- > 0;)
    if (IsTouchedAt(drawn[i], screenPlace)) return drawn[i].object;
  return nullptr;
}

Box WorldBox(const Object& object) {
  if (const auto* collider = object.Get<Collider>()) return collider->WorldBox();
  if (object.IsWidget()) return Box::Around(object.Corners());
  if (const auto* sprite = object.Get<Sprite>()) return sprite->WorldBox();
  return {object.Position().Flat(), {}};
}

Box OnScreen(const Box& world, const Camera& camera) {
  const Vector2 low = camera.WorldToScreen(world.at), end = camera.WorldToScreen(world.End());
  return {low, end - low};
}

// How far a place of the screen lies beside a button that is too small for a finger; infinitely when it is out of
// reach.
float WayToSmallButton(const Drawn& drawn, Vector2 screenPlace) {
  constexpr float outOfReach = std::numeric_limits<float>::infinity();
  const Object& object = *drawn.object;
  const auto isButton = [](const Component& some) {
    return some.IsOn() && IsSwitch(some) && Hears(some, LifeCall::Click);
  };
  if (!drawn.camera || !object.IsWidget() || !HasAny(object, isButton) || !TakesTouches(object)) return outOfReach;
  const Box world = Box::Around(object.ToWorld().Corners(TouchAreaOf(object))), visible = world.Common(drawn.window);
  const Vector2 size = OnScreen(world, *drawn.camera).size;
  if (visible.size.x <= 0 || visible.size.y <= 0 || std::min(size.x, size.y) >= Pointer::leastTouch) return outOfReach;
  const Box seen = OnScreen(visible, *drawn.camera);
  const auto beside = [](float place, float low, float high) { return std::max({low - place, 0.0f, place - high}); };
  const Vector2 way{beside(screenPlace.x, seen.at.x, seen.End().x), beside(screenPlace.y, seen.at.y, seen.End().y)};
  const auto reaches = [](float way, float size) { return way <= std::max(0.0f, (Pointer::leastTouch - size) / 2); };
  return reaches(way.x, size.x) && reaches(way.y, size.y) ? way.Length() : outOfReach;
}

// Whether a touch means the thing that it meets, and not the button beside it. A room hears touches too, but the button
// lies on it.
bool IsMeant(const Drawn& met, Vector2 button) {
  constexpr unsigned calls = LifeCall::Press | LifeCall::Click | LifeCall::Drag;
  for (const Object* object = met.object; object; object = object->Parent())
    if (HasAny(*object, [](const Component& some) { return Hears(some, calls); }))
      return HasAny(*object, IsSwitch) || !OnScreen(WorldBox(*object), *met.camera).Has(button);
  return false;
}

// What a finger means that comes down there: what it meets, or else a small button beside it.
Object* MeantAt(const std::vector<Drawn>& drawn, Vector2 screenPlace) {
  Object* button = nullptr;
  Vector2 middle;  // of the button
  float nearest = std::numeric_limits<float>::infinity();
  for (size_t i = drawn.size(); i-- > 0;) {
    const Drawn& some = drawn[i];
    if (IsTouchedAt(some, screenPlace)) return button && !IsMeant(some, middle) ? button : some.object;
    const float way = WayToSmallButton(some, screenPlace);
    if (way >= nearest) continue;
    const Vector2 place = some.camera->WorldToScreen(WorldBox(*some.object).Common(some.window).Middle());
    if (HearerOf(TopmostOf(drawn, place), LifeCall::Click) != some.object) continue;  // something lies on it
    button = some.object;
    middle = place;
    nearest = way;
  }
  return button;
}

// What fingers do

constexpr double doubleClick = 0.4;  // seconds from press to press at most, and as long as the second one may stay down
constexpr float straying = Pointer::leastTouch / 2;  // canvas units, from press to press and during the second

// Whoever double-clicks means one thing, once. The second press is lost where two would do too much, and when something
// else has come into the place of what heard the first one, if only bare ground on which code answers that asks for the
// pointer: nobody has seen it yet. Whoever presses on means it.
bool IsSlip(const std::vector<Drawn>& drawn, Object* touched, Vector2 at) {
  constexpr unsigned calls = LifeCall::Press | LifeCall::Click;
  Object* const hearer = HearerOf(touched, calls);
  LastPress& now = state.lastPress;
  const LastPress before = std::exchange(now, {at, Time::Real(), 1, hearer != nullptr, hearer});
  if (now.time - before.time >= doubleClick || (at - before.at).Length() >= straying) return false;
  now.inRow = before.inRow + 1;
  if (now.inRow != 2 || !before.wasHeard) return false;
  if (hearer && before.hearer == hearer) return touched->GetInParents<OnePress>();
  return HearerOf(MeantAt(drawn, before.at), calls) == hearer;
}

// Code that asks for the pointer sees it.
bool IsSeen(const Finger& finger) { return finger.leads && !finger.taken && !finger.slips; }

void TellPress(const Finger& finger) {
  state.wasPressed |= IsSeen(finger);
  PointerEvent event = EventOf(finger);
  event.at = finger.pressedAt;
  event.moved = {};
  Tell(finger.pressed, event, "OnPressed", &Component::OnPressed);
}

void Press(int number, Vector2 at) {
  for (const Finger& finger : state.fingers)
    if (finger.number == number) return;
  Finger& finger = state.fingers.emplace_back(Finger{.number = number, .at = at, .pressedAt = at, .told = at});
  const std::vector<Drawn> drawn = DrawnObjects();
  Object* const touched = MeantAt(drawn, at);
  if (const Ref<TextField> field = TextField::Current(); field && !(touched && touched->IsBelow(field->Owner())))
    field->EndTyping();
  ++state.pressCount;
  finger.leads = state.fingers.size() == 1;
  finger.dragged = HearerOf(touched, LifeCall::Drag);
  finger.pressed = HearerOf(touched, LifeCall::Press);
  finger.clicked = HearerOf(touched, LifeCall::Click);
  finger.taken = HasSwitch(finger.pressed) || HasSwitch(finger.clicked);
  finger.slips = finger.leads && IsSlip(drawn, touched, at);
  if (finger.dragged)
    if (auto* view = finger.dragged->Get<ScrollView>()) view->SetVelocity({});  // a touch stops what still glides
  if (finger.slips)
    finger.clicked = nullptr;
  else
    TellPress(finger);
}

// Tells how the finger has moved; of one that rests only that it is held.
void Follow(Finger& finger) {
  const float way = (finger.at - finger.pressedAt).Length();
  if (finger.slips) {
    if (way < straying && Time::Real() - state.lastPress.time < doubleClick) return;
    finger.slips = false;  // whoever drags or holds on means it
    TellPress(finger);
  }
  const bool begins = !finger.dragging && finger.dragged && way >= Pointer::dragAfter;
  finger.dragging |= begins;
  const PointerEvent event = EventOf(finger);
  if (begins) {
    Tell(finger.dragged, event, "OnDragBegin", &Component::OnDragBegin);
    if (finger.clicked != finger.dragged) finger.clicked = nullptr;
    if (finger.pressed != finger.dragged)
      Tell(std::exchange(finger.pressed, nullptr), event, "OnReleased", &Component::OnReleased);
  }
  if (finger.dragging && finger.at != finger.told) Tell(finger.dragged, event, "OnDragged", &Component::OnDragged);
  Tell(finger.pressed, event, "OnHeld", &Component::OnHeld);
  finger.told = finger.at;
}

void Release(int number, Vector2 at) {
  const auto place = std::find_if(state.fingers.begin(), state.fingers.end(),
                                  [number](const Finger& finger) { return finger.number == number; });
  if (place == state.fingers.end()) return;
  Finger& finger = *place;
  finger.at = at;
  if (finger.at != finger.told || finger.slips) Follow(finger);
  if (finger.slips) finger.pressed = nullptr;
  state.wasReleased |= IsSeen(finger);
  if ((finger.at - finger.pressedAt).Length() >= Pointer::dragAfter) state.lastPress.inRow = 0;  // it was no click
  const std::vector<Drawn> drawn = DrawnObjects();
  const Ref<Object> clicked = HearerOf(MeantAt(drawn, at), LifeCall::Click);
  const Ref<Object> target = HearerOf(TopmostOf(drawn, at), LifeCall::Drop);
  const PointerEvent event = EventOf(finger);
  Tell(finger.pressed, event, "OnReleased", &Component::OnReleased);
  if (finger.clicked && finger.clicked == clicked)
    Tell(clicked, event, "OnClick", &Component::OnClick);
  else if (finger.dragging && finger.dragged)
    Tell(target, event, "OnDrop", &Component::OnDrop);
  if (finger.dragging) Tell(finger.dragged, event, "OnDragEnd", &Component::OnDragEnd);
  state.fingers.erase(place);
}

// What the back key means: the way out of what lies on top. Nothing that lies below something as large as the screen.
Object* WayOut() {
  const std::vector<Drawn> drawn = DrawnObjects();
  const Vector2 corners[] = {{1, 1}, {Pointer::screen.x - 1, Pointer::screen.y - 1}};
  for (size_t i = drawn.size(); i-- > 0;) {
    if (!drawn[i].camera) continue;  // a closed board's
    const Object& object = *drawn[i].object;
    if (const auto* mark = object.Get<WayBack>(); mark && mark->IsOn()) return drawn[i].object;
    if (object.IsWidget() &&
        std::all_of(std::begin(corners), std::end(corners), [&](Vector2 at) { return IsTouchedAt(drawn[i], at); }))
      return nullptr;
  }
  return nullptr;
}

void GoBack() {
  if (const Ref<TextField> field = TextField::Current()) {
    state.back = false;
    return field->EndTyping();
  }
  const Ref<Object> button = WayOut();
  if (!button) return;
  state.back = false;
  Tell(button, {}, "OnClick", &Component::OnClick);
}

void Write() {
  for (const auto& stroke : std::exchange(state.strokes, {}))
    if (const Ref<TextField> field = TextField::Current()) Guarded(field.Get(), "typing", [&] { stroke(*field); });
}

// The pointer is over an object while it is over anything that lies in it.
void Hover(Vector2 movedFrom) {
  std::vector<Ref<Object>> now;
  const bool isSomewhere = state.hasMouse || !state.fingers.empty();
  for (Object* object = isSomewhere ? Pointer::TopmostAt(state.place) : nullptr;
       (object = HearerOf(object, LifeCall::Hover)); object = object->Parent())
    now.insert(now.begin(), object);
  const std::vector<Ref<Object>> before = std::exchange(state.entered, now);
  const auto isIn = [](const std::vector<Ref<Object>>& objects, const Ref<Object>& object) {
    return std::find(objects.begin(), objects.end(), object) != objects.end();
  };
  PointerEvent event{.at = state.place, .pressedAt = state.place, .moved = state.place - movedFrom};
  if (!state.fingers.empty()) event = EventOf(state.fingers[0]);
  for (size_t i = before.size(); i-- > 0;)
    if (!isIn(now, before[i])) Tell(before[i], event, "OnPointerOut", &Component::OnPointerOut);
  for (const Ref<Object>& object : now)
    if (!isIn(before, object)) Tell(object, event, "OnPointerIn", &Component::OnPointerIn);
}

}  // namespace

Vector2 Pointer::At() { return state.place; }
bool Pointer::WasPressed() { return state.wasPressed; }
bool Pointer::IsHeld() { return std::any_of(state.fingers.begin(), state.fingers.end(), IsSeen); }
bool Pointer::WasReleased() { return state.wasReleased; }
int Pointer::FingerCount() { return static_cast<int>(state.fingers.size()); }
int Pointer::PressCount() { return state.pressCount; }
Vector2 Pointer::FingerAt(int index) { return state.fingers.at(index).at; }
float Pointer::Wheel() { return state.wheel; }
bool Pointer::WasBackPressed() { return state.back; }
bool Pointer::TakeBackPress() { return std::exchange(state.back, false); }
bool Pointer::HasMouse() { return state.hasMouse; }
void Pointer::SetHasMouse(bool has) { state.hasMouse = has; }

Vector2 Pointer::ToLocal(const Object& object, Vector2 screenPlace) {
  const Camera* camera = Camera::Of(object);
  if (!camera) throw std::logic_error("no camera shows " + object.Path());
  return LocalPoint(object, camera->ScreenToWorld(screenPlace).Flat()).value_or(Vector2());
}
bool Pointer::IsOver(const Object& widget, Vector2 screenPlace) {
  return widget.LocalBox().Has(ToLocal(widget, screenPlace));
}

Object* Pointer::TopmostAt(Vector2 screenPlace) { return TopmostOf(DrawnObjects(), screenPlace); }

std::string Pointer::WhatCovers(const Object& object, Vector2& place) {
  const std::string path = object.Path();
  if (!object.IsActive()) return path + " is inactive";
  const std::vector<Drawn> drawn = DrawnObjects();
  const auto found =
      std::find_if(drawn.begin(), drawn.end(), [&](const Drawn& some) { return some.object == &object; });
  if (found == drawn.end())
    return path + (object.Components().empty() ? " has nothing to touch" : " lies under another scene");
  if (!found->camera) return path + " is seen by no camera";
  const Box box = WorldBox(object), visible = box.Common(found->window);
  if (box.size.x <= 0 || box.size.y <= 0) return path + " has no size";
  if (visible.size.x <= 0 || visible.size.y <= 0) return path + " lies outside the picture or its scroll view";
  place = found->camera->WorldToScreen(visible.Middle());
  Object* const top = MeantAt(drawn, place);
  // It may be a part of the object, or the object one of a button: what counts is who hears the click.
  constexpr unsigned calls = anyCall & ~LifeCall::Hover;
  const Object* const hearer = HearerOf(const_cast<Object*>(&object), calls);
  if (top && (hearer ? HearerOf(top, calls) == hearer : top->IsBelow(object))) return "";
  const bool isTouched = std::any_of(drawn.begin(), drawn.end(), [&](const Drawn& some) {
    return some.object->IsBelow(hearer ? *hearer : object) && IsTouchedAt(some, place);
  });
  return isTouched ? top->Path() + " lies on top of " + path : path + " takes no touches";
}

void Pointer::DropAlsoAt(Vector2 screenPlace, const PointerEvent& event) {
  const std::vector<Drawn> drawn = DrawnObjects();
  const Ref<Object> there = HearerOf(TopmostOf(drawn, screenPlace), LifeCall::Drop);
  if (there != HearerOf(TopmostOf(drawn, event.at), LifeCall::Drop)) Tell(there, event, "OnDrop", &Component::OnDrop);
}

void Pointer::Press(int finger, Vector2 at) { state.waiting.push_back({Input::Press, finger, at}); }
void Pointer::Move(int finger, Vector2 at) { state.waiting.push_back({Input::Move, finger, at}); }
void Pointer::Release(int finger, Vector2 at) { state.waiting.push_back({Input::Release, finger, at}); }
void Pointer::TurnWheel(float steps) { state.nextWheel += steps; }
void Pointer::PressBack() { state.nextBack = true; }
void Pointer::Type(std::string text) {
  state.strokes.emplace_back([text = std::move(text)](TextField& field) { field.Insert(text); });
}
void Pointer::PressKey(Key key) {
  state.strokes.emplace_back([key](TextField& field) { field.Press(key); });
}

void Pointer::Frame() {
  state.wasPressed = state.wasReleased = false;
  state.wheel = std::exchange(state.nextWheel, 0);
  state.back = std::exchange(state.nextBack, false);
  const std::vector<Input> inputs = std::exchange(state.waiting, {});
  const Vector2 before = state.place;
  for (const Input& input : inputs) {
    if (state.fingers.empty() || state.fingers[0].number == input.finger) state.place = input.at;
    if (input.kind == Input::Press) engine::Press(input.finger, input.at);
    if (input.kind == Input::Release) engine::Release(input.finger, input.at);
    if (input.kind == Input::Move)
      for (Finger& finger : state.fingers)
        if (finger.number == input.finger) finger.at = input.at;
  }
  for (Finger& finger : state.fingers) Follow(finger);
  Write();
  if (state.back) GoBack();
  if (!inputs.empty() || state.wheel != 0) Hover(before);
}

void Pointer::LetGo(const Object& hidden) {
  const auto forget = [&](Ref<Object>& object) {
    if (object && object->IsBelow(hidden)) object = nullptr;
  };
  for (Finger& finger : state.fingers) {
    forget(finger.pressed);
    forget(finger.clicked);
    forget(finger.dragged);
  }
  std::erase_if(state.entered, [&](const Ref<Object>& object) { return !object || object->IsBelow(hidden); });
}

}  // namespace engine
