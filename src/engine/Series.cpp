/*
 * Lays children out in two passes: the first adds up their lengths and stretches the widget to
 * fit, the second walks along it and moves each child to its place. It runs on enabling and again
 * in each late frame, so a changed size or order is picked up without anyone reporting it.
 */
#include "engine/Series.h"

#include "engine/Class.h"

COMPONENT(engine::Series)

namespace engine {

namespace {
// What is in its place is left alone: every move costs those that work with places.
bool IsOff(float now, float wanted) { return std::abs(now - wanted) > 0.001f; }
}  // namespace

void Series::OnEnabled() { Arrange(); }
void Series::OnLateFrame() { Arrange(); }

void Series::Arrange() {
  Object& whole = Owner();
  float Vector2::*const along = Along();
  std::vector<Object*> items;
  float length = 2 * padding;
  for (int i = 0; i < whole.ChildCount(); ++i) {
    Object& child = whole.Child(BeginsWithLast() ? whole.ChildCount() - 1 - i : i);
    if (!child.IsSetActive() || !child.IsWidget()) continue;
    if (auto* inner = child.Get<Series>(); inner && inner->IsOn()) inner->Arrange();  // its length counts here
    length += child.Size().*along + (items.empty() ? 0 : spacing);
    items.push_back(&child);
  }
  if (Vector2 size = whole.Size(); grows && IsOff(size.*along, length)) {
    size.*along = length;
    whole.SetSize(size);
  }
  const bool down = along == &Vector2::y;
  const Box room = whole.LocalBox();
  float next = down ? room.End().y - padding : room.at.x + padding;
  for (Object* item : items) {
    const Box box = item->LocalBox();
    Vector2 place = item->LocalPosition().Flat();
    // The position is the child's origin, not its edge: going down with next at 90 and a box that
    // reaches 20 above the origin, the child goes to 70.
    const float wanted = next - (down ? box.End().y : box.at.x);
    if (IsOff(place.*along, wanted)) {
      place.*along = wanted;
      item->SetLocalPosition({place, item->LocalPosition().z});
    }
    next += (down ? -1.0f : 1.0f) * (box.size.*along + spacing);
  }
}

}  // namespace engine
