/*
 * Lets the player drag a piece of the kit onto a target with the matching tag. A press lifts the
 * piece above the others and remembers where the finger took hold, holding moves it, and a release
 * either fixes it to the target or sends it back to its start. A piece that lands raises the
 * manager's count and then asks it whether the stage is complete.
 */
#include "levels/901/Dragable.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Object.h"
#include "engine/Sprite.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/901/PuzzleManager1.h"

COMPONENT(QM_Common::QM_Level_901::Dragable)

namespace QM_Common::QM_Level_901 {

namespace {
constexpr int heldOrder = 8, heldChildOrder = 9;
}

void Dragable::OnCreated() {
  if (!col) col = Owner().Get<engine::Collider>();
  if (!spriteRenderer) spriteRenderer = Owner().Get<engine::Sprite>();
  defaultParent = Owner().Parent();
  stPos = Owner().Position();
  startOrder = spriteRenderer->DrawOrder();
  // From here on the start values are real, so Restart may use them.
  isStarted = true;
}

void Dragable::Restart() {
  // The manager can restart pieces that have not been created yet; their start place and order are
  // still unset.
  if (!isStarted) return;
  engine::Tweens::KillAll(Owner());
  isHeld = false;
  spriteRenderer->SetOrder(startOrder);
  col->Switch(true);
  dropCol->Switch(true);
  Owner().SetParent(defaultParent.Get());
  Owner().SetPosition(stPos);
}

Ref<engine::Sprite> Dragable::GetChildChildSprite() const {
  if (Owner().ChildCount() != 1 || Owner().Child(0).ChildCount() != 1) return {};
  return Owner().Child(0).Child(0).Get<engine::Sprite>();
}
void Dragable::SetOrders(int own, int child) {
  spriteRenderer->SetOrder(own);
  if (childSprite) childSprite->SetOrder(child);
}

void Dragable::OnPressed(const engine::PointerEvent&) {
  if (!manager->TakesTouches()) return;
  isHeld = true;
  engine::Tweens::KillAll(Owner());  // it may still fly back
  // Puts back the orders of an interrupted flight first. Otherwise the child's held order, 9,
  // would be read below as its normal one.
  SetOrders(startOrder, childSpriteOredr);
  const engine::Vector3 place = Owner().Position(), finger = manager->GetMouseWorldPosition();
  // The finger's z is 0, so the offset carries the piece's whole z and the depth survives the
  // drag.
  offset = {place.x - finger.x, place.y - finger.y, place.z};
  childSprite = GetChildChildSprite();
  PlaySound(manager->audioManager, 0);
  childSpriteOredr = childSprite ? childSprite->DrawOrder() : 0;
  SetOrders(heldOrder, heldChildOrder);
}

void Dragable::OnHeld(const engine::PointerEvent&) {
  if (isHeld && manager->TakesTouches()) Owner().SetPosition(manager->GetMouseWorldPosition() + offset);
}

void Dragable::OnReleased(const engine::PointerEvent&) {
  // A release counts only after an accepted press, and only once.
  if (!std::exchange(isHeld, false)) return;
  engine::Collider* place = engine::Collider::At(Owner().Position().Flat(), manager->DropMask.Bits());
  if (manager->TakesTouches() && place && place->Owner().Tag() == targetTag) {
    Owner().SetPosition(place->Owner().Position());
    Owner().SetParent(&place->Owner());
    SetOrders(startOrder, childSpriteOredr);
    // The landed piece can't be picked up again, and its target takes no second one.
    col->Switch(false);
    place->Switch(false);
    ++manager->processCount;
    PlaySound(manager->audioManager, 1);
    manager->WinCheck();
    return;
  }
  // The piece keeps its raised order until it has arrived, and a new press cancels the flight
  // along with this step.
  engine::Tweens::Move(Owner(), stPos, 1).Then(this, [this] {
    SetOrders(startOrder, childSpriteOredr);
    Owner().SetParent(defaultParent.Get());
  });
}

}  // namespace QM_Common::QM_Level_901
