/*
 * Lets a star be dragged over the table and put down on a free place. Each movement redraws the
 * lines, and the end of the drag also checks for the solution. The manager's isDrag is shared by
 * its stars and can be cleared in the middle of a drag, after which the remaining events of that
 * drag do nothing.
 */
#include "levels/919/PC_S3.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/919/BoxDeduct_S3.h"

COMPONENT(QM_Common::QM_Level_919::PC_S3)

namespace QM_Common::QM_Level_919 {

using engine::Collider;

// For restarting the riddle; startPosition holds where the current drag began.
void PC_S3::OnCreated() { startPos = Owner().LocalPosition(); }
void PC_S3::Restarting() { Owner().SetLocalPosition(startPos); }
void PC_S3::Skipping() { Owner().SetPosition(winPos->Position()); }

// Whoever only presses it is told how it moves.
void PC_S3::OnClick(const engine::PointerEvent& /*event*/) {
  if (manager->canPlay && !manager->isDrag)
    manager->solvingManager->BaseLevelManager->ShowAlphaText("QM_L919_Look_Star");
}

void PC_S3::OnDragBegin(const engine::PointerEvent& /*event*/) {
  if (!manager->canPlay) return;
  PlaySound(manager->audios, 0);
  startPosition = Owner().LocalPosition();
  // As last child it is drawn above the other stars.
  Owner().MoveLast();
  manager->isDrag = true;
}

void PC_S3::OnDragged(const engine::PointerEvent& event) {
  if (!manager->canPlay || !manager->isDrag) return;
  Owner().SetLocalPosition(engine::Pointer::ToLocal(*Owner().Parent(), event.at));
  // An obstacle breaks the drag off: the star returns, and neither further movement nor letting go
  // has an effect until a new drag begins.
  if (HitsObstacle()) {
    manager->isDrag = false;
    Owner().SetLocalPosition(startPosition);
  }
  manager->DrawLines();
}

void PC_S3::OnDragEnd(const engine::PointerEvent& /*event*/) {
  // Clears the flag and asks in the same step whether the drag was still on.
  if (!manager->canPlay || !std::exchange(manager->isDrag, false)) return;
  PlaySound(manager->audios, 0);
  if (const Object* place = FreePlace())
    Owner().SetPosition(place->Position());
  else
    Owner().SetLocalPosition(startPosition);
  // Lines come first, since WinChecker reads what they found.
  manager->DrawLines();
  manager->WinChecker();
}

// Nothing but the place and this star lies there. Lines and forbidden areas don't matter.
Object* PC_S3::FreePlace() const {
  Object* place = nullptr;
  int count = 0;
  // The box has no size, so what counts is what lies under the star's centre.
  for (const Ref<Collider>& collider : Collider::In({Owner().Position().Flat(), {}})) {
    Object& thing = collider->Owner();
    if (thing.Tag() == "Finish" || thing.Get<BoxDeduct_S3>()) continue;
    ++count;
    if (thing.Tag() == "Player") place = &thing;
  }
  // The place and this star make 2. Another star on the place makes 3, and bare ground gives 1, so
  // both send the star back.
  return count == 2 ? place : nullptr;
}

bool PC_S3::HitsObstacle() const {
  const Collider& own = *Owner().Get<Collider>();
  const List<Ref<Collider>> near = Collider::In(own.WorldBox());
  // The box merely narrows the search; Touches compares the outlines themselves.
  return near.IndexWhere(
             [&](const Ref<Collider>& other) { return other->Owner().Tag() == "Tile" && own.Touches(*other); }) >= 0;
}

}  // namespace QM_Common::QM_Level_919
