#pragma once
#include "engine/Object.h"

namespace engine {

// Calls `click` when the player clicks its object. A button that is not clickable still stops the pointer. It darkens
// its picture while it is pressed or not clickable, unless its own look is off.
class Button : public Component {
 public:
  SceneEvent click;

  bool IsClickable() const { return clickable; }
  void SetClickable(bool value) { clickable = value; }
  bool HasOwnLook() const { return look; }
  void SetOwnLook(bool value) { look = value; }
  bool IsPressed() const { return pressed; }
  void Press();  // the same as a click; nothing when the button is not clickable or not live

  void OnPressed(const PointerEvent&) override;
  void OnReleased(const PointerEvent&) override;
  void OnClick(const PointerEvent&) override;
  void OnDisabled() override;

  FIELDS(click, clickable, look)
  OPERATIONS(Switch, SetClickable, SetOwnLook, Press)

 private:
  bool clickable = true;
  bool look = true;
  bool pressed = false;
};

}  // namespace engine
