/*
 * Moves a piece with the pointer and looks, when it is let go, for the collider under its
 * position. If that is its own place the piece snaps there, otherwise it slides back to where it
 * was created.
 */
#include "tests/engine/playroom/Piece.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"

COMPONENT(playroom::Piece)

namespace playroom {

void Piece::OnCreated() { home = Owner().Position(); }

// Doesn't raise fitted; only a drag that ends on the place does.
void Piece::Fit() {
  Owner().SetPosition(place->Owner().Position());
  Owner().Get<engine::Collider>()->Switch(false);
}

// A slide home that is still running would fight the pointer over the position.
void Piece::OnDragBegin(const engine::PointerEvent&) { engine::Tweens::KillAll(Owner()); }
void Piece::OnDragged(const engine::PointerEvent& event) {
  Owner().SetPosition(engine::Camera::Of(Owner())->ScreenToWorld(event.at));
}
void Piece::OnDragEnd(const engine::PointerEvent&) {
  if (place == engine::Collider::At(Owner().Position().Flat(), places.Bits())) {
    Fit();
    fitted.Raise();
  } else {
    engine::Tweens::Move(Owner(), home, 0.3f);
  }
}

}  // namespace playroom
