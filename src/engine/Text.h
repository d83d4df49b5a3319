#pragma once
#include "engine/Object.h"

namespace engine {

ENUM(Align, Left, Middle, Right)

// Written text in its widget's rectangle: wrapped, and made smaller to fit where marked. Shows what it is given, tags
// and all.
class Text : public Component {
 public:
  const std::string& Shown() const { return text; }
  void Write(std::string value) { text = std::move(value); }
  const std::string& Font() const { return font; }  // a resource path: "Fonts/NotoSans-Regular"
  void SetFont(std::string path) { font = std::move(path); }
  float FontSize() const { return size; }
  void SetFontSize(float value) { size = value; }
  const Color& GetColor() const { return color; }
  void SetColor(Color value) { color = value; }
  void SetAlpha(float value) { color.a = value; }
  float Alpha() const { return color.a; }
  Align Alignment() const { return align; }
  Align VerticalAlignment() const { return vertical; }
  bool Wraps() const { return wraps; }
  bool ShrinksToFit() const { return fits; }

  FIELDS(text, font, size, color, align, vertical, wraps, fits)
  OPERATIONS(Switch, Write, SetFont, SetFontSize, SetAlpha)

 private:
  std::string text;
  std::string font = "Fonts/NotoSans-Regular";
  float size = 28;
  Color color{0.231f, 0.165f, 0.149f, 1};
  Align align = Align::Middle;
  Align vertical = Align::Middle;  // Left is the top
  bool wraps = true;
  bool fits = false;
};

}  // namespace engine
