/*
 * Lets a wheel be dragged, turned by a tap and dropped on the dial. The press stores the way from
 * finger to wheel, holding keeps it, and the release decides between a turn, a drop and a flight
 * back. InDropPoint is set by a drop on the dial and cleared by a flight back or a restart; the
 * manager reads it in WinCheck.
 */
#include "levels/903/PinHandler.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/903/MP03PuzzleManager.h"

COMPONENT(Canvora::Level3::PinHandler)

namespace Canvora::Level3 {

namespace {

constexpr float tapLength = 30;  // on the screen; a longer way is a drag

}  // namespace

void PinHandler::OnCreated() {
  stPos = Owner().LocalPosition();
  stRotation = Owner().LocalAngles();
}

// The result is in the parent's space, the same in which the wheel's local position is measured,
// so the two can be subtracted.
engine::Vector2 PinHandler::Finger(const engine::PointerEvent& event) const {
  return engine::Pointer::ToLocal(*Owner().Parent(), event.at);
}

void PinHandler::OnPressed(const engine::PointerEvent& event) {
  if (!manager->CanPlay) return;
  engine::Tweens::KillAll(Owner());  // it may still fly back
  PlaySound(manager->audio, 0);
  // This keeps the wheel from jumping to the finger: a wheel at (5, 0) taken at (7, 1) gets the
  // offset (-2, -1).
  offset = Owner().LocalPosition().Flat() - Finger(event);
  Owner().MoveLast();
}
void PinHandler::OnHeld(const engine::PointerEvent& event) {
  if (manager->CanPlay) Owner().SetLocalPosition(Finger(event) + offset);
}

void PinHandler::OnReleased(const engine::PointerEvent& event) {
  if (!manager->CanPlay) return;
  // A way of 20 turns the wheel by 30 degrees, a way of 30 is already a drag. Put also undoes the
  // little movement of the tap. A wheel on the dial skips this and is dropped anew.
  if (!InDropPoint && (event.at - event.pressedAt).Length() < tapLength)
    return Put(stPos, Owner().LocalAngles() + engine::Vector3(0, 0, 30));
  const engine::Collider* dial = engine::Collider::At(Owner().Position().Flat(), manager->DropMask.Bits());
  if (!dial) return FlyBack();
  PlaySound(manager->audio, 0);
  Owner().SetPosition(dial->Owner().Position());
  // This must come before WinCheck, which gives up at a wheel that isn't marked as dropped.
  InDropPoint = true;
  manager->WinCheck();
}

void PinHandler::FlyBack() {
  InDropPoint = false;
  PlaySound(manager->audio, 1);
  engine::Tweens::MoveLocal(Owner(), stPos, 1);
}

void PinHandler::Put(engine::Vector3 place, engine::Vector3 angles) {
  // A flight that still runs would carry the wheel away from its new place.
  engine::Tweens::KillAll(Owner());
  Owner().SetLocalPosition(place);
  Owner().SetLocalAngles(angles);
}
void PinHandler::Restart() {
  InDropPoint = false;
  Put(stPos, stRotation);
}
void PinHandler::Skip() { Put(manager->DropPoint->LocalPosition(), {}); }

}  // namespace Canvora::Level3
