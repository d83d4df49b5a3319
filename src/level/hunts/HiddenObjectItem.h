#pragma once
#include "level/bag/Dragged.h"
#include "level/hunts/BaseHiddenObjectManager.h"

namespace QM_Common {

// The picture of a thing in the bag, which the player drags.
class HiddenObjectItem : public Dragged {
 public:
  Shared<HiddenObjects> HiddenObject;
  Ref<engine::Picture> HiddenObjectImage;  // on the same object when the template names none
  int CurrentSlotIndex = -1;
  bool IsDroppedOnDropArea = false;
  Event<Ref<HiddenObjectItem>> OnHiddenObjectBeginDrag, OnHiddenObjectEndDrag, OnHiddenObjectDropped;
  Event<Ref<HiddenObjectItem>, engine::Vector2> OnHiddenObjectDragged;  // with the finger's place on the screen

  void SetHiddenObjectImage();
  void ScaleSprite(int val);
  void SetRayCastSize();
  void SetHiddenObjectItemPosition(Ref<Object> pos, bool isLocal);
  void ShowHiddenObjectItem();
  void HideHiddenObjectItem();
  void HiddenObjectItemAddedToUI();
  void HiddenObjectItemRemovedFromUI();
  void SetHiddenObjectImageRaycast(bool value);
  void OnHiddenObjectItemDropped();

  void OnClick(const engine::PointerEvent& event) override;
  void OnDragBegin(const engine::PointerEvent& event) override;
  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(HiddenObjectImage)
  OPTIONAL(HiddenObjectImage)

 protected:
  bool IsTaken() const override { return IsDroppedOnDropArea; }
};

}  // namespace QM_Common
