/*
 * Holds the settings as one JSON object in memory, which reads are answered from and changes are
 * made to before the whole object is written out again. Values() stands in front of both, so it
 * alone decides when the file is loaded.
 */
#include "engine/Preferences.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Log.h"

namespace engine::Preferences {

namespace {

constexpr std::string_view file = "preferences.json";

// What the file of the present data folder holds.
Json& Values() {
  static Json values;
  static std::string folder;
  if (folder == Files::Folder()) return values;
  // Noted before loading, so a failed load is logged once and not tried again until the folder
  // changes.
  folder = Files::Folder();
  // Drops what came from the previous folder; it also stays as the result when loading throws.
  values = Json::MakeMembers();
  try {
    Files::Load(file, [](const std::string& text) {
      Json read = Json::Parse(text);
      if (!read.IsMembers()) throw std::runtime_error("no JSON object");
      values = std::move(read);
    });
  } catch (const std::exception& error) {
    Log::Error("no preferences: " + std::string(error.what()));
  }
  return values;
}

void Save() { Files::Write(file, Values().Write()); }

// Values() loads the file before the change, so its other keys survive the rewrite.
void Keep(std::string_view key, Json value) {
  Values().Set(key, std::move(value));
  Save();
}

}  // namespace

bool Has(std::string_view key) { return Values().Find(key) != nullptr; }
int Whole(std::string_view key, int otherwise) { return Values()[key].Whole(otherwise); }
double Number(std::string_view key, double otherwise) { return Values()[key].Number(otherwise); }
std::string Text(std::string_view key, std::string_view otherwise) { return Values()[key].Text(otherwise); }
bool Flag(std::string_view key, bool otherwise) { return Values()[key].Flag(otherwise); }
void Set(std::string_view key, int value) { Keep(key, value); }
void Set(std::string_view key, double value) { Keep(key, value); }
void Set(std::string_view key, std::string_view value) { Keep(key, std::string(value)); }
void Set(std::string_view key, bool value) { Keep(key, value); }
void Set(std::initializer_list<std::pair<std::string_view, int>> values) {
  for (const auto& [key, value] : values) Values().Set(key, value);
  Save();
}

void Delete(std::string_view key) {
  // erase_if returns how many members went: with 0, for an unknown key, the file is not written.
  if (std::erase_if(Values().members, [&](const auto& member) { return member.first == key; })) Save();
}

}  // namespace engine::Preferences
