/*
 * Each point looks along the six directions of a hexagonal grid when it is created and keeps the
 * neighbours it finds, which IsBeside then compares with another point.
 */
#include "minigames/hex-merge/Point.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "minigames/hex-merge/Card.h"
#include "minigames/hex-merge/Manager.h"

COMPONENT(QM_Common::ExtraHex::Point)

namespace QM_Common::ExtraHex {

void Point::OnCreated() {
  // The slanting directions stand at 60 degrees: 0.5 across and about 0.866 up give a length of 1.
  const float up = std::sqrt(3.f) / 2;
  upleft = getData({-0.5f, up});
  upright = getData({0.5f, up});
  downleft = getData({-0.5f, -up});
  downright = getData({0.5f, -up});
  left = getData({-1, 0});
  right = getData({1, 0});
}

Ref<Point> Point::getData(engine::Vector2 direction) const {
  const auto hits =
      engine::Collider::Along(Owner().Position().Flat(), direction, static_cast<float>(r), manager->pointMask.Bits());
  if (hits.size() < 2) return {};  // the first one is its own
  return hits[1].collider->Owner().Get<Point>();
}

bool Point::IsBeside(const Point& other) const {
  for (const auto& neighbour : {upleft, upright, downleft, downright, left, right})
    if (neighbour == &other) return true;
  return false;
}

}  // namespace QM_Common::ExtraHex
