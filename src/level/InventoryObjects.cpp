// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InventoryObjects.h"

#include "engine/Class.h"

namespace QM_Common {

void InventoryObjectCollectable::SetInventoryObjectState(bool /*value*/) const {}
void CollectableItemFrame::SetCollectedFrameState(bool /*value*/) const {}
void CollectableItemFrame::ShowCollectedItemFrame(bool /*value*/, std::string /*imageSprite*/,
                                                  std::string /*name*/) const {}
void CollectableItemFrame::SetItemSpriteScale() const {}

}  // namespace QM_Common
