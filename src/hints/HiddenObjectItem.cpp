/*
 * Lets things be dragged, out of a sliding bag or from a loose place, onto areas that play a step
 * when the right thing lands. A drag switches off the touch of the dragged picture, the area below
 * takes the drop, and the end of the drag then asks a flag whether the thing was taken. The drop
 * therefore has to arrive before the end of the drag. The bag keeps its own open state and trades
 * places with the inventory bar.
 */
#include "hints/HiddenObjectItem.h"

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Tween.h"
#include "hints/Hosts.h"
#include "level/BaseLevelManager.h"
#include "level/Drag.h"
#include "level/FitPicture.h"
#include "level/InventoryManager.h"
#include "level/SceneParts.h"

COMPONENT(QM_Common::HiddenObjectItem)
COMPONENT(QM_Common::HiddenObjectBagManager)
COMPONENT(QM_Common::HiddenObjectItemPlayAnimation)
COMPONENT(QM_Common::HiddenObjectItemDrag)
COMPONENT(QM_Common::HiddenObjectItemDropArea)

namespace QM_Common {

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {
constexpr int bagSize = 100, draggedSize = 150;
constexpr float touchSize = 150;  // also of a small picture
constexpr engine::Vector2 openAt{0, 50}, closedAt{-200, 50};
constexpr float slideSeconds = 0.5f, homeSeconds = 0.25f;
}  // namespace

// A thing in the bag

void HiddenObjectItem::SetHiddenObjectImage() {
  if (!HiddenObjectImage) HiddenObjectImage = Owner().Get<engine::Picture>();
  HiddenObjectImage->Show(HiddenObject->Sprite);
  // The touch margin is worked out from the picture's size, so the fitting has to come first.
  ScaleSprite(bagSize);
  SetRayCastSize();
}
void HiddenObjectItem::ScaleSprite(int val) { FitPicture(*HiddenObjectImage, static_cast<float>(val)); }
void HiddenObjectItem::SetRayCastSize() {
  // A picture of 100 by 60 gets margins of -25 and -45, which widen its touch area to 150 by 150;
  // one that is 200 wide gets +25 and is narrowed.
  HiddenObjectImage->SetTouchMargin((HiddenObjectImage->Owner().Size() - engine::Vector2(touchSize, touchSize)) * 0.5f);
}
void HiddenObjectItem::SetHiddenObjectItemPosition(Ref<Object> pos, bool isLocal) {
  Owner().SetParent(pos.Get(), isLocal);
}
void HiddenObjectItem::ShowHiddenObjectItem() { Owner().Activate(true); }
void HiddenObjectItem::HideHiddenObjectItem() { Owner().Activate(false); }
// Undoes what a drag has left behind: the dropped mark, the dragged size, the place and the scale.
// With the mark still set, OnDragEnd would stay silent the next time.
void HiddenObjectItem::HiddenObjectItemAddedToUI() {
  IsDroppedOnDropArea = false;
  ShowHiddenObjectItem();
  ScaleSprite(bagSize);
  Owner().SetLocalPosition({});
  Owner().SetLocalScale(1);
  SetRayCastSize();
}
void HiddenObjectItem::HiddenObjectItemRemovedFromUI() { HideHiddenObjectItem(); }
void HiddenObjectItem::SetHiddenObjectImageRaycast(bool value) { HiddenObjectImage->SetTouch(value); }
void HiddenObjectItem::OnHiddenObjectItemDropped() {
  IsDroppedOnDropArea = true;
  SetHiddenObjectImageRaycast(true);  // the end of the drag no longer reaches it
  HideHiddenObjectItem();
  OnHiddenObjectDropped.Raise(this);
}

void HiddenObjectItem::OnClick(const engine::PointerEvent&) { HiddenObject->OnClicked.Raise(HiddenObject); }
// A drag counts as a click too, so listeners of OnClicked hear of the thing either way.
void HiddenObjectItem::OnDragBegin(const engine::PointerEvent&) {
  OnHiddenObjectBeginDrag.Raise(this);
  HiddenObject->OnClicked.Raise(HiddenObject);
}
void HiddenObjectItem::OnDragged(const engine::PointerEvent& event) {
  SetHiddenObjectImageRaycast(false);  // so that what lies below gets the drop
  ScaleSprite(draggedSize);
  OnHiddenObjectDragged.Raise(this, event.at);
}
void HiddenObjectItem::OnDragEnd(const engine::PointerEvent&) {
  SetHiddenObjectImageRaycast(true);
  if (!IsDroppedOnDropArea) OnHiddenObjectEndDrag.Raise(this);
}

// The bag

void HiddenObjectBagManager::OnFirstFrame() { Bind(this, OpenCloseBagButton, &HiddenObjectBagManager::OpenCloseBag); }
void HiddenObjectBagManager::OpenCloseBag() {
  if (!CanOpenClose) {
    if (auto* level = engine::Scenes::Find<BaseLevelManager>())
      level->ShowAlphaText(level->FolderName == ZARN_QOX::QM7 ? "QM_Common_Bag_2" : "QM_Common_Bag");
    return;
  }
  if (!IsDragging) Slide(!IsOpen);
}
// The bar makes room for the bag.
void HiddenObjectBagManager::Slide(bool open) {
  if (open)
    ShowOpenBag();
  else
    ShowCloseBag();
  if (!InventoryManager) return;
  if (open)
    InventoryManager->HideInventoryUI();
  else
    InventoryManager->ShowInventoryUI();
}
// These two move the panel alone; the bar follows when Slide calls them.
void HiddenObjectBagManager::ShowOpenBag() { MovePanel(true); }
void HiddenObjectBagManager::ShowCloseBag() { MovePanel(false); }
void HiddenObjectBagManager::MovePanel(bool open) {
  // The button is dead during the slide, and IsOpen changes when the slide has ended, so a second
  // tap cannot start the opposite slide halfway.
  OpenCloseBagButton->SetClickable(false);
  OnBagProcessStarted.Raise();
  Tweens::MoveAnchored(*HiddenObjectInventoryPanel, open ? openAt : closedAt, slideSeconds)
      .With(Ease::InFlash)
      .Then(this, [this, open] {
        IsOpen = open;
        OpenCloseBagButton->SetClickable(true);
        OnBagProcessCompleted.Raise();
      });
}
void HiddenObjectBagManager::OnHiddenPageProcessStarted() {
  CanOpenClose = true;
  if (!IsOpen) Slide(true);
}
// Slide does not ask for CanOpenClose, so an open bag still closes after the flag has been
// cleared.
void HiddenObjectBagManager::OnHiddenBagProcessCompleted() {
  CanOpenClose = false;
  if (IsOpen) Slide(false);
}

// Where things belong

void HiddenObjectItemPlayAnimation::OnDrop(const engine::PointerEvent& event) {
  const Ref<HiddenObjectItem> item = event.dragged ? event.dragged->Get<HiddenObjectItem>() : nullptr;
  if (!item) return;
  // A thing that fits no step is left as it was; its own OnDragEnd then reports that it was not
  // taken.
  if (const auto step = Steps::ForItem(Animations, item->HiddenObject->UniqueID))
    StartStep(step, {.usesItem = [item] { item->OnHiddenObjectItemDropped(); }});
}

// A loose thing and its area

void HiddenObjectItemDrag::OnDragged(const engine::PointerEvent& event) {
  if (!CanDrag) return;
  HiddenObjectItemImage->SetTouch(false);
  if (const engine::Camera* camera = HiddenGameCamera ? HiddenGameCamera.Get() : engine::Camera::Of(Owner()))
    HangAbove(Owner(), *camera, event.at);
}
void HiddenObjectItemDrag::OnDragEnd(const engine::PointerEvent&) {
  HiddenObjectItemImage->SetTouch(true);
  if (!IsDropped && CanDrag)
    Tweens::Move(Owner(), HiddenObjectItemInitialPosition->Position(), homeSeconds).With(Ease::InFlash);
}
void HiddenObjectItemDrag::OnDropped() {
  IsDropped = true;
  Owner().Activate(false);
}

void HiddenObjectItemDropArea::OnDrop(const engine::PointerEvent& event) {
  // The member HiddenObjectItemDrag hides the type of that name in this class, so the type is
  // written with its namespace.
  const Ref<QM_Common::HiddenObjectItemDrag> thing =
      event.dragged ? event.dragged->Get<QM_Common::HiddenObjectItemDrag>() : nullptr;
  if (!thing) return;
  // Steps that are done or take no drop are passed over in silence. A wrong thing raises
  // OnDroppedWrong from inside the choice, and with no step chosen it is not marked as dropped.
  const auto step = Steps::Choose(Animations, [&](const AnimationType& s) {
    if (!s.CanDragDrop || s.IsDone) return false;
    if (thing != HiddenObjectItemDrag) s.OnDroppedWrong.Raise();
    return thing == HiddenObjectItemDrag;
  });
  if (!step) return;
  thing->OnDropped();
  StartStep(step);
}

}  // namespace QM_Common
