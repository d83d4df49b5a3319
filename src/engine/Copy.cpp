/*
 * Copies an object tree, or builds an object from a named part. For a tree, all objects and
 * components are made first and entered in a map from original to twin; only then are fields
 * copied, so references within the tree turn to the twins and others stay. Shared records that are
 * not written in place wait for Finish(), when every list has been copied. Both ways then settle
 * what is active before Life begins, so life-cycle calls meet filled fields.
 */
#include <map>

#include "engine/Class.h"
#include "engine/Life.h"
#include "engine/SceneBuilder.h"
#include "engine/Scenes.h"

namespace engine {

namespace {

// Copies the listed fields of all components of a tree, and turns what points into the original towards the copy.
class Copier {
 public:
  std::map<const Entity*, Entity*> copies;

  void Fields(const std::vector<Member>& members, void* to, const void* from) {
    for (const Member& member : members) Field(*member.type, member.In(to), member.In(from));
  }

  void Finish() {
    for (const auto& turn : later) turn();
  }

 private:
  void Field(const Type& type, void* to, const void* from) {
    switch (type.kind) {
      case Kind::Flag:
        *static_cast<bool*>(to) = *static_cast<const bool*>(from);
        break;
      case Kind::Whole:
      case Kind::Enumeration:
        *static_cast<int*>(to) = *static_cast<const int*>(from);
        break;
      case Kind::Long:
        *static_cast<long*>(to) = *static_cast<const long*>(from);
        break;
      case Kind::Number:
        *static_cast<float*>(to) = *static_cast<const float*>(from);
        break;
      case Kind::Double:
        *static_cast<double*>(to) = *static_cast<const double*>(from);
        break;
      case Kind::Text:
        *static_cast<std::string*>(to) = *static_cast<const std::string*>(from);
        break;
      case Kind::Vector:
        std::copy_n(static_cast<const float*>(from), type.numbers, static_cast<float*>(to));
        break;
      case Kind::Record:
        Fields(type.members(), to, from);
        break;
      case Kind::List: {
        auto* source = const_cast<void*>(from);
        type.clear(to);
        // All entries are added before the first is filled, so that no later growth can move an
        // entry whose address a waiting turn holds.
        for (int i = 0; i < type.count(from); ++i) type.add(to);
        for (int i = 0; i < type.count(from); ++i) {
          Field(type.element(), type.at(to, i), type.at(source, i));
          // Remembered by list and index, so that a shared pointer to the original's entry 2 can
          // be turned to entry 2 of the copy's list.
          if (type.element().kind == Kind::Record) records[type.at(source, i)] = {to, i};
        }
        break;
      }
      case Kind::Shared:
        if (type.isOnlyHere(from)) {  // written in place: a part of the original
          Field(type.element(), type.renew(to), type.get(from));
          break;
        }
        // Waits because the list that holds the record may be copied after this field. The
        // addresses are used again in Finish(), so both trees must stay in place until then.
        later.push_back([this, &type, to, from] {
          const auto found = records.find(type.get(from));
          if (found == records.end())
            type.same(to, from);
          else
            type.share(to, found->second.first, found->second.second);
        });
        break;
      case Kind::Reference:
        type.point(to, Copied(type.target(from)));
        break;
      case Kind::SceneEvent: {
        auto& calls = static_cast<SceneEvent*>(to)->calls;
        // The whole list is taken over first; then only targets and object arguments inside the
        // tree are turned.
        calls = static_cast<const SceneEvent*>(from)->calls;
        for (SceneCall& call : calls) {
          call.target = Copied(call.target.Get());
          for (Value& argument : call.arguments)
            if (argument.target) argument.target = Copied(argument.target.Get());
        }
        break;
      }
    }
  }

  // Whatever has no twin comes back unchanged: null, or an entity outside the copied tree.
  Entity* Copied(Entity* target) const {
    const auto found = copies.find(target);
    return found == copies.end() ? target : found->second;
  }

  std::map<const void*, std::pair<void*, int>> records;  // of the original: where the copy's list has it
  std::vector<std::function<void()>> later;
};

}  // namespace

Object& Object::Copy(const Object& original, Object* parent) {
  Copier copier;
  std::vector<std::pair<const Component*, Component*>> components;
  const auto copy = [&](auto& self, const Object& from, Object* into) -> Object& {
    Object& object = Make(from.name, into, into ? into->GetScene() : Scenes::OfCaller());
    object.tag = from.tag;
    object.layer = from.layer;
    object.active = from.active;
    object.place = from.place;
    object.angles = from.angles;
    object.scale = from.scale;
    object.rect = from.rect;
    copier.copies[&from] = &object;
    for (const auto& component : from.components) {
      // It gets no twin and no entry in the map, so a reference to it keeps pointing at the
      // original.
      if (component->dying) continue;
      Component& twin = *object.components.emplace_back(component->GetClass().make());
      twin.owner = &object;
      twin.on = component->on;
      copier.copies[component.get()] = &twin;
      components.emplace_back(component.get(), &twin);
    }
    // When an object is copied into itself, the new copy is already among the children walked here
    // and must not be copied in turn.
    for (size_t i = 0; i < from.children.size(); ++i)
      if (from.children[i].get() != &object) self(self, *from.children[i], &object);
    return object;
  };
  Object& object = copy(copy, original, parent);
  for (const auto& [from, to] : components) copier.Fields(from->GetClass().Members(), to, from);
  copier.Finish();
  object.Moved();
  // Without a parent the copy counts as standing below something active. If it ends up inactive,
  // Life does not begin here.
  Life::SetActiveBelow(object, !parent || parent->activeInScene);
  if (object.activeInScene) Life::Begin({&object});
  return object;
}

Object& Object::Copy(std::string_view part, Object* parent) {
  Object& object = SceneBuilder::ReadPart(part, parent, parent ? parent->GetScene() : Scenes::OfCaller());
  Life::SetActiveBelow(object, !parent || parent->activeInScene);
  if (object.activeInScene) Life::Begin({&object});
  return object;
}

}  // namespace engine
