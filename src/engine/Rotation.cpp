/*
 * Works on rotations as unit quaternions and uses angles in degrees just at its borders.
 * FromAngles leads in, the product or the dot of quaternions does the work, and ToAngles leads
 * back with wrapped angles. Nothing is kept between calls.
 */
#include "engine/Rotation.h"

#include <numbers>

#include "engine/Numbers.h"

namespace engine {

namespace {

constexpr float degree = std::numbers::pi_v<float> / 180;

struct Quaternion {
  float w, x, y, z;
  friend Quaternion operator*(const Quaternion& a, const Quaternion& b) {
    return {a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z, a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y,
            a.w * b.y - a.x * b.z + a.y * b.w + a.z * b.x, a.w * b.z + a.x * b.y - a.y * b.x + a.z * b.w};
  }
  float Dot(const Quaternion& b) const { return w * b.w + x * b.x + y * b.y + z * b.z; }
};

// The rightmost factor acts first, so this product turns about z, then x, then y. ToAngles undoes
// exactly this order; change one and the other must follow.
Quaternion FromAngles(Vector3 angles) {
  const Vector3 half = angles * (degree / 2);
  const Quaternion x{std::cos(half.x), std::sin(half.x), 0, 0};
  const Quaternion y{std::cos(half.y), 0, std::sin(half.y), 0};
  const Quaternion z{std::cos(half.z), 0, 0, std::sin(half.z)};
  return y * x * z;
}

Vector3 ToAngles(const Quaternion& q) {
  const float tilt = 2 * (q.w * q.x - q.y * q.z);  // the sine of the angle about x
  Vector3 angles;
  // Here asin is at its limit and both atan2 calls below would get values near zero. The whole
  // turn goes to y and z becomes 0: (90, 50, 20) comes back as (90, 30, 0).
  if (std::abs(tilt) > 0.99999f) {  // then turns about y and z are one and the same
    angles = {std::copysign(90.0f, tilt), 2 * std::atan2(q.y, q.w) / degree, 0};
  } else {
    angles = Vector3(std::asin(tilt), std::atan2(2 * (q.w * q.y + q.x * q.z), 1 - 2 * (q.x * q.x + q.y * q.y)),
                     std::atan2(2 * (q.w * q.z + q.x * q.y), 1 - 2 * (q.x * q.x + q.z * q.z))) *
             (1 / degree);
  }
  return {WrapAngle(angles.x), WrapAngle(angles.y), WrapAngle(angles.z)};
}

}  // namespace

Vector3 BlendRotations(Vector3 from, Vector3 to, float part) {
  if (part <= 0) return from;
  if (part >= 1) return to;
  const Quaternion a = FromAngles(from), b = FromAngles(to);
  // A quaternion and its negative are the same rotation, so the sign of the dot is dropped here
  // and given to b's share below, which makes the turn take the short way. Rounding can lift the
  // dot above 1, where acos has no value.
  const float dot = a.Dot(b), angle = std::acos(std::min(1.0f, std::abs(dot)));
  // Below this the division by sin(angle) would be by almost zero.
  if (angle < 0.0001f) return to;
  const float ofA = std::sin((1 - part) * angle), ofB = std::copysign(std::sin(part * angle), dot);
  const float length = std::sin(angle);
  return ToAngles({(a.w * ofA + b.w * ofB) / length, (a.x * ofA + b.x * ofB) / length, (a.y * ofA + b.y * ofB) / length,
                   (a.z * ofA + b.z * ofB) / length});
}

// The dot is the cosine of half the angle between the two, so the limit lets about 0.16 degrees
// pass as the same.
bool IsSameRotation(Vector3 a, Vector3 b) { return std::abs(FromAngles(a).Dot(FromAngles(b))) > 0.999999f; }

Vector3 TurnedBy(Vector3 angles, Vector3 further) { return ToAngles(FromAngles(angles) * FromAngles(further)); }

Vector3 UpOf(Vector3 angles) {
  const Quaternion q = FromAngles(angles);
  return {2 * (q.x * q.y - q.w * q.z), 1 - 2 * (q.x * q.x + q.z * q.z), 2 * (q.y * q.z + q.w * q.x)};
}

// (0, 1) gives 0 and (1, 0) gives -90; the length of the direction has no effect.
Vector3 WithUp(Vector2 direction) { return {0, 0, WrapAngle(std::atan2(-direction.x, direction.y) / degree)}; }

}  // namespace engine
