/*
 * Declares the bag's data and the component that manages it. HiddenObjects describes the things,
 * HiddenObjectItems holds the items made from them at creation, and BagSlotUI gives the places
 * where they rest.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// A thing in the bag.
struct HiddenObjects {
  std::string Name;
  int UniqueID = -1;
  // Index into BagSlotUI; -1 matches no slot and keeps the thing out of the bag.
  int SlotIndex = -1;
  std::string LocalizationText;
  std::string Sprite;
  // Not among the FIELDS, as it is filled in when the item is created.
  Ref<QM_Common::HiddenObjectItem> HiddenObjectItem;
  Event<Shared<HiddenObjects>> OnClicked;
  FIELDS(Name, UniqueID, SlotIndex, LocalizationText, Sprite)
};

// The bag of found things: they are dragged out of it onto their targets.
class BaseHiddenObjectManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<QM_Common::HiddenObjectBagManager> HiddenObjectBagManager;
  Ref<engine::Camera> mainCamera;
  List<Ref<Object>> BagSlotUI;
  Ref<Object> initialPosition;
  List<QM_Common::HiddenObjects> HiddenObjects;
  // Same order as HiddenObjects, so one index fits both lists.
  List<Ref<HiddenObjectItem>> HiddenObjectItems;
  Ref<Object> HiddenObjectItemPrefab;
  bool IsDragging = false, CanDrag = true;
  // If set, the things go into their slots right at creation; otherwise they wait hidden until
  // they are added.
  bool IsAllCollected = false;
  // Remains set while a released item glides back, which holds off other drags.
  Ref<HiddenObjectItem> CurrentHiddenItem;

  void AddAllHiddenObjectToUI();
  void AddHiddenObjectToUI(int index);
  void RemoveHiddenObjectFromUI(int index);
  void RemoveAllHiddenObjectFromUI();
  void OnClickHiddenObject(Shared<QM_Common::HiddenObjects> hiddenObject);
  void OnBagProcessStarted();
  void OnBagProcessCompleted();
  void Check(engine::Report& report) const;

  void OnCreated() override;
  void OnDestroyed() override;

  FIELDS(BaseLevelManager, HiddenObjectBagManager, mainCamera, BagSlotUI, initialPosition, HiddenObjects,
         HiddenObjectItemPrefab, IsAllCollected)
  OPTIONAL(BaseLevelManager, mainCamera)
  OPERATIONS(AddAllHiddenObjectToUI, AddHiddenObjectToUI, RemoveHiddenObjectFromUI, RemoveAllHiddenObjectFromUI)

 private:
  void OnBeginDrag(Ref<HiddenObjectItem> item);
  void OnDrag(Ref<HiddenObjectItem> item, engine::Vector2 finger);
  void OnEndDrag(Ref<HiddenObjectItem> item);
  void OnDropped(Ref<HiddenObjectItem> item);
};

}  // namespace QM_Common
