/*
 * Builds a draggable item for each hidden object, puts it into its bag slot and moves it with the
 * finger. A drag begins only if the bag is at rest and no other item is under way; it ends either
 * in a drop or in a glide back to the slot. CurrentHiddenItem marks the item under way, and
 * IsDragging is mirrored in the bag manager, so both copies must change together.
 */
#include "level/hunts/BaseHiddenObjectManager.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "level/BaseLevelManager.h"
#include "level/SceneFacts.h"
#include "level/hunts/HiddenObjectBagManager.h"
#include "level/hunts/HiddenObjectItem.h"

COMPONENT(QM_Common::BaseHiddenObjectManager)

namespace QM_Common {

void BaseHiddenObjectManager::OnCreated() {
  FindLevel(BaseLevelManager);
  for (int i = 0; i < HiddenObjects.Count(); ++i) {
    const Shared<QM_Common::HiddenObjects> thing = HiddenObjects.Share(i);
    Object& made = Object::Copy(*HiddenObjectItemPrefab, initialPosition.Get());
    made.SetName(thing->Name);
    auto* item = made.Get<HiddenObjectItem>();
    // Item and data refer to each other from here on; AddHiddenObjectToUI later reads the slot
    // number through this link.
    item->HiddenObject = thing;
    thing->HiddenObjectItem = item;
    item->SetHiddenObjectImage();
    item->OnHiddenObjectBeginDrag.Add(this, &BaseHiddenObjectManager::OnBeginDrag);
    item->OnHiddenObjectDragged.Add(this, &BaseHiddenObjectManager::OnDrag);
    item->OnHiddenObjectEndDrag.Add(this, &BaseHiddenObjectManager::OnEndDrag);
    item->OnHiddenObjectDropped.Add(this, &BaseHiddenObjectManager::OnDropped);
    thing->OnClicked.Add(this, &BaseHiddenObjectManager::OnClickHiddenObject);
    item->HideHiddenObjectItem();
    // Has to come before AddHiddenObjectToUI, which ignores an index that is not yet in this list.
    HiddenObjectItems.Add(item);
    if (IsAllCollected) AddHiddenObjectToUI(i);
  }
  HiddenObjectBagManager->OnBagProcessStarted.Add(this, &BaseHiddenObjectManager::OnBagProcessStarted);
  HiddenObjectBagManager->OnBagProcessCompleted.Add(this, &BaseHiddenObjectManager::OnBagProcessCompleted);
}
void BaseHiddenObjectManager::OnDestroyed() {
  // The bag manager may be gone already when this object is destroyed.
  if (!HiddenObjectBagManager) return;
  HiddenObjectBagManager->OnBagProcessStarted.Remove(this);
  HiddenObjectBagManager->OnBagProcessCompleted.Remove(this);
}

void BaseHiddenObjectManager::AddAllHiddenObjectToUI() {
  for (int i = 0; i < HiddenObjectItems.Count(); ++i) AddHiddenObjectToUI(i);
}
void BaseHiddenObjectManager::AddHiddenObjectToUI(int index) {
  if (!HiddenObjectItems.IsIndex(index)) return;
  HiddenObjectItem& item = *HiddenObjectItems[index];
  const int slot = item.HiddenObject->SlotIndex;
  // Things without a valid slot stay out of the bag. With three slots, 0 to 2 are accepted, while
  // 3 and the default -1 are ignored.
  if (!BagSlotUI.IsIndex(slot)) return;
  // OnEndDrag uses this number to find the way back.
  item.CurrentSlotIndex = slot;
  item.SetHiddenObjectItemPosition(BagSlotUI[slot], false);
  item.HiddenObjectItemAddedToUI();
}
void BaseHiddenObjectManager::RemoveHiddenObjectFromUI(int index) {
  if (HiddenObjectItems.IsIndex(index)) HiddenObjectItems[index]->HiddenObjectItemRemovedFromUI();
}
void BaseHiddenObjectManager::RemoveAllHiddenObjectFromUI() {
  for (const auto& item : HiddenObjectItems) item->HiddenObjectItemRemovedFromUI();
}
void BaseHiddenObjectManager::OnClickHiddenObject(Shared<QM_Common::HiddenObjects> hiddenObject) {
  BaseLevelManager->ShowAlphaText(hiddenObject->LocalizationText);
}

// Nothing is dragged while the bag slides.
void BaseHiddenObjectManager::OnBagProcessStarted() {
  // Blocks drags in the handlers as well, so one that was already running stops following the
  // finger.
  CanDrag = false;
  for (const auto& item : HiddenObjectItems) item->SetHiddenObjectImageRaycast(false);
}
void BaseHiddenObjectManager::OnBagProcessCompleted() {
  CanDrag = true;
  for (const auto& item : HiddenObjectItems) item->SetHiddenObjectImageRaycast(true);
}

// Dragging

void BaseHiddenObjectManager::OnBeginDrag(Ref<HiddenObjectItem> item) {
  if (!CanDrag || IsDragging) return;
  // Another one is still on its way back.
  if (CurrentHiddenItem && CurrentHiddenItem != item) return item->SetHiddenObjectImageRaycast(true);
  // An item caught on its way back must stop gliding, or the movement would compete with the
  // finger.
  engine::Tweens::KillAll(item->Owner());
  IsDragging = HiddenObjectBagManager->IsDragging = true;
  CurrentHiddenItem = item;
  item->SetHiddenObjectItemPosition(initialPosition, true);
}
void BaseHiddenObjectManager::OnDrag(Ref<HiddenObjectItem> item, engine::Vector2 finger) {
  // Moves of an item that was refused in OnBeginDrag are ignored here.
  if (!CanDrag || item != CurrentHiddenItem) return;
  item->SetHiddenObjectItemPosition(initialPosition, true);
  // Prefers the assigned camera and falls back on the one found for the item; with neither, the
  // item isn't moved to the finger.
  if (const engine::Camera* camera = mainCamera ? mainCamera.Get() : engine::Camera::Of(item->Owner()))
    Dragged::HangAbove(item->Owner(), *camera, finger);
}
void BaseHiddenObjectManager::OnEndDrag(Ref<HiddenObjectItem> item) {
  // The end of a refused drag must not clear the flags of the item that is really being dragged.
  if (item == CurrentHiddenItem) IsDragging = HiddenObjectBagManager->IsDragging = false;
  // Expects an item that AddHiddenObjectToUI has placed, as only then does CurrentSlotIndex name a
  // slot.
  const Ref<Object> slot = BagSlotUI[item->CurrentSlotIndex];
  engine::Tweens::Move(item->Owner(), slot->Position(), 0.25f)
      .With(engine::Ease::InFlash)
      .Then(this, [this, item, slot] {
        item->SetHiddenObjectItemPosition(slot, false);
        item->HiddenObjectItemAddedToUI();
        // Cleared on arrival and not on release, so for the quarter second of the glide no other
        // item can be picked up.
        if (item == CurrentHiddenItem) CurrentHiddenItem = nullptr;
      });
}
// A dropped item doesn't return to its slot, so the next one can be dragged at once.
void BaseHiddenObjectManager::OnDropped(Ref<HiddenObjectItem> item) {
  IsDragging = HiddenObjectBagManager->IsDragging = false;
  if (item == CurrentHiddenItem) CurrentHiddenItem = nullptr;
}

// Rules for scenes

void BaseHiddenObjectManager::Check(engine::Report& report) const {
  // Reports every entry without a text, because OnClickHiddenObject shows that text as it is.
  for (int i = 0; i < HiddenObjects.Count(); ++i)
    if (HiddenObjects[i].LocalizationText.empty())
      report.Problem(SceneFacts::Item("HiddenObjects", i) + ".LocalizationText",
                     "who touches it sees an empty caption");
}

}  // namespace QM_Common
