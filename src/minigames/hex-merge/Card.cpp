/*
 * Lets a tile appear, be dragged and come to rest. The first OnHeld lifts it, later ones keep it
 * at the pointer while the manager marks the point below; OnReleased lays it on an empty point and
 * reports to Manager::Placed, or sends it back to where it waits. Tile and point refer to each
 * other, so LieOn and Leave change both sides.
 */
#include "minigames/hex-merge/Card.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "engine/Tween.h"
#include "minigames/hex-merge/Manager.h"
#include "minigames/hex-merge/Point.h"

COMPONENT(QM_Common::ExtraHex::Card)

namespace QM_Common::ExtraHex {

namespace {

constexpr int lying = 142, inTheAir = 145;  // draw orders

}  // namespace

void Card::OnCreated() { spriteRenderer = Owner().GetInChildren<engine::Sprite>(); }

void Card::GrowTo(float scale) { engine::Tweens::Scale(Owner(), scale, 0.25f).With(engine::Ease::OutBack); }
void Card::Appear(engine::Vector3 at) {
  Owner().SetPosition(at);
  Owner().SetLocalScale(shownScale / 3);
  Owner().Activate(true);
  GrowTo(shownScale);
}
void Card::LieOn(Point& point) {
  CurrentPoint = point;
  point.card = this;
  Owner().SetPosition(point.Owner().Position());
}
void Card::Leave() {
  if (CurrentPoint) CurrentPoint->card = nullptr;
  CurrentPoint = nullptr;
  // A tween still growing it would otherwise work on in its next use.
  engine::Tweens::KillAll(Owner());
  Owner().Activate(false);
}

void Card::Lift(engine::Vector2 pointer) {
  isDragging = true;
  engine::Tweens::KillAll(Owner());
  offset = Owner().LocalPosition().Flat() - engine::Pointer::ToLocal(*Owner().Parent(), pointer);
  spriteRenderer->SetOrder(inTheAir);
  GrowTo(shownScale * 1.12f);
  PlaySound(manager->audioManager, Manager::LiftedClip);
}
// Who takes hold of it during a merge has it as soon as play goes on.
void Card::OnHeld(const engine::PointerEvent& event) {
  // This holds back only a tile not yet lifted: one on the board stays there, while a drag that
  // has begun goes on even if play stops.
  if (!isDragging && (CurrentPoint || !manager->canPlay)) return;
  if (!isDragging) Lift(event.pressedAt);
  Owner().SetLocalPosition(engine::Pointer::ToLocal(*Owner().Parent(), event.at) + offset);
  manager->AimAt(manager->EmptyPointAt(Owner().Position().Flat()));
}
void Card::OnReleased(const engine::PointerEvent&) {
  if (!std::exchange(isDragging, false)) return;
  spriteRenderer->SetOrder(lying);
  engine::Tweens::KillAll(Owner());
  GrowTo(shownScale);
  manager->AimAt({});
  DetectObject();
}

void Card::DetectObject() {
  if (const Ref<Point> point = manager->EmptyPointAt(Owner().Position().Flat())) {
    // The search in Placed reads CurrentPoint, so the tile has to lie first.
    LieOn(*point);
    manager->Placed(*this);
  } else {
    engine::Tweens::Move(Owner(), manager->spwanPoint->Position(), 0.2f);
  }
}

}  // namespace QM_Common::ExtraHex
