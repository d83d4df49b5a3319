/*
 * Moves the picture of one piece between its slot, the way there and the finger, changing parent,
 * size, visibility and touch together. SetInventoryImage has to run first, since the other methods
 * use the picture unchecked. The drag itself is decided by the manager, to which drag events are
 * passed on.
 */
#include "level/bag/InventoryItem.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "level/FitPicture.h"
#include "level/bag/InventoryManager.h"
#include "level/bag/InventorySlot.h"

COMPONENT(QM_Common::InventoryItem)

namespace QM_Common {

// With keepsWorldPlace the object changes its parent and nothing else. Otherwise offset and scale
// are reset, so that nothing from the old parent remains.
void PutInto(Object& object, Object& place, bool keepsWorldPlace) {
  object.SetParent(&place, keepsWorldPlace);
  if (keepsWorldPlace) return;
  object.SetLocalPosition({});
  object.SetLocalScale(1);
}

void InventoryItem::SetInventoryImage() {
  if (!InventoryImage) InventoryImage = Owner().Get<engine::Picture>();
  InventoryImage->Show(InventoryObjectCollectable->Sprite);
  FitPicture(*InventoryImage, madeSize);
}
void InventoryItem::ShowInventoryItem() { Owner().Activate(true); }
void InventoryItem::HideInventoryItem() { Owner().Activate(false); }
void InventoryItem::SetImageRaycast(bool value) { InventoryImage->SetTouch(value); }
// Here isLocal means that the place in the world is kept: true leaves the item where it is seen,
// false centres it in pos.
void InventoryItem::SetItemPosition(Ref<Object> pos, bool isLocal) { PutInto(Owner(), *pos, isLocal); }

void InventoryItem::IsDraggingNow(bool bIsDragging) {
  if (!bIsDragging) return AddInventoryItemBackToSlot();
  ShowInventoryItem();
  FitPicture(*InventoryImage, draggedSize);
  // Touch is off while it hangs at the finger, and on again when it is back in its slot.
  SetImageRaycast(false);
}
void InventoryItem::AddInventoryItemBackToSlot() {
  SetItemPosition(InventorySlot->Owner(), false);
  HideInventoryItem();
  FitPicture(*InventoryImage, barSize);
  SetImageRaycast(true);
  InventorySlot->OnInventoryItemAddedBackToSlot();
}
// Ends like the way back from a drag, but the slot is told of a new item and gets a reference to
// it.
void InventoryItem::OnInventoryItemAddedToSlot() {
  SetItemPosition(InventorySlot->Owner(), false);
  HideInventoryItem();
  FitPicture(*InventoryImage, barSize);
  SetImageRaycast(true);
  InventorySlot->OnInventoryItemAddedToSlot(this);
}
void InventoryItem::OnInventoryItemDropped() {
  InventoryObjectCollectable->OnCollectableDropped.Raise(InventoryObjectCollectable);
}

void InventoryItem::OnDragged(const engine::PointerEvent& event) { InventoryManager->ItemOnDragged(this, event); }

}  // namespace QM_Common
