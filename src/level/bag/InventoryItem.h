#pragma once
#include "engine/Component.h"
#include "level/bag/InventoryObjects.h"

namespace QM_Common {

// How large a picture is drawn where a piece lies in a room, waits in the bar, and hangs at the finger.
inline constexpr float madeSize = 150, barSize = 75, draggedSize = 100;

// Hangs something from the bar below another object: in its middle, or where it is now.
void PutInto(Object& object, Object& place, bool keepsWorldPlace);

// The picture of one piece: it flies into the bar, and follows the finger out of it.
class InventoryItem : public engine::Component {
 public:
  Ref<QM_Common::InventorySlot> InventorySlot;
  Shared<QM_Common::InventoryObjectCollectable> InventoryObjectCollectable;
  Ref<engine::Picture> InventoryImage;  // on the same object when the template names none
  Ref<QM_Common::InventoryManager> InventoryManager;

  void SetInventoryImage();
  void ShowInventoryItem();
  void HideInventoryItem();
  void SetImageRaycast(bool value);
  void SetItemPosition(Ref<Object> pos, bool isLocal);
  void IsDraggingNow(bool bIsDragging);
  void AddInventoryItemBackToSlot();
  void OnInventoryItemAddedToSlot();
  void OnInventoryItemDropped();

  void OnDragged(const engine::PointerEvent& event) override;

  FIELDS(InventoryImage)
  OPTIONAL(InventoryImage)
};

}  // namespace QM_Common
