/*
 * Reads the settings file once and hands its entries out by name and kind. Global Setting objects
 * put themselves on a list while the program starts; Load then parses the file, checks their
 * lengths and fills them. Before Load they are empty, and lookups by name find nothing.
 */
#include "platform/Settings.h"

#include <stdexcept>

#include "engine/Json.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"

namespace platform {

namespace {

using Kind = engine::Json::Kind;

constexpr std::string_view file = "settings.json";

engine::Json settings;

struct Entry {
  const char* name;
  Setting* setting;
  size_t length;
};
// Made on first use, because Setting objects in other files may be constructed before the globals
// of this one.
std::vector<Entry>& Entries() {
  static std::vector<Entry> entries;
  return entries;
}

// Never with a value: some of them are keys.
std::runtime_error Wrong(std::string_view what) {
  return std::runtime_error(std::string(file) + ": " + std::string(what));
}

// A missing entry or a wrong kind is logged, not thrown; the caller goes on with the value as it
// was found.
const engine::Json& Find(std::string_view entry, Kind kind) {
  const engine::Json& value = settings[entry];
  if (value.GetKind() != kind)
    engine::Log::Error(
        Wrong((value.IsNone() ? "no entry \"" : "the wrong kind of value in \"") + std::string(entry) + "\"").what());
  return value;
}

}  // namespace

// The list keeps the object's address, so a Setting must still be alive, and in the same place,
// when Load runs.
Setting::Setting(const char* entry, size_t length) { Entries().push_back({entry, this, length}); }

namespace Settings {

void Load() {
  const auto text = engine::Resources::Read(file);
  if (!text) throw Wrong("the file is missing");
  try {
    settings = engine::Json::Parse(*text);
  } catch (const std::exception& error) {
    throw Wrong(error.what());
  }
  // All lengths are checked before any text is set, so a failure here leaves every Setting as it
  // was. A length of 0 means no check.
  for (const Entry& entry : Entries())
    if (entry.length && settings[entry.name].Text().size() != entry.length)
      throw Wrong(std::string(entry.name) + " must have " + engine::ToText(entry.length) + " characters");
  for (const Entry& entry : Entries()) *entry.setting = Text(entry.name);
}

std::string Text(std::string_view entry) { return Find(entry, Kind::Text).Text(); }
int Whole(std::string_view entry) { return Find(entry, Kind::Number).Whole(); }
bool Flag(std::string_view entry) { return Find(entry, Kind::Flag).Flag(); }
std::vector<std::string> Texts(std::string_view entry) {
  std::vector<std::string> texts;
  for (const engine::Json& item : Find(entry, Kind::List).items) texts.push_back(item.Text());
  return texts;
}

}  // namespace Settings

}  // namespace platform
