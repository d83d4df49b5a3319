#pragma once
#include <memory>
#include <nlohmann/json.hpp>
#include <string>
#include <vector>

using Json = nlohmann::ordered_json;

// An object of the scene part that is being written.
struct SceneObject {
  std::string name;
  Json keys = Json::object();  // all but name and children
  SceneObject* parent = nullptr;
  std::vector<std::unique_ptr<SceneObject>> children = {};

  SceneObject& Add(std::string name, Json keys = Json::object());
  SceneObject& AddFirst(std::string name, Json keys);  // below all that lies there
  SceneObject& AddAbove(std::string name, Json keys);  // beside it, and below what lay above it
  SceneObject* Child(std::string_view name) const;
  std::string Path() const;
  void Hide() { keys["active"] = false; }
  Json Write() const;
  Json WriteChildren() const;
};
