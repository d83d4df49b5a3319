/*
 * Resolves the paths by which scene files name objects, trying ever wider places until one fits,
 * and words the message for a path that leads nowhere. Nothing is remembered between calls:
 * whenever the nearer places fail, the whole scene is walked.
 */
#include "engine/ScenePath.h"

#include "engine/Object.h"
#include "engine/Scenes.h"

namespace engine::ScenePath {

namespace {

// All objects with this end of a path: "drawer/key" finds room/chest/drawer/key.
std::vector<Object*> AllEndingWith(const Scene& scene, std::string_view path) {
  std::vector<Object*> found;
  const auto look = [&](auto& self, const Object& object) -> void {
    if (Object* child = object.FindChild(path)) found.push_back(child);
    for (int i = 0; i < object.ChildCount(); ++i) self(self, object.Child(i));
  };
  for (const auto& root : scene.roots) look(look, *root);
  return found;
}

}  // namespace

Object* Find(const Object& from, std::string_view path) {
  // Takes off "../" and goes on from the parent. ".." alone has but two characters, so the cut is
  // limited; the empty rest then means the parent itself.
  if (path == ".." || path.starts_with("../"))
    return from.Parent() ? Find(*from.Parent(), path.substr(std::min<size_t>(3, path.size()))) : nullptr;
  if (path.empty() || path == ".") return const_cast<Object*>(&from);
  if (path.starts_with('/')) return from.GetScene().Find(path.substr(1));
  for (const Object* object = &from; object; object = object->Parent())
    if (Object* found = object->FindChild(path)) return found;
  if (Object* found = from.GetScene().Find(path)) return found;
  const std::vector<Object*> all = AllEndingWith(from.GetScene(), path);
  return all.size() == 1 ? all[0] : nullptr;
}

std::string WhyMissing(const Object& from, std::string_view path) {
  // Find gives up on too many hits in its last search alone, which is repeated here to tell that
  // from no hit.
  const bool isShort = !path.starts_with('/') && AllEndingWith(from.GetScene(), path).size() > 1;
  return (isShort ? "there are several objects " : "there is no object ") + std::string(path) +
         (isShort ? ": write more of the path" : "");
}

}  // namespace engine::ScenePath
