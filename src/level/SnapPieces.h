#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// A place on a dial that one piece can take.
class PointSlot : public engine::Component {
 public:
  bool isOccupied = false;
  void MarkOccupied(bool occupied) { isOccupied = occupied; }
  FIELDS(isOccupied)
  OPERATIONS(MarkOccupied)
};

// A piece that glides to a free neighbouring place when it is touched.
class MovablePiece : public engine::Component {
 public:
  List<Ref<PointSlot>> availablePoints;
  float moveSpeed = 4;  // world units a second
  engine::Vector3 circleCenter;

  void OnFirstFrame() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnFrame() override;
  void OnDisabled() override;

  FIELDS(availablePoints, moveSpeed, circleCenter)

 private:
  void Arrive();
  Ref<PointSlot> currentSlot, targetSlot;
  engine::Vector3 destination;
  bool isMoving = false;
};

// Glides by itself to the first place that is free.
class MoveToFreePoint : public engine::Component {
 public:
  float moveSpeed = 2;

  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(moveSpeed)

 private:
  Ref<PointSlot> targetSlot;
};

}  // namespace QM_Common
