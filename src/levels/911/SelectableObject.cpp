/*
 * Remembers how a parcel began and tests whether it has reached its compartment. A press goes on
 * to SwapObject, which hangs the parcel on an arm, calls LayDown to let go of it and
 * CheckPlacement to try it. ResetSelf brings back what OnCreated stored.
 */
#include "levels/911/SelectableObject.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Tween.h"
#include "levels/911/SwapObject.h"

COMPONENT(QM_Common::QM_Level_911::SelectableObject)

namespace QM_Common::QM_Level_911 {

void SelectableObject::OnCreated() {
  defaultWantsToRight = wantsToRight;
  start = Owner().LocalPosition();
}
void SelectableObject::OnPressed(const engine::PointerEvent&) { swapObject->SelectObject(*this); }

bool SelectableObject::CheckPlacement() {
  const Object& compartment = winCollider->Owner();
  // Just the first letters are compared, so neither name may be empty.
  const bool isItsOwn = compartment.Name().front() == Owner().Name().front();
  if (!isItsOwn || !winCollider->Meets(Owner().Get<engine::Collider>()->WorldBox())) return false;
  isPlaced = true;
  engine::Tweens::MoveLocal(Owner(), compartment.LocalPosition(), 0.4f).With(engine::Ease::Linear);
  return true;
}

void SelectableObject::LayDown() { Owner().SetParent(swapObject->parent.Get()); }

void SelectableObject::ResetSelf() {
  engine::Tweens::KillAll(Owner());
  // Comes before the position, since start is local and would mean another place under an arm.
  LayDown();
  Owner().SetLocalPosition(start);
  Owner().SetLocalScale(1);
  isPlaced = false;
  wantsToRight = defaultWantsToRight;
}

}  // namespace QM_Common::QM_Level_911
