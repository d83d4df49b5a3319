/*
 * Runs one slot of the bar: it turns pointer events into holds, clicks and drags, and keeps the
 * queue of pieces that the slot can give out. During a drag the front piece is handed to the
 * InventoryManager, which moves it and takes it back. A piece that starts a step goes from
 * InventoryItemQueue to inUse, and OnAnimationProcessCompleted takes it from there when the step
 * has ended. InventoryObject and InventoryManager are used unchecked, so both must be set before
 * pointer events arrive.
 */
#include "level/bag/InventorySlot.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Text.h"
#include "level/BaseLevelManager.h"
#include "level/FitPicture.h"
#include "level/bag/InventoryItem.h"
#include "level/bag/InventoryManager.h"
#include "level/views/InnerPanelManager.h"

COMPONENT(QM_Common::InventorySlot)

namespace QM_Common {

void InventorySlot::SetInventoryImage() {
  // The scene may leave this picture out; the one on the slot's own object then stands in, which
  // SetImageRaycast relies on.
  if (!InventorySlotImage) InventorySlotImage = Owner().Get<engine::Picture>();
  InventoryObjectImage->Show(InventoryObject->Sprite);
  // CurrentSlotIndex must be up to date before this call, as -1 chooses the size for a slot
  // outside the bar.
  ShowSize(CurrentSlotIndex == -1 ? madeSize : barSize);
}
void InventorySlot::ShowSize(float side) {
  // A side of 0 means no visible picture, which OnDragged asks for when the only piece is out of
  // the slot.
  if (side == 0)
    InventoryObjectImage->Owner().SetSize({});
  else
    FitPicture(*InventoryObjectImage, side);
}
void InventorySlot::SetSlotPosition(Ref<Object> pos, bool isLocal) { PutInto(Owner(), *pos, isLocal); }
void InventorySlot::ShowInventorySlot() { Owner().Activate(true); }
void InventorySlot::HideInventorySlot() { Owner().Activate(false); }
void InventorySlot::SetScaleSpriteOnMove() {
  ShowInventorySlot();
  OnInventoryItemAddedBackToSlot();
}
void InventorySlot::OnInventoryItemAddedBackToSlot() {
  ShowSize(barSize);
  Owner().SetLocalPosition({});
}

void InventorySlot::OnInventoryItemAddedToSlot(Ref<InventoryItem> item) {
  SetScaleSpriteOnMove();
  AddInventoryItemToQueue(item);
  SetImageRaycast(true);
  IsDroppedOnDropArea = false;
  InventoryObject->OnInventoryItemAddedToSlot.Raise();
}
void InventorySlot::AddInventoryItemToQueue(Ref<InventoryItem> item) {
  if (!IsHeld(item)) InventoryItemQueue.push_back(item);
  ++CurrentCount;
  SetInventorySlotCountText();
}
// Looks in the queue alone, so a piece that a running step is using does not count as held.
bool InventorySlot::IsHeld(const Ref<InventoryItem>& item) const {
  return std::find(InventoryItemQueue.begin(), InventoryItemQueue.end(), item) != InventoryItemQueue.end();
}
void InventorySlot::SetInventorySlotCountText() {
  InventoryCountText->Write(engine::ToText(CurrentCount));
  InventoryCountPanel->Activate(CurrentCount > 1);
}
void InventorySlot::ShowInnerPanelIcon() {
  InnerPanelIcon->Activate(InventoryObject->HasInnerPanel && InventoryObject->ShowInnerPanelIcon);
}
void InventorySlot::HideInnerPanelIcon() { InnerPanelIcon->Activate(false); }
void InventorySlot::SetImageRaycast(bool value) {
  InventorySlotImage->SetTouch(value);
  InventoryObjectImage->SetTouch(value);
}

void InventorySlot::OnPressed(const engine::PointerEvent&) {
  bIsPointerDown = true;
  InventoryObject->OnInventoryItemHeld.Raise(InventoryObject);
}
// A press and release raise OnItemClicked and then OnInventoryItemReleased. If a drag began in
// between, OnDragBegin has already cleared the flag and raised the release.
void InventorySlot::OnReleased(const engine::PointerEvent&) {
  if (!std::exchange(bIsPointerDown, false)) return;  // it became a drag
  InventoryObject->OnItemClicked.Raise(InventoryObject);
  InventoryObject->OnInventoryItemReleased.Raise();
}

void InventorySlot::OnDragBegin(const engine::PointerEvent& event) {
  IsDroppedOnDropArea = false;  // that was an earlier one
  InventoryManager->ScrollRectBeginDrag(event);
  if (!InventoryItemQueue.empty()) InventoryManager->ItemOnBeginDrag(InventoryItemQueue.front());
  if (std::exchange(bIsPointerDown, false)) InventoryObject->OnInventoryItemReleased.Raise();
}
void InventorySlot::OnDragged(const engine::PointerEvent& event) {
  if (InventoryManager->IsScrolling) InventoryManager->ScrollRectDrag(event);
  // While another item still flies back, this one stays in the bar.
  if (InventoryItemQueue.empty() || InventoryItemQueue.front() != InventoryManager->CurrentInventoryItem) return;
  // The slot's pictures take no touches while the piece is out; OnDragEnd turns them on again.
  SetImageRaycast(false);
  // CurrentCount still includes the dragged piece: with 3 the slot keeps a picture for those that
  // stay, with 1 it shows none.
  ShowSize(CurrentCount > 1 ? draggedSize : 0);
  InventoryManager->ItemOnDragged(InventoryItemQueue.front(), event);
}
void InventorySlot::OnDragEnd(const engine::PointerEvent& event) {
  InventoryManager->ScrollRectEndDrag(event);
  if (const Ref<InventoryItem> item = InventoryManager->CurrentInventoryItem;
      item && item->InventorySlot == this && item->Owner().IsSetActive())
    LetGo(event, item->Owner());
  else if ((TakeRefusals() || HasAnswer(event.at)) && InventoryObject->HasInnerPanel)  // it never leaves the bar
    SayWhyItStays();
  else
    InventoryManager->AnswerInBar(*this, event);
  SetImageRaycast(true);
  // OnInventorySlotDropped may already have run for this drag. With pieces A and B, a drop of A
  // leaves B in front, and B was not dragged, so it must not be sent back.
  if (!IsDroppedOnDropArea && !InventoryItemQueue.empty()) InventoryManager->ItemOnEndDrag(InventoryItemQueue.front());
}

void InventorySlot::SayWhyItStays() const {
  BaseLevelManager& level = *InventoryManager->BaseLevelManager;
  level.ShowAlphaText(level.InnerPanelManager->IsDoneWith(InventoryObject->InnerPanelIDToOpen) ? fitsNot
                                                                                               : "QM_Drop_Held");
}

// The step has begun: its item is used. It comes back when the step has ended, if it can be used again.
void InventorySlot::OnInventorySlotDropped() {
  if (InventoryItemQueue.empty()) return;  // the story has just taken it away
  const Ref<InventoryItem> item = InventoryItemQueue.front();
  InventoryItemQueue.pop_front();
  inUse.push_back(item);
  // Tells OnDragEnd and IsTaken that the piece has gone into a step.
  IsDroppedOnDropArea = true;
  --CurrentCount;
  SetInventorySlotCountText();
  ShowSize(barSize);
  InventoryManager->OnInventoryItemDropped(this, item);
}
void InventorySlot::OnAnimationProcessCompleted() {
  IsDroppedOnDropArea = false;
  if (inUse.empty()) return;
  // Steps are taken to end in the order they began, so the oldest piece in use is the one that has
  // finished.
  const Ref<InventoryItem> item = inUse.front();
  inUse.pop_front();
  const auto& piece = item->InventoryObjectCollectable;
  // A piece with 0 uses left, or with the default of -1, raises nothing here.
  if (piece->ObjectLifeTime >= 1) piece->OnCollectableUsed.Raise(piece);
}

}  // namespace QM_Common
