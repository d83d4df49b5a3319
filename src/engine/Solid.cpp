#include "engine/Solid.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/Numbers.h"
#include "engine/Time.h"

namespace engine {

namespace {

constexpr float degree = std::numbers::pi_v<float> / 180;
// Smaller differences come from rounding; to follow them would keep everything awake.
constexpr float tiny = 0.0005f, leastTurn = 0.02f;
// What code moves faster than that a second is put there at once, and throws nothing away: units and degrees.
constexpr float fastestMove = 20, fastestTurn = 1440;

b2Vec2 ToBox(Vector2 v) { return {v.x, v.y}; }
Vector2 FromBox(const b2Vec2& v) { return {v.x, v.y}; }

// The shorter way from one angle to another.
float Turn(float from, float to) {
  const float turn = WrapAngle(to - from);
  return turn > 180 ? turn - 360 : turn;
}

Pose Between(const Pose& from, const Pose& to, float part) {
  return {from.at + (to.at - from.at) * part, from.angle + Turn(from.angle, to.angle) * part};
}

bool IsNear(Vector2 a, Vector2 b) { return std::abs(a.x - b.x) < tiny && std::abs(a.y - b.y) < tiny; }

bool IsLike(const Solid::Part& a, const Solid::Part& b) {
  return a.collider == b.collider && std::abs(a.radius - b.radius) < tiny &&
         std::ranges::equal(a.corners, b.corners, IsNear);
}

float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }

// Twice the area; above 0 when the corners run to the left.
float Area(const std::vector<Vector2>& corners) {
  float area = 0;
  for (size_t i = 0; i < corners.size(); ++i) area += Cross(corners[i], corners[(i + 1) % corners.size()]);
  return area;
}

bool HasDent(const std::vector<Vector2>& corners) {
  const size_t count = corners.size();
  for (size_t i = 0; i < count; ++i)
    if (Cross(corners[(i + 1) % count] - corners[i], corners[(i + 2) % count] - corners[(i + 1) % count]) < 0)
      return true;
  return false;
}

void WakeNeighbours(b2Body& body) {
  body.SetAwake(true);
  for (b2ContactEdge* edge = body.GetContactList(); edge; edge = edge->next) edge->other->SetAwake(true);
}

}  // namespace

// As it is seen: what is mirrored turns the other way round.
Pose Pose::Of(const Object& object) {
  const Transform& way = object.ToWorld();
  return {way.at.Flat(), std::atan2(way.x.y, way.x.x) / degree};
}

void Solid::Plan::Add(Collider& collider) {
  const Pose from = mover ? Pose::Of(*object) : Pose();
  const float cosine = std::cos(from.angle * degree), sine = std::sin(from.angle * degree);
  Part part{&collider, collider.GetShape() == Shape::Circle ? collider.WorldRadius() : 0, collider.Outline()};
  for (Vector2& corner : part.corners) {
    const Vector2 way = corner - from.at;
    corner = {way.x * cosine + way.y * sine, way.y * cosine - way.x * sine};
  }
  parts.push_back(std::move(part));
}

Solid::Solid(b2World& world, Plan made)
    : object(made.object), plan(std::move(made)), nature(plan.mover ? plan.mover->GetNature() : Body::Nature()) {
  b2BodyDef definition;
  if (plan.mover) {
    before = now = Pose::Of(*object);
    if (nature.motion == Motion::Dynamic) definition.type = b2_dynamicBody;
    if (nature.motion == Motion::Kinematic) definition.type = b2_kinematicBody;
    definition.gravityScale = nature.gravityShare;
    definition.fixedRotation = nature.holdsTurn;
  }
  definition.position = ToBox(now.at);
  definition.angle = now.angle * degree;
  body = world.CreateBody(&definition);
  for (const Part& part : plan.parts) AddShape(part);
  if (definition.type == b2_dynamicBody) Weigh();
}

Solid::~Solid() { body->GetWorld()->DestroyBody(body); }

void Solid::AddShape(const Part& part) {
  b2FixtureDef fixture;
  fixture.userData.pointer = reinterpret_cast<uintptr_t>(part.collider);
  fixture.density = 1;
  fixture.friction = nature.friction;
  fixture.restitution = nature.bounce;
  const auto add = [&](const b2Shape& shape) {
    fixture.shape = &shape;
    body->CreateFixture(&fixture);
  };
  if (part.radius > 0) {
    b2CircleShape circle;
    circle.m_p = ToBox(part.corners[0]);
    circle.m_radius = part.radius;
    return add(circle);
  }
  std::vector<Vector2> corners;
  constexpr float least = 0.01f;  // Box2D takes nearer ones for the same
  for (const Vector2 corner : part.corners)
    if (corners.empty() || (corner - corners.back()).Length() > least) corners.push_back(corner);
  while (corners.size() > 1 && (corners.back() - corners[0]).Length() <= least) corners.pop_back();
  const float area = Area(corners);
  if (std::abs(area) < least * least) return;  // squeezed flat
  if (area < 0) std::ranges::reverse(corners);
  std::vector<b2Vec2> outline;
  for (const Vector2 corner : corners) outline.push_back(ToBox(corner));
  const auto count = static_cast<int>(outline.size());
  if (count <= b2_maxPolygonVertices && !HasDent(corners)) {
    b2PolygonShape polygon;
    polygon.Set(outline.data(), count);
    return add(polygon);
  }
  b2ChainShape chain;
  chain.CreateLoop(outline.data(), count);
  add(chain);
}

// Its own mass, spread as its colliders are.
void Solid::Weigh() {
  b2MassData mass;
  body->GetMassData(&mass);
  // Nothing but an outline weighs anything: then Box2D has set the mass to 1, and nothing could turn it.
  const float more = mass.I > 0 ? nature.mass / mass.mass : 0;
  mass.I = more > 0 ? mass.I * more : nature.mass;
  mass.mass = nature.mass;
  body->SetMassData(&mass);
}

bool Solid::IsLike(const Plan& other) const {
  return object == other.object && plan.mover == other.mover && (!plan.mover || nature == plan.mover->GetNature()) &&
         std::ranges::equal(plan.parts, other.parts, engine::IsLike);
}

void Solid::Look() {
  if (!plan.mover || !object) return;
  before = now;
  now = Pose::Of(*object);
  if (before == now) return;
  const float time = Time::Delta();
  jumps |= nature.motion != Motion::Kinematic || (now.at - before.at).Length() > fastestMove * time ||
           std::abs(Turn(before.angle, now.angle)) > fastestTurn * time;
}

void Solid::Put() {
  before = now;
  body->SetTransform(ToBox(now.at), now.angle * degree);
  WakeNeighbours(*body);
}

void Solid::Lead(float passed) {
  if (!plan.mover) return;
  Body& mover = *plan.mover;
  const float twist = std::exchange(mover.twist, 0.0f);
  if (std::exchange(jumps, false)) Put();
  if (nature.motion == Motion::Kinematic) return Glide(Between(before, now, passed));
  if (nature.motion == Motion::Static) return;
  // Only what has changed: being told its speed wakes a body.
  if (mover.velocity != FromBox(body->GetLinearVelocity())) body->SetLinearVelocity(ToBox(mover.velocity));
  if (mover.spin != body->GetAngularVelocity() / degree) body->SetAngularVelocity(mover.spin * degree);
  if (twist != 0) body->ApplyAngularImpulse(twist * degree, true);
}

// What code moves gets the speed that brings it there: put there step by step, it would neither push what rests on it
// nor wake it. Steps of physics don't fall on frames, so it goes to where it was at their time.
void Solid::Glide(const Pose& target) {
  const Vector2 way = target.at - FromBox(body->GetPosition());
  const float turn = Turn(body->GetAngle() / degree, target.angle);
  Vector2 velocity = plan.mover->velocity;
  float spin = plan.mover->spin;
  if (!IsNear(way, {})) velocity = velocity + way * (1 / Time::physicsStep);
  if (std::abs(turn) > leastTurn) spin += turn / Time::physicsStep;
  body->SetLinearVelocity(ToBox(velocity));
  body->SetAngularVelocity(spin * degree);
}

void Solid::Follow() {
  if (!plan.mover || !object) return;
  Body& mover = *plan.mover;
  if (nature.motion == Motion::Kinematic && (mover.velocity != Vector2() || mover.spin != 0)) {
    const Vector2 way = mover.velocity * Time::physicsStep;
    const float turn = mover.spin * Time::physicsStep;
    before = {before.at + way, before.angle + turn};
    Move(way, turn);
  }
  if (nature.motion != Motion::Dynamic) return;
  mover.velocity = FromBox(body->GetLinearVelocity());
  mover.spin = body->GetAngularVelocity() / degree;
  const Vector2 way = FromBox(body->GetPosition()) - now.at;
  const float turn = Turn(now.angle, body->GetAngle() / degree);
  if (body->IsAwake() || !IsNear(way, {})) Move(way, turn);
  before = now;
}

void Solid::Move(Vector2 way, float turn) {
  object->SetPosition(object->Position() + way);
  const Transform outer = object->Parent() ? object->Parent()->ToWorld() : Transform();
  const bool isMirrored = Cross(outer.x.Flat(), outer.y.Flat()) < 0;
  if (turn != 0) object->SetLocalAngles(object->LocalAngles() + Vector3(0, 0, isMirrored ? -turn : turn));
  now = Pose::Of(*object);
}

}  // namespace engine
