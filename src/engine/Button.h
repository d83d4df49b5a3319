#pragma once
#include "engine/Object.h"

namespace engine {

// Something to click. A disabled one still stops the pointer. Its own look for being pressed or locked can be off.
class Button : public Component {
 public:
  SceneEvent click;

  bool IsClickable() const { return clickable; }
  void SetClickable(bool value) { clickable = value; }
  bool HasOwnLook() const { return look; }
  void SetOwnLook(bool value) { look = value; }
  bool IsPressed() const { return pressed; }
  void Press();  // as a click does, if it is clickable and live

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
