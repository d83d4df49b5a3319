#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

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

}  // namespace QM_Common
