#pragma once
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/SceneEvent.h"

namespace engine {

class Class;
class Component;
class Object;
class ScenePaths;
class Scene;

// Reads the calls of a scene file. It remembers which components there are: that holds as long as nothing comes or
// goes.
class CallReader {
 public:
  explicit CallReader(ScenePaths& paths) : paths(paths) {}
  // "path: Class.Operation(constants)", or an event's name in place of the operation to raise it; throws
  // std::runtime_error that says what is wrong.
  SceneCall Read(Object& at, std::string_view text);

 private:
  // On the object, or the only one when none is named.
  Component& FindComponent(const Object& at, const Object* object, std::string_view className);
  Component& OnlyOne(const Scene& scene, const Class& type);

  ScenePaths& paths;
  // Once they are asked for: what lies in the scene and what is kept, by their own class; the only one of a class.
  std::vector<std::unordered_map<const Class*, std::vector<Component*>>> present;
  std::unordered_map<const Class*, Component*> onlyOnes;
};

}  // namespace engine
