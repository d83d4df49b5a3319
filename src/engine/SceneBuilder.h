#pragma once
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "engine/Json.h"
#include "engine/Object.h"
#include "engine/Report.h"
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

  // Looks a path up: first below the object itself, then below its parents, then in its scene, at last anywhere in it
  // when only one object's path ends like this; "/…" starts at the scene.
  static Object* Resolve(const Object& from, std::string_view path);
  // The number of a layer by its name in assets/names.json, or -1.
  static int LayerNamed(std::string_view name);
  // A colour by its name there, or "#ff8800"; false when it is neither.
  static bool ReadColor(const std::string& text, Color& color);
  // The only component of each class that calls have named without a path. Holds as long as nothing comes or goes.
  using OnlyOnes = std::unordered_map<const Class*, Entity*>;
  // "path: Class.Operation(constants)", or an event's name in place of the operation to raise it; throws
  // std::runtime_error that says what is wrong.
  static SceneCall ReadCall(Object& at, std::string_view text, OnlyOnes* onlyOnes = nullptr);

 private:
  SceneBuilder(Scene& scene, std::string file, Report& report) : scene(scene), file(std::move(file)), report(report) {}

  // Parts become plain objects before anything is made.
  std::vector<Json> Expand(const Json& object);
  void Override(Json& object, const Json& changes);
  void OverrideFields(std::string_view className, Json& fields, const Json& changes);
  void OverrideFields(const std::vector<Member>& members, Json& fields, const Json& changes);
  void OverridePart(std::vector<Json>& roots, std::string_view key, const Json& changes);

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
  std::vector<std::string> within;                // the parts that are being taken over, outer ones first
  std::vector<std::function<void()>> references;  // looked up when everything is made
  OnlyOnes onlyOnes;                              // meanwhile
};

}  // namespace engine
