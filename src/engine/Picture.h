#pragma once
#include "engine/Object.h"

namespace engine {

ENUM(Fill, Whole, Sideways, Upwards, Round)

// A picture on a canvas, or a plain rectangle without one. It stops the pointer when it takes touches, whatever its
// opacity, so that a blocker can be invisible.
class Picture : public Component {
 public:
  // Pictures are named by their asset path; two elements that show the same asset have the same name.
  const std::string& Shown() const { return picture; }
  void Show(std::string path) { picture = std::move(path); }
  const Color& GetColor() const { return color; }
  void SetColor(Color value) { color = value; }
  float Alpha() const { return color.a; }
  void SetAlpha(float value) { color.a = value; }
  float Filled() const { return filled; }  // 0 to 1
  void SetFilled(float part) { filled = part; }
  Fill FillWay() const { return fill; }
  void SetFillWay(Fill way) { fill = way; }
  bool TakesTouches() const { return touch; }
  // Without touches the pointer reaches what lies behind, even if a component on this object listens.
  void SetTouch(bool takes) {
    touch = takes;
    passes = !takes;
  }
  bool LetsThrough() const { return passes; }
  void SetTouchMargin(Vector2 value) { margin = value; }  // negative: the touch area is larger than the picture
  Box TouchArea() const;                                  // in its object's coordinates
  Vector2 OwnSize() const;                                // in pixels of the picture file; 0 without a picture
  void TakeOwnSize();                                     // makes the widget as large as its picture
  int Edge() const { return edge; }
  void SetEdge(int pixels) { edge = pixels; }
  bool IsOpaque() const { return opaque; }  // drawn without blending, so that nothing behind it shows through

  FIELDS(picture, color, touch, passes, margin, fill, filled, opaque, edge)
  OPERATIONS(Switch, Show, SetColor, SetAlpha, SetFilled, SetTouch, TakeOwnSize)

 private:
  std::string picture;
  Color color;
  bool touch = false;   // stops the pointer even when no component on its object listens
  bool passes = false;  // never stops the pointer, whatever listens
  Vector2 margin;
  Fill fill = Fill::Whole;
  float filled = 1;
  bool opaque = false;
  int edge = 0;  // so many pixels at each side keep their size, so that round corners stay round
};

}  // namespace engine
