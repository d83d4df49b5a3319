/*
 * Glides a touched piece along its line through circleCenter to the nearest free slot. The first
 * frame snaps it to the nearest slot and occupies that; a press picks the target and gives up the
 * old slot, OnFrame moves the piece, and Arrive sets it exactly on the target and occupies it.
 * isMoving spans the glide and turns further presses away.
 */
#include "level/puzzles/MovablePiece.h"

#include <cmath>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Time.h"
#include "level/puzzles/PointSlot.h"

COMPONENT(QM_Common::MovablePiece)

namespace QM_Common {

namespace {

using engine::Vector3;

// Two points closer than 0.00001 have no direction; the zero vector avoids a division by zero and
// fails the line test in OnPressed.
Vector3 Direction(Vector3 from, Vector3 to) {
  const Vector3 way = to - from;
  const float length = way.Length();
  return length > 0.00001f ? way * (1 / length) : Vector3();
}

float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }

// Empty slots are passed over, of equal distances the earlier slot wins, and an empty Ref means
// that none fitted.
template <class Rule>
Ref<PointSlot> Nearest(const List<Ref<PointSlot>>& slots, Vector3 place, Rule rule) {
  Ref<PointSlot> nearest;
  float distance = INFINITY;
  for (const Ref<PointSlot>& slot : slots) {
    if (!slot || !rule(*slot)) continue;
    if (const float d = (slot->Owner().Position() - place).Length(); d < distance) {
      nearest = slot;
      distance = d;
    }
  }
  return nearest;
}

}  // namespace

void MovablePiece::OnFirstFrame() {
  currentSlot = Nearest(availablePoints, Owner().Position(), [](const PointSlot&) { return true; });
  if (!currentSlot) return;
  Owner().SetPosition(currentSlot->Owner().Position());
  currentSlot->MarkOccupied(true);
}

// To the nearest free place on the piece's own line through the centre, on either side of it.
void MovablePiece::OnPressed(const engine::PointerEvent& /*event*/) {
  if (isMoving) return;
  const Vector3 line = Direction(circleCenter, Owner().Position());
  // The dot product of two unit vectors is the cosine of their angle, so 0.95 allows about 18
  // degrees off the line, and abs admits the opposite side.
  targetSlot = Nearest(availablePoints, Owner().Position(), [&](const PointSlot& slot) {
    return !slot.isOccupied && std::abs(Dot(line, Direction(circleCenter, slot.Owner().Position()))) >= 0.95f;
  });
  if (!targetSlot || targetSlot == currentSlot) return;
  isMoving = true;
  if (currentSlot) currentSlot->MarkOccupied(false);
  destination = targetSlot->Owner().Position();
}

void MovablePiece::OnFrame() {
  if (!isMoving) return;
  Owner().SetPosition(engine::Towards(Owner().Position(), destination, moveSpeed * engine::Time::Delta()));
  if ((destination - Owner().Position()).Length() <= 0.01f) Arrive();
}

// Whoever hides it on its way finds it in its new place.
void MovablePiece::OnDisabled() {
  if (isMoving) Arrive();
}

void MovablePiece::Arrive() {
  Owner().SetPosition(destination);
  isMoving = false;
  currentSlot = targetSlot;
  if (currentSlot) currentSlot->MarkOccupied(true);
}

}  // namespace QM_Common
