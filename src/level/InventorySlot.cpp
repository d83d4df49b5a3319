// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InventorySlot.h"

#include "engine/Class.h"

// Supplies linkable definitions for an inventory slot and the item that goes with it, and names
// both to the engine through COMPONENT. All bodies are empty: pointer events, queueing, showing
// and hiding change neither the slot nor the item, and neither class calls the other. A press,
// drag and release therefore pass through without leaving any state behind.
COMPONENT(QM_Common::InventorySlot)
COMPONENT(QM_Common::InventoryItem)

namespace QM_Common {

void InventorySlot::SetInventoryImage() {}
// The position comes as a Ref to an Object and not as coordinates; InventoryItem::SetItemPosition
// takes the same pair of arguments.
void InventorySlot::SetSlotPosition(Ref<Object> /*pos*/, bool /*isLocal*/) {}
void InventorySlot::ShowInventorySlot() {}
void InventorySlot::HideInventorySlot() {}
void InventorySlot::SetScaleSpriteOnMove() {}
void InventorySlot::OnInventoryItemAddedBackToSlot() {}
void InventorySlot::OnInventoryItemAddedToSlot(Ref<InventoryItem> /*inventoryItem*/) {}
void InventorySlot::SetInventorySlotCountText() {}
void InventorySlot::ShowInnerPanelIcon() {}
void InventorySlot::HideInnerPanelIcon() {}
void InventorySlot::SetImageRaycast(bool /*value*/) {}
void InventorySlot::AddInventoryItemToQueue(Ref<InventoryItem> /*inventoryItem*/) {}
void InventorySlot::OnInventorySlotDropped() {}
void InventorySlot::OnAnimationProcessCompleted() {}
// The five pointer handlers take the event by const reference and keep nothing of it, so it need
// not outlive the call.
void InventorySlot::OnPressed(const engine::PointerEvent& /*event*/) {}
void InventorySlot::OnReleased(const engine::PointerEvent& /*event*/) {}
void InventorySlot::OnDragBegin(const engine::PointerEvent& /*event*/) {}
void InventorySlot::OnDragged(const engine::PointerEvent& /*event*/) {}
void InventorySlot::OnDragEnd(const engine::PointerEvent& /*event*/) {}
void InventorySlot::ShowSize(float /*side*/) {}
void InventoryItem::SetInventoryImage() {}
void InventoryItem::ShowInventoryItem() {}
void InventoryItem::HideInventoryItem() {}
void InventoryItem::SetImageRaycast(bool /*value*/) {}
void InventoryItem::SetItemPosition(Ref<Object> /*pos*/, bool /*isLocal*/) {}
void InventoryItem::IsDraggingNow(bool /*bIsDragging*/) {}
void InventoryItem::AddInventoryItemBackToSlot() {}
void InventoryItem::OnInventoryItemAddedToSlot() {}
void InventoryItem::OnInventoryItemDropped() {}
void InventoryItem::OnDragged(const engine::PointerEvent& /*event*/) {}

}  // namespace QM_Common
