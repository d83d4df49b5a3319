/*
 * Builds a tree of scene objects and writes it as JSON. Each parent owns its children through
 * pointers, so the references that the Add methods return stay valid while the lists grow or
 * rotate.
 */
#include "SceneObject.h"

#include <algorithm>

SceneObject& SceneObject::Add(std::string name, Json keys) {
  children.emplace_back(new SceneObject{std::move(name), std::move(keys), this, {}});
  return *children.back();
}
SceneObject& SceneObject::AddFirst(std::string name, Json keys) {
  Add(std::move(name), std::move(keys));
  std::ranges::rotate(children, children.end() - 1);
  return *children.front();
}

SceneObject& SceneObject::AddAbove(std::string name, Json keys) {
  SceneObject& added = parent->Add(std::move(name), std::move(keys));
  // Looked up only after Add, which may move the list. [a, self, b] becomes [a, self, b, new],
  // then [a, self, new, b]. The root has no parent and can't do this.
  const auto self = std::ranges::find(parent->children, this, &std::unique_ptr<SceneObject>::get);
  std::rotate(self + 1, parent->children.end() - 1, parent->children.end());
  return added;
}

SceneObject* SceneObject::Child(std::string_view name) const {
  const auto found = std::ranges::find_if(children, [name](const auto& child) { return child->name == name; });
  return found == children.end() ? nullptr : found->get();
}

std::string SceneObject::Path() const { return parent ? parent->Path() + "/" + name : name; }

Json SceneObject::Write() const {
  Json object = {{"name", name}};
  object.update(keys);
  if (!children.empty()) object["children"] = WriteChildren();
  return object;
}
Json SceneObject::WriteChildren() const {
  // An empty list is written as [], not null.
  Json list = Json::array();
  for (const auto& child : children) list.push_back(child->Write());
  return list;
}
