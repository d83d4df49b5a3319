#include "engine/Column.h"

#include "engine/Class.h"

COMPONENT(engine::Column)

namespace engine {

namespace {
// What is in its place is left alone: every move costs those that work with places.
bool IsOff(float now, float wanted) { return std::abs(now - wanted) > 0.001f; }
}  // namespace

void Column::OnEnabled() { Arrange(); }
void Column::OnLateFrame() { Arrange(); }

void Column::Arrange() {
  Object& column = Owner();
  std::vector<Object*> rows;
  float height = 2 * padding;
  for (int i = 0; i < column.ChildCount(); ++i) {
    Object& child = column.Child(i);
    if (!child.IsSetActive() || !child.IsWidget()) continue;
    if (auto* inner = child.Get<Column>(); inner && inner->IsOn()) inner->Arrange();  // its height counts here
    height += child.Size().y + (rows.empty() ? 0 : spacing);
    rows.push_back(&child);
  }
  if (grows && IsOff(column.Size().y, height)) column.SetSize({column.Size().x, height});
  float top = column.LocalBox().End().y - padding;
  for (Object* row : rows) {
    const Box box = row->LocalBox();
    const Vector3 place = row->LocalPosition();
    if (const float y = top - box.End().y; IsOff(place.y, y)) row->SetLocalPosition({place.x, y, place.z});
    top -= box.size.y + spacing;
  }
}

}  // namespace engine
