#pragma once
#include "engine/SceneEvent.h"
#include "level/Names.h"
#include "level/story/InteractionState.h"

namespace QM_Common {

struct InventoryObjects;

// One piece that the player can collect.
struct InventoryObjectCollectable {
  std::string Sprite;  // its kind's when empty
  std::string Name;
  int UniqueID = -1;                 // within its kind
  int InventoryObjectUniqueID = -1;  // its kind
  std::string LocalizationText;
  bool HasEndText = false;
  std::string OnendLocalizationText;             // caption when it lands in the bar
  Ref<engine::Button> TriggerButton;             // collects it, and goes when it is collected
  int ObjectLifeTime = -1;                       // uses left
  int ZoomShotIndex = -1, InnerPanelIndex = -1;  // the view that counts it among its pieces
  bool CanClick = false;
  bool FromBG = false;  // lies in a room: flies to the middle of the screen first
  bool IsCollected = false;
  bool IsChangeVisual = false;
  QM_Common::InteractionState InteractionState;
  SceneEvent OnCollected;
  Ref<QM_Common::InventoryItem> InventoryItem;
  Event<Shared<InventoryObjectCollectable>> OnCollectableDropped, OnCollectableUsed;

  void SetInventoryObjectState(bool value) const;

  FIELDS(Sprite, Name, UniqueID, InventoryObjectUniqueID, LocalizationText, HasEndText, OnendLocalizationText,
         TriggerButton, ObjectLifeTime, ZoomShotIndex, InnerPanelIndex, CanClick, FromBG, IsCollected, IsChangeVisual,
         InteractionState, OnCollected)
};

// A kind of item: one slot in the bar, however many pieces the player holds.
struct InventoryObjects {
  std::string Sprite, Name;
  int UniqueID = -1;
  std::string LocalizationText;  // caption while its slot is held
  int CurrentCount = 0;          // pieces collected so far, used ones too
  int TotalCount = 0;
  bool IsAllCollected = false;
  List<InventoryObjectCollectable> Collectables;
  bool HasInnerPanel = false;  // its slot opens a panel, and its items never leave the bar
  int InnerPanelIDToOpen = -1;
  bool ShowInnerPanelIcon = false;
  SceneEvent OnAllCollected;
  Ref<QM_Common::InventorySlot> InventorySlot;
  Event<Shared<InventoryObjects>> OnItemClicked, OnInventoryItemHeld;
  Event<> OnInventoryItemAddedToSlot, OnInventoryItemReleased;

  FIELDS(Sprite, Name, UniqueID, LocalizationText, CurrentCount, TotalCount, IsAllCollected, Collectables,
         HasInnerPanel, InnerPanelIDToOpen, ShowInnerPanelIcon, OnAllCollected)
};

// The frame that shows what has just been collected, with its name.
struct CollectableItemFrame {
  Ref<Object> collectedItemFrameCanvas;
  Ref<engine::Picture> collectedItemImage;
  Ref<ZARN_QOX::LocalizeText> collectedItemText;

  void SetCollectedFrameState(bool value) const;
  void ShowCollectedItemFrame(bool value, std::string imageSprite, std::string name) const;
  void SetItemSpriteScale() const;

  FIELDS(collectedItemFrameCanvas, collectedItemImage, collectedItemText)
};

}  // namespace QM_Common
