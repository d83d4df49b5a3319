/*
 * Small value types for places, colours and upright rectangles. The operators work on each axis by
 * itself and return new values, so the product of two vectors is a scaling and no dot product. Box
 * keeps a corner and a size; its far corner is worked out when asked for, and Common cuts two
 * boxes by comparing such corners.
 */
#pragma once
#include <algorithm>
#include <cmath>
#include <vector>

namespace engine {

struct Vector2 {
  float x = 0, y = 0;
  friend bool operator==(const Vector2&, const Vector2&) = default;
  friend Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
  friend Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
  friend Vector2 operator*(Vector2 a, float f) { return {a.x * f, a.y * f}; }
  friend Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }
  float Length() const { return std::hypot(x, y); }
};

struct Vector3 {
  float x = 0, y = 0, z = 0;
  Vector3() = default;
  constexpr Vector3(float x, float y, float z = 0) : x(x), y(y), z(z) {}
  // Not explicit, so a Vector2 can be passed where a Vector3 is expected, with z as 0.
  constexpr Vector3(Vector2 v, float z = 0) : x(v.x), y(v.y), z(z) {}
  Vector2 Flat() const { return {x, y}; }
  friend bool operator==(const Vector3&, const Vector3&) = default;
  friend Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
  friend Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
  friend Vector3 operator*(Vector3 a, float f) { return {a.x * f, a.y * f, a.z * f}; }
  friend Vector3 operator*(Vector3 a, Vector3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
  float Length() const { return std::hypot(x, y, z); }
};

// Red, green, blue and opacity from 0 to 1.
struct Color {
  float r = 1, g = 1, b = 1, a = 1;
  friend bool operator==(const Color&, const Color&) = default;
  Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }
};

// An upright rectangle: lower left corner and size.
struct Box {
  Vector2 at, size;
  static Box Around(const std::vector<Vector3>& corners) {
    // There must be at least one corner: at(0) throws on an empty list. Depth is ignored.
    Vector2 low = corners.at(0).Flat(), high = low;
    for (const Vector3& corner : corners) {
      low = {std::min(low.x, corner.x), std::min(low.y, corner.y)};
      high = {std::max(high.x, corner.x), std::max(high.y, corner.y)};
    }
    return {low, high - low};
  }
  Vector2 Middle() const { return at + size * 0.5f; }
  Vector2 End() const { return at + size; }
  Box Common(const Box& other) const {  // without a size where they do not meet
    const Vector2 low{std::max(at.x, other.at.x), std::max(at.y, other.at.y)};
    const Vector2 end{std::min(End().x, other.End().x), std::min(End().y, other.End().y)};
    // Along one axis, 0 to 4 and 3 to 9 share 3 to 4, a size of 1. With 6 to 9 instead, 4 - 6
    // gives -2, which is raised to 0.
    return {low, {std::max(0.0f, end.x - low.x), std::max(0.0f, end.y - low.y)}};
  }
  // Points on the edges count as inside, on all four sides.
  bool Has(Vector2 p) const { return p.x >= at.x && p.y >= at.y && p.x <= at.x + size.x && p.y <= at.y + size.y; }
};

}  // namespace engine
