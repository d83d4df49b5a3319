#include "menu/CollectEffect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CollectEffect)

namespace ZARN_QOX {

void CollectEffect::ScaleAndMove(Arrived, int) {}
void CollectEffect::ScaleAndMove(Arrived, int, int) {}
void CollectEffect::ScaleAndMove(Arrived) {}
void CollectEffect::ScaleAndMoveNew(Arrived, int) {}
void CollectEffect::ScaleAndMoveNew(Arrived) {}

}  // namespace ZARN_QOX
