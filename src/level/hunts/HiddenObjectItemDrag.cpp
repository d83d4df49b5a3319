/*
 * Lets a loose thing follow the finger and sends it home when no area took it. OnDropped sets
 * IsDropped, which OnDragEnd reads to leave out the flight home.
 */
#include "level/hunts/HiddenObjectItemDrag.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"

COMPONENT(QM_Common::HiddenObjectItemDrag)

namespace QM_Common {

void HiddenObjectItemDrag::OnDragged(const engine::PointerEvent& event) {
  if (!CanDrag) return;
  // Otherwise the thing itself would catch the drop meant for the area below.
  HiddenObjectItemImage->SetTouch(false);
  engine::Tweens::KillAll(Owner());  // it may have been on its way home
  if (const engine::Camera* camera = HiddenGameCamera ? HiddenGameCamera.Get() : engine::Camera::Of(Owner()))
    HangAbove(Owner(), *camera, event.at);
}
void HiddenObjectItemDrag::OnDragEnd(const engine::PointerEvent& event) {
  if (CanDrag) LetGo(event, Owner(), Owner().Parent());
  // Not tied to CanDrag, so touch returns even if dragging was forbidden midway.
  HiddenObjectItemImage->SetTouch(true);
  if (!IsDropped && CanDrag)
    engine::Tweens::Move(Owner(), HiddenObjectItemInitialPosition->Position(), 0.25f).With(engine::Ease::InFlash);
}
void HiddenObjectItemDrag::OnDropped() {
  IsDropped = true;
  Owner().Activate(false);
}

}  // namespace QM_Common
