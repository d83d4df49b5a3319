/*
 * Reads JSON files and holds the rules of how scenes are written: which keys take which values,
 * how short forms become long ones, and what to suggest for a misspelt name. Read marks every
 * value with its file, so that later reports can name it. The checks just answer yes or no and
 * leave reporting to the caller. Names of colours and layers come from one file, loaded at first
 * use.
 */
#include "engine/SceneFile.h"

#include <algorithm>
#include <charconv>
#include <set>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Resources.h"

namespace engine::SceneFile {

namespace {

// Values keep a pointer and no copy, so the string must outlive them all.
void Sign(Json& json, const std::string& file) {
  json.file = &file;
  for (Json& item : json.items) Sign(item, file);
  for (auto& [key, value] : json.members) Sign(value, file);
}

// Colours and layers are written by name; assets/names.json lists them.
const Json& Names(std::string_view kind) {
  // Read once and then kept. Without the file, every name counts as unknown.
  static const Json names = Resources::Exists("names.json") ? Read("names.json") : Json();
  return names[kind];
}

}  // namespace

Json Read(const std::string& path) {
  const std::optional<std::string> text = Resources::Read(path);
  if (!text) throw std::runtime_error(path + " is missing");
  try {
    // A set never moves its strings, and this one is never emptied, so the pointers that Sign
    // hands out stay valid. Reading a path again reuses its string.
    static std::set<std::string> files;
    Json json = Json::Parse(*text);
    Sign(json, *files.insert(path).first);
    return json;
  } catch (const std::exception& error) {
    throw std::runtime_error(path + ": " + error.what());
  }
}

bool IsObjectKey(std::string_view key) {
  return std::find(std::begin(objectKeys), std::end(objectKeys), key) != std::end(objectKeys);
}

// Both limits are included; with least 0 an empty list passes.
bool AreNumbers(const Json& value, size_t least, size_t most) {
  return value.IsList() && value.items.size() >= least && value.items.size() <= most &&
         std::all_of(value.items.begin(), value.items.end(), [](const Json& item) { return item.IsNumber(); });
}

bool FitsObjectKey(std::string_view key, const Json& value) {
  if (key == "name" || key == "tag" || key == "part") return value.IsText();
  if (key == "layer") return value.IsText() || value.IsWhole();
  if (key == "active" || key == "front") return value.IsFlag();
  if (key == "children") return value.IsList();
  if (key == "components" || key == "with") return value.IsMembers();
  if (key == "anchors") return AreNumbers(value, 4, 4);
  if (key == "pivot") return AreNumbers(value, 2, 2);
  if (key == "at") return AreNumbers(value, 2, 3) || value.IsText();
  // The keys not named above take two or three numbers, or a single one.
  return AreNumbers(value, 2, 3) || value.IsNumber();
}

bool FitsSceneKey(std::string_view key, const Json& value) {
  if (key == "objects") return value.IsList();
  if (key == "gravity") return AreNumbers(value, 2, 2);
  return (key == "alone" || key == "covers" || key == "raysSeeTheirStart") && value.IsFlag();
}

const Class* EngineClass(std::string_view key) {
  // The small first letter marks a short key: "picture" becomes "engine::Picture", where index 8
  // is the first letter after "engine::".
  if (key.empty() || !std::islower(key[0])) return nullptr;
  std::string name = "engine::" + std::string(key);
  name[8] = static_cast<char>(std::toupper(name[8]));
  return Class::Named(name);
}

Json LongForm(const Class& type, const Json& value) {
  if (value.IsMembers() || type.Members().empty()) return value.IsMembers() ? value : Json::MakeMembers();
  Json fields = Json::MakeMembers();
  // A bare value goes to the first member of the class, so the order of members matters to scene
  // files. A flag says merely that the component is wanted and sets no field.
  if (!value.IsFlag()) fields.Set(type.Members()[0].name, value);
  fields.file = value.file;
  return fields;
}

Json ListOfPlaces(const Json& places) {
  constexpr int most = 10000;
  Json list = Json::MakeList();
  for (const auto& [key, value] : places.members) {
    int place;
    // One bad key makes the whole result none, which callers tell from a list. The limit keeps a
    // large number from making a huge list.
    if (!ReadWhole(key, place) || place < 0 || place >= most) return {};
    // {"0": a, "3": b} gives four items; 1 and 2 stay none.
    if (place >= static_cast<int>(list.items.size())) list.items.resize(place + 1);
    list.items[place] = value;
  }
  return list;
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
    // If several classes match, all full names are offered, joined by "or"; similar spellings are
    // tried when none does.
    if (Class::ShortName(type->name) == name) full += (full.empty() ? ": write " : " or ") + std::string(type->name);
  }
  return full.empty() ? Suggestion(name, known) : full;
}

int LayerNamed(std::string_view name) { return Names("layers")[name].Whole(-1); }

bool ReadColor(const std::string& text, Color& color) {
  const std::string code = text.starts_with('#') ? text : Names("colors")[text].Text("");
  unsigned value = 0;
  // Starts behind the '#'. An unknown colour name gives empty text, for which the start must not
  // pass the end.
  const auto [end, error] =
      std::from_chars(code.data() + std::min<size_t>(1, code.size()), code.data() + code.size(), value, 16);
  // All digits must be used up, six or eight of them; on failure the colour is left unchanged.
  if (error != std::errc() || end != code.data() + code.size() || (code.size() != 7 && code.size() != 9)) return false;
  // Without an alpha the colour is opaque: "#FF8000" becomes FF8000FF, which is (1, 0.502, 0, 1).
  if (code.size() == 7) value = value << 8 | 255;
  color = {(value >> 24) / 255.0f, (value >> 16 & 255) / 255.0f, (value >> 8 & 255) / 255.0f, (value & 255) / 255.0f};
  return true;
}

}  // namespace engine::SceneFile
