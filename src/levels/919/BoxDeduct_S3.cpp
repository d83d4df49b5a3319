/*
 * Lays a line between two stars and finds out whether something crosses it. LineDeductor sets the
 * drawn line and a thin collider along it; Look tests that collider against its neighbours and
 * colours the line. Look relies on the outlines of the other lines, so these must be laid first.
 */
#include "levels/919/BoxDeduct_S3.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Line.h"
#include "levels/919/PC_S3.h"

COMPONENT(QM_Common::QM_Level_919::BoxDeduct_S3)

namespace QM_Common::QM_Level_919 {

using engine::Collider;
using engine::Vector2;

void BoxDeduct_S3::LineDeductor() {
  engine::Line& line = *Owner().Get<engine::Line>();
  line.SetPoints({startPoint->Owner().Position().Flat(), startPoint->anotherPoint->Owner().Position().Flat()});
  // Canvas units. Two lines that meet at a star don't touch, since both end before it.
  constexpr float inset = 19, half = 0.5f;
  const Vector2 from = line.Points()[0], to = line.Points()[1], way = to - from;
  // Stars 38 units apart or less leave nothing between the insets, so the outline is empty.
  if (way.Length() <= 2 * inset) return Owner().Get<Collider>()->SetOutline({});
  const Vector2 ahead = way * (1 / way.Length()), up = Vector2{-ahead.y, ahead.x} * half;
  const Vector2 begin = from + ahead * inset, end = to - ahead * inset;
  // A way of 100 units gets an outline from 19 to 81, 1 unit thick.
  Owner().Get<Collider>()->SetOutline({begin + up, end + up, end - up, begin - up});
}

void BoxDeduct_S3::Look() {
  const Collider& own = *Owner().Get<Collider>();
  isCrossed = false;
  for (const Ref<Collider>& other : Collider::In(own.WorldBox())) {
    const Object* thing = &other->Owner();
    const bool isOwn =
        thing == &Owner() || thing == &startPoint->Owner() || thing == &startPoint->anotherPoint->Owner();
    if (!isOwn && thing->Name() != "Point" && own.Touches(*other)) isCrossed = true;
  }
  // The flag serves as index: 0 free, 1 crossed.
  Owner().Get<engine::Line>()->SetColor(manager->materials[isCrossed]);
}

}  // namespace QM_Common::QM_Level_919
