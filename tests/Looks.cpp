/*
 * Answers a test's questions about the running game: whether an object is active, where it can be
 * touched, what a field holds. Answer splits the question and passes the rest to a helper; most
 * helpers first turn a path into one object through Find. A path that is missing or fits several
 * objects ends in an exception whose text tells the reason. PlaceOf, IsReached and Pose use the
 * same search for callers within the program.
 */
#include "tests/Looks.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "engine/Class.h"
#include "engine/Clipboard.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "engine/Record.h"
#include "engine/Scenes.h"
#include "engine/Sprite.h"
#include "platform/Device.h"

using engine::Json;
using engine::Pointer;
using engine::Vector2;

namespace {

using Objects = std::vector<Object*>;

// Below any parent that has a child with the path's first name.
void FindAll(const Object& parent, std::string_view path, std::string_view firstName, bool inactiveToo,
             Objects& found) {
  // Children are searched first, each for matches further down. The parent itself is then asked
  // once, however many of its children have the first name, so it adds at most one object.
  bool isHere = false;
  for (int i = 0; i < parent.ChildCount(); ++i) {
    const Object& child = parent.Child(i);
    if (!inactiveToo && !child.IsActive()) continue;
    isHere = isHere || child.Name() == firstName;
    FindAll(child, path, firstName, inactiveToo, found);
  }
  if (!isHere) return;
  // The children passed above can be active while a later step of the path isn't, so the object
  // found is checked too.
  if (Object* object = parent.FindChild(path); object && (inactiveToo || object->IsActive())) found.push_back(object);
}

// Gives null when nothing fits, and throws with all the paths when several do, rather than pick
// one by chance. The names of roots aren't compared here, only those of what lies below them.
Object* OnlyOne(const std::string& path, bool inactiveToo) {
  const engine::PathStep first(path);
  Objects found;
  const auto look = [&](const engine::Scene& scene) {
    for (const auto& root : scene.roots)
      if (inactiveToo || root->IsActive()) FindAll(*root, path, first.name, inactiveToo, found);
  };
  for (const auto& scene : engine::Scenes::Loaded()) look(*scene);
  look(engine::Scenes::Kept());
  if (found.size() > 1) {
    std::string all;
    for (const Object* object : found) all += "\n  " + object->Path();
    throw std::runtime_error("there are several:" + all);
  }
  return found.empty() ? nullptr : found[0];
}

// What is active is meant before what isn't.
Object* Find(const std::string& path) {
  // The exact path goes first. An active match then hides inactive ones, so a switched-off twin
  // doesn't make the path ambiguous.
  if (Object* object = engine::Scenes::FindPath(path)) return object;
  if (Object* object = OnlyOne(path, false)) return object;
  return OnlyOne(path, true);
}

bool IsActive(const std::string& path) {
  if (const Object* object = engine::Scenes::FindPath(path)) return object->IsActive();
  // An object that doesn't exist counts as inactive and throws nothing, but two active ones still
  // throw.
  return OnlyOne(path, false);
}

Object& Get(const std::string& path) {
  if (Object* object = Find(path)) return *object;
  throw std::runtime_error("there is no object " + path);
}

std::string ToText(void* value, const engine::Type& type) {
  if (type.kind == engine::Kind::Text) return *static_cast<std::string*>(value);
  if (type.kind == engine::Kind::Enumeration) return std::string(type.NameOf(*static_cast<int*>(value)));
  if (type.kind == engine::Kind::Reference) {
    engine::Entity* const target = type.target(value);
    // A component is shown by the path of its object, and a reference to nothing as an empty text.
    if (const auto* component = dynamic_cast<engine::Component*>(target)) return component->Owner().Path();
    const auto* object = dynamic_cast<Object*>(target);
    return object ? object->Path() : "";
  }
  std::string text;
  engine::WriteValue(text, value, type);
  return text;
}

// "open", "items[2].name"
std::string ReadField(engine::Component& component, std::string_view path) {
  void* value = &component;
  const engine::Type* type = nullptr;
  const std::vector<engine::Member>* members = &component.GetClass().Members();
  // Each round takes one step off the path and moves value and type along with it. "items[2].name"
  // takes "items", then "[2]", then ".name", whose dot is dropped. Members is set only while the
  // value is a record, so a name after anything else is reported as no field.
  while (!path.empty()) {
    if (path[0] == '[') {
      const size_t end = path.find(']');
      int index = -1;
      if (type->kind != engine::Kind::List || end == path.npos || !engine::ReadWhole(path.substr(1, end - 1), index))
        throw std::runtime_error("there is no list before " + std::string(path));
      if (index < 0 || index >= type->count(value))
        throw std::runtime_error("the list has " + engine::ToText(type->count(value)) + " items");
      value = type->at(value, index);
      type = &type->element();
      path.remove_prefix(end + 1);
    } else {
      if (path[0] == '.') path.remove_prefix(1);
      const std::string_view name = path.substr(0, path.find_first_of(".["));
      const engine::Member* found = nullptr;
      if (members)
        for (const engine::Member& member : *members)
          if (member.name == name) found = &member;
      if (!found) throw std::runtime_error("there is no field " + std::string(name));
      value = found->In(value);
      type = found->type;
      path.remove_prefix(name.size());
    }
    // A shared value is replaced by what it points to before its members are taken. If it is
    // empty, the answer is "", even when more of the path is left.
    if (type->kind == engine::Kind::Shared) {
      value = type->get(value);
      type = &type->element();
      if (!value) return "";
    }
    members = type->kind == engine::Kind::Record ? &type->members() : nullptr;
  }
  return ToText(value, *type);
}

// "path: Class.field", or "Class.field" for the only one of its class.
std::string Read(std::string_view text) {
  // In "menu/shop: Store.open" the colon is at 9, so the class name begins at 11 and ends before
  // the next dot; "open" goes to ReadField. The search for the dot starts after the colon, so dots
  // in the object's path do no harm.
  const size_t colon = text.find(": "), begin = colon == text.npos ? 0 : colon + 2;
  const std::string_view name = text.substr(begin, text.find('.', begin) - begin);
  const engine::Class* const type = engine::Class::Named(name);
  if (!type || begin + name.size() == text.size()) throw std::runtime_error("there is no class " + std::string(name));
  engine::Component* component = nullptr;
  if (colon == text.npos)
    component = engine::Scenes::Find(*type, true);
  else
    for (const auto& some : Get(std::string(text.substr(0, colon))).Components())
      if (some->GetClass().Is(*type)) component = some.get();
  if (!component) throw std::runtime_error("there is no " + std::string(name));
  return ReadField(*component, text.substr(begin + name.size() + 1));
}

// Where something is seen that answers a press, a click or a drag
void FindTouchable(const Object& object, Json& places) {
  constexpr unsigned touches = engine::LifeCall::Press | engine::LifeCall::Click | engine::LifeCall::Drag;
  // What is switched off hides all below it, so its children aren't visited either.
  if (!object.IsSetActive()) return;
  const auto& components = object.Components();
  Vector2 place;
  // One component that is on and takes any of the three touches is enough. WhatCovers gives an
  // empty reason when nothing is in the way, and fills in the place that is then listed.
  if (std::any_of(components.begin(), components.end(),
                  [](const auto& some) { return some->IsOn() && some->GetClass().calls & touches; }) &&
      Pointer::WhatCovers(object, place).empty()) {
    Json& at = places.items.emplace_back(Json::MakeList());
    at.items = {place.x, place.y};
  }
  for (int i = 0; i < object.ChildCount(); ++i) FindTouchable(object.Child(i), places);
}

// Folds position, angles, size and alpha of an object and its active children into one number.
// Multiplying by 31 before each value makes their order matter, so two swapped values normally
// change the result.
void AddPose(const Object& object, size_t& pose) {
  const auto add = [&](engine::Vector3 values) {
    for (const float value : {values.x, values.y, values.z}) pose = pose * 31 + std::hash<float>()(value);
  };
  add(object.Position());
  add(object.Angles());
  add(object.WorldScale());
  if (const auto* sprite = object.Get<engine::Sprite>()) add({sprite->Alpha(), 0});  // what fades isn't still
  for (int i = 0; i < object.ChildCount(); ++i)
    if (object.Child(i).IsActive()) AddPose(object.Child(i), pose);
}

}  // namespace

Json Looks::Answer(std::string_view question) {
  // Only the first space splits: "read page: LevelPages.open" asks "read" of "page:
  // LevelPages.open", and names may contain spaces. A question without a space has an empty rest.
  const size_t space = question.find(' ');
  const std::string_view what = question.substr(0, space);
  const std::string of(space == question.npos ? "" : question.substr(space + 1));
  if (what == "active") return IsActive(of);
  if (what == "read") return Read(of);
  if (what == "opened") return platform::Device::LastOpened();
  if (what == "copied") return engine::Clipboard::Read();
  Json places = Json::MakeList();
  if (what == "where") {
    // A covered object still has a place, so this question accepts it.
    const Vector2 place = PlaceOf(of, true);
    places.items = {place.x, place.y};
  } else if (what == "touchable") {
    for (const auto& scene : engine::Scenes::Loaded())
      for (const auto& root : scene->roots) FindTouchable(*root, places);
    for (const auto& root : engine::Scenes::Kept().roots) FindTouchable(*root, places);
  } else {
    throw std::runtime_error("nobody knows this question");
  }
  return places;
}

Vector2 Looks::PlaceOf(const Json& spot, bool mayBeCovered) {
  if (spot.IsList()) return {static_cast<float>(spot.items[0].Number()), static_cast<float>(spot.items[1].Number())};
  // The negative start shows whether WhatCovers found any place. With mayBeCovered, a covered
  // object passes if it has one; without a place it throws in either case. Coordinates given as a
  // list are taken as they are, with no check of what lies there.
  Vector2 place{-1, -1};
  const std::string reason = Pointer::WhatCovers(Get(spot.Text()), place);
  if (!reason.empty() && (!mayBeCovered || place.x < 0)) throw std::runtime_error(reason);
  return place;
}

bool Looks::IsReached(const std::string& object) {
  Vector2 place;
  // IsActive must come first: for a missing object it gives false, where Get would throw.
  return IsActive(object) && Pointer::WhatCovers(Get(object), place).empty();
}

// The number has no meaning by itself; compare two looks at the same object, and a difference
// shows that something in it moved, turned, grew, faded or was switched.
size_t Looks::Pose(const std::string& object) {
  size_t pose = 0;
  AddPose(Get(object), pose);
  return pose;
}
