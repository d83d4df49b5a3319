/*
 * Builds the tree of objects: each is owned by the list of its parent or, at a root, of its scene.
 * Moves within the tree go through TakeOut and Siblings, and what appears, hides or ends is handed
 * to Life. Places are stored relative to the parent; ToWorld works out the world transform when
 * asked and keeps it until Moved drops it. Code that changes a place, a size or the parent must
 * therefore call Moved.
 */
#include "engine/Object.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Life.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"

namespace engine {

namespace {

constexpr float degree = std::numbers::pi_v<float> / 180;

// Turned about z first, then x, then y.
Transform Turned(Vector3 angles) {
  const float cx = std::cos(angles.x * degree), sx = std::sin(angles.x * degree);
  const float cy = std::cos(angles.y * degree), sy = std::sin(angles.y * degree);
  const float cz = std::cos(angles.z * degree), sz = std::sin(angles.z * degree);
  // Each row is where one axis ends up: at 90 degrees about z, x becomes (0, 1, 0) and y becomes
  // (-1, 0, 0).
  return {{cy * cz + sy * sx * sz, cx * sz, cy * sx * sz - sy * cz},
          {sy * sx * cz - cy * sz, cx * cz, sy * sz + cy * sx * cz},
          {sy * cx, -sx, cy * cx},
          {}};
}

Vector3 Wrapped(Vector3 angles) { return {WrapAngle(angles.x), WrapAngle(angles.y), WrapAngle(angles.z)}; }

}  // namespace

Transform Transform::Inverse() const {
  const Vector3 a = x, b = y, c = z;
  const float determinant =
      a.x * (b.y * c.z - b.z * c.y) - b.x * (a.y * c.z - a.z * c.y) + c.x * (a.y * b.z - a.z * b.y);
  const float f = determinant == 0 ? 0 : 1 / determinant;  // something squeezed flat has no way back
  Transform inverse;
  inverse.x = Vector3(b.y * c.z - c.y * b.z, c.y * a.z - a.y * c.z, a.y * b.z - b.y * a.z) * f;
  inverse.y = Vector3(c.x * b.z - b.x * c.z, a.x * c.z - c.x * a.z, b.x * a.z - a.x * b.z) * f;
  inverse.z = Vector3(b.x * c.y - c.x * b.y, c.x * a.y - a.x * c.y, a.x * b.y - b.x * a.y) * f;
  // The way back shifts first and turns afterwards, so the shift has to be turned as well.
  inverse.at = inverse.Turn(at) * -1;
  return inverse;
}

std::vector<Vector3> Transform::Corners(const Box& box) const {
  const Vector2 low = box.at, high = box.End();
  return {(*this)(low), (*this)({low.x, high.y}), (*this)(high), (*this)({high.x, low.y})};
}

Object& Object::Make(std::string name, Object* parent) {
  Object& object = Make(std::move(name), parent, parent ? parent->GetScene() : Scenes::OfCaller());
  object.activeInScene = !parent || parent->activeInScene;
  return object;
}
Object& Object::Make(std::string name, Object* parent, Scene& scene) {
  std::unique_ptr<Object> made(new Object(std::move(name)));
  Object& object = *made;
  object.parent = parent;
  object.scene = &scene;
  // Siblings() chooses the list by parent and scene, so both are set before.
  object.Siblings().push_back(std::move(made));
  return object;
}

std::string Object::Path() const { return parent ? parent->Path() + "/" + name : name; }

void Object::Activate(bool value) {
  if (active == value) return;
  active = value;
  // Under a hidden parent just the object's own flag changes; nothing begins or hides yet.
  if (dying || (parent && !parent->activeInScene)) return;
  Life::SetActiveBelow(*this, true);
  if (value)
    Life::Begin({this});
  else
    Life::Hide(*this);
}

void Object::Destroy() {
  if (dying) return;
  std::unique_ptr<Object> owned = TakeOut();
  Life::Doom(*this, std::move(owned));
}

void Object::KeepForever() {
  Object* root = this;
  while (root->parent) root = root->parent;
  Scene& kept = Scenes::Kept();
  if (root->scene == &kept) return;
  // Taken out before SetScene, as a root is looked up in the list of the scene it points to.
  std::unique_ptr<Object> owned = root->TakeOut();
  root->SetScene(kept);
  kept.roots.push_back(std::move(owned));
}

void Object::SetScene(Scene& value) {
  scene = &value;
  for (const auto& child : children) child->SetScene(value);
}

std::vector<std::unique_ptr<Object>>& Object::Siblings() const { return parent ? parent->children : scene->roots; }

// The object must still be in its list, as the place found is used without a check. The caller has
// to keep the result, or the object and its children are destroyed.
std::unique_ptr<Object> Object::TakeOut() {
  auto& siblings = Siblings();
  const auto place =
      std::find_if(siblings.begin(), siblings.end(), [this](const auto& child) { return child.get() == this; });
  std::unique_ptr<Object> owned = std::move(*place);
  siblings.erase(place);
  return owned;
}

Object& Object::Child(int index) const {
  if (index < 0 || index >= ChildCount()) throw std::out_of_range(Path() + " has no child " + ToText(index));
  return *children[index];
}

// A copy, so that a caller may add, move or destroy children while going through it.
std::vector<Ref<Object>> Object::Children() const {
  std::vector<Ref<Object>> snapshot;
  for (const auto& child : children) snapshot.emplace_back(child.get());
  return snapshot;
}

// "Row[2]/Text" gives the name Row, 2 to skip and the rest Text. Brackets without a whole number
// stay part of the name.
PathStep::PathStep(std::string_view path) : name(path.substr(0, path.find('/'))) {
  if (name.size() < path.size()) rest = path.substr(name.size() + 1);
  const size_t bracket = name.find('[');
  if (bracket != name.npos && name.ends_with(']') &&
      ReadWhole(name.substr(bracket + 1, name.size() - bracket - 2), skipped))
    name = name.substr(0, bracket);
}

// Only siblings of the right name count for the skipping, so [1] is the second of them. That
// choice is final: if it lacks the rest of the path, later ones of the same name are not tried.
Object* Object::FindIn(const std::vector<std::unique_ptr<Object>>& siblings, std::string_view path) {
  const PathStep step(path);
  int skip = step.skipped;
  for (const auto& object : siblings)
    if (object->name == step.name && skip-- == 0)
      return step.rest.empty() ? object.get() : object->FindChild(step.rest);
  return nullptr;
}

Object* Object::FindChild(std::string_view path) const { return FindIn(children, path); }

int Object::Index() const {
  const auto& siblings = Siblings();
  for (size_t i = 0; i < siblings.size(); ++i)
    if (siblings[i].get() == this) return static_cast<int>(i);
  return -1;
}

void Object::MoveTo(int index) {
  if (dying) return;
  auto owned = TakeOut();
  auto& siblings = Siblings();
  // Clamped after the object has left: of three siblings two remain, and the 3 from MoveLast
  // becomes 2, the end.
  siblings.insert(siblings.begin() + Clamp(index, 0, static_cast<int>(siblings.size())), std::move(owned));
}
void Object::MoveLast() { MoveTo(static_cast<int>(Siblings().size())); }

void Object::SetParent(Object* newParent, bool keepWorldPlace) {
  if (dying || newParent == parent) return;
  if (newParent && newParent->IsBelow(*this)) throw std::logic_error(Path() + " cannot lie inside itself");
  // Read while the old parent still counts.
  const Vector3 position = Position(), worldAngles = Angles(), worldScale = WorldScale();
  std::unique_ptr<Object> owned = TakeOut();
  parent = newParent;
  if (parent) SetScene(parent->GetScene());
  Siblings().push_back(std::move(owned));
  // The stored world transform still belongs to the old parent.
  Moved();
  if (keepWorldPlace) {
    const Vector3 outer = parent ? parent->WorldScale() : Vector3(1, 1, 1);
    // Divides the outer scale out: a world scale of 2 under 4 becomes 0.5. Under a scale of 0 the
    // world scale is taken as it is.
    const auto share = [](float inner, float outer) { return outer == 0 ? inner : inner / outer; };
    SetLocalScale({share(worldScale.x, outer.x), share(worldScale.y, outer.y), share(worldScale.z, outer.z)});
    SetAngles(worldAngles);
    SetPosition(position);
  }
  const bool shown = active && (!parent || parent->activeInScene);
  if (shown == activeInScene) return;
  Life::SetActiveBelow(*this, !parent || parent->activeInScene);
  if (shown)
    Life::Begin({this});
  else
    Life::Hide(*this);
}

bool Object::IsBelow(const Object& ancestor) const {
  for (const Object* object = this; object; object = object->parent)
    if (object == &ancestor) return true;
  return false;
}

Scene& Object::GetScene() const { return *scene; }

Component& Object::AddComponent(const std::type_info& type) {
  const Class* known = Class::Of(type);
  if (!known || !known->make) throw std::logic_error(std::string("cannot make a ") + type.name());
  Component& component = *components.emplace_back(known->make());
  component.owner = this;
  // Nothing begins on a hidden object or in a scene that is still being built.
  if (IsActive() && !scene->building) Life::Begin(std::vector{&component});
  return component;
}

void Object::Remove(Component& component) {
  const auto place =
      std::find_if(components.begin(), components.end(), [&](const auto& c) { return c.get() == &component; });
  if (place == components.end()) return;
  std::unique_ptr<Component> owned = std::move(*place);
  components.erase(place);
  Life::Doom(component, std::move(owned));
}

// Places

void Object::Moved() {
  ForgetPlace();
  Camera::Follow();
}

// ToWorld works out the parent before the child, so a known child means a known parent, and the
// descent can stop at the first unknown object.
void Object::ForgetPlace() {
  if (!worldKnown) return;  // then nothing below is known either
  worldKnown = false;
  for (const auto& child : children) child->ForgetPlace();
}

// Where the anchors lie, seen from the parent's pivot: in a parent 200 wide with pivot 0.5, both
// anchors at 1 give x = 100, the right edge.
Vector2 Object::AnchorPoint() const {
  if (!rect || !parent || !parent->rect) return {};
  const Vector2 size = parent->Size(), low = rect->anchorLow, high = rect->anchorHigh, pivot = rect->pivot;
  return size * (low + (high - low) * pivot - parent->rect->pivot);
}

Vector3 Object::LocalPosition() const { return place + Vector3(AnchorPoint()); }
void Object::SetLocalPosition(Vector3 value) {
  // Kept relative to the anchor point, so that a parent that changes its size carries the object
  // along.
  place = value - Vector3(AnchorPoint());
  Moved();
}
void Object::SetPosition(Vector3 position) {
  SetLocalPosition(parent ? parent->ToWorld().Inverse()(position) : position);
}
void Object::SetLocalAngles(Vector3 degrees) {
  angles = Wrapped(degrees);
  Moved();
}
// Adds the angles axis by axis instead of reading them off the matrix; SetAngles subtracts the
// same sum.
Vector3 Object::Angles() const { return parent ? Wrapped(parent->Angles() + angles) : angles; }
void Object::SetAngles(Vector3 degrees) { SetLocalAngles(parent ? degrees - parent->Angles() : degrees); }
void Object::SetLocalScale(Vector3 value) {
  scale = value;
  Moved();
}
Vector3 Object::WorldScale() const { return parent ? parent->WorldScale() * scale : scale; }

Transform Object::LocalTransform() const {
  Transform local = angles == Vector3() ? Transform() : Turned(angles);
  local.x = local.x * scale.x;
  local.y = local.y * scale.y;
  local.z = local.z * scale.z;
  local.at = LocalPosition();
  return local;
}

const Transform& Object::ToWorld() const {
  if (!worldKnown) {
    world = parent ? parent->ToWorld() * LocalTransform() : LocalTransform();
    worldKnown = true;
  }
  return world;
}

const Rect& Object::GetRect() const {
  if (!rect) throw std::logic_error(Path() + " is no widget");
  return *rect;
}
void Object::SetRect(const Rect& value) {
  rect = value;
  Moved();
}
Vector2 Object::Size() const {
  if (!rect) return {};
  if (rect->anchorLow == rect->anchorHigh || !parent) return rect->size;
  // Between separate anchors the stored size is added to the stretch: in a parent 200 wide with
  // anchors at 0 and 1, -20 gives 180.
  return rect->size + parent->Size() * (rect->anchorHigh - rect->anchorLow);
}
void Object::SetSize(Vector2 size) {
  if (!rect) rect.emplace();
  // Changes the stored size by what is lacking: to get 150 from that 180, -20 becomes -50.
  rect->size = rect->size + size - Size();
  Moved();
}
void Object::SetAnchoredPosition(Vector2 value) {
  place = {value, place.z};
  Moved();
}
Box Object::LocalBox() const {
  const Vector2 size = Size();
  // The pivot is the origin: 100 by 40 with a pivot of 0.5 both ways starts at (-50, -20).
  return {rect ? size * rect->pivot * -1 : Vector2(), size};
}

}  // namespace engine
