#pragma once
#include "engine/Object.h"
#include "engine/Pointer.h"

namespace engine {

ENUM(ScrollWay, Free, Elastic, Held)

// A window onto a larger content, which the player drags. Content outside the window is neither seen nor touched.
// The game derives from it: the drag calls, the frame and moving the content can be overridden, and the same drag calls
// can be made from outside, because the inventory bar hands its drags on.
class ScrollView : public Component {
 public:
  SceneEvent change;  // carries the normalised place

  Object& Content() const { return *content; }
  Object& Window() const { return window ? *window : Owner(); }  // the view's own object unless the scene names one
  Vector2 NormalisedPosition() const;  // of the content, 0 to 1: y is 1 at the top, x is 1 at the right end
  void SetNormalisedPosition(Vector2 place);
  void SetVerticalPosition(float place) { SetNormalisedPosition({NormalisedPosition().x, place}); }
  void SetHorizontalPosition(float place) { SetNormalisedPosition({place, NormalisedPosition().y}); }
  void Reveal(const Object& inside);             // moves the content as little as needed to show that part of it whole
  Vector2 Velocity() const { return velocity; }  // canvas units a second
  void SetVelocity(Vector2 value) { velocity = value; }
  bool IsDragged() const { return dragged; }

  virtual void SetContentPosition(Vector2 anchored);
  // Edges of content and window in the window's own coordinates, as they are now.
  Box ContentBox() const;
  Box WindowBox() const;

  void OnDragBegin(const PointerEvent&) override;
  void OnDragged(const PointerEvent&) override;
  void OnDragEnd(const PointerEvent&) override;
  void OnLateFrame() override;
  void OnDisabled() override;

  FIELDS(content, window, horizontal, vertical, way, inertia, slowing, elasticity, change)
  OPTIONAL(window)
  OPERATIONS(Switch, SetVerticalPosition, SetHorizontalPosition)

 protected:
  virtual bool TakesWheel() const { return true; }
  Vector2 Excess(Vector2 moved) const;  // how far the content would have to go back after such a move

  Ref<Object> content, window;
  bool horizontal = false, vertical = true;
  ScrollWay way = ScrollWay::Elastic;
  bool inertia = true;
  float slowing = 0.135f;   // the share of the speed that is left after a second
  float elasticity = 0.1f;  // seconds that the way back takes
  Vector2 velocity;
  bool dragged = false;
  Vector2 contentAtBegin, pointerAtBegin;

 private:
  Box BoxOf(const Object& inside) const;
  Box Reach() const;  // the content, at least as large as the window
  Vector2 Glide(Vector2 from, float seconds);

  int finger = 0;         // the finger that drags the content
  bool byFinger = false;  // a finger on the screen drags, not a call from code
  Vector2 before;         // the content's place in the last frame
  Vector2 told;           // what listeners heard last
  bool hasBegun = false;  // `before` is set
};

}  // namespace engine
