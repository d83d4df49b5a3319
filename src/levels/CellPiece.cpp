/*
 * Lets a piece be lifted, dragged and laid on the cells of its board. OnPressed takes hold of it,
 * OnHeld follows the finger, and OnReleased tries LayDown, which needs a cell under each child of
 * the piece; otherwise GoBack returns it to its first place and scale. The cells it covers are
 * switched off and kept in taken, and Free is what switches them on again.
 */
#include "levels/CellPiece.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "levels/CellBoard.h"

COMPONENT(QM_Common::CellPiece)

namespace QM_Common {

using engine::Collider;
using engine::Vector2;

void CellPiece::OnCreated() {
  startPlace = Owner().LocalPosition();
  startScale = Owner().LocalScale();
}

Vector2 CellPiece::Finger(const engine::PointerEvent& event) const {
  return engine::Camera::Of(Owner())->ScreenToWorld(event.at).Flat();
}

void CellPiece::OnPressed(const engine::PointerEvent& event) {
  isHeld = manager->CanPlay && (!IsPlaced || manager->manner.liftsAgain);
  if (!isHeld) return;
  engine::Tweens::KillAll(Owner());  // it may still glide back
  PlaySound(manager->audioManager, 0);
  // Worked out before the scale changes, so that the same spot stays under the finger: at scale
  // 0.5, a grip 0.2 from the centre becomes 0.4 at scale 1.
  offset = (Owner().Position().Flat() - Finger(event)) * (1 / Owner().LocalScale().x);
  Owner().SetLocalScale(1);
  Owner().MoveLast();
  OnHeld(event);
}
void CellPiece::OnHeld(const engine::PointerEvent& event) {
  if (!isHeld || !manager->CanPlay) return;
  const Vector2 place = Finger(event) + offset;
  Owner().SetPosition({place.x, place.y, Owner().Position().z});
}
void CellPiece::OnReleased(const engine::PointerEvent&) {
  if (!std::exchange(isHeld, false)) return;
  // Before LayDown, so that a piece moved by one cell can find its own old cells again.
  Free();
  if (!manager->CanPlay || !LayDown()) return GoBack();
  PlaySound(manager->audioManager, 1);
  manager->WinCheck();
}

bool CellPiece::LayDown() {
  List<Ref<Collider>> cells;
  Vector2 away;  // all of them together from those of the board
  for (const Ref<Object>& own : Owner().Children()) {
    Collider* cell = Collider::At(own->Position().Flat(), manager->DropMask.Bits());
    // Nothing has been changed yet, so a piece that fits only in part leaves the board as it was.
    if (!cell) return false;
    cells.Add(cell);
    away = away + (cell->Owner().Position() - own->Position()).Flat();
  }
  // Shifts the piece by the mean distance: if its two cells lie 0.1 and 0.3 to the right of its
  // children, it moves 0.2 to the right.
  const Vector2 place = Owner().Position().Flat() + away * (1 / static_cast<float>(cells.Count()));
  Owner().SetPosition({place.x, place.y, Owner().Position().z});
  taken = cells;
  for (const Ref<Collider>& cell : taken) cell->Switch(false);
  // An assignment, not a comparison: it marks the piece and returns true.
  return IsPlaced = true;
}
void CellPiece::Free() {
  for (const Ref<Collider>& cell : taken) cell->Switch(true);
  taken.Clear();
  IsPlaced = false;
}

void CellPiece::GoBack() {
  if (manager->manner.glideBack == 0) {
    PlaySound(manager->audioManager, 1);
    return Restart();
  }
  engine::Tweens::Scale(Owner(), startScale, manager->manner.glideBack);
  engine::Tweens::MoveLocal(Owner(), startPlace, manager->manner.glideBack).Then(this, [this] {
    PlaySound(manager->audioManager, 1);
  });
}

void CellPiece::Restart() {
  // A glide still running would go on moving the piece after it was put back.
  engine::Tweens::KillAll(Owner());
  isHeld = false;
  Free();
  Owner().Activate(true);
  Owner().SetLocalScale(startScale);
  Owner().SetLocalPosition(startPlace);
}

}  // namespace QM_Common
