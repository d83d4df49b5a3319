#pragma once
#include <string>

#include "engine/Object.h"

namespace engine {

// What a component learns from a pointer call. Places are on the screen, origin at the lower left, whatever the
// window's size.
struct PointerEvent {
  Vector2 at;
  Vector2 pressedAt;
  Vector2 moved;  // since the last call
  int finger = 0;
  Ref<Object> pressed;  // the object that the press went to
  Ref<Object> dragged;  // the object that is being dragged
};

// The keys that do more in a text field than writing a letter.
ENUM(Key, Backspace, Delete, Left, Right, Home, End, Return, Copy, Paste)

// The mouse or the fingers. Code that asks here for presses and releases does not see those that a button took.
class Pointer {
 public:
  static inline Vector2 screen{1280, 720};  // Renderer::Turn changes it; cameras and canvases follow
  static constexpr float dragAfter = 10;    // canvas units
  static constexpr float leastTouch = 76;   // canvas units: a smaller button takes touches on so much width and height
                                            // around its middle, where nothing else is nearer

  static Vector2 At();
  static bool WasPressed();  // in this frame
  static bool IsHeld();
  static bool WasReleased();  // in this frame
  static int FingerCount();   // the mouse counts as one while it is pressed
  static int PressCount();    // since the start, also those that a button took: some are over within a frame
  static Vector2 FingerAt(int index);
  static float Wheel();          // steps that the wheel was turned in this frame, up is positive
  static bool WasBackPressed();  // the back key, Escape
  static bool TakeBackPress();   // the same, and hides the press from components that are called later in this frame
  static bool HasMouse();        // false on a touch screen, where two fingers zoom in place of the wheel
  static void SetHasMouse(bool has);

  // A place of the screen in the object's own coordinates, through the camera that shows it.
  static Vector2 ToLocal(const Object& object, Vector2 screenPlace);
  static bool IsOver(const Object& widget, Vector2 screenPlace);  // inside its rectangle
  // The topmost thing at that place of the screen that takes touches, or null: a button, slider, toggle or scroll view;
  // a picture that is marked so or has something on it that listens; a collider that something listens to.
  static Object* TopmostAt(Vector2 screenPlace);
  // What would keep the pointer from reaching the object: empty when a click there arrives. The place is the middle of
  // what is visible of it.
  static std::string WhatCovers(const Object& object, Vector2& place);

  // Tells the thing at a second place of a drop, too, unless it was the one that has heard of it at the first.
  static void DropAlsoAt(Vector2 screenPlace, const PointerEvent& event);

  // From the window, or from a test that plays. A finger's press, moves and release come in order.
  static void Press(int finger, Vector2 at);
  static void Move(int finger, Vector2 at);
  static void Release(int finger, Vector2 at);
  static void TurnWheel(float steps);
  static void PressBack();
  static void Type(std::string text);  // both go to the field in which the player types
  static void PressKey(Key key);
  static void Frame();                      // makes the pointer calls that the input of this frame leads to
  static void LetGo(const Object& hidden);  // ends every press and drag of this object and those below
};

}  // namespace engine
