#include "engine/SceneBuilder.h"

#include <algorithm>
#include <charconv>
#include <map>
#include <set>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "engine/Widgets.h"

namespace engine {

namespace {

class LogReport : public Report {
 public:
  void Add(const std::string& problem) override { Log::Error(problem); }
};

void Sign(Json& json, const std::string& file) {
  json.file = &file;
  for (Json& item : json.items) Sign(item, file);
  for (auto& [key, value] : json.members) Sign(value, file);
}

Json ReadFile(const std::string& path) {
  const std::optional<std::string> text = Resources::Read(path);
  if (!text) throw std::runtime_error(path + " is missing");
  try {
    static std::set<std::string> files;
    Json json = Json::Parse(*text);
    Sign(json, *files.insert(path).first);
    return json;
  } catch (const std::exception& error) {
    throw std::runtime_error(path + ": " + error.what());
  }
}

// Parts are read once: level files include the same ones again and again, and templates are copied while playing.
std::map<std::string, Json>& Parts() {
  static auto& parts = *new std::map<std::string, Json>;  // by their path; outlives the last bundle
  return parts;
}
const Json& ReadPartFile(const std::string& part) {
  const std::string path = "parts/" + part + ".json";
  auto found = Parts().find(path);
  if (found == Parts().end()) found = Parts().emplace(path, ReadFile(path)).first;
  return found->second;
}
[[maybe_unused]] const bool forgets =
    (Resources::WhenChanged([](const std::string& path) { Parts().erase(path); }), true);

// Colours and layers are written by name; assets/names.json lists them.
const Json& Names(std::string_view kind) {
  static const Json names = Resources::Exists("names.json") ? ReadFile("names.json") : Json();
  return names[kind];
}

Vector3 ReadVector(const Json& json, Vector3 otherwise = {}) {
  if (json.IsNumber())
    return {static_cast<float>(json.Number()), static_cast<float>(json.Number()), static_cast<float>(json.Number())};
  float parts[] = {otherwise.x, otherwise.y, otherwise.z};
  for (size_t i = 0; i < std::min<size_t>(3, json.items.size()); ++i)
    parts[i] = static_cast<float>(json.items[i].Number());
  return {parts[0], parts[1], parts[2]};
}

// "canvas" stands for engine::Canvas, "scrollView" for engine::ScrollView.
const Class* EngineClass(std::string_view key) {
  if (key.empty() || !std::islower(key[0])) return nullptr;
  std::string name = "engine::" + std::string(key);
  name[8] = static_cast<char>(std::toupper(name[8]));
  return Class::Named(name);
}

constexpr std::string_view objectKeys[] = {"name",     "tag",        "layer", "active", "at",
                                           "size",     "scale",      "turn",  "pivot",  "anchors",
                                           "children", "components", "part",  "with",   "front"};

bool IsObjectKey(std::string_view key) {
  return std::find(std::begin(objectKeys), std::end(objectKeys), key) != std::end(objectKeys);
}

bool AreNumbers(const Json& value, size_t least, size_t most) {
  return value.IsList() && value.items.size() >= least && value.items.size() <= most &&
         std::all_of(value.items.begin(), value.items.end(), [](const Json& item) { return item.IsNumber(); });
}

// Whether an object's own key has a value of its kind.
bool FitsObjectKey(std::string_view key, const Json& value) {
  if (key == "name" || key == "tag" || key == "part") return value.IsText();
  if (key == "layer") return value.IsText() || value.IsWhole();
  if (key == "active" || key == "front") return value.IsFlag();
  if (key == "children") return value.IsList();
  if (key == "components" || key == "with") return value.IsMembers();
  if (key == "anchors") return AreNumbers(value, 4, 4);
  if (key == "pivot") return AreNumbers(value, 2, 2);
  if (key == "at") return AreNumbers(value, 2, 3) || value.IsText();
  return AreNumbers(value, 2, 3) || value.IsNumber();
}

bool FitsSceneKey(std::string_view key, const Json& value) {
  if (key == "objects") return value.IsList();
  if (key == "gravity") return AreNumbers(value, 2, 2);
  return (key == "alone" || key == "covers" || key == "raysSeeTheirStart") && value.IsFlag();
}

// "picture": "art/hall.png" is short for { "picture": … }, the first field of the class.
Json LongForm(const Class& type, const Json& value) {
  if (value.IsMembers() || type.Members().empty()) return value.IsMembers() ? value : Json::MakeMembers();
  Json fields = Json::MakeMembers();
  if (!value.IsFlag()) fields.Set(type.Members()[0].name, value);
  fields.file = value.file;
  return fields;
}

std::string Suggestion(std::string_view name, const std::vector<std::string_view>& known) {
  const std::string nearest = Nearest(name, known);
  return nearest.empty() ? "" : "; did you mean " + nearest + "?";
}

// Classes that share a short name, or leave it to another one, are written with their namespace.
std::string ClassSuggestion(std::string_view name) {
  std::vector<std::string_view> known;
  std::string full;
  for (const Class* type : Class::All()) {
    known.push_back(type->name);
    if (Class::ShortName(type->name) == name) full += (full.empty() ? ": write " : " or ") + std::string(type->name);
  }
  return full.empty() ? Suggestion(name, known) : full;
}

// { "2": "blue" } is short for a list that has only defaults before it; none when a key is no place.
Json ListOfPlaces(const Json& places) {
  constexpr int most = 10000;
  Json list = Json::MakeList();
  for (const auto& [key, value] : places.members) {
    int place;
    if (!ReadWhole(key, place) || place < 0 || place >= most) return {};
    if (place >= static_cast<int>(list.items.size())) list.items.resize(place + 1);
    list.items[place] = value;
  }
  return list;
}

// The entry of a list field that "[1]" means, also the one behind its last; null when the list ends before it.
Json* FindEntry(Json& fields, const std::string& name, std::string_view place) {
  int index;
  if (!place.ends_with(']') || !ReadWhole(place.substr(1, place.size() - 2), index) || index < 0) return nullptr;
  if (!fields.Find(name)) fields.Set(name, Json::MakeList());
  Json& list = *fields.Find(name);
  if (Json all = ListOfPlaces(list); list.IsMembers() && all.IsList()) list = std::move(all);
  const int count = static_cast<int>(list.items.size());
  if (index == count) list.items.emplace_back();
  return index <= count ? &list.items[index] : nullptr;
}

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

std::string WhyMissing(const Object& from, std::string_view path) {
  const bool isShort = !path.starts_with('/') && AllEndingWith(from.GetScene(), path).size() > 1;
  return (isShort ? "there are several objects " : "there is no object ") + std::string(path) +
         (isShort ? ": write more of the path" : "");
}

// "path: Class.list[2]" makes a Shared field refer to the record that stands there.
bool ShareRecord(const Object& at, std::string_view text, void* field, const Type& type) {
  const size_t colon = text.find(": ");
  const Object* object = colon == text.npos ? &at : SceneBuilder::Resolve(at, text.substr(0, colon));
  if (colon != text.npos) text.remove_prefix(colon + 2);
  const size_t dot = text.rfind('.'), bracket = text.rfind('[');
  int index = -1;
  if (!object || dot == text.npos || bracket == text.npos || !text.ends_with(']') ||
      !ReadWhole(text.substr(bracket + 1, text.size() - bracket - 2), index) || index < 0)
    return false;
  const Class* owner = Class::Named(text.substr(0, dot));
  const Member* list = owner ? owner->FindMember(text.substr(dot + 1, bracket - dot - 1)) : nullptr;
  if (!list || list->type->kind != Kind::List || &list->type->element() != &type.element()) return false;
  for (const auto& component : object->Components()) {
    if (!component->GetClass().Is(*owner) || index >= list->type->count(list->In(component.get()))) continue;
    type.share(field, list->In(component.get()), index);
    return true;
  }
  return false;
}

}  // namespace

// Parts

std::vector<Json> SceneBuilder::Expand(const Json& json) {
  std::vector<Json> made;
  if (json["part"].IsNone()) {
    Json& object = made.emplace_back(json);
    if (Json* children = object.Find("children")) {
      std::vector<Json> plain;
      for (const Json& child : children->items)
        for (Json& expanded : Expand(child)) plain.push_back(std::move(expanded));
      children->items = std::move(plain);
    }
    return made;
  }
  const std::string name = json["part"].Text("");
  const Json* part;
  try {
    if (std::find(within.begin(), within.end(), name) != within.end())
      throw std::runtime_error("parts/" + name + ".json lies inside itself");
    part = &ReadPartFile(name);
  } catch (const std::exception& error) {
    report.file = json.file ? *json.file : file;
    report.place = "";
    report.Problem(error.what());
    return made;
  }
  const bool isOne = (*part)["objects"].IsNone();
  within.push_back(name);
  if (isOne)
    made = Expand(*part);
  else
    for (const Json& object : (*part)["objects"].items)
      for (Json& expanded : Expand(object)) made.push_back(std::move(expanded));
  within.pop_back();
  if (isOne && !made.empty()) {
    Json changes = Json::MakeMembers();
    for (const auto& [key, value] : json.members)
      if (key != "part" && key != "with") changes.Set(key, value);
    Override(made[0], changes);
  }
  for (const auto& [key, value] : json["with"].members) OverridePart(made, key, value);
  return made;
}

void SceneBuilder::Override(Json& object, const Json& changes) {
  for (const auto& [key, value] : changes.members) {
    if (key == "children") {
      if (!object.Find("children")) object.Set("children", Json::MakeList());
      std::vector<Json>& present = object.Find("children")->items;
      const auto isInFront = [](const Json& child) { return child["front"].Flag(); };
      for (const Json& child : value.items)
        for (Json& added : Expand(child)) {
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
    } else if (const Class* type = IsObjectKey(key) ? nullptr : EngineClass(key); type && object.Find(key)) {
      Json fields = LongForm(*type, *object.Find(key));
      OverrideFields(type->name, fields, value);
      object.Set(key, fields);
    } else {
      object.Set(key, value);
    }
  }
}

void SceneBuilder::OverrideFields(std::string_view name, Json& fields, const Json& changes) {
  const Class* type = Class::Named(name);
  OverrideFields(type ? type->Members() : std::vector<Member>(), fields, type ? LongForm(*type, changes) : changes);
}

// Calls are added to those that the part has, records are changed field by field, and "wheels[1]" changes one entry of
// a list, or adds the one behind its last. Everything else is replaced.
void SceneBuilder::OverrideFields(const std::vector<Member>& members, Json& fields, const Json& changes) {
  if (!fields.IsMembers()) fields = Json::MakeMembers();
  for (const auto& [key, value] : changes.members) {
    const size_t bracket = key.find('[');
    const std::string name = key.substr(0, bracket);
    const auto member = std::find_if(members.begin(), members.end(), [&](const Member& m) { return m.name == name; });
    const Type* type = member == members.end() ? nullptr : member->type;
    Json* present = fields.Find(name);
    if (bracket != key.npos) {
      present = type && type->kind == Kind::List ? FindEntry(fields, name, key.substr(bracket)) : nullptr;
      if (present) type = &type->element();
    }
    if (!present || !type) {
      fields.Set(key, value);
    } else if (type->kind == Kind::Record && present->IsMembers() && value.IsMembers()) {
      OverrideFields(type->members(), *present, value);
    } else if (type->kind == Kind::SceneEvent) {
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

namespace {

Json* FindObject(std::vector<Json>& objects, std::string_view path) {
  const PathStep step(path);
  int skip = step.skipped;
  for (Json& object : objects) {
    if (object["name"].Text("") != step.name || skip-- > 0) continue;
    if (step.rest.empty()) return &object;
    Json* children = object.Find("children");
    if (Json* found = children ? FindObject(children->items, step.rest) : nullptr) return found;
  }
  return nullptr;
}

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
  FindObjects(roots, path, all);
  return all;
}

void FindComponents(std::vector<Json>& objects, std::string_view name,
                    std::vector<std::pair<Json*, std::string>>& found) {
  const Class* wanted = Class::Named(name);
  for (Json& object : objects) {
    for (auto& [key, value] : object.members) {
      if (key == "components")
        for (auto& [className, fields] : value.members)
          if (className == name || (wanted && Class::Named(className) == wanted))
            found.emplace_back(&fields, className);
      if (!IsObjectKey(key) && wanted && EngineClass(key) == wanted)
        found.emplace_back(&(value = LongForm(*wanted, value)), wanted->name);
    }
    if (Json* children = object.Find("children")) FindComponents(children->items, name, found);
  }
}

}  // namespace

void SceneBuilder::OverridePart(std::vector<Json>& roots, std::string_view key, const Json& changes) {
  report.file = changes.file ? *changes.file : file;
  report.place = "with";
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
  if (found.size() == 1)
    OverrideFields(found[0].second, *found[0].first, changes);
  else
    report.Problem(key,
                   found.empty() ? "the part has no such component" : "the part has several of them: name the object");
}

// Objects

std::unique_ptr<Scene> SceneBuilder::ReadScene(const std::string& name, Report* report) {
  LogReport log;
  const Json json = ReadFile("scenes/" + name + ".json");
  auto scene = std::make_unique<Scene>();
  scene->name = name;
  scene->building = true;
  scene->covering = json["covers"].Flag();
  scene->raysSeeTheirStart = json["raysSeeTheirStart"].Flag(true);
  scene->gravity = ReadVector(json["gravity"]).Flat();
  SceneBuilder builder(*scene, "scenes/" + name + ".json", report ? *report : log);
  for (const auto& [key, value] : json.members)
    if (!FitsSceneKey(key, value)) {
      builder.report.file = builder.file;
      builder.report.place = "scene";
      builder.report.Problem(key, "scenes have no such key, or not with " + value.Write());
    }
  for (const Json& object : json["objects"].items)
    for (const Json& plain : builder.Expand(object)) builder.Build(plain, nullptr);
  builder.Finish();
  return scene;
}

Object& SceneBuilder::ReadPart(std::string_view part, Object* parent, Scene& scene) {
  LogReport log;
  SceneBuilder builder(scene, "parts/" + std::string(part) + ".json", log);
  Json wanted = Json::MakeMembers();
  wanted.Set("part", std::string(part));
  const std::vector<Json> plain = builder.Expand(wanted);
  if (plain.size() != 1) throw std::runtime_error("part " + std::string(part) + " is no single object");
  const bool before = std::exchange(scene.building, true);
  Object& object = builder.Build(plain[0], parent);
  builder.Finish();
  scene.building = before;
  return object;
}

void SceneBuilder::Problem(const Spot& spot, const std::string& text) {
  report.file = spot.file ? *spot.file : file;
  report.place = Report::PlaceOf(spot.object, spot.className);
  report.Problem(spot.field, text);
}

int SceneBuilder::LayerNamed(std::string_view name) { return Names("layers")[name].Whole(-1); }

bool SceneBuilder::ReadColor(const std::string& text, Color& color) {
  const std::string code = text.starts_with('#') ? text : Names("colors")[text].Text("");
  unsigned value = 0;
  const auto [end, error] =
      std::from_chars(code.data() + std::min<size_t>(1, code.size()), code.data() + code.size(), value, 16);
  if (error != std::errc() || end != code.data() + code.size() || (code.size() != 7 && code.size() != 9)) return false;
  if (code.size() == 7) value = value << 8 | 255;
  color = {(value >> 24) / 255.0f, (value >> 16 & 255) / 255.0f, (value >> 8 & 255) / 255.0f, (value & 255) / 255.0f};
  return true;
}

Object& SceneBuilder::Build(const Json& json, Object* parent) {
  std::unique_ptr<Object> made(new Object(json["name"].Text("object")));
  Object& object = *made;
  object.parent = parent;
  object.scene = &scene;
  object.Siblings().push_back(std::move(made));
  object.active = json["active"].Flag(true);
  object.tag = json["tag"].Text("");
  const Json& layer = json["layer"];
  object.layer = layer.IsText() ? LayerNamed(layer.Text()) : layer.Whole(0);
  if (object.layer < 0 || object.layer > 31) {
    Problem({object, "", "layer", layer.file}, "there is no layer " + layer.Text());
    object.layer = 0;
  }
  for (const auto& [key, value] : json.members) {
    if (IsObjectKey(key)) {
      if (!FitsObjectKey(key, value)) Problem({object, "", key, value.file}, value.Write() + " does not fit");
      continue;
    }
    if (const Class* type = EngineClass(key)) {
      if (!value.IsFlag() || value.Flag()) AddComponent(object, type->name, LongForm(*type, value));
    } else {
      std::vector<std::string_view> known(std::begin(objectKeys), std::end(objectKeys));
      Problem({object, "", key, value.file}, "objects have no such key" + Suggestion(key, known));
    }
  }
  Place(object, json);
  for (const auto& [name, fields] : json["components"].members) AddComponent(object, name, fields);
  for (const Json& child : json["children"].items) Build(child, &object);
  return object;
}

void SceneBuilder::Place(Object& object, const Json& json) {
  const Json& turn = json["turn"];
  object.SetLocalAngles(turn.IsNumber() ? Vector3(0, 0, static_cast<float>(turn.Number())) : ReadVector(turn));
  Vector3 scale = ReadVector(json["scale"], {1, 1, 1});
  if (json["scale"].IsNone()) scale = {1, 1, 1};
  const auto* canvas = object.Get<Canvas>();
  if (canvas || (object.parent && object.parent->rect)) {
    Rect rect;
    const Vector3 size = ReadVector(json["size"]);
    rect.size = size.Flat();
    if (canvas && !canvas->IsNested()) {
      rect.size = canvas->Reference();
      if (json["scale"].IsNone()) scale = Vector3(1, 1, 1) * (Canvas::viewHeight / rect.size.y);
    } else if (json["size"].IsNone()) {
      const auto* picture = object.Get<Picture>();
      rect.size = picture ? picture->OwnSize() : Vector2();
      if (rect.size == Vector2()) {  // as large as its parent
        rect.anchorLow = {0, 0};
        rect.anchorHigh = {1, 1};
      }
    }
    if (const Json& pivot = json["pivot"]; !pivot.IsNone()) rect.pivot = ReadVector(pivot).Flat();
    if (const Json& anchors = json["anchors"]; anchors.items.size() == 4) {
      rect.anchorLow = {static_cast<float>(anchors.items[0].Number()), static_cast<float>(anchors.items[1].Number())};
      rect.anchorHigh = {static_cast<float>(anchors.items[2].Number()), static_cast<float>(anchors.items[3].Number())};
    }
    object.rect = rect;
  }
  object.SetLocalScale(scale);
  const Json& at = json["at"];
  object.place = ReadVector(at);
  object.Moved();
  if (at.IsText())
    references.push_back([this, spot = Spot{object, "", "at", at.file}, path = at.Text()] { PlaceLike(spot, path); });
}

// Two things of which only one is shown at a time stand where the first of them was put.
void SceneBuilder::PlaceLike(const Spot& spot, const std::string& path) {
  if (const Object* other = Resolve(spot.object, path))
    spot.object.SetPosition(other->Position());
  else
    Problem(spot, WhyMissing(spot.object, path));
}

void SceneBuilder::AddComponent(Object& object, std::string_view name, const Json& fields) {
  const Class* type = Class::Named(name);
  if (!type || !type->make)
    return Problem({object, "", std::string(name), fields.file}, "there is no such component" + ClassSuggestion(name));
  if (!fields.IsMembers()) return AddComponent(object, name, LongForm(*type, fields));
  Component& component = object.AddComponent(*type->type);
  if (const Json& on = fields["on"]; on.IsFlag() && !type->FindMember("on")) component.on = on.Flag();
  SetFields({object, type->name, "", fields.file}, &component, type->Members(), fields);
}

void SceneBuilder::SetFields(const Spot& around, void* record, const std::vector<Member>& members, const Json& fields) {
  const std::string before = around.field.empty() ? "" : around.field + ".";
  for (const auto& [key, value] : fields.members) {
    const Spot spot{around.object, around.className, before + key, value.file};
    const auto member = std::find_if(members.begin(), members.end(), [&](const Member& m) { return m.name == key; });
    if (member != members.end()) {
      SetField(spot, member->In(record), *member->type, value);
    } else if (key != "on") {
      std::vector<std::string_view> known;
      for (const Member& other : members) known.push_back(other.name);
      const std::string_view name = std::string_view(key).substr(0, key.find('['));
      const bool isThere = std::find(known.begin(), known.end(), name) != known.end();
      Problem(spot, isThere ? "the list ends before it" : "there is no such field" + Suggestion(name, known));
    }
  }
}

void SceneBuilder::SetField(const Spot& spot, void* field, const Type& type, const Json& value) {
  report.FieldIsSet(spot.object, spot.className, spot.field, spot.file ? *spot.file : file);
  bool fits = true;
  switch (type.kind) {
    case Kind::Record:
      if (!(fits = value.IsMembers())) break;
      SetFields(spot, field, type.members(), value);
      return;
    case Kind::List: {
      const Json places = value.IsMembers() ? ListOfPlaces(value) : Json();
      const std::vector<Json>& items = places.IsList() ? places.items : value.items;
      if (!(fits = value.IsList() || places.IsList())) break;
      // A list with a declared length keeps it and its values where only some places are set.
      if (!places.IsList() || !type.sized(field)) type.clear(field);
      const int count = static_cast<int>(items.size());
      while (type.count(field) < count) type.add(field);
      for (int i = 0; i < count; ++i) {
        if (items[i].IsNone()) continue;
        const Spot item{spot.object, spot.className, spot.field + "[" + ToText(i) + "]", items[i].file};
        SetField(item, type.at(field, i), type.element(), items[i]);
      }
      return;
    }
    case Kind::Vector: {
      if (value.IsText() && type.numbers == 4) {
        fits = ReadColor(value.Text(), *static_cast<Color*>(field));
        break;
      }
      if (!(fits = AreNumbers(value, 0, type.numbers))) break;
      for (size_t i = 0; i < value.items.size(); ++i)
        static_cast<float*>(field)[i] = static_cast<float>(value.items[i].Number());
      return;
    }
    case Kind::SceneEvent: {
      if (!(fits = value.IsText() || value.IsList())) break;
      for (const Json& call : value.IsText() ? std::vector{value} : value.items) {
        const Spot place{spot.object, spot.className, spot.field, call.file};
        references.push_back([this, place, field, text = call.Text("")] {
          try {
            static_cast<SceneEvent*>(field)->calls.push_back(ReadCall(place.object, text, &onlyOnes));
          } catch (const std::exception& error) {
            Problem(place, "'" + text + "': " + error.what());
          }
        });
      }
      return;
    }
    case Kind::Reference: {
      if (!(fits = value.IsText() || value.IsNone())) break;
      const std::string path = value.Text("");
      if (path.empty()) return;
      references.push_back([this, spot, path, field, &type] {
        Object* target = Resolve(spot.object, path);
        if (target && Value(Ref<Entity>(target)).Into(field, type)) return;
        Problem(spot, target ? path + " has no " + std::string(type.name) : WhyMissing(spot.object, path));
      });
      return;
    }
    case Kind::Shared: {
      if (value.IsMembers()) return SetField(spot, type.renew(field), type.element(), value);
      if (!(fits = value.IsText())) break;
      references.push_back([this, spot, text = value.Text(), field, &type] {
        if (!ShareRecord(spot.object, text, field, type)) Problem(spot, "there is no record " + text);
      });
      return;
    }
    default: {
      Value plain;
      if (value.IsFlag()) plain = value.Flag();
      if (value.IsNumber()) plain = value.Number();
      if (value.IsText()) plain = value.Text();
      fits = plain.Into(field, type);
    }
  }
  if (!fits)
    Problem(spot, value.Write() + " does not fit" + (type.names.empty() ? "" : ": " + std::string(type.names)));
}

void SceneBuilder::Finish() {
  for (const auto& look : references) look();
  references.clear();
  onlyOnes.clear();
}

// References

Object* SceneBuilder::Resolve(const Object& from, std::string_view path) {
  if (path == ".." || path.starts_with("../"))
    return from.Parent() ? Resolve(*from.Parent(), path.substr(std::min<size_t>(3, path.size()))) : nullptr;
  if (path.empty() || path == ".") return const_cast<Object*>(&from);
  if (path.starts_with('/')) return from.GetScene().Find(path.substr(1));
  for (const Object* object = &from; object; object = object->Parent())
    if (Object* found = object->FindChild(path)) return found;
  if (Object* found = from.GetScene().Find(path)) return found;
  const std::vector<Object*> all = AllEndingWith(from.GetScene(), path);
  return all.size() == 1 ? all[0] : nullptr;
}

namespace {

// A kept class has one instance: what a scene brings with it later is thrown away when the scene begins.
Component& Lasting(Component& found) {
  Component* lasting = found.GetClass().Lasting();
  return lasting ? *lasting : found;
}

// The only component of a class in the scene, or an error that says how many there are.
Entity* OnlyOne(Scene& scene, const Class& type) {
  Entity* found = nullptr;
  int count = 0;
  const auto look = [&](auto& self, const Object& object) -> void {
    for (const auto& component : object.Components())
      if (component->GetClass().Is(type)) {
        Entity* before = std::exchange(found, &Lasting(*component));
        count += found != before;
      }
    for (int i = 0; i < object.ChildCount(); ++i) self(self, object.Child(i));
  };
  for (const auto& root : scene.roots) look(look, *root);
  if (count == 0)
    for (const auto& root : Scenes::Kept().roots) look(look, *root);
  if (count != 1)
    throw std::runtime_error("the scene has " + std::string(count ? "several" : "no") + " " + std::string(type.name) +
                             (count ? ": name the object" : ""));
  return found;
}

std::vector<std::string_view> SplitArguments(std::string_view text) {
  std::vector<std::string_view> parts;
  size_t begin = 0;
  bool quoted = false;
  for (size_t i = 0; i <= text.size(); ++i) {
    if (i < text.size() && text[i] == '\'') quoted = !quoted;
    if (i < text.size() && (quoted || text[i] != ',')) continue;
    parts.push_back(Trimmed(text.substr(begin, i - begin)));
    begin = i + 1;
  }
  if (parts.size() == 1 && parts[0].empty()) parts.clear();
  return parts;
}

Value ReadArgument(Object& at, std::string_view text, const Type* type) {
  if (text.size() >= 2 && text.starts_with('\'') && text.ends_with('\''))
    return std::string(text.substr(1, text.size() - 2));
  if (text == "true") return true;
  if (text == "false") return false;
  if (text == "none") return {};
  float number;
  if (ReadNumber(text, number)) return number;
  if (!type || type->kind == Kind::Reference) {
    if (Object* object = SceneBuilder::Resolve(at, text)) return Ref<Entity>(object);
    if (type) throw std::runtime_error(WhyMissing(at, text));
  }
  return Value::Word(std::string(text));
}

// Raises an event of a component. Its name comes before what the scene file writes: the value that it carries.
const Operation raise{
    "raise", {{}, {nullptr}}, [](Entity& self, std::span<const Value> arguments) {
      auto& component = static_cast<Component&>(self);
      const Member& event = *component.GetClass().FindMember(arguments[0].text);
      static_cast<SceneEvent*>(event.In(&component))->Raise(arguments.size() > 1 ? arguments[1] : Value());
      return Value();
    }};

bool IsEvent(const Entity& target, std::string_view name) {
  const auto* component = dynamic_cast<const Component*>(&target);
  const Member* member = component ? component->GetClass().FindMember(name) : nullptr;
  return member && member->type->kind == Kind::SceneEvent;
}

}  // namespace

SceneCall SceneBuilder::ReadCall(Object& at, std::string_view text, OnlyOnes* onlyOnes) {
  SceneCall call;
  call.text = text;
  const size_t open = text.find('(');
  if (open == text.npos || !text.ends_with(')'))
    throw std::runtime_error("a call is written Class.Operation(arguments)");
  std::string_view target = text.substr(0, open);
  Object* object = nullptr;
  if (const size_t colon = target.find(": "); colon != target.npos) {
    const std::string_view path = Trimmed(target.substr(0, colon));
    object = Resolve(at, path);
    if (!object) throw std::runtime_error(WhyMissing(at, path));
    target = Trimmed(target.substr(colon + 2));
  }
  const size_t dot = target.rfind('.');
  const std::string_view name = target.substr(dot == target.npos ? 0 : dot + 1);
  std::vector<std::string_view> known;
  if (dot == target.npos) {
    call.target = object ? object : &at;
    for (const Operation& operation : ObjectOperations()) known.push_back(operation.name);
  } else {
    const Class* type = Class::Named(target.substr(0, dot));
    if (!type) type = EngineClass(target.substr(0, dot));
    if (!type) {
      const std::string wanted(target.substr(0, dot));
      throw std::runtime_error("there is no class " + wanted + ClassSuggestion(wanted));
    }
    if (object) {
      for (const auto& component : object->Components())
        if (!call.target && component->GetClass().Is(*type)) call.target = &Lasting(*component);
      if (!call.target) throw std::runtime_error(object->Path() + " has no " + std::string(type->name));
    } else {
      Entity* only = onlyOnes && onlyOnes->contains(type) ? onlyOnes->at(type) : OnlyOne(at.GetScene(), *type);
      if (onlyOnes) (*onlyOnes)[type] = only;
      call.target = only;
    }
    for (const Operation* operation : static_cast<Component*>(call.target.Get())->GetClass().Operations())
      known.push_back(operation->name);
  }
  call.operation = FindOperation(*call.target, name);
  if (!call.operation && IsEvent(*call.target, name)) {
    call.operation = &raise;
    call.arguments.emplace_back(std::string(name));
  }
  if (!call.operation) throw std::runtime_error("there is no operation " + std::string(name) + Suggestion(name, known));

  const std::vector<std::string_view> arguments = SplitArguments(text.substr(open + 1, text.size() - open - 2));
  const auto& forms = call.operation->forms;
  const auto form =
      std::find_if(forms.begin(), forms.end(), [&](const auto& f) { return f.size() == arguments.size(); });
  if (form == forms.end())
    throw std::runtime_error("it takes " + ToText(forms.front().size()) + " to " + ToText(forms.back().size()) +
                             " arguments");
  for (size_t i = 0; i < arguments.size(); ++i) {
    const Type* type = (*form)[i];
    if (arguments[i] == "$") {
      call.carried = static_cast<int>(call.arguments.size());
      call.arguments.emplace_back();
      continue;
    }
    const Value& value = call.arguments.emplace_back(ReadArgument(at, arguments[i], type));
    if (type && !value.Fits(*type))
      throw std::runtime_error(value.Describe() + " does not fit as argument " + ToText(i + 1));
  }
  return call;
}

}  // namespace engine
