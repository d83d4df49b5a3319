/*
 * Moves a content object inside a window by drag, wheel, momentum and spring. Drag events place
 * the content directly, while OnLateFrame measures its speed, lets it glide once released and
 * raises change when the visible part has moved. Excess is the common measure of how far the
 * content has left its range, and SetContentPosition keeps the axes that do not scroll in place.
 * Positions are in the window's own coordinates.
 */
#include "engine/ScrollView.h"

#include <cmath>
#include <stdexcept>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"

COMPONENT(engine::ScrollView)

namespace engine {

namespace {

constexpr float nothing = 0.001f;  // canvas units
constexpr float wheelStep = 100;   // canvas units

// How far the content follows that is dragged beyond its end: the further, the harder.
float Stretched(float beyond, float room) {
  // Approaches room but never reaches it: 100 beyond the end in a window of 200 gives 100 * 0.55 /
  // 200 = 0.275, and (1 - 1 / 1.275) * 200 is about 43.
  if (room <= 0) return 0;
  return std::copysign((1 - 1 / (std::abs(beyond) * 0.55f / room + 1)) * room, beyond);
}

bool IsUnderPointer(const ScrollView& view) {
  const Object* const top = Pointer::TopmostAt(Pointer::At());
  return top && top->GetInParents<ScrollView>() == &view;
}

}  // namespace

Box ScrollView::WindowBox() const { return Window().LocalBox(); }

Box ScrollView::ContentBox() const { return BoxOf(*content); }

// In the window's own coordinates.
Box ScrollView::BoxOf(const Object& inside) const {
  // Not by way of the world, whose places are rounded: the content would never come to rest.
  Transform way = inside.LocalTransform();
  // Multiplies the local transforms upwards and stops below the window, whose own transform must
  // not count.
  for (const Object* above = inside.Parent(); above != &Window(); above = above->Parent()) {
    if (!above) throw std::logic_error(inside.Path() + " does not lie in " + Window().Path());
    way = above->LocalTransform() * way;
  }
  return Box::Around(way.Corners(inside.LocalBox()));
}

// The content's box, widened to at least the window's size so that small content has nowhere to
// scroll. The pivot shares out the addition: content 60 wide in a window of 100 gets all 40 at its
// far side with pivot 0, and 20 at each side with 0.5.
Box ScrollView::Reach() const {
  Box reach = ContentBox();
  const Vector2 lacking = WindowBox().size - reach.size, pivot = content->GetRect().pivot;
  const Vector2 more{std::max(0.0f, lacking.x), std::max(0.0f, lacking.y)};
  return {reach.at - more * pivot, reach.size + more};
}

// What must be added, after a planned shift, to bring the content back into range. With a window
// from 0 to 100 and content from 10 to 310, low.x is -10 and so is the excess.
Vector2 ScrollView::Excess(Vector2 moved) const {
  if (way == ScrollWay::Free) return {};
  const Box reach = Reach(), room = WindowBox();
  const Vector2 low = room.at - reach.at - moved, high = room.End() - reach.End() - moved;
  Vector2 excess;
  if (horizontal) excess.x = low.x < -nothing ? low.x : high.x > nothing ? high.x : 0;
  if (vertical) excess.y = high.y > nothing ? high.y : low.y < -nothing ? low.y : 0;
  return excess;
}

// Content 300 wide that begins at -50 in a window of 100 hides 200, 50 of it before the window, so
// x is 0.25. Values leave 0 to 1 while the content is beyond its end.
Vector2 ScrollView::NormalisedPosition() const {
  const Box box = ContentBox(), room = WindowBox();
  const Vector2 hidden = box.size - room.size, before = room.at - box.at;
  // What is seen whole is at its beginning.
  return {hidden.x > nothing ? before.x / hidden.x : 0, hidden.y > nothing ? before.y / hidden.y : 1};
}

// Measures with Reach, so content smaller than the window hides nothing and the wanted place makes
// no difference. Only an axis that really moves loses its speed.
void ScrollView::SetNormalisedPosition(Vector2 place) {
  const Box reach = Reach(), room = WindowBox();
  const Vector2 hidden = reach.size - room.size;
  Vector2 move = room.at - hidden * place - reach.at;
  if (!horizontal) move.x = 0;
  if (!vertical) move.y = 0;
  if (move.Length() < nothing) return;
  content->SetAnchoredPosition(content->AnchoredPosition() + move);
  if (std::abs(move.x) >= nothing) velocity.x = 0;
  if (std::abs(move.y) >= nothing) velocity.y = 0;
}

// Makes the smallest move that shows the object: in a window from 0 to 100, one from 120 to 150
// moves by -50 and ends at the edge.
void ScrollView::Reveal(const Object& inside) {
  const Box box = BoxOf(inside), room = WindowBox();
  const Vector2 before = room.at - box.at, after = room.End() - box.End();
  // Of what is larger than the window its beginning is shown.
  Vector2 move{std::max(std::min(0.0f, after.x), before.x), std::min(std::max(0.0f, before.y), after.y)};
  if (!horizontal) move.x = 0;
  if (!vertical) move.y = 0;
  if (move.Length() < nothing) return;
  content->SetAnchoredPosition(content->AnchoredPosition() + move);
  velocity = {};
}

void ScrollView::SetContentPosition(Vector2 anchored) {
  const Vector2 now = content->AnchoredPosition();
  if (!horizontal) anchored.x = now.x;
  if (!vertical) anchored.y = now.y;
  if (anchored != now) content->SetAnchoredPosition(anchored);
}

void ScrollView::OnDragBegin(const PointerEvent& event) {
  if (dragged && event.finger != finger) return;  // two would tear it to and fro
  dragged = true;
  finger = event.finger;
  byFinger = Pointer::FingerCount() > 0;
  velocity = {};
  // Both starting points are kept, so each drag event is worked out from the beginning and errors
  // do not add up.
  contentAtBegin = content->AnchoredPosition();
  pointerAtBegin = Pointer::ToLocal(Window(), event.at);
}

void ScrollView::OnDragged(const PointerEvent& event) {
  if (!dragged || event.finger != finger) return;
  const Vector2 wanted = contentAtBegin + Pointer::ToLocal(Window(), event.at) - pointerAtBegin;
  // Excess expects a shift from the present place, not a position. It is zero for Free, which
  // therefore follows the pointer exactly; Held stops at the end.
  const Vector2 excess = Excess(wanted - content->AnchoredPosition());
  Vector2 place = wanted + excess;
  if (way == ScrollWay::Elastic) {
    const Vector2 room = WindowBox().size;
    // Takes the full correction back in part: an excess of -100 in a window of 200 leaves the
    // content about 43 beyond its end.
    place = place - Vector2{Stretched(excess.x, room.x), Stretched(excess.y, room.y)};
  }
  SetContentPosition(place);
}

void ScrollView::OnDragEnd(const PointerEvent& event) { dragged = dragged && event.finger != finger; }

void ScrollView::OnDisabled() {
  dragged = false;
  velocity = {};
}

// Lists move on while the game stands still.
void ScrollView::OnLateFrame() {
  // Who hands its drags on may be hidden by the drop and hear no end.
  if (byFinger && Pointer::FingerCount() == 0) dragged = false;
  const float seconds = Time::RealDelta();
  const Vector2 now = content->AnchoredPosition();
  // The first frame only sets the starting values, so the initial place counts neither as speed
  // nor as a change.
  if (!std::exchange(hasBegun, true)) {
    before = now;
    told = NormalisedPosition();
  }
  if (Pointer::Wheel() != 0 && !dragged && TakesWheel() && IsUnderPointer(*this)) {
    const float way = Pointer::Wheel() * wheelStep;
    const Vector2 move = vertical ? Vector2{0, -way} : Vector2{way, 0};
    SetContentPosition(now + move + Excess(move));
  }
  // The speed nears the measured one by a share that grows with the frame: a fifth of the
  // difference after 0.02 seconds, all of it from 0.1 on. This evens out jerky drags.
  if (seconds > 0 && dragged && inertia)
    velocity = velocity + ((now - before) * (1 / seconds) - velocity) * Clamp01(seconds * 10);
  // Reads the position again, since the wheel may just have changed it.
  if (seconds > 0 && !dragged) SetContentPosition(Glide(content->AnchoredPosition(), seconds));
  before = content->AnchoredPosition();
  const Vector2 place = NormalisedPosition();
  // Compares with the last place told, not that of the last frame, so slow creeping adds up until
  // it is reported.
  if ((place - told).Length() < 0.0001f) return;
  told = place;
  change.Raise(place);
}

// Where the content is after that time without a finger on it.
Vector2 ScrollView::Glide(Vector2 from, float seconds) {
  const Vector2 excess = Excess({});
  const auto glide = [&](float place, float& speed, float back) {
    if (way == ScrollWay::Elastic && back != 0 && elasticity > 0) {
      // A spring that does not swing.
      const float pull = 2 / elasticity, away = -back, push = speed + pull * away, left = std::exp(-pull * seconds);
      // The exact solution for the time passed, so frame length does not change the path. With
      // elasticity 0.1, pull is 20; content resting 50 away is still (50 + 1000 * 0.1) * exp(-2),
      // about 20, away after 0.1 seconds.
      speed = (speed - pull * push * seconds) * left;
      const float still = (away + push * seconds) * left;
      // The spring alone would only come nearer and nearer, so the last bit is jumped.
      if (std::abs(still) < 0.1f && std::abs(speed) < 1) return speed = 0, place + back;
      return place + back + still;
    }
    // slowing is the share of speed left after one second, whatever the frame rate: 0.1 leaves a
    // tenth.
    speed = inertia ? speed * std::pow(slowing, seconds) : 0;
    if (std::abs(speed) < 1) speed = 0;
    return place + speed * seconds;
  };
  Vector2 place{glide(from.x, velocity.x, excess.x), glide(from.y, velocity.y, excess.y)};
  if (way == ScrollWay::Held) place = place + Excess(place - from);
  return place;
}

}  // namespace engine
