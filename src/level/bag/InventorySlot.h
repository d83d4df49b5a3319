#pragma once
#include <deque>

#include "engine/Component.h"
#include "level/bag/Dragged.h"
#include "level/bag/InventoryObjects.h"

namespace QM_Common {

// One kind in the bar: its picture, how many pieces there are, and the queue of the pieces themselves.
class InventorySlot : public Dragged {
 public:
  Shared<InventoryObjects> InventoryObject;
  Ref<engine::Picture> InventorySlotImage, InventoryObjectImage;
  Ref<engine::Text> InventoryCountText;
  Ref<Object> InventoryCountPanel;  // shown from two pieces on
  Ref<Object> InnerPanelIcon;
  int CurrentSlotIndex = -1;         // its place in the bar; -1: not in it
  bool IsDroppedOnDropArea = false;  // the last drag has started a step
  int CurrentCount = 0;
  bool bIsPointerDown = false;
  Ref<QM_Common::InventoryManager> InventoryManager;  // hears of drags and drops
  std::deque<Ref<InventoryItem>> InventoryItemQueue;  // the front one is dragged out

  void SetInventoryImage();
  void SetSlotPosition(Ref<Object> pos, bool isLocal);  // isLocal keeps its place in the world
  void ShowInventorySlot();
  void HideInventorySlot();
  void SetScaleSpriteOnMove();
  void OnInventoryItemAddedBackToSlot();
  void OnInventoryItemAddedToSlot(Ref<InventoryItem> inventoryItem);
  void SetInventorySlotCountText();
  void ShowInnerPanelIcon();
  void HideInnerPanelIcon();
  void SetImageRaycast(bool value);
  void AddInventoryItemToQueue(Ref<InventoryItem> inventoryItem);
  bool IsHeld(const Ref<InventoryItem>& inventoryItem) const;
  void OnInventorySlotDropped();       // its front item has started a step
  void OnAnimationProcessCompleted();  // that step has ended

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;
  void OnDragBegin(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(InventorySlotImage, InventoryObjectImage, InventoryCountText, InventoryCountPanel, InnerPanelIcon)
  OPTIONAL(InventorySlotImage)

 protected:
  bool IsTaken() const override { return IsDroppedOnDropArea; }

 private:
  void ShowSize(float side);
  void SayWhyItStays() const;            // in the bar, when it was dragged to something
  std::deque<Ref<InventoryItem>> inUse;  // by steps that have not ended
};

}  // namespace QM_Common
