#pragma once
#include "engine/Object.h"

namespace engine {

// A line through points. They are kept in the object's coordinates, so that the line moves and grows with the object.
class Line : public Component {
 public:
  const List<Vector2>& Points() const { return points; }
  // Places in the world, since a line joins other objects. With fewer than two nothing is drawn.
  void SetPoints(const std::vector<Vector2>& world);
  void SetWidth(float value) { width = value; }
  const Color& GetColor() const { return color; }
  void SetColor(Color value) { color = value; }
  float Alpha() const { return color.a; }
  void SetAlpha(float value) { color.a = value; }
  int DrawOrder() const { return order; }
  void SetOrder(int value) { order = value; }

  // The line from one point to the next, on its way to the right, and what the bends at its ends leave of it: corners
  // as parts of the box, from the upper left. The pieces lie side by side, so that none shines through another.
  struct Piece {
    Transform way;
    Box box;
    std::vector<Vector2> corners;
  };
  std::vector<Piece> Pieces() const;
  static std::string Look(int pixels);  // the picture of a piece so wide on the screen; its edges are soft

  FIELDS(points, width, color, order)
  OPERATIONS(Switch, SetWidth, SetColor, SetAlpha, SetOrder)

 private:
  List<Vector2> points;
  float width = 0.1f;
  Color color;
  int order = 0;
};

}  // namespace engine
