/*
 * Builds objects from JSON in two passes. ReadScene and ReadPart let Parts expand the JSON, then
 * Build makes an object, adds its components, places it and descends to its children, while
 * SetFields and SetField write values through the class descriptions. Whatever names another
 * object is queued in references as a closure, and Finish runs the queue once the tree stands.
 * Problems go through Problem to the report, and building goes on with the next value.
 */
#include "engine/SceneBuilder.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Parts.h"
#include "engine/SceneFile.h"
#include "engine/ScenePaths.h"
#include "engine/Widgets.h"

namespace engine {

namespace {

// Stands in where the caller gives no report; ReadPart has no other.
class LogReport : public Report {
 public:
  void Add(const std::string& problem) override { Log::Error(problem); }
};

// A single number fills all three parts. Parts that a list leaves out keep those of otherwise: [2,
// 3] with (1, 1, 1) gives (2, 3, 1). Items after the third are ignored.
Vector3 ReadVector(const Json& json, Vector3 otherwise = {}) {
  if (json.IsNumber())
    return {static_cast<float>(json.Number()), static_cast<float>(json.Number()), static_cast<float>(json.Number())};
  float parts[] = {otherwise.x, otherwise.y, otherwise.z};
  for (size_t i = 0; i < std::min<size_t>(3, json.items.size()); ++i)
    parts[i] = static_cast<float>(json.items[i].Number());
  return {parts[0], parts[1], parts[2]};
}

// "path: Class.list[2]" makes a Shared field refer to the record that stands there.
bool ShareRecord(ScenePaths& paths, const Object& at, std::string_view text, void* field, const Type& type) {
  // "door: Lock.keys[2]" splits into the path "door", the class "Lock", the list "keys" and the
  // index 2. Without ": " the record is looked for on the object itself.
  const size_t colon = text.find(": ");
  const Object* object = colon == text.npos ? &at : paths.Find(at, text.substr(0, colon));
  if (colon != text.npos) text.remove_prefix(colon + 2);
  // Searched from the end, so that dots earlier in the text stay part of the class name.
  const size_t dot = text.rfind('.'), bracket = text.rfind('[');
  int index = -1;
  if (!object || dot == text.npos || bracket == text.npos || !text.ends_with(']') ||
      !ReadWhole(text.substr(bracket + 1, text.size() - bracket - 2), index) || index < 0)
    return false;
  const Class* owner = Class::Named(text.substr(0, dot));
  const Member* list = owner ? owner->FindMember(text.substr(dot + 1, bracket - dot - 1)) : nullptr;
  // Element types are compared by address: the list must hold the very type that the field shares.
  if (!list || list->type->kind != Kind::List || &list->type->element() != &type.element()) return false;
  for (const auto& component : object->Components()) {
    // A component whose list is too short is passed over, as another one of the class on the same
    // object may have the record.
    if (!component->GetClass().Is(*owner) || index >= list->type->count(list->In(component.get()))) continue;
    type.share(field, list->In(component.get()), index);
    return true;
  }
  return false;
}

}  // namespace

std::unique_ptr<Scene> SceneBuilder::ReadScene(const std::string& name, Report* report) {
  LogReport log;
  const Json json = SceneFile::Read("scenes/" + name + ".json");
  auto scene = std::make_unique<Scene>();
  scene->name = name;
  // Still set when the scene is returned; ReadPart, by contrast, puts back what it found.
  scene->building = true;
  scene->covering = json["covers"].Flag();
  scene->raysSeeTheirStart = json["raysSeeTheirStart"].Flag(true);
  scene->gravity = ReadVector(json["gravity"]).Flat();
  SceneBuilder builder(*scene, "scenes/" + name + ".json", report ? *report : log);
  Parts parts(builder.file, builder.report);
  // An unknown key is reported and otherwise ignored, so the objects are still built.
  for (const auto& [key, value] : json.members)
    if (!SceneFile::FitsSceneKey(key, value)) {
      builder.report.file = builder.file;
      builder.report.place = "scene";
      builder.report.Problem(key, "scenes have no such key, or not with " + value.Write());
    }
  // One entry may expand to several objects, or to none, so each result is built as a root of its
  // own.
  for (const Json& object : json["objects"].items)
    for (const Json& plain : parts.Expand(object)) builder.Build(plain, nullptr);
  builder.Finish();
  return scene;
}

Object& SceneBuilder::ReadPart(std::string_view part, Object* parent, Scene& scene) {
  LogReport log;
  SceneBuilder builder(scene, "parts/" + std::string(part) + ".json", log);
  // The part is wrapped as {"part": name}, the way a scene would ask for it, so both take the same
  // path through Parts.
  Json wanted = Json::MakeMembers();
  wanted.Set("part", std::string(part));
  const std::vector<Json> plain = Parts(builder.file, log).Expand(wanted);
  if (plain.size() != 1) throw std::runtime_error("part " + std::string(part) + " is no single object");
  // A part may be read while its scene is still being built, so the earlier value is restored
  // instead of false. Finish comes before that, as looking up references belongs to building.
  const bool before = std::exchange(scene.building, true);
  Object& object = builder.Build(plain[0], parent);
  builder.Finish();
  scene.building = before;
  return object;
}

// The report's file and place are set anew for each problem, because spots from different files
// may follow one another. A spot without a file counts as the builder's own.
void SceneBuilder::Problem(const Spot& spot, const std::string& text) {
  report.file = spot.file ? *spot.file : file;
  report.place = Report::PlaceOf(spot.object, spot.className);
  report.Problem(spot.field, text);
}

// The order matters. Components written as short keys come before Place, which asks for Canvas and
// Picture; Place comes before the children, which look at their parent's rect to decide whether
// they get one.
Object& SceneBuilder::Build(const Json& json, Object* parent) {
  std::unique_ptr<Object> made(new Object(json["name"].Text("object")));
  Object& object = *made;
  object.parent = parent;
  object.scene = &scene;
  // The list takes ownership; the reference stays good because the object itself does not move.
  object.Siblings().push_back(std::move(made));
  object.active = json["active"].Flag(true);
  object.tag = json["tag"].Text("");
  const Json& layer = json["layer"];
  // An unknown layer name gives -1, so the range check below catches wrong names and wrong numbers
  // alike, and the object falls back to layer 0.
  object.layer = layer.IsText() ? SceneFile::LayerNamed(layer.Text()) : layer.Whole(0);
  if (object.layer < 0 || object.layer > 31) {
    Problem({object, "", "layer", layer.file}, "there is no layer " + layer.Text());
    object.layer = 0;
  }
  for (const auto& [key, value] : json.members) {
    if (SceneFile::IsObjectKey(key)) {
      if (!SceneFile::FitsObjectKey(key, value))
        Problem({object, "", key, value.file}, value.Write() + " does not fit");
      continue;
    }
    if (const Class* type = SceneFile::EngineClass(key)) {
      // A plain false leaves the component out, while true adds it with no fields set.
      if (!value.IsFlag() || value.Flag()) AddComponent(object, type->name, SceneFile::LongForm(*type, value));
    } else {
      std::vector<std::string_view> known(std::begin(SceneFile::objectKeys), std::end(SceneFile::objectKeys));
      Problem({object, "", key, value.file}, "objects have no such key" + SceneFile::Suggestion(key, known));
    }
  }
  Place(object, json);
  for (const auto& [name, fields] : json["components"].members) AddComponent(object, name, fields);
  for (const Json& child : json["children"].items) Build(child, &object);
  return object;
}

void SceneBuilder::Place(Object& object, const Json& json) {
  const Json& turn = json["turn"];
  // A single number is a turn about z. It must not reach ReadVector, which would turn the object
  // about all three axes.
  object.SetLocalAngles(turn.IsNumber() ? Vector3(0, 0, static_cast<float>(turn.Number())) : ReadVector(turn));
  Vector3 scale = ReadVector(json["scale"], {1, 1, 1});
  if (json["scale"].IsNone()) scale = {1, 1, 1};
  const auto* canvas = object.Get<Canvas>();
  // An object gets a rect if it has a canvas or its parent has a rect, so rects spread downwards
  // from a canvas without a gap.
  if (canvas || (object.parent && object.parent->rect)) {
    Rect rect;
    const Vector3 size = ReadVector(json["size"]);
    rect.size = size.Flat();
    // An outermost canvas takes its reference size whatever the file says of size. Unless a scale
    // is given, it is shrunk or enlarged so that its height comes to viewHeight: a reference
    // height of 1080 gives the scale viewHeight / 1080.
    if (canvas && !canvas->IsNested()) {
      rect.size = canvas->Reference();
      if (json["scale"].IsNone()) scale = Vector3(1, 1, 1) * (Canvas::viewHeight / rect.size.y);
    } else if (json["size"].IsNone()) {
      const auto* picture = object.Get<Picture>();
      rect.size = picture ? picture->OwnSize() : Vector2();
      // Neither the file nor a picture gives a size, so the anchors are spread to the parent's
      // corners and the size stays zero.
      if (rect.size == Vector2()) {  // as large as its parent
        rect.anchorLow = {0, 0};
        rect.anchorHigh = {1, 1};
      }
    }
    if (const Json& pivot = json["pivot"]; !pivot.IsNone()) rect.pivot = ReadVector(pivot).Flat();
    // Read after the size, so that anchors in the file win over the spread ones above.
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
  // Takes the position that the other object has at this moment. Lookups run in the order in which
  // they were queued, so an object placed by path later in the queue has not moved yet.
  if (const Object* other = paths.Find(spot.object, path))
    spot.object.SetPosition(other->Position());
  else
    Problem(spot, paths.WhyMissing(spot.object, path));
}

void SceneBuilder::AddComponent(Object& object, std::string_view name, const Json& fields) {
  const Class* type = Class::Named(name);
  // A class that cannot be made is reported just like an unknown name.
  if (!type || !type->make)
    return Problem({object, "", std::string(name), fields.file},
                   "there is no such component" + SceneFile::ClassSuggestion(name));
  // LongForm returns members whatever it is given, so this calls itself once at most.
  if (!fields.IsMembers()) return AddComponent(object, name, SceneFile::LongForm(*type, fields));
  Component& component = object.AddComponent(*type->type);
  // "on" switches the component, unless the class has a field of that name, which SetFields then
  // fills.
  if (const Json& on = fields["on"]; on.IsFlag() && !type->FindMember("on")) component.on = on.Flag();
  SetFields({object, type->name, "", fields.file}, &component, type->Members(), fields);
}

void SceneBuilder::SetFields(const Spot& around, void* record, const std::vector<Member>& members, const Json& fields) {
  // Builds the full name for reports step by step: within "HintClueObjects[4]" the key "HintType"
  // becomes "HintClueObjects[4].HintType".
  const std::string before = around.field.empty() ? "" : around.field + ".";
  for (const auto& [key, value] : fields.members) {
    const Spot spot{around.object, around.className, before + key, value.file};
    const auto member = std::find_if(members.begin(), members.end(), [&](const Member& m) { return m.name == key; });
    if (member != members.end()) {
      // "on" is passed over without a report, since AddComponent has dealt with it.
      SetField(spot, member->In(record), *member->type, value);
    } else if (key != "on") {
      std::vector<std::string_view> known;
      for (const Member& other : members) known.push_back(other.name);
      // A key such as "items[7]" matches no member. If "items" alone does, the place is what is
      // wrong and not the name, and the message says so.
      const std::string_view name = std::string_view(key).substr(0, key.find('['));
      const bool isThere = std::find(known.begin(), known.end(), name) != known.end();
      Problem(spot,
              isThere ? "the list ends before it" : "there is no such field" + SceneFile::Suggestion(name, known));
    }
  }
}

// Each kind checks the form of the value first. A case that is done returns; one that breaks
// leaves its verdict in fits, and the report at the end is shared by all. Records and lists call
// back into SetFields and SetField for what they contain.
void SceneBuilder::SetField(const Spot& spot, void* field, const Type& type, const Json& value) {
  report.FieldIsSet(spot.object, spot.className, spot.field, spot.file ? *spot.file : file);
  bool fits = true;
  switch (type.kind) {
    case Kind::Record:
      if (!(fits = value.IsMembers())) break;
      SetFields(spot, field, type.members(), value);
      return;
    case Kind::List: {
      // A list may also be written by places: {"2": x} becomes three items, of which the first two
      // are none.
      const Json places = value.IsMembers() ? SceneFile::ListOfPlaces(value) : Json();
      const std::vector<Json>& items = places.IsList() ? places.items : value.items;
      if (!(fits = value.IsList() || places.IsList())) break;
      // A list with a declared length keeps it and its values where only some places are set.
      if (!places.IsList() || !type.sized(field)) type.clear(field);
      // The list reaches its full length before any item is set, because queued lookups keep
      // pointers to fields inside the items and growing could move them. With {"1": x}, a list of
      // declared length 5 still has 5 items and just the second changes.
      const int count = static_cast<int>(items.size());
      while (type.count(field) < count) type.add(field);
      for (int i = 0; i < count; ++i) {
        // A place that was not named keeps the value it has.
        if (items[i].IsNone()) continue;
        const Spot item{spot.object, spot.className, spot.field + "[" + ToText(i) + "]", items[i].file};
        SetField(item, type.at(field, i), type.element(), items[i]);
      }
      return;
    }
    case Kind::Vector: {
      // Colours have four numbers and may be text; for other vectors text does not fit.
      if (value.IsText() && type.numbers == 4) {
        fits = SceneFile::ReadColor(value.Text(), *static_cast<Color*>(field));
        break;
      }
      // Fewer numbers than the type has are allowed, and the rest keep their values: [1, 2] leaves
      // a third one as it was.
      if (!(fits = SceneFile::AreNumbers(value, 0, type.numbers))) break;
      for (size_t i = 0; i < value.items.size(); ++i)
        static_cast<float*>(field)[i] = static_cast<float>(value.items[i].Number());
      return;
    }
    case Kind::SceneEvent: {
      if (!(fits = value.IsText() || value.IsList())) break;
      for (const Json& call : value.IsText() ? std::vector{value} : value.items) {
        const Spot place{spot.object, spot.className, spot.field, call.file};
        // Reading a call needs the finished scene, so it waits in the queue; calls are appended in
        // the order of the file. Errors are caught per call, so a bad one does not keep the others
        // out.
        references.push_back([this, place, field, text = call.Text("")] {
          try {
            static_cast<SceneEvent*>(field)->calls.push_back(calls.Read(place.object, text));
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
      // An empty path, like null, means no reference: the field is left alone and nothing is
      // reported.
      if (path.empty()) return;
      references.push_back([this, spot, path, field, &type] {
        Object* target = paths.Find(spot.object, path);
        // The object may be there and still not fit the field's type, hence the two different
        // messages.
        if (target && Value(Ref<Entity>(target)).Into(field, type)) return;
        Problem(spot, target ? path + " has no " + std::string(type.name) : paths.WhyMissing(spot.object, path));
      });
      return;
    }
    case Kind::Shared: {
      // Members describe a record of the field's own, made fresh and filled here; text points to a
      // record that stands elsewhere.
      if (value.IsMembers()) return SetField(spot, type.renew(field), type.element(), value);
      if (!(fits = value.IsText())) break;
      references.push_back([this, spot, text = value.Text(), field, &type] {
        if (!ShareRecord(paths, spot.object, text, field, type)) Problem(spot, "there is no record " + text);
      });
      return;
    }
    default: {
      // A list or members set none of these, so the value stays empty and Into decides whether
      // that fits.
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

// Runs the lookups in the order of queueing. They must not queue further ones, as growing the
// vector would break this loop.
void SceneBuilder::Finish() {
  for (const auto& look : references) look();
}

}  // namespace engine
