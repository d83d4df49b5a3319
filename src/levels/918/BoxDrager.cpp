/*
 * Lets the player drag pieces of track onto points and links points whose pieces meet with open
 * sides. A press picks a piece up, holding moves it with the pointer, and the release seats it on
 * a free point or sends it home, then asks the manager to look for neighbours again. A piece's
 * currentPoint and that point's isFull change together.
 */
#include "levels/918/BoxDrager.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Pointer.h"
#include "engine/Scenes.h"
#include "engine/Sprite.h"
#include "level/AudioManager.h"
#include "levels/918/Manager_18.h"
#include "levels/918/Point.h"

COMPONENT(QM_Common::QM_Level_918::BoxDrager)

namespace QM_Common::QM_Level_918 {

using engine::Collider;

namespace {

constexpr int order = 1, heldOrder = 5;

// Pointers to members let one loop serve four directions. For the way up, the piece needs its own
// up open and the neighbour its down.
struct Side {
  engine::Vector2 way;
  bool BoxDrager::*open;
  bool BoxDrager::*facing;
  Ref<Point> Point::*next;
};
const Side sides[] = {{{0, 1}, &BoxDrager::up, &BoxDrager::down, &Point::up},
                      {{0, -1}, &BoxDrager::down, &BoxDrager::up, &Point::down},
                      {{1, 0}, &BoxDrager::right, &BoxDrager::left, &Point::right},
                      {{-1, 0}, &BoxDrager::left, &BoxDrager::right, &Point::left}};

}  // namespace

void BoxDrager::OnCreated() {
  initialPosition = Owner().Position();
  SP = Owner().Get<engine::Sprite>();
  // This holds for the whole scene. If a ray saw its own piece, that would be the first hit and
  // hide the neighbour.
  Owner().GetScene().raysSeeTheirStart = false;  // each looks for its neighbours from its own middle
}

void BoxDrager::DetectneighbourBoxes() {
  if (!currentPoint) return;
  for (const Side& side : sides) {
    if (!(this->*side.open)) continue;
    const BoxDrager* neighbour = GetBoxRayCast(side.way);
    // Links are only set here, not cleared. A piece that lies on no point has returned above.
    if (neighbour && neighbour->*side.facing) (*currentPoint).*side.next = neighbour->currentPoint;
  }
}
BoxDrager* BoxDrager::GetBoxRayCast(engine::Vector2 direction) const {
  const auto hits = Collider::Along(Owner().Position().Flat(), direction, 1, manager->boxLayer.Bits());
  return hits.empty() ? nullptr : hits[0].collider->Owner().Get<BoxDrager>();
}

void BoxDrager::LeavePoint() {
  if (currentPoint) currentPoint->isFull = false;
  currentPoint = nullptr;
}
void BoxDrager::GoHome() {
  if (isStatic) return;
  isHeld = false;
  LeavePoint();
  SP->SetOrder(order);
  Owner().SetPosition(initialPosition);
}

void BoxDrager::OnPressed(const engine::PointerEvent&) {
  isHeld = !isStatic && manager->CanMove();
  if (isHeld) PlaySound(manager->audioManager, 0);
}
void BoxDrager::OnHeld(const engine::PointerEvent& event) {
  if (!isHeld || !manager->CanMove()) return;
  SP->SetOrder(heldOrder);
  Owner().SetPosition(manager->PuzzleCamera->ScreenToWorld(event.at).Flat());
}

void BoxDrager::OnReleased(const engine::PointerEvent&) {
  // Tests and clears the flag at once, so a release without a valid press does nothing.
  if (!std::exchange(isHeld, false)) return;
  PlaySound(manager->audioManager, 1);
  const Collider* place = Collider::At(Owner().Position().Flat(), manager->draggableLayer.Bits());
  const Ref<Point> point = place ? place->Owner().Get<Point>() : nullptr;
  // The piece has not left its old point yet, so dropping it there again finds the point full and
  // sends it to the tray.
  if (!manager->CanMove() || !point || point->isFull) {
    GoHome();
  } else {
    // The old point is freed before currentPoint is overwritten; otherwise it would stay full.
    LeavePoint();
    SP->SetOrder(order);
    Owner().SetPosition(point->Owner().Position());
    currentPoint = point;
    point->isFull = true;
  }
  if (manager->CanMove()) manager->DedectNeibourBox();
}

}  // namespace QM_Common::QM_Level_918
