#pragma once
#include "engine/Component.h"
#include "level/bag/InventoryObjects.h"

namespace QM_Common {

// The bar at the left edge: a column of places, the newest kind on top. Items are dragged out of it onto things.
class InventoryManager : public engine::Component {
 public:
  Ref<engine::Camera> mainCamera;
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  List<Ref<Object>> InventoryUI;  // the places, the first on top
  List<Ref<InventorySlot>> InventorySlots;
  List<Ref<InventoryItem>> InventoryItems;
  Ref<Object> slotTemplate, itemTemplate;
  Ref<engine::ScrollView> scrollView;
  Ref<Object> initialPosition;  // where slots and items are parked
  float InventoryMoveAnimationSpeed = 0.5f;
  bool IsScrolling = false, IsDragging = false;
  Ref<InventoryItem> CurrentInventoryItem;
  Ref<Object> InventoryPanel;
  Ref<Object> arrowUp, arrowDown;  // at the edges beyond which there is more

  Ref<InventorySlot> InstantiateInventorySlot(Shared<InventoryObjects> inventoryObject);
  Ref<InventoryItem> InstantiateInventoryItem(Shared<InventoryObjectCollectable> inventoryObjectCollectable,
                                              Ref<InventorySlot> inventorySlot);
  void SetInventorySlotInUI(Ref<InventorySlot> inventorySlot, bool CanMove);
  void MoveInventoryItemToSlot(Ref<InventoryItem> inventoryItem);
  void AddInventoryItemToSlot(Ref<InventoryItem> inventoryItem);
  void OnInventoryItemRemoved(Ref<InventorySlot> inventorySlot, Ref<InventoryItem> inventoryItem, bool CanMove);
  void LoadInventoryManagerSavedData(Ref<InventorySlot> inventorySlot);
  void HideInventoryUI();
  void ShowInventoryUI();
  int GetTotalInventoryUI() const { return InventoryUI.Count() - 1; }
  void ScrollTo(int index);  // if that place isn't wholly in view
  void ShowArrows();
  void Glide(float speed);  // canvas units a second, down to what lies below

  void ItemOnBeginDrag(Ref<InventoryItem> inventoryItem);
  void ItemOnDragged(Ref<InventoryItem> inventoryItem, const engine::PointerEvent& event);
  void ItemOnEndDrag(Ref<InventoryItem> inventoryItem);
  void AnswerInBar(const InventorySlot& slot, const engine::PointerEvent& event);
  void OnInventoryItemDropped(Ref<InventorySlot> inventorySlot, Ref<InventoryItem> inventoryItem);
  void ScrollRectBeginDrag(const engine::PointerEvent& event);
  void ScrollRectDrag(const engine::PointerEvent& event);
  void ScrollRectEndDrag(const engine::PointerEvent& event);

  void OnFirstFrame() override;
  void Check(engine::Report& report) const;

  FIELDS(mainCamera, BaseLevelManager, InventoryUI, slotTemplate, itemTemplate, scrollView, initialPosition,
         InventoryMoveAnimationSpeed, InventoryPanel, arrowUp, arrowDown)
  OPTIONAL(mainCamera, BaseLevelManager, slotTemplate, itemTemplate)  // templates: the parts of those names
  OPERATIONS(HideInventoryUI, ShowInventoryUI, ShowArrows, Glide)

 private:
  void MoveSlotsDown();
  void SetSlotsDown();
  void MoveSlotsUp(Ref<InventorySlot> inventorySlot, bool OnRemoved);
  void SetSlotsUp(Ref<InventorySlot> inventorySlot);
  void ParkSlot(Ref<InventorySlot> inventorySlot);
  Ref<InventorySlot> SlotAt(int index) const;
  void Settle(const Ref<InventorySlot>& slot, int index);  // at once
  void Move(const Ref<InventorySlot>& slot, int index);    // it glides there
  void AddPlaceIfFull();
  void RemoveSparePlaces();
  void Grow(int places);
  void ForgetDrag();
  void Slide(float x);

  int added = 0;  // places that the scene doesn't have
};

}  // namespace QM_Common
