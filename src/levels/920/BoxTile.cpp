/*
 * Draws a loose cable from a lamp to the finger while it is held and, when it is released over a
 * neighbour, lays a lasting one between the two. Both lamps then need one cable less, and the
 * board is checked for a win.
 */
#include "levels/920/BoxTile.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/920/LineManager.h"
#include "levels/920/Mp20PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_920::BoxTile)

namespace QM_Common::QM_Level_920 {

void BoxTile::OnCreated() {
  startLineCount = LineCount;
  Need(LineCount);
}

void BoxTile::Need(int lines) {
  LineCount = lines;
  // For 3 lines only the child at index 2 is on; for 0 none is, and the lamp itself goes off too.
  for (int i = 0; i < Owner().ChildCount(); ++i) Owner().Child(i).Activate(i + 1 == lines);
  Owner().Activate(lines != 0);
}

engine::Vector2 BoxTile::Finger(const engine::PointerEvent& event) const {
  return manager->MainCamera->ScreenToWorld(event.at).Flat();
}

void BoxTile::OnHeld(const engine::PointerEvent& event) {
  if (manager->CanPlay) manager->pulled->SetPoints({Owner().Position().Flat(), Finger(event)});
}

void BoxTile::OnReleased(const engine::PointerEvent& event) {
  // Cleared before the tests, so that no early return leaves the loose cable behind.
  manager->pulled->SetPoints({});
  if (!manager->CanPlay) return;
  const engine::Collider* there = engine::Collider::At(Finger(event));
  if (!there || !neighbours.Has(there->Owner())) return;
  auto* other = there->Owner().Get<BoxTile>();
  PlaySound(manager->audioManager, 0);
  manager->lineManager->AddPoints(Owner(), other->Owner());
  for (BoxTile* tile : {this, other}) tile->Need(tile->LineCount - 1);
  manager->WinCheck();
}

}  // namespace QM_Common::QM_Level_920
