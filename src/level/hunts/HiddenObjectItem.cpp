/*
 * Shows a bag thing as a picture and turns the pointer's events into events for listeners. While
 * dragged it is larger and lets touches through, so that a drop area below can receive it. An area
 * that accepts it leads to OnHiddenObjectItemDropped, which sets IsDroppedOnDropArea; OnDragEnd
 * reads that flag and raises OnHiddenObjectEndDrag only for a thing nobody took.
 */
#include "level/hunts/HiddenObjectItem.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "level/FitPicture.h"

COMPONENT(QM_Common::HiddenObjectItem)

namespace QM_Common {

namespace {
constexpr int bagSize = 100, draggedSize = 150;
constexpr float touchSize = 150;  // also of a small picture
}  // namespace

void HiddenObjectItem::SetHiddenObjectImage() {
  if (!HiddenObjectImage) HiddenObjectImage = Owner().Get<engine::Picture>();
  HiddenObjectImage->Show(HiddenObject->Sprite);
  ScaleSprite(bagSize);
  // Follows ScaleSprite, because the margin is worked out from the picture's size.
  SetRayCastSize();
}
void HiddenObjectItem::ScaleSprite(int val) { FitPicture(*HiddenObjectImage, static_cast<float>(val)); }
void HiddenObjectItem::SetRayCastSize() {
  // A picture of 100 by 60 gets margins of -25 and -45: negative ones reach outwards, to 150 by
  // 150.
  HiddenObjectImage->SetTouchMargin((HiddenObjectImage->Owner().Size() - engine::Vector2(touchSize, touchSize)) * 0.5f);
}
void HiddenObjectItem::SetHiddenObjectItemPosition(Ref<Object> pos, bool isLocal) {
  Owner().SetParent(pos.Get(), isLocal);
}
void HiddenObjectItem::ShowHiddenObjectItem() { Owner().Activate(true); }
void HiddenObjectItem::HideHiddenObjectItem() { Owner().Activate(false); }
void HiddenObjectItem::HiddenObjectItemAddedToUI() {
  // Cleared so that an item taken once can be dragged again.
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
void HiddenObjectItem::OnDragBegin(const engine::PointerEvent&) {
  OnHiddenObjectBeginDrag.Raise(this);
  // A drag also counts as a click on the thing.
  HiddenObject->OnClicked.Raise(HiddenObject);
}
void HiddenObjectItem::OnDragged(const engine::PointerEvent& event) {
  SetHiddenObjectImageRaycast(false);  // so that what lies below gets the drop
  ScaleSprite(draggedSize);
  OnHiddenObjectDragged.Raise(this, event.at);
}
void HiddenObjectItem::OnDragEnd(const engine::PointerEvent& event) {
  LetGo(event, Owner());
  SetHiddenObjectImageRaycast(true);
  if (!IsDroppedOnDropArea) OnHiddenObjectEndDrag.Raise(this);
}

}  // namespace QM_Common
