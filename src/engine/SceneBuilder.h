#pragma once
#include <functional>
#include <string>
#include <vector>

#include "engine/CallReader.h"
#include "engine/Json.h"
#include "engine/Object.h"
#include "engine/Report.h"
#include "engine/ScenePaths.h"
#include "engine/Scenes.h"

namespace engine {

class Class;

// Turns scene files into objects. First all objects and components are made and their plain fields set, then references
// and calls are looked up, so that they may point anywhere in the scene. A mistake costs one field or call, not the
// scene.
class SceneBuilder {
 public:
  // Throws when the file is missing or no JSON; everything else goes to the report, without one to the log.
  static std::unique_ptr<Scene> ReadScene(const std::string& name, Report* report = nullptr);
  // "inventory-slot": one object, not yet created or enabled.
  static Object& ReadPart(std::string_view part, Object* parent, Scene& scene);

 private:
  SceneBuilder(Scene& scene, std::string file, Report& report) : scene(scene), file(std::move(file)), report(report) {}

  Object& Build(const Json& json, Object* parent);
  void Place(Object& object, const Json& json);
  // A value of an object or component, and the file in which it stands.
  struct Spot {
    Object& object;
    std::string_view className;  // empty: the object's own
    std::string field;           // "HintClueObjects[4].HintType"
    const std::string* file;     // null: the scene's
  };
  void AddComponent(Object& object, std::string_view className, const Json& fields);
  void PlaceLike(const Spot& spot, const std::string& path);
  void SetFields(const Spot& around, void* record, const std::vector<Member>& members, const Json& fields);
  void SetField(const Spot& spot, void* field, const Type& type, const Json& value);
  void Problem(const Spot& spot, const std::string& text);
  void Finish();

  Scene& scene;
  std::string file;
  Report& report;
  std::vector<std::function<void()>> references;  // looked up when everything is made
  ScenePaths paths;                               // from then on
  CallReader calls{paths};
};

}  // namespace engine
