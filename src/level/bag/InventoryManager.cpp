/*
 * Runs the inventory bar: it makes slots and items, keeps the slots in order, and carries items in
 * and out. InventoryUI holds the places from the top down, and a slot's CurrentSlotIndex says
 * which one it has, with -1 for none. New slots enter at place 0 and push the others down; when
 * one empties, those below move up and it is parked. A drag is described by IsDragging,
 * IsScrolling and CurrentInventoryItem, which the drag methods share and ForgetDrag clears.
 */
#include "level/bag/InventoryManager.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Report.h"
#include "engine/ScrollView.h"
#include "engine/Tween.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryItem.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"

COMPONENT(QM_Common::InventoryManager)

namespace QM_Common {

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {
constexpr float slotSeconds = 0.25f;
constexpr float leavesBarAfter = 2;  // world units to the right of its slot
}  // namespace

void InventoryManager::OnFirstFrame() {
  // A camera set beforehand is kept.
  if (!mainCamera) mainCamera = engine::Camera::Main();
  FindLevel(BaseLevelManager);
}

// Making

Ref<InventorySlot> InventoryManager::InstantiateInventorySlot(Shared<InventoryObjects> kind) {
  // The template of the scene comes first; without one the copy is made by name. The slot starts
  // hidden below initialPosition, outside the bar.
  Object& made = slotTemplate ? Object::Copy(*slotTemplate, initialPosition.Get())
                              : Object::Copy("inventory-slot", initialPosition.Get());
  made.SetName(kind->Name);
  auto* slot = made.Get<InventorySlot>();
  slot->InventoryObject = kind;
  slot->InventoryManager = this;
  slot->SetInventoryImage();
  slot->HideInventorySlot();
  InventorySlots.Add(slot);
  return slot;
}

Ref<InventoryItem> InventoryManager::InstantiateInventoryItem(Shared<InventoryObjectCollectable> piece,
                                                              Ref<InventorySlot> slot) {
  Object& made = itemTemplate ? Object::Copy(*itemTemplate, initialPosition.Get())
                              : Object::Copy("inventory-item", initialPosition.Get());
  made.SetName(piece->Name);
  auto* item = made.Get<InventoryItem>();
  item->InventorySlot = slot;
  // Has to be set before SetInventoryImage, which reads the sprite from it.
  item->InventoryObjectCollectable = piece;
  item->InventoryManager = this;
  item->SetInventoryImage();
  item->HideInventoryItem();
  InventoryItems.Add(item);
  return item;
}

// Places

Ref<InventorySlot> InventoryManager::SlotAt(int index) const {
  // Places do not know their slots, so the slots are searched. An empty result means that the
  // place is free.
  for (const auto& slot : InventorySlots)
    if (slot->CurrentSlotIndex == index) return slot;
  return {};
}

void InventoryManager::ScrollTo(int index) { scrollView->Reveal(*InventoryUI[index]); }

// Puts a slot into its place at once. Move ends here too, so both ways leave a slot in the same
// state.
void InventoryManager::Settle(const Ref<InventorySlot>& slot, int index) {
  slot->CurrentSlotIndex = index;
  slot->SetSlotPosition(InventoryUI[index], false);
  slot->SetScaleSpriteOnMove();
  slot->ShowInnerPanelIcon();
}

void InventoryManager::Move(const Ref<InventorySlot>& slot, int index) {
  slot->HideInnerPanelIcon();
  slot->CurrentSlotIndex = index;  // whoever comes next finds it there already
  // An older flight would end at the wrong place, so it is stopped before the new one starts.
  Tweens::KillAll(slot->Owner());
  // The end reads the index from the slot again instead of using the one it started with, and does
  // nothing if the slot was parked meanwhile.
  Tweens::Move(slot->Owner(), InventoryUI[index]->Position(), slotSeconds).With(Ease::InFlash).Then(this, [this, slot] {
    if (slot->CurrentSlotIndex != -1) Settle(slot, slot->CurrentSlotIndex);
  });
}

// A bar whose last place is taken grows by one below.
void InventoryManager::AddPlaceIfFull() {
  const int last = InventoryUI.Count() - 1;
  if (!SlotAt(last)) return;
  // The copy brings along whatever lies in the first place, so its children are destroyed.
  Object& place = Object::Copy(*InventoryUI[0], InventoryUI[0]->Parent());
  for (const Ref<Object>& child : place.Children())
    if (child) child->Destroy();
  // Continues the last step: with places at y -200 and -300 the new one lies at -300 * 2 + 200 =
  // -400.
  place.SetLocalPosition(InventoryUI[last]->LocalPosition() * 2 - InventoryUI[last - 1]->LocalPosition());
  InventoryUI.Add(place);
  Grow(1);
}

// It shrinks again with what it holds: nobody scrolls what can be seen whole.
void InventoryManager::RemoveSparePlaces() {
  // Works from the bottom and stops at the first taken place, or when the places that were added
  // are gone. With five places and two added, and slots down to index 3, it removes 6 and 5 and
  // keeps 4.
  for (int last = InventoryUI.Count() - 1; added > 0 && !SlotAt(last); --last) {
    InventoryUI[last]->Destroy();
    InventoryUI.RemoveAt(last);
    Grow(-1);
  }
}

void InventoryManager::Grow(int places) {
  added += places;
  // The distance of the first two places is the height of one: 0 and -90 give 90, so the content
  // grows by 90 for 1 and shrinks by 90 for -1.
  const float height = InventoryUI[0]->LocalPosition().y - InventoryUI[1]->LocalPosition().y;
  Object& content = scrollView->Content();
  content.SetSize({content.Size().x, content.Size().y + height * static_cast<float>(places)});
  ShowArrows();
}

void InventoryManager::ShowArrows() {
  constexpr float gap = 8;  // canvas units between the edge and a thing: so far nothing of it is hidden
  // Position 1 is the top. Content of 600 in a window of 400 hides 200: at 1 all of it is below
  // and just the lower arrow shows, at 0.5 there are 100 on both sides and both show. Content that
  // fits gives no positive value, so neither does.
  const float hidden = scrollView->ContentBox().size.y - scrollView->WindowBox().size.y,
              below = hidden * scrollView->NormalisedPosition().y;
  arrowUp->Activate(hidden - below > gap);
  arrowDown->Activate(below > gap);
}
void InventoryManager::Glide(float speed) {
  scrollView->SetVelocity({0, speed});
  BaseLevelManager->HideHintGameObject();
}

void InventoryManager::MoveSlotsDown() {
  AddPlaceIfFull();
  // From the bottom up, so that the next place is already free. From the top down, a moved slot
  // would be found again at its new index and pushed on. With slots at 0 and 1, the second goes to
  // 2 first, then the first to 1.
  for (int i = InventoryUI.Count() - 2; i >= 0; --i)
    if (const auto slot = SlotAt(i)) Move(slot, i + 1);
}
// The same shift without flight, for loading and for callers that want no movement.
void InventoryManager::SetSlotsDown() {
  AddPlaceIfFull();
  for (int i = InventoryUI.Count() - 2; i >= 0; --i)
    if (const auto slot = SlotAt(i)) Settle(slot, i + 1);
}

void InventoryManager::MoveSlotsUp(Ref<InventorySlot> leaving, bool OnRemoved) {
  scrollView->SetVerticalPosition(1);
  // From the top down this time, as the gap opens above. The leaving slot keeps its index during
  // the loop and shares it with the one that follows, so ParkSlot must come afterwards.
  for (int i = leaving->CurrentSlotIndex + 1; i < InventoryUI.Count(); ++i)
    if (const auto slot = SlotAt(i)) {
      slot->SetSlotPosition(scrollView->Content(), true);
      Move(slot, i - 1);
    }
  if (OnRemoved) BaseLevelManager->InventoryObjectManager->OnInventoryItemRemovedFromSlot();
}
void InventoryManager::SetSlotsUp(Ref<InventorySlot> leaving) {
  scrollView->SetVerticalPosition(1);
  for (int i = leaving->CurrentSlotIndex + 1; i < InventoryUI.Count(); ++i)
    if (const auto slot = SlotAt(i)) Settle(slot, i - 1);
  // Told without condition here, while MoveSlotsUp leaves it to its caller.
  BaseLevelManager->InventoryObjectManager->OnInventoryItemRemovedFromSlot();
}

void InventoryManager::ParkSlot(Ref<InventorySlot> slot) {
  // A flight still under way would otherwise go on moving the parked slot.
  Tweens::KillAll(slot->Owner());
  slot->SetSlotPosition(initialPosition, false);
  slot->HideInventorySlot();
  // Must come before RemoveSparePlaces, which would take the place for occupied.
  slot->CurrentSlotIndex = -1;
  slot->HideInnerPanelIcon();
  RemoveSparePlaces();
}

void InventoryManager::SetInventorySlotInUI(Ref<InventorySlot> slot, bool CanMove) {
  // A kind that is already in the bar keeps its place and is just scrolled into view.
  if (slot->CurrentSlotIndex != -1) return ScrollTo(slot->CurrentSlotIndex);
  scrollView->SetVerticalPosition(1);
  if (CanMove)
    MoveSlotsDown();
  else
    SetSlotsDown();
  slot->SetSlotPosition(InventoryUI[0], false);
  // Set after the shift; before it, the loop would find this slot at 0 and move it as well.
  slot->CurrentSlotIndex = 0;
  IsDragging = false;
}

void InventoryManager::LoadInventoryManagerSavedData(Ref<InventorySlot> slot) {
  // Each loaded slot goes to the top, so the one loaded last ends up first.
  SetSlotsDown();
  Settle(slot, 0);
  slot->SetInventorySlotCountText();
}

// Items on their way

void InventoryManager::MoveInventoryItemToSlot(Ref<InventoryItem> item) {
  item->ShowInventoryItem();
  item->SetImageRaycast(false);  // a click on what it flies over is meant for that
  // InventoryMoveAnimationSpeed stands where the other flights pass seconds, so a larger value
  // makes a slower flight. The target is read once, at the start.
  Tweens::Move(item->Owner(), item->InventorySlot->Owner().Position(), InventoryMoveAnimationSpeed)
      .With(Ease::InFlash)
      .Then(this, [this, item] {
        const auto& piece = item->InventoryObjectCollectable;
        if (piece->HasEndText) BaseLevelManager->ShowAlphaText(piece->OnendLocalizationText);
        AddInventoryItemToSlot(item);
      });
}
void InventoryManager::AddInventoryItemToSlot(Ref<InventoryItem> item) {
  const Ref<InventorySlot> slot = item->InventorySlot;
  item->OnInventoryItemAddedToSlot();
  slot->ShowInnerPanelIcon();
}

void InventoryManager::OnInventoryItemRemoved(Ref<InventorySlot> slot, Ref<InventoryItem> item, bool CanMove) {
  // Count, queue and text are brought up to date before the dropped event is raised, so its
  // listeners see the new state.
  --slot->CurrentCount;
  std::erase(slot->InventoryItemQueue, item);
  slot->SetInventorySlotCountText();
  slot->OnInventoryItemAddedBackToSlot();
  item->HideInventoryItem();
  if (item == CurrentInventoryItem) ForgetDrag();  // a hidden slot does not hear its drag end
  item->OnInventoryItemDropped();
  // With pieces left the slot stays. On this path and on both below, InventoryObjectManager is
  // told exactly once.
  if (slot->CurrentCount > 0) return BaseLevelManager->InventoryObjectManager->OnInventoryItemRemovedFromSlot();
  if (CanMove)
    MoveSlotsUp(slot, true);
  else
    SetSlotsUp(slot);
  // Comes last, because closing the gap needs the slot's old index.
  ParkSlot(slot);
}

// Dragging out of the bar

void InventoryManager::ScrollRectBeginDrag(const engine::PointerEvent& event) {
  scrollView->OnDragBegin(event);
  IsScrolling = true;
  BaseLevelManager->HideHintGameObject();
}
void InventoryManager::ScrollRectDrag(const engine::PointerEvent& event) { scrollView->OnDragged(event); }
void InventoryManager::ScrollRectEndDrag(const engine::PointerEvent& event) {
  scrollView->OnDragEnd(event);
  IsScrolling = false;
}

void InventoryManager::ItemOnBeginDrag(Ref<InventoryItem> item) {
  // One drag at a time: a second finger changes nothing.
  if (IsDragging) return;
  // Another one is still on its way back.
  if (CurrentInventoryItem && CurrentInventoryItem != item) return item->SetImageRaycast(true);
  IsDragging = true;
  CurrentInventoryItem = item;
  Tweens::KillAll(item->Owner());
  // Taken out of its slot without a visible jump, as true keeps its place in the world.
  item->SetItemPosition(initialPosition, true);
}

void InventoryManager::ItemOnDragged(Ref<InventoryItem> item, const engine::PointerEvent& event) {
  if (item != CurrentInventoryItem) return;
  const Ref<InventorySlot> slot = item->InventorySlot;
  const engine::Vector3 finger = mainCamera->ScreenToWorld(event.at);
  // Decided anew with each movement, so an item can go back into the bar and come out again. With
  // a slot at x -8 the border is -6: a finger at -6.5 scrolls, one at -5.5 pulls the item out.
  // Kinds with an inner panel stay in the bar.
  if (slot->InventoryObject->HasInnerPanel || finger.x < slot->Owner().Position().x + leavesBarAfter) {
    item->AddInventoryItemBackToSlot();
    IsScrolling = true;
    return;
  }
  item->SetItemPosition(initialPosition, true);
  IsScrolling = false;
  // Stops the bar, which might still be gliding from the scroll that came before.
  scrollView->SetVelocity({});
  item->IsDraggingNow(true);
  // Comes after IsDraggingNow, which shows the item and gives it the size for dragging.
  Dragged::HangAbove(item->Owner(), *mainCamera, event.at);
}

void InventoryManager::ItemOnEndDrag(Ref<InventoryItem> item) {
  IsScrolling = false;
  if (item != CurrentInventoryItem) return;
  // Cleared before the flight back, while CurrentInventoryItem stays until it ends. That is how
  // ItemOnBeginDrag knows that another item is still on its way.
  IsDragging = false;
  const auto isBack = [this, item] {
    item->IsDraggingNow(false);
    CurrentInventoryItem = nullptr;
  };
  // A hidden item has no way to fly, so it is put back at once.
  if (!item->Owner().IsSetActive()) return isBack();  // it never left the bar
  Tweens::Move(item->Owner(), item->InventorySlot->Owner().Position(), slotSeconds)
      .With(Ease::InFlash)
      .Then(this, isBack);
}

// Two things are put together in the panel of one of them, not in the bar. It gives way under the finger: what counts
// is how the places lie when it has sprung back.
void InventoryManager::AnswerInBar(const InventorySlot& slot, const engine::PointerEvent& event) {
  constexpr float halfAPlace = 0.7f;
  // A finger still over the slot itself means that the bar moved along with it, so nothing was put
  // onto anything.
  const Object* under = engine::Pointer::TopmostAt(event.at);
  if (!InventoryUI.IsIndex(slot.CurrentSlotIndex) || (under && under->IsBelow(slot.Owner())))
    return;  // it was scrolled
  // The place at rest plus the finger's way in world units. With the place at y 3 and a finger
  // going from 3.2 to 1.4, the target is 1.2; a slot with a panel at y 1 is 0.2 away, within 0.7,
  // and the player is told to look closer.
  const engine::Vector3 target = InventoryUI[slot.CurrentSlotIndex]->Position() + mainCamera->ScreenToWorld(event.at) -
                                 mainCamera->ScreenToWorld(event.pressedAt);
  for (int i = 0; i < InventoryUI.Count(); ++i)
    if (const Ref<InventorySlot> other = SlotAt(i); other && other != &slot && other->InventoryObject->HasInnerPanel &&
                                                    (InventoryUI[i]->Position() - target).Length() < halfAPlace)
      return BaseLevelManager->ShowAlphaText(Dragged::needsLook);
}

void InventoryManager::ForgetDrag() {
  IsScrolling = IsDragging = false;
  CurrentInventoryItem = nullptr;
}

// Leaves the count as it finds it and does not tell InventoryObjectManager, unlike
// OnInventoryItemRemoved. The slot is parked if nothing is left in it.
void InventoryManager::OnInventoryItemDropped(Ref<InventorySlot> slot, Ref<InventoryItem> item) {
  ForgetDrag();
  item->HideInventoryItem();
  item->OnInventoryItemDropped();
  if (slot->CurrentCount > 0) return;
  MoveSlotsUp(slot, false);
  ParkSlot(slot);
}

// The whole bar

void InventoryManager::Slide(float x) {
  // Hints are held back for the half second of the slide and allowed again when it ends.
  BaseLevelManager->SetCanShowHint(false);
  Tweens::MoveAnchored(*InventoryPanel, {x, 0}, 0.5f).With(Ease::InFlash).Then(this, [this] {
    BaseLevelManager->SetCanShowHint(true);
  });
}
// At -200 the panel is out of the way, at 0 it is back.
void InventoryManager::HideInventoryUI() { Slide(-200); }
void InventoryManager::ShowInventoryUI() { Slide(0); }

void InventoryManager::Check(engine::Report& report) const {
  // Grow measures the height between the first two places, and AddPlaceIfFull needs the last two,
  // so one place is too few.
  if (InventoryUI.Count() < 2) report.Problem("InventoryUI", "a bar has two places at least");
}

}  // namespace QM_Common
