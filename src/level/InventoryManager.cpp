// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InventoryManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::InventoryManager)

namespace QM_Common {

// Returns an empty reference whatever object is passed, so a caller has to test the result before
// reaching through it.
Ref<InventorySlot> InventoryManager::InstantiateInventorySlot(Shared<InventoryObjects> /*inventoryObject*/) {
  return {};
}
// Like the slot above, the item comes back as an empty reference, even when a valid slot is passed
// in.
Ref<InventoryItem> InventoryManager::InstantiateInventoryItem(
    Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/, Ref<InventorySlot> /*inventorySlot*/) {
  return {};
}
void InventoryManager::SetInventorySlotInUI(Ref<InventorySlot> /*inventorySlot*/, bool /*CanMove*/) {}
void InventoryManager::MoveInventoryItemToSlot(Ref<InventoryItem> /*inventoryItem*/) {}
void InventoryManager::AddInventoryItemToSlot(Ref<InventoryItem> /*inventoryItem*/) {}
// The slot comes before the item here, as it does in OnInventoryItemDropped.
void InventoryManager::OnInventoryItemRemoved(Ref<InventorySlot> /*inventorySlot*/,
                                              Ref<InventoryItem> /*inventoryItem*/, bool /*CanMove*/) {}
void InventoryManager::LoadInventoryManagerSavedData(Ref<InventorySlot> /*inventorySlot*/) {}
void InventoryManager::HideInventoryUI() {}
void InventoryManager::ShowInventoryUI() {}
// Of the three calls for dragging an item only the middle one receives the pointer event. The
// three for the scroll view further down each receive it.
void InventoryManager::ItemOnBeginDrag(Ref<InventoryItem> /*inventoryItem*/) {}
void InventoryManager::ItemOnDragged(Ref<InventoryItem> /*inventoryItem*/, const engine::PointerEvent& /*event*/) {}
void InventoryManager::ItemOnEndDrag(Ref<InventoryItem> /*inventoryItem*/) {}
void InventoryManager::OnInventoryItemDropped(Ref<InventorySlot> /*inventorySlot*/,
                                              Ref<InventoryItem> /*inventoryItem*/) {}
void InventoryManager::ScrollRectBeginDrag(const engine::PointerEvent& /*event*/) {}
void InventoryManager::ScrollRectDrag(const engine::PointerEvent& /*event*/) {}
void InventoryManager::ScrollRectEndDrag(const engine::PointerEvent& /*event*/) {}
void InventoryManager::OnFirstFrame() {}
void InventoryManager::MoveSlotsDown() {}
void InventoryManager::SetSlotsDown() {}
void InventoryManager::MoveSlotsUp(Ref<InventorySlot> /*inventorySlot*/, bool /*OnRemoved*/) {}
void InventoryManager::SetSlotsUp(Ref<InventorySlot> /*inventorySlot*/) {}
void InventoryManager::ParkSlot(Ref<InventorySlot> /*inventorySlot*/) {}

}  // namespace QM_Common
