/*
 * Finds which colliders a point, a box, a ray or another collider meets. Every collider enters one
 * shared list when it is made and leaves it when it is destroyed; box and ray queries filter that
 * list by layer and scene, then test each outline in world coordinates. Outlines are worked out
 * anew from the owner's transform at each call, and a circle is carried as a single point plus a
 * radius. The point query walks the drawn objects from the last to the first instead.
 */
#include "engine/Collider.h"

#include <algorithm>

#include "engine/Canvas.h"
#include "engine/Class.h"
#include "engine/DrawOrder.h"
#include "engine/SceneFile.h"
#include "engine/Scenes.h"
#include "engine/Touches.h"

COMPONENT(engine::Collider)

namespace engine {

namespace {

// What lies no farther apart touches, whatever was lost by rounding: a fifteenth of a pixel.
constexpr float touch = 0.001f;

// In the order in which they were made, those of scenes that are still being read and of inactive objects too.
std::vector<Collider*>& All() {
  static auto& colliders = *new std::vector<Collider*>;  // outlives the last object
  return colliders;
}

// Those that a query without an order of drawing looks at: many may come in each frame.
std::vector<Collider*> Reachable(unsigned layers) {
  Canvas::FitAll();
  const std::vector<Scene*> scenes = ScenesInReach();
  std::vector<Collider*> reachable;
  // IsLive() comes first because it makes sure that there is an owner to ask. Layers of 5 have
  // bits 0 and 2 set, so an object on layer 2 passes: 5 >> 2 & 1 is 1.
  for (Collider* collider : All())
    if (collider->IsLive() && layers >> collider->Owner().Layer() & 1 &&
        std::ranges::find(scenes, &collider->Owner().GetScene()) != scenes.end())
      reachable.push_back(collider);
  return reachable;
}

Vector2 InWorld(const Object& object, Vector2 local) { return object.ToWorld()(local).Flat(); }

float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

// Not when it lies beside the box, or has all corners of the box on one side.
bool Crosses(Vector2 a, Vector2 b, const Box& box) {
  // The three tests look for a gap along x, along y and across the line itself. For a 2 by 2 box
  // around the origin and a line from (0, 3) to (3, 0) the first two find none (1.5 <= 2.5), but
  // the third compares 9 with 6, so the line misses the corner.
  const Vector2 way = b - a, half = box.size * 0.5f, fromMiddle = (a + b) * 0.5f - box.Middle();
  return std::abs(fromMiddle.x) <= half.x + std::abs(way.x) / 2 &&
         std::abs(fromMiddle.y) <= half.y + std::abs(way.y) / 2 &&
         std::abs(Cross(way, fromMiddle)) <= std::abs(way.x) * half.y + std::abs(way.y) * half.x;
}

// Projects the point onto the edge and clamps the share to 0..1, so that past an end the distance
// to that end counts. From (7, 4) to the edge (0, 0)-(4, 0) the share 28 / 16 becomes 1 and the
// distance is 5. An edge of no length would divide by zero and takes share 0.
float FromEdge(Vector2 point, Vector2 a, Vector2 b) {
  const Vector2 way = b - a, from = point - a;
  const float length = Dot(way, way);
  return (from - way * (length > 0 ? std::clamp(Dot(from, way) / length, 0.0f, 1.0f) : 0)).Length();
}

// Between two edges; either may be a single point.
float Between(Vector2 a, Vector2 b, Vector2 c, Vector2 d) {
  const auto parts = [](Vector2 from, Vector2 to, Vector2 p, Vector2 q) {
    return Cross(to - from, p - from) * Cross(to - from, q - from) < 0;
  };
  // Edges that truly cross have no distance. In all other cases, parallel or merely touching ones
  // included, the shortest way starts at one of the four ends.
  if (parts(a, b, c, d) && parts(c, d, a, b)) return 0;
  return std::min({FromEdge(a, c, d), FromEdge(b, c, d), FromEdge(c, a, b), FromEdge(d, a, b)});
}

}  // namespace

Collider::Collider() { All().push_back(this); }
Collider::~Collider() { std::erase(All(), this); }

void Collider::OnDisabled() { Touches::Forget(*this); }

std::vector<Collider*> Collider::Live() {
  std::vector<Collider*> live;
  for (Collider* collider : All())
    if (collider->IsLive()) live.push_back(collider);
  return live;
}

void Collider::SetOutline(List<Vector2> value) {
  shape = Shape::Polygon;
  corners = std::move(value);
}
// Leaves the shape alone, unlike the two setters beside it; only a box's outline uses the size.
void Collider::SetSize(Vector2 value) { size = value; }
void Collider::SetRadius(float value) {
  shape = Shape::Circle;
  radius = value;
}

// A circle gives exactly one point, a box four, a polygon as many as it has corners, which may be
// none. The points must go round in a ring, since callers join each to the next and the last to
// the first.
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

// A circle stays a circle under uneven scaling and takes the larger stretch: radius 0.5 at scale
// (2, -3) gives 1.5.
float Collider::WorldRadius() const {
  const Vector3 scale = Owner().WorldScale();
  return radius * std::max(std::abs(scale.x), std::abs(scale.y));
}

engine::Box Collider::WorldBox() const {
  const std::vector<Vector2> outline = Outline();
  // A polygon without corners still has a place: a box of no size at its offset.
  if (outline.empty()) return {InWorld(Owner(), offset), {}};
  const engine::Box box = engine::Box::Around({outline.begin(), outline.end()});
  if (shape != Shape::Circle) return box;
  // The box around a circle's single point has no size yet. With middle (3, 1) and radius 2 it
  // becomes at (1, -1), size (4, 4).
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
    // A corner exactly on the upright line counts as left of it, so a passage through a corner is
    // counted once. Upright edges are skipped as well, which keeps the division below from
    // dividing by zero.
    if ((a.x > world.x) == (b.x > world.x)) continue;
    if (world.y < a.y + (b.y - a.y) * (world.x - a.x) / (b.x - a.x)) inside = !inside;
  }
  return inside;
}

bool Collider::Meets(const engine::Box& upright) const {
  const Vector2 margin{touch, touch};
  // Widened on all sides, so that a box without size, as Meet passes it, still finds an edge it
  // lies on.
  const engine::Box box{upright.at - margin, upright.size + margin * 2};
  const std::vector<Vector2> outline = Outline();
  if (shape == Shape::Circle) {
    const Vector2 middle = outline[0], end = box.End();
    const Vector2 nearest{std::clamp(middle.x, box.at.x, end.x), std::clamp(middle.y, box.at.y, end.y)};
    return (nearest - middle).Length() <= WorldRadius();
  }
  for (size_t i = 0; i < outline.size(); ++i)
    if (Crosses(outline[i], outline[(i + 1) % outline.size()], box)) return true;
  // No edge reaches the box, so it lies either wholly inside the outline or wholly outside, and
  // one point of it decides.
  return Has(box.Middle());
}

bool Collider::Touches(const Collider& other) const {
  const std::vector<Vector2> ours = Outline(), theirs = other.Outline();
  if (ours.empty() || theirs.empty()) return false;
  // Catches one lying within the other, where the edges may be far apart. One corner is enough,
  // because a partial overlap makes edges cross.
  if (Has(theirs[0]) || other.Has(ours[0])) return true;
  // A circle takes part below as an edge from its middle to itself, so its radius goes into the
  // reach: radii 1 and 2 touch up to 3.001 between the middles.
  const float reach =
      touch + (shape == Shape::Circle ? WorldRadius() : 0) + (other.shape == Shape::Circle ? other.WorldRadius() : 0);
  for (size_t i = 0; i < ours.size(); ++i)
    for (size_t j = 0; j < theirs.size(); ++j)
      if (Between(ours[i], ours[(i + 1) % ours.size()], theirs[j], theirs[(j + 1) % theirs.size()]) <= reach)
        return true;
  return false;
}

// The direction has a length of 1.
std::optional<RayHit> Collider::Meet(Vector2 from, Vector2 direction) {
  if (Meets({from, {}})) {
    if (!Owner().GetScene().raysSeeTheirStart) return {};
    return RayHit{*this, from, direction * -1, 0};
  }
  const std::vector<Vector2> outline = Outline();
  std::optional<RayHit> nearest;
  const auto meet = [&](float distance, Vector2 normal) {
    if (distance >= 0 && (!nearest || distance < nearest->distance))
      nearest = RayHit{*this, from + direction * distance, normal, distance};
  };
  if (shape == Shape::Circle) {
    const Vector2 way = outline[0] - from;
    const float around = WorldRadius(), beside = Cross(direction, way);
    // As the direction has length 1, this is the distance of the middle from the ray's line. From
    // (0, 0) along (1, 0) to a circle at (5, 3) with radius 5 it is 3; the nearer crossing is at 5
    // - 4 = 1, with the normal (-0.8, -0.6). A circle behind the start gives a negative distance,
    // which meet drops.
    if (std::abs(beside) > around) return {};
    const float distance = Dot(direction, way) - std::sqrt(around * around - beside * beside);
    meet(distance, (direction * distance - way) * (1 / around));
    return nearest;
  }
  for (size_t i = 0; i < outline.size(); ++i) {
    const Vector2 corner = outline[i] - from, edge = outline[(i + 1) % outline.size()] - outline[i];
    const float across = Cross(direction, edge);
    if (across == 0) continue;  // it runs beside the edge
    // The share of the edge at which the ray's line cuts it. From (0, 0) along (1, 0), the edge
    // (4, -1)-(4, 3) gives across 4, part 0.25 and distance 16 / 4 = 4.
    const float part = Cross(corner, direction) / across;
    if (part < 0 || part > 1) continue;
    // The sign turns the normal against the ray whichever way round the corners are listed.
    const float side = (across > 0 ? 1 : -1) / edge.Length();
    meet(Cross(corner, edge) / across, {-edge.y * side, edge.x * side});
  }
  return nearest;
}

List<Ref<Collider>> Collider::In(const engine::Box& upright, unsigned layers) {
  List<Ref<Collider>> found;
  for (Collider* collider : Reachable(layers))
    if (collider->Meets(upright)) found.Add(collider);
  return found;
}

std::vector<RayHit> Collider::Along(Vector2 from, Vector2 direction, float length, unsigned layers) {
  // Meet needs a direction of length 1, and only then do distances compare with the given length.
  // A zero direction is left as it is instead of being divided by zero.
  const float given = direction.Length();
  if (given > 0) direction = direction * (1 / given);
  std::vector<RayHit> hits;
  for (Collider* collider : Reachable(layers))
    if (const auto hit = collider->Meet(from, direction); hit && hit->distance <= length) hits.push_back(*hit);
  // Stable, so hits at equal distance stay in the order in which their colliders were made.
  std::ranges::stable_sort(hits, {}, &RayHit::distance);
  return hits;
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
  // Layers 0 and 3 give 1 | 8 = 9; no names give 0, which matches no layer. Numbers above 31 are
  // refused because shifting beyond the width of the bits is undefined.
  unsigned bits = 0;
  for (const std::string& name : names) {
    const int layer = SceneFile::LayerNamed(name);
    if (layer < 0 || layer > 31) throw std::runtime_error("there is no layer " + name);
    bits |= 1u << layer;
  }
  return bits;
}

}  // namespace engine
