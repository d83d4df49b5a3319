/*
 * Replaces each reference to a part by the objects from the part's file, changed as the reference
 * asks. Expand copies the part, going down into further references, and keeps the names of the
 * open parts in within. The reference's own keys then go through Override, and the entries under
 * "with" through OverridePart, which finds the object or component meant. Both end in
 * OverrideFields, which merges by the types of the fields. The files are read into a shared store
 * that the changes don't touch, and what can't be found goes to the report.
 */
#include "engine/Parts.h"

#include <algorithm>
#include <map>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Report.h"
#include "engine/Resources.h"
#include "engine/SceneFile.h"

namespace engine {

namespace {

// Parts are read once: level files include the same ones again and again, and templates are copied while playing.
std::map<std::string, Json>& PartFiles() {
  static auto& files = *new std::map<std::string, Json>;  // by their path; outlives the last bundle
  return files;
}
// The reference stays valid while nested parts are added, because a map doesn't move its entries;
// it ends when the file changes and is erased. A failed read leaves no entry, so the next call
// reads again.
const Json& ReadPartFile(const std::string& part) {
  const std::string path = "parts/" + part + ".json";
  auto found = PartFiles().find(path);
  if (found == PartFiles().end()) found = PartFiles().emplace(path, SceneFile::Read(path)).first;
  return found->second;
}
// The variable exists so that the call runs at program start; the comma gives it a value. An entry
// is dropped only if the path is spelled as in ReadPartFile.
[[maybe_unused]] const bool forgets =
    (Resources::WhenChanged([](const std::string& path) { PartFiles().erase(path); }), true);

// The entry of a list field that "[1]" means, also the one behind its last; null when the list ends before it.
Json* FindEntry(Json& fields, const std::string& name, std::string_view place) {
  int index;
  if (!place.ends_with(']') || !ReadWhole(place.substr(1, place.size() - 2), index) || index < 0) return nullptr;
  if (!fields.Find(name)) fields.Set(name, Json::MakeList());
  Json& list = *fields.Find(name);
  // A list written as members is first put into the form of a plain list, so that the index counts
  // its entries.
  if (Json all = SceneFile::ListOfPlaces(list); list.IsMembers() && all.IsList()) list = std::move(all);
  const int count = static_cast<int>(list.items.size());
  // With two entries, "[2]" adds an empty third one and "[3]" gives null.
  if (index == count) list.items.emplace_back();
  return index <= count ? &list.items[index] : nullptr;
}

Json* FindObject(std::vector<Json>& objects, std::string_view path) {
  const PathStep step(path);
  int skip = step.skipped;
  for (Json& object : objects) {
    // The count goes down only at objects of the right name: "tile[2]" passes two and takes the
    // third. After that the later ones match too, so "tile/key" goes on to the next tile when the
    // first has no key.
    if (object["name"].Text() != step.name || skip-- > 0) continue;
    if (step.rest.empty()) return &object;
    Json* children = object.Find("children");
    if (Json* found = children ? FindObject(children->items, step.rest) : nullptr) return found;
  }
  return nullptr;
}

// Tries the path from every level of the tree. Each list of siblings adds its first match at most,
// so two of the same name side by side count as one.
void FindObjects(std::vector<Json>& objects, std::string_view path, std::vector<Json*>& found) {
  if (Json* object = FindObject(objects, path)) found.push_back(object);
  for (Json& object : objects)
    if (Json* children = object.Find("children")) FindObjects(children->items, path, found);
}

// A path that begins at the top of the part, or below its only object, means nothing else.
std::vector<Json*> ObjectsMeant(std::vector<Json>& roots, std::string_view path) {
  if (Json* found = FindObject(roots, path)) return {found};
  Json* inner = roots.size() == 1 ? roots[0].Find("children") : nullptr;
  if (Json* found = inner ? FindObject(inner->items, path) : nullptr) return {found};
  std::vector<Json*> all;
  // Several matches are possible only here, and OverridePart then reports them instead of
  // choosing.
  FindObjects(roots, path, all);
  return all;
}

void FindComponents(std::vector<Json>& objects, std::string_view name,
                    std::vector<std::pair<Json*, std::string>>& found) {
  // Null for a name that Class doesn't know; then only components written under exactly this name
  // are found.
  const Class* wanted = Class::Named(name);
  for (Json& object : objects) {
    for (auto& [key, value] : object.members) {
      if (key == "components")
        for (auto& [className, fields] : value.members)
          if (className == name || (wanted && Class::Named(className) == wanted))
            found.emplace_back(&fields, className);
      // A component may also be a key of the object itself. Its value is replaced by the long form
      // in place, so that the pointer leads to fields that can be changed one by one.
      if (!SceneFile::IsObjectKey(key) && wanted && SceneFile::EngineClass(key) == wanted)
        found.emplace_back(&(value = SceneFile::LongForm(*wanted, value)), wanted->name);
    }
    if (Json* children = object.Find("children")) FindComponents(children->items, name, found);
  }
}

}  // namespace

// Gives a list because a part may hold several objects; a part that can't be read gives none.
std::vector<Json> Parts::Expand(const Json& json) {
  std::vector<Json> made;
  if (json["part"].IsNone()) {
    Json& object = made.emplace_back(Json::MakeMembers());
    // The file goes along with the copy, so that later problems can be reported where they were
    // written.
    object.file = json.file;
    for (const auto& [key, value] : json.members) {
      if (key != "children" || !value.IsList()) {
        object.members.emplace_back(key, value);
        continue;
      }
      Json& children = object.members.emplace_back(key, Json::MakeList()).second;
      children.file = value.file;
      for (const Json& child : value.items)
        for (Json& expanded : Expand(child)) children.items.push_back(std::move(expanded));
    }
    return made;
  }
  const std::string name = json["part"].Text("");
  const Json* part;
  try {
    // Without this test, a part that leads back to itself would be expanded without end. Using a
    // part twice side by side is allowed, since its name is taken off again after each use.
    if (std::find(within.begin(), within.end(), name) != within.end())
      throw std::runtime_error("parts/" + name + ".json lies inside itself");
    part = &ReadPartFile(name);
  } catch (const std::exception& error) {
    // Names the file that holds the reference, not the part.
    report.file = json.file ? *json.file : file;
    report.place = "";
    report.Problem(error.what());
    return made;
  }
  // A file without "objects" is itself the one object.
  const bool isOne = (*part)["objects"].IsNone();
  within.push_back(name);
  if (isOne)
    made = Expand(*part);
  else
    for (const Json& object : (*part)["objects"].items)
      for (Json& expanded : Expand(object)) made.push_back(std::move(expanded));
  within.pop_back();
  if (isOne && !made.empty()) {
    // The reference's own keys change that one object. A part with a list of objects has no single
    // one to take them, so there only "with" has an effect.
    Json changes = Json::MakeMembers();
    for (const auto& [key, value] : json.members)
      if (key != "part" && key != "with") changes.Set(key, value);
    Override(made[0], changes);
  }
  // Comes after Override, so that "with" also reaches children which the reference has just added.
  for (const auto& [key, value] : json["with"].members) OverridePart(made, key, value);
  return made;
}

// Children are added, components are merged by name, and a component that the object holds under
// its own key is merged field by field. Other keys replace what was there.
void Parts::Override(Json& object, const Json& changes) {
  for (const auto& [key, value] : changes.members) {
    if (key == "children") {
      if (!object.Find("children")) object.Set("children", Json::MakeList());
      std::vector<Json>& present = object.Find("children")->items;
      const auto isInFront = [](const Json& child) { return child["front"].Flag(); };
      for (const Json& child : value.items)
        for (Json& added : Expand(child)) {
          // Children marked "front" stay behind the others in the list: adding c to a, b (front)
          // gives a, c, b, and a new one with the mark goes to the end.
          const auto place = isInFront(added) ? present.end() : std::find_if(present.begin(), present.end(), isInFront);
          present.insert(place, std::move(added));
        }
    } else if (key == "components") {
      if (!object.Find("components")) object.Set("components", Json::MakeMembers());
      for (const auto& [name, fields] : value.members) {
        Json* present = object.Find("components")->Find(name);
        if (present)
          OverrideFields(name, *present, fields);
        else
          object.Find("components")->Set(name, fields);
      }
    } else if (const Class* type = SceneFile::IsObjectKey(key) ? nullptr : SceneFile::EngineClass(key);
               type && object.Find(key)) {
      // Both sides must be in the long form to be merged: the present fields here, the changes in
      // OverrideFields.
      Json fields = SceneFile::LongForm(*type, *object.Find(key));
      OverrideFields(type->name, fields, value);
      object.Set(key, fields);
    } else {
      object.Set(key, value);
    }
  }
}

void Parts::OverrideFields(std::string_view name, Json& fields, const Json& changes) {
  const Class* type = Class::Named(name);
  // For an unknown class the list of members is empty, so each changed field is replaced as a
  // whole.
  OverrideFields(type ? type->Members() : std::vector<Member>(), fields,
                 type ? SceneFile::LongForm(*type, changes) : changes);
}

// Calls are added to those that the part has, records are changed field by field, and "wheels[1]" changes one entry of
// a list, or adds the one behind its last. Everything else is replaced.
void Parts::OverrideFields(const std::vector<Member>& members, Json& fields, const Json& changes) {
  // A value without members, such as none at all, gives way to an empty set of fields.
  if (!fields.IsMembers()) fields = Json::MakeMembers();
  for (const auto& [key, value] : changes.members) {
    const size_t bracket = key.find('[');
    const std::string name = key.substr(0, bracket);
    const auto member = std::find_if(members.begin(), members.end(), [&](const Member& m) { return m.name == name; });
    const Type* type = member == members.end() ? nullptr : member->type;
    Json* present = fields.Find(name);
    if (bracket != key.npos) {
      present = type && type->kind == Kind::List ? FindEntry(fields, name, key.substr(bracket)) : nullptr;
      // From here on the entry's own type counts, so that a record in a list is changed field by
      // field and keeps the fields not named.
      if (present) type = &type->element();
    }
    if (!present || !type) {
      fields.Set(key, value);
    } else if (type->kind == Kind::Record && present->IsMembers() && value.IsMembers()) {
      OverrideFields(type->members(), *present, value);
    } else if (type->kind == Kind::SceneEvent) {
      // Either side may be a single text or a list. The part's calls come first, then the new
      // ones; they are gathered apart because present is still being read.
      Json calls = Json::MakeList();
      for (const Json* some : {static_cast<const Json*>(present), &value}) {
        if (some->IsText()) calls.items.push_back(*some);
        for (const Json& call : some->items) calls.items.push_back(call);
      }
      *present = calls;
    } else {
      *present = value;
    }
  }
}

void Parts::OverridePart(std::vector<Json>& roots, std::string_view key, const Json& changes) {
  report.file = changes.file ? *changes.file : file;
  report.place = "with";
  // A colon at the end marks the path of an object, as in "panel/close:"; a key without it is the
  // class of a component.
  if (key.ends_with(':')) {
    const std::vector<Json*> meant = ObjectsMeant(roots, key.substr(0, key.size() - 1));
    if (meant.size() == 1)
      Override(*meant[0], changes);
    else
      report.Problem(
          key, meant.empty() ? "the part has no such object" : "the part has several of them: write more of the path");
    return;
  }
  std::vector<std::pair<Json*, std::string>> found;
  FindComponents(roots, key, found);
  // The change is made only if exactly one component fits; otherwise the part stays as it is and
  // the report says why.
  if (found.size() == 1)
    OverrideFields(found[0].second, *found[0].first, changes);
  else
    report.Problem(key,
                   found.empty() ? "the part has no such component" : "the part has several of them: name the object");
}

}  // namespace engine
