#pragma once
#include <string_view>
#include <unordered_map>

#include "engine/SceneEvent.h"

namespace engine {

class Class;
class Component;
class Object;

// Reads the calls of a scene file. It remembers the only component of each class that they have named without a path:
// that holds as long as nothing comes or goes.
class CallReader {
 public:
  // "path: Class.Operation(constants)", or an event's name in place of the operation to raise it; throws
  // std::runtime_error that says what is wrong.
  SceneCall Read(Object& at, std::string_view text);

 private:
  // On the object, or the only one when none is named.
  Component& FindComponent(const Object& at, const Object* object, std::string_view className);
  std::unordered_map<const Class*, Component*> onlyOnes;
};

}  // namespace engine
