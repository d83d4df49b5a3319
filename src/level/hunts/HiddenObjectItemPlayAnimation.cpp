/*
 * Finds the step that fits a dropped bag item by its UniqueID and starts it.
 */
#include "level/hunts/HiddenObjectItemPlayAnimation.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/hunts/HiddenObjectItem.h"

COMPONENT(QM_Common::HiddenObjectItemPlayAnimation)

namespace QM_Common {

void HiddenObjectItemPlayAnimation::OnDrop(const engine::PointerEvent& event) {
  const Ref<HiddenObjectItem> item = event.dragged ? event.dragged->Get<HiddenObjectItem>() : nullptr;
  if (!item) return;
  // Taking the item is handed over as usesItem instead of being done here, so it is left to the
  // started step.
  if (const auto step = Steps::ForItem(Animations, item->HiddenObject->UniqueID, *item))
    StartStep(step, {.usesItem = [item] { item->OnHiddenObjectItemDropped(); }});
}

}  // namespace QM_Common
