/*
 * Starts the step that fits an inventory item dropped on the thing; other dragged objects are
 * ignored.
 */
#include "level/story/OnPlayAnimation.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/bag/InventorySlot.h"

COMPONENT(QM_Common::OnPlayAnimation)

namespace QM_Common {

void OnPlayAnimation::OnDrop(const engine::PointerEvent& event) {
  InventorySlot* const slot = event.dragged ? event.dragged->Get<InventorySlot>() : nullptr;
  if (!slot) return;
  // ForItem itself refuses an unsuitable item, so nothing is left to do here without a step.
  if (const auto step = Steps::ForItem(Animations, slot->InventoryObject->UniqueID, *slot))
    StartStep(step, Steps::Using(slot));
}

}  // namespace QM_Common
