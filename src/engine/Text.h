#pragma once
#include "engine/Object.h"

namespace engine {

ENUM(Align, Left, Middle, Right)

// A text in its widget's rectangle, wrapped with `wraps`, and written smaller if necessary with `fits`. Tags in the
// text are shown as they stand. The game's own texts are stored in the order in which they are drawn; names and other
// texts that people typed are not, and need the mark `typed`; those on a single line lose their end rather than become
// too small to read.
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
  void SetAlignment(Align value) { align = value; }
  Align VerticalAlignment() const { return vertical; }
  void SetWraps(bool value) { wraps = value; }
  void SetShrinksToFit(bool value) { fits = value; }
  void SetTyped(bool value) { typed = value; }

  // The lines as they are drawn, and the size of their letters.
  struct Written {
    std::vector<std::string> lines;
    int size = 0;
  };
  const Written& Layout() const;
  Vector2 OwnSize() const;  // the width and height of its lines

  FIELDS(text, font, size, color, align, vertical, wraps, fits, typed)
  OPERATIONS(Switch, Write, SetFont, SetFontSize, SetColor, SetAlpha)

 private:
  std::string text;
  std::string font = "Fonts/NotoSans-Regular";
  float size = 28;
  Color color{0.231f, 0.165f, 0.149f, 1};
  Align align = Align::Middle;
  Align vertical = Align::Middle;  // Left is the top
  bool wraps = true;
  bool fits = false;
  bool typed = false;

  // The layout and what it was made from.
  struct Source {
    std::string text, font;
    float size = 0;
    bool wraps = false, fits = false, typed = false;
    Align align = Align::Middle;
    Vector2 room;
    friend bool operator==(const Source&, const Source&) = default;
  };
  bool LayOut() const;
  mutable Source source;
  mutable Written written;
};

}  // namespace engine
