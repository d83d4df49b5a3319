/*
 * Registers the component; StartMove has an empty body and moves nothing.
 */
#include "menu/TopDownEffectAnchorPos.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::TopDownEffectAnchorPos)

namespace ZARN_QOX {

void TopDownEffectAnchorPos::StartMove() {}

}  // namespace ZARN_QOX
