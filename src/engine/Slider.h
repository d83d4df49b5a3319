#pragma once
#include "engine/Object.h"

namespace engine {

// A value that the player sets by dragging along the widget. Knob and filled part are optional children.
class Slider : public Component {
 public:
  SceneEvent change;  // carries the value, also when code sets it to another one

  float Value() const { return value; }
  void Set(float value);
  float Low() const { return low; }
  float High() const { return high; }

  void OnEnabled() override;
  void OnPressed(const PointerEvent&) override;
  void OnDragBegin(const PointerEvent&) override;
  void OnDragged(const PointerEvent&) override;

  FIELDS(value, low, high, whole, change, knob, filling)
  OPTIONAL(knob, filling)
  OPERATIONS(Switch, Set)

 private:
  void Follow(const PointerEvent& event);
  void ShowValue();
  float value = 0, low = 0, high = 1;
  bool whole = false;
  Ref<Object> knob;     // moves along the widget's width
  Ref<Object> filling;  // a picture that is filled sideways
};

}  // namespace engine
