/*
 * A part can move if no collider covers its checkerPoint; that single point is all that is tested.
 */
#include "levels/910/ColliderCheck.h"

#include "engine/Class.h"
#include "levels/910/Slider_moving.h"

COMPONENT(QM_Common::QM_Level_910::SG1::ColliderCheck)

namespace QM_Common::QM_Level_910::SG1 {

bool ColliderCheck::canmove() const { return !engine::Collider::At(checkerPoint->Position().Flat()); }

}  // namespace QM_Common::QM_Level_910::SG1
