/*
 * Finds where a pressed piece may go: piece1's spot is tried before piece2's, and if neither has a
 * free place the press does nothing.
 */
#include "levels/910/PointChecking.h"

#include "engine/Class.h"
#include "levels/910/Slider_moving.h"

COMPONENT(QM_Common::QM_Level_910::SG1::PointChecking)

namespace QM_Common::QM_Level_910::SG1 {

void PointChecking::CheckPoint() {
  for (const Ref<Object>& side : {piece1, piece2}) {
    const auto* place = engine::Collider::At(side->Position().Flat(), sliderMoving->piecelayer.Bits());
    // A place counts as taken while it has a child, which MovePieceToPos gives it.
    if (place && !place->Owner().FirstChild()) return sliderMoving->MovePieceToPos(Owner(), place->Owner());
  }
}

}  // namespace QM_Common::QM_Level_910::SG1
