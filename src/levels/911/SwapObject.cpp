/*
 * Runs the two arms that fetch parcels and exchange them. SelectObject puts a pick into first or,
 * if it is for the other arm, into second, and starts the routine that fetches it. Once both are
 * held, the arms change sides, push in one parcel after the other to try it, and go home. isBusy
 * holds from the fetching to the end of that run.
 */
#include "levels/911/SwapObject.h"

#include "engine/Class.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "levels/911/CS1Manager.h"
#include "levels/911/SelectableObject.h"

COMPONENT(QM_Common::QM_Level_911::SwapObject)

namespace QM_Common::QM_Level_911 {

void SwapObject::OnCreated() {
  leftPinStartPos = leftPin->LocalPosition();
  rightPinStartPos = rightPin->LocalPosition();
}

void SwapObject::SelectObject(SelectableObject& object) {
  const double now = engine::Time::Now();
  if (object.isPlaced || !manager->canPlay) return;
  const bool mustRest = isBusy || now - lastSelectionTime < selectionCooldown;
  if (manager->MustWait(mustRest, [this, &object] { SelectObject(object); })) return;
  lastSelectionTime = now;
  // Picking the held parcel again gives it back and sends the arms home.
  if (first.object == &object) return ResetAll();
  // With a left parcel in first, another left one takes its place, while a right one becomes
  // second and starts the swap.
  const bool isOther = first.object && first.object->wantsToRight != object.wantsToRight;
  if (first.object && !isOther) first.object->LayDown();
  Held& held = isOther ? second : first;
  held = {object, object.wantsToRight ? rightPin : leftPin};
  StopRoutines();  // the arms may still be on their way home
  Start(MovePinToObjectAndAttach(held, isOther));
}

engine::Tween SwapObject::Move(Object& pin, engine::Vector3 to, float seconds) {
  // Ends all tweens of the pin, its scaling too, so a Scale has to be started after Move, not
  // before.
  engine::Tweens::KillAll(pin);
  return engine::Tweens::MoveLocal(pin, to, seconds).With(engine::Ease::Linear);
}

engine::Routine SwapObject::MovePinToObjectAndAttach(Held held, bool triggerSwap) {
  isBusy = true;
  // Takes over the parcel's height alone; the arm keeps its own x and z.
  engine::Vector3 beside = held.pin->LocalPosition();
  beside.y = held.object->Owner().LocalPosition().y;
  co_await Move(*held.pin, beside, pinMoveDuration);
  held.object->Owner().SetParent(held.pin.Get());
  PlaySound(manager->audioManager, 2);
  if (triggerSwap) co_await SwapPinsWithChildren();
  isBusy = false;
}

engine::Routine SwapObject::SwapPinsWithChildren() {
  PlaySound(manager->audioManager, 3);
  // Both places are read before either arm moves, as each is the other's target.
  const engine::Vector3 from = first.pin->LocalPosition(), to = second.pin->LocalPosition();
  Move(*first.pin, to, swapDuration);
  Move(*second.pin, from, swapDuration);
  // They turn over on the way, so that what they hold lies on the inner side again.
  engine::Tweens::Scale(*first.pin, {-1, 1, 1}, swapDuration).With(engine::Ease::InOutSine);
  co_await engine::Tweens::Scale(*second.pin, {-1, 1, 1}, swapDuration).With(engine::Ease::InOutSine);
  co_await engine::Seconds(0.1f);
  for (const Held& held : {first, second}) {
    held.object->LayDown();
    // The parcel now lies on the other side, so the other arm must fetch it next time.
    held.object->wantsToRight = !held.object->wantsToRight;
  }
  co_await FeintMove(first);
  co_await FeintMove(second);
  co_await ResetPins();
  first = second = {};
}

engine::Routine SwapObject::FeintMove(Held held) {
  PlaySound(manager->audioManager, 3);
  Object& parcel = held.object->Owner();
  // place is read while the parcel lies under parent, and is used again after LayDown has put it
  // back there.
  const engine::Vector3 home = held.pin->LocalPosition(), place = parcel.LocalPosition();
  // The arms have changed sides by now, so the left pin pushes by +12.8 and the right one by -12.8
  // with the default distance.
  const float push = held.pin == leftPin ? feintMoveDistance : -feintMoveDistance;
  parcel.SetParent(held.pin.Get());
  co_await Move(*held.pin, home + engine::Vector3(push, 0), feintDuration);
  held.object->LayDown();
  // A parcel that fits is moved on by CheckPlacement itself; one that doesn't goes back to its
  // place.
  if (held.object->CheckPlacement())
    manager->CheckWin();
  else
    Move(held.object->Owner(), place, feintDuration);
  co_await Move(*held.pin, home, feintDuration);
}

engine::Routine SwapObject::ResetPins() {
  // Moving and scaling run together, but the pins go one after the other: 0.3 seconds each by
  // default, 0.6 in all.
  for (const auto& [pin, home] : {std::pair(leftPin, leftPinStartPos), {rightPin, rightPinStartPos}}) {
    Move(*pin, home, pinMoveDuration);
    co_await engine::Tweens::Scale(*pin, 1, pinMoveDuration);
  }
}

void SwapObject::Release() {
  for (const Held& held : {first, second})
    if (held.object) held.object->LayDown();
  first = second = {};
  isBusy = false;
}
void SwapObject::ResetAll() {
  Release();
  Start(ResetPins());
}
void SwapObject::ResetInternalState() {
  // A stopped routine doesn't get to clear isBusy, so Release does it afterwards.
  StopRoutines();
  Release();
  // At time 0 this gives a distance of 1 second, more than the default cooldown of 0.5, so the
  // first pick needn't wait.
  lastSelectionTime = -1;
  for (const auto& [pin, home] : {std::pair(leftPin, leftPinStartPos), {rightPin, rightPinStartPos}}) {
    engine::Tweens::KillAll(*pin);
    pin->SetLocalPosition(home);
    pin->SetLocalScale(1);
  }
}

}  // namespace QM_Common::QM_Level_911
