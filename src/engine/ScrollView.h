#pragma once
#include "engine/Object.h"
#include "engine/Pointer.h"

namespace engine {

ENUM(ScrollWay, Free, Elastic, Held)

// A window onto a larger content, which is dragged in it. What lies outside the window is neither seen nor touched.
// The game derives from it: the drag calls, the frame and moving the content can be overridden, and the same drag calls
// can be made from outside, because the inventory bar hands its drags on.
class ScrollView : public Component {
 public:
  SceneEvent change;  // carries the normalised place

  Object& Content() const { return *content; }
  Object& Window() const { return window ? *window : Owner(); }  // its own object unless another is named
  Vector2 NormalisedPosition() const;                            // 1 is the top, and the right end
  void SetNormalisedPosition(Vector2 place);
  void SetVerticalPosition(float place) { SetNormalisedPosition({NormalisedPosition().x, place}); }
  void SetHorizontalPosition(float place) { SetNormalisedPosition({place, NormalisedPosition().y}); }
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
  Vector2 Excess(Vector2 moved) const;  // the way back to where the content may stay, after such a move

  Ref<Object> content, window;
  bool horizontal = false, vertical = true;
  ScrollWay way = ScrollWay::Elastic;
  bool inertia = true;
  float slowing = 0.135f;   // of the speed that is left after a second
  float elasticity = 0.1f;  // seconds that the way back takes
  Vector2 velocity;
  bool dragged = false;
  Vector2 contentAtBegin, pointerAtBegin;

 private:
  Box Reach() const;  // the content, at least as large as the window
  Vector2 Glide(Vector2 from, float seconds);

  int finger = 0;         // the one that drags it
  bool byFinger = false;  // it is on the screen, and not only told of by code
  Vector2 before;         // the content's place in the last frame
  Vector2 told;           // what listeners heard last
  bool hasBegun = false;  // there was a last frame
};

}  // namespace engine
