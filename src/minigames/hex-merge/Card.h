#pragma once
#include "engine/Sprite.h"

namespace QM_Common::ExtraHex {

class Manager;
class Point;

// A numbered tile. It waits beside the board until somebody drags it onto an empty point, and stays there until it
// merges.
class Card : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr float shownScale = 0.301125f;

  int value = 1;
  Ref<Point> CurrentPoint;  // none while it waits or is free
  bool isDragging = false;
  engine::Vector2 offset;  // from the pointer to its middle
  Ref<Manager> manager;
  Ref<engine::Sprite> spriteRenderer;

  void Appear(engine::Vector3 at);  // and grows
  void LieOn(Point& point);
  void Leave();  // it is free again

  void OnCreated() override;
  void OnHeld(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(value, manager)

 private:
  void Lift(engine::Vector2 pointer);
  void DetectObject();
  void GrowTo(float scale);
};

}  // namespace QM_Common::ExtraHex
