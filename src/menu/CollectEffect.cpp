/*
 * Calls the callback once, before returning, and does nothing if it is empty. The other overloads
 * drop their amounts and pass through the one that takes only a callback.
 */
#include "menu/CollectEffect.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CollectEffect)

namespace ZARN_QOX {

void CollectEffect::ScaleAndMove(Arrived callback, int) { ScaleAndMove(callback); }
void CollectEffect::ScaleAndMove(Arrived callback, int, int) { ScaleAndMove(callback); }
void CollectEffect::ScaleAndMove(Arrived callback) {
  if (callback) callback();
}
void CollectEffect::ScaleAndMoveNew(Arrived callback, int) { ScaleAndMove(callback); }
void CollectEffect::ScaleAndMoveNew(Arrived callback) { ScaleAndMove(callback); }

}  // namespace ZARN_QOX
