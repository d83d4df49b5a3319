#pragma once
#include "level/BaseHiddenObjectManager.h"
#include "level/OwnSteps.h"

namespace QM_Common {

// The picture of a thing in the bag, which the player drags.
class HiddenObjectItem : public engine::Component {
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
};

// The bag's panel, which slides in while the bar slides out.
class HiddenObjectBagManager : public engine::Component {
 public:
  Ref<QM_Common::InventoryManager> InventoryManager;
  Ref<engine::Button> OpenCloseBagButton;
  Ref<Object> HiddenObjectInventoryPanel;
  bool IsOpen = false, IsDragging = false;
  bool CanOpenClose = false;  // while the story needs what is in it
  Event<> OnBagProcessStarted, OnBagProcessCompleted;

  void OpenCloseBag();
  void ShowOpenBag();
  void ShowCloseBag();
  void OnHiddenPageProcessStarted();
  void OnHiddenBagProcessCompleted();

  void OnFirstFrame() override;

  FIELDS(InventoryManager, OpenCloseBagButton, HiddenObjectInventoryPanel)
  OPTIONAL(InventoryManager)
  OPERATIONS(OpenCloseBag, ShowOpenBag, ShowCloseBag, OnHiddenPageProcessStarted, OnHiddenBagProcessCompleted)

 private:
  void Slide(bool open);
  void MovePanel(bool open);
};

// Where things out of the bag belong: each right one plays the next step.
class HiddenObjectItemPlayAnimation : public OwnSteps {
 public:
  void OnDrop(const engine::PointerEvent& event) override;
};

// A loose thing that can be dragged, and flies home unless its area takes it.
class HiddenObjectItemDrag : public engine::Component {
 public:
  Ref<engine::Camera> HiddenGameCamera;
  Ref<engine::Picture> HiddenObjectItemImage;
  Ref<Object> HiddenObjectItemInitialPosition;
  bool CanDrag = true;
  bool IsDropped = false;

  void OnDropped();  // where it belongs

  void OnDragged(const engine::PointerEvent& event) override;
  void OnDragEnd(const engine::PointerEvent& event) override;

  FIELDS(HiddenGameCamera, HiddenObjectItemImage, HiddenObjectItemInitialPosition, CanDrag)
  OPTIONAL(HiddenGameCamera)
};

// The area that takes one loose thing.
class HiddenObjectItemDropArea : public OwnSteps {
 public:
  Ref<QM_Common::HiddenObjectItemDrag> HiddenObjectItemDrag;

  HiddenObjectItemDropArea() { isAside = true; }

  void OnDrop(const engine::PointerEvent& event) override;

  FIELDS(HiddenObjectItemDrag)
};

}  // namespace QM_Common
