#pragma once
#include "engine/Names.h"
#include "engine/Object.h"

namespace QM_Common::QM_Level_918 {

class Manager_18;
class Point;

// A piece of track, open on some of its sides.
class BoxDrager : public engine::Component {
 public:
  Ref<Manager_18> manager;
  engine::Vector3 initialPosition;  // in the tray
  Ref<Point> currentPoint;
  bool up = false, down = false, left = false, right = false;
  bool isStatic = false;  // start and end: they stay on their points
  Ref<engine::Sprite> SP;

  void DetectneighbourBoxes();
  void GoHome();

  void OnCreated() override;
  void OnPressed(const engine::PointerEvent& event) override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(manager, currentPoint, up, down, left, right, isStatic)
  OPTIONAL(currentPoint)

 private:
  BoxDrager* GetBoxRayCast(engine::Vector2 direction) const;
  void LeavePoint();
  bool isHeld = false;
};

}  // namespace QM_Common::QM_Level_918
