/*
 * Resolves paths to objects, answering the widest search from an index of parents by child name.
 * Find tries the near places first and comes to FindEnd last; WhyMissing asks FindEnd again to
 * tell an ambiguous path from an absent one. The index is filled at the first such search and not
 * renewed, so one instance serves one scene whose objects stay and keep their names.
 */
#include "engine/ScenePaths.h"

#include "engine/Object.h"
#include "engine/Scenes.h"

namespace engine {

Object* ScenePaths::Find(const Object& from, std::string_view path) {
  if (path == ".." || path.starts_with("../"))
    return from.Parent() ? Find(*from.Parent(), path.substr(std::min<size_t>(3, path.size()))) : nullptr;
  if (path.empty() || path == ".") return const_cast<Object*>(&from);
  if (path.starts_with('/')) return from.GetScene().Find(path.substr(1));
  for (const Object* object = &from; object; object = object->Parent())
    if (Object* found = object->FindChild(path)) return found;
  if (Object* found = from.GetScene().Find(path)) return found;
  const Found found = FindEnd(from.GetScene(), path);
  return found.areSeveral ? nullptr : found.first;
}

std::string ScenePaths::WhyMissing(const Object& from, std::string_view path) {
  const bool isShort = !path.starts_with('/') && FindEnd(from.GetScene(), path).areSeveral;
  return (isShort ? "there are several objects " : "there is no object ") + std::string(path) +
         (isShort ? ": write more of the path" : "");
}

ScenePaths::Found ScenePaths::FindEnd(const Scene& scene, std::string_view path) {
  if (parents.empty()) {
    const auto remember = [this](auto& self, const Object& parent) -> void {
      for (int i = 0; i < parent.ChildCount(); ++i) {
        parents.emplace(parent.Child(i).Name(), &parent);
        self(self, parent.Child(i));
      }
    };
    for (const auto& root : scene.roots) remember(remember, *root);
  }
  Found found;
  // For "drawer/key" these are the parents with a child "drawer"; FindChild then tests the whole
  // path below each.
  const auto [begin, end] = parents.equal_range(PathStep(path).name);
  for (auto parent = begin; parent != end && !found.areSeveral; ++parent) {
    Object* const child = parent->second->FindChild(path);
    // A parent with two children of one name is listed twice and gives the same object twice,
    // which must not count as several.
    found.areSeveral = child && found.first && child != found.first;
    if (child) found.first = child;
  }
  return found;
}

}  // namespace engine
