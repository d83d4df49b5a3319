#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Json.h"
#include "engine/Vector.h"

namespace engine {
class Class;
}

// What the files of scenes and parts are written in: their keys, their short forms, the names of colours and layers.
namespace engine::SceneFile {

Json Read(const std::string& path);  // each value knows its file; throws when that is missing or no JSON

// An object's own keys. All others are components of the engine, or mistakes.
inline constexpr std::string_view objectKeys[] = {"name",     "tag",        "layer", "active", "at",
                                                  "size",     "scale",      "turn",  "pivot",  "anchors",
                                                  "children", "components", "part",  "with",   "front"};
bool IsObjectKey(std::string_view key);
bool FitsObjectKey(std::string_view key, const Json& value);
bool FitsSceneKey(std::string_view key, const Json& value);
bool AreNumbers(const Json& value, size_t least, size_t most);

// "canvas" stands for engine::Canvas, "scrollView" for engine::ScrollView.
const Class* EngineClass(std::string_view key);
// "picture": "art/hall.png" is short for { "picture": … }, the first field of the class.
Json LongForm(const Class& type, const Json& value);
// { "2": "blue" } is short for a list that has only defaults before it; none when a key is no place.
Json ListOfPlaces(const Json& places);

int LayerNamed(std::string_view name);                  // as assets/names.json numbers them, or -1
bool ReadColor(const std::string& text, Color& color);  // a name from there, or "#ff8800"; false when it is neither

// What somebody may have meant, to be added to a message; empty when nothing is like it.
std::string Suggestion(std::string_view name, const std::vector<std::string_view>& known);
std::string ClassSuggestion(std::string_view name);

}  // namespace engine::SceneFile
