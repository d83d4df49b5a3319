#pragma once
#include <limits>
#include <optional>

#include "engine/Object.h"

namespace engine {

ENUM(Shape, Circle, Box, Polygon)

class Collider;

constexpr float endless = std::numeric_limits<float>::infinity();

// Where a ray meets a collider.
struct RayHit {
  Ref<engine::Collider> collider;
  Vector2 point;
  Vector2 normal;  // of the outline there, towards where the ray came from; of length 1
  float distance = 0;
};

// An outline that the pointer and queries find. The pointer's calls go to the components on the collider's object, or
// on the nearest parent that answers them.
class Collider : public Component {
 public:
  Collider();
  ~Collider() override;

  Shape GetShape() const { return shape; }
  engine::Box WorldBox() const;          // upright, around the outline
  std::vector<Vector2> Outline() const;  // corners in the world; of a circle its middle
  float WorldRadius() const;
  bool Has(Vector2 world) const;
  bool Meets(const engine::Box& upright) const;  // touching counts
  bool Touches(const Collider& other) const;     // so it does here, and one may lie within the other
  void SetOutline(List<Vector2> corners);
  void SetSize(Vector2 value);
  void SetRadius(float value);
  bool IsTrigger() const { return isTrigger; }
  void SetTrigger(bool value) { isTrigger = value; }

  void OnDisabled() override;

  static std::vector<Collider*> Live();  // of all scenes, covered ones too
  // The topmost drawn collider at a point of the world, on any of these layers.
  static Collider* At(Vector2 world, unsigned layers = ~0u);
  // All colliders that meet an upright box of the world.
  static List<Ref<Collider>> In(const engine::Box& upright, unsigned layers = ~0u);
  // All that a ray meets, the nearest first, each where the ray first enters it. What the ray starts in, or on the edge
  // of, is met at its start, unless that collider's scene says that rays don't see it.
  static std::vector<RayHit> Along(Vector2 from, Vector2 direction, float length = endless, unsigned layers = ~0u);

  FIELDS(shape, offset, size, radius, corners, isTrigger)
  OPERATIONS(Switch, SetTrigger)

 private:
  std::optional<RayHit> Meet(Vector2 from, Vector2 direction);
  Shape shape = Shape::Box;
  Vector2 offset;
  Vector2 size{1, 1};
  float radius = 0.5f;
  List<Vector2> corners;
  bool isTrigger = false;  // bodies pass through it
};

// Which objects a query looks at: one bit a layer. Scene files write the layers' names.
struct LayerMask {
  List<std::string> names;
  unsigned Bits() const;
  FIELDS(names)
};

}  // namespace engine
