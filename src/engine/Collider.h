#pragma once
#include "engine/Object.h"

namespace engine {

ENUM(Shape, Circle, Box, Polygon)

// An outline that the pointer and queries find. A component on its object or above it hears the pointer.
class Collider : public Component {
 public:
  Shape GetShape() const { return shape; }
  engine::Box WorldBox() const;          // upright, around the outline
  std::vector<Vector2> Outline() const;  // corners in the world; of a circle its middle
  float WorldRadius() const;
  bool Has(Vector2 world) const;
  void SetOutline(List<Vector2> corners);
  void SetSize(Vector2 value);
  void SetRadius(float value);

  // The topmost drawn collider at a point of the world, on any of these layers.
  static Collider* At(Vector2 world, unsigned layers = ~0u);

  FIELDS(shape, offset, size, radius, corners)
  OPERATIONS(Switch)

 private:
  Shape shape = Shape::Box;
  Vector2 offset;
  Vector2 size{1, 1};
  float radius = 0.5f;
  List<Vector2> corners;
};

// Which objects a query looks at: one bit a layer. Scene files write the layers' names.
struct LayerMask {
  List<std::string> names;
  unsigned Bits() const;
  FIELDS(names)
};

}  // namespace engine
