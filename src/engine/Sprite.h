#pragma once
#include "engine/Object.h"

namespace engine {

// A picture without a canvas, in world units: 64 pixels are one unit.
class Sprite : public Component {
 public:
  static constexpr float pixelsPerUnit = 64;

  const std::string& Shown() const { return picture; }
  void Show(std::string path) { picture = std::move(path); }
  const Color& GetColor() const { return color; }
  void SetColor(Color value) { color = value; }
  float Alpha() const { return color.a; }
  void SetAlpha(float value) { color.a = value; }
  int DrawOrder() const { return order; }
  void SetOrder(int value) { order = value; }
  Vector2 OwnSize() const;  // in world units before the object's scale
  Box LocalBox() const;
  Box WorldBox() const;

  FIELDS(picture, color, order, pivot)
  OPERATIONS(Switch, Show, SetColor, SetAlpha, SetOrder)

 private:
  std::string picture;
  Color color;
  int order = 0;
  Vector2 pivot{0.5f, 0.5f};
};

}  // namespace engine
