#include "engine/Collider.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/DrawOrder.h"
#include "engine/SceneBuilder.h"

COMPONENT(engine::Collider)

namespace engine {

namespace {

Vector2 InWorld(const Object& object, Vector2 local) { return object.ToWorld()(local).Flat(); }

}  // namespace

void Collider::SetOutline(List<Vector2> value) {
  shape = Shape::Polygon;
  corners = std::move(value);
}
void Collider::SetSize(Vector2 value) { size = value; }
void Collider::SetRadius(float value) { radius = value; }

std::vector<Vector2> Collider::Outline() const {
  std::vector<Vector2> outline;
  const auto add = [&](Vector2 corner) { outline.push_back(InWorld(Owner(), offset + corner)); };
  if (shape == Shape::Circle) add({});
  if (shape == Shape::Box)
    for (const Vector2 corner : {Vector2{-0.5f, -0.5f}, {-0.5f, 0.5f}, {0.5f, 0.5f}, {0.5f, -0.5f}}) add(size * corner);
  if (shape == Shape::Polygon)
    for (const Vector2& corner : corners) add(corner);
  return outline;
}

float Collider::WorldRadius() const {
  const Vector3 scale = Owner().WorldScale();
  return radius * std::max(std::abs(scale.x), std::abs(scale.y));
}

engine::Box Collider::WorldBox() const {
  const std::vector<Vector2> outline = Outline();
  if (outline.empty()) return {InWorld(Owner(), offset), {}};
  const engine::Box box = engine::Box::Around({outline.begin(), outline.end()});
  if (shape != Shape::Circle) return box;
  const float around = WorldRadius();
  return {box.at - Vector2{around, around}, {2 * around, 2 * around}};
}

// An upright line from the point crosses the outline an odd number of times; it may have any form.
bool Collider::Has(Vector2 world) const {
  const std::vector<Vector2> outline = Outline();
  if (shape == Shape::Circle) return (world - outline[0]).Length() <= WorldRadius();
  bool inside = false;
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector2 a = outline[i], b = outline[(i + 1) % outline.size()];
    if ((a.x > world.x) == (b.x > world.x)) continue;
    if (world.y < a.y + (b.y - a.y) * (world.x - a.x) / (b.x - a.x)) inside = !inside;
  }
  return inside;
}

Collider* Collider::At(Vector2 world, unsigned layers) {
  const std::vector<Drawn> drawn = DrawnObjects();
  for (size_t i = drawn.size(); i-- > 0;) {
    if (!(drawn[i].looks & Drawn::Collider) || !(layers >> drawn[i].object->Layer() & 1)) continue;
    for (const auto& component : drawn[i].object->Components())
      if (auto* collider = dynamic_cast<Collider*>(component.get());
          collider && collider->IsOn() && collider->Has(world))
        return collider;
  }
  return nullptr;
}

unsigned LayerMask::Bits() const {
  unsigned bits = 0;
  for (const std::string& name : names) {
    const int layer = SceneBuilder::LayerNamed(name);
    if (layer < 0 || layer > 31) throw std::runtime_error("there is no layer " + name);
    bits |= 1u << layer;
  }
  return bits;
}

}  // namespace engine
