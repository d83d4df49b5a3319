#pragma once
#include "engine/Object.h"

namespace engine {

// A switch that is on or off; a click changes it.
class Toggle : public Component {
 public:
  SceneEvent change;  // carries whether it is on, also when code changes it

  bool IsTurnedOn() const { return turnedOn; }
  void Turn(bool on);
  bool IsClickable() const { return clickable; }
  void SetClickable(bool value) { clickable = value; }

  void OnEnabled() override;
  void OnClick(const PointerEvent&) override;

  FIELDS(turnedOn, change, mark, clickable)
  OPTIONAL(mark)
  OPERATIONS(Switch, Turn, SetClickable)

 private:
  bool turnedOn = false;
  Ref<Object> mark;  // shown while the toggle is on
  bool clickable = true;
};

}  // namespace engine
