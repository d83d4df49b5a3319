// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/HiddenObjectItem.h"

#include "engine/Class.h"

COMPONENT(QM_Common::HiddenObjectItem)
COMPONENT(QM_Common::HiddenObjectBagManager)
COMPONENT(QM_Common::HiddenObjectItemPlayAnimation)
COMPONENT(QM_Common::HiddenObjectItemDrag)
COMPONENT(QM_Common::HiddenObjectItemDropArea)

namespace QM_Common {

void HiddenObjectItem::SetHiddenObjectImage() {}
void HiddenObjectItem::ScaleSprite(int /*val*/) {}
void HiddenObjectItem::SetRayCastSize() {}
void HiddenObjectItem::SetHiddenObjectItemPosition(Ref<Object> /*pos*/, bool /*isLocal*/) {}
void HiddenObjectItem::ShowHiddenObjectItem() {}
void HiddenObjectItem::HideHiddenObjectItem() {}
void HiddenObjectItem::HiddenObjectItemAddedToUI() {}
void HiddenObjectItem::HiddenObjectItemRemovedFromUI() {}
void HiddenObjectItem::SetHiddenObjectImageRaycast(bool /*value*/) {}
void HiddenObjectItem::OnHiddenObjectItemDropped() {}
void HiddenObjectItem::OnClick(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItem::OnDragBegin(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItem::OnDragged(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItem::OnDragEnd(const engine::PointerEvent& /*event*/) {}
void HiddenObjectBagManager::OpenCloseBag() {}
void HiddenObjectBagManager::ShowOpenBag() {}
void HiddenObjectBagManager::ShowCloseBag() {}
void HiddenObjectBagManager::OnHiddenPageProcessStarted() {}
void HiddenObjectBagManager::OnHiddenBagProcessCompleted() {}
void HiddenObjectBagManager::OnFirstFrame() {}
void HiddenObjectItemPlayAnimation::PlayAnimation(int /*animationTypeIndex*/) {}
void HiddenObjectItemPlayAnimation::SetAnimationEndState(int /*animationTypeIndex*/) {}
void HiddenObjectItemPlayAnimation::OnClick(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemPlayAnimation::OnDrop(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemDrag::OnDragBegin(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemDrag::OnDragged(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemDrag::OnDragEnd(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemDropArea::PlayAnimation(int /*animationTypeIndex*/) {}
void HiddenObjectItemDropArea::SetAnimationEndState(int /*animationTypeIndex*/) {}
void HiddenObjectItemDropArea::OnClick(const engine::PointerEvent& /*event*/) {}
void HiddenObjectItemDropArea::OnDrop(const engine::PointerEvent& /*event*/) {}

}  // namespace QM_Common
