/*
 * Puts together the text of a problem and finds the names that belong in it. Problem() joins file,
 * place and field into one line and leaves to Add() what becomes of it. FieldAt() goes the other
 * way from a bare address to the name of a field, by walking the listed members of a class, and
 * Nearest() looks for the known name that is closest to a misspelt one.
 */
#include "engine/Report.h"

#include <algorithm>
#include <utility>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"

namespace engine {

std::string Report::PlaceOf(const Object& object, std::string_view className) {
  return object.Path() + (className.empty() ? "" : ": " + std::string(className));
}
std::string Report::PlaceOf(const Component& component) {
  return PlaceOf(component.Owner(), component.GetClass().name);
}

// Gives "file: place.field: text", and leaves out place or field when empty. FileOf is asked only
// when no file is set.
void Report::Problem(std::string_view field, std::string_view text) {
  std::string line = file.empty() ? FileOf(field) : file;
  if (!place.empty()) line += ": " + place;
  if (!field.empty()) line += "." + std::string(field);
  Add(line + ": " + std::string(text));
}

namespace {

// The listed field of the component, or of a record in it, that holds this address.
std::string FieldAt(const void* address, void* record, const std::vector<Member>& members) {
  const auto within = [&](const void* from, size_t size) {
    return address >= from && address < static_cast<const char*>(from) + size;
  };
  for (const Member& member : members) {
    void* field = member.In(record);
    const Type& type = *member.type;
    // An address counts when it lies in the first bytes of the field, as many as a pointer has; a
    // Ref is found by its own address. A record begins where its first field does, so it is
    // searched inside instead of being named itself.
    if (within(field, sizeof(void*)) && type.kind != Kind::Record) return member.name;
    if (type.kind == Kind::Record) {
      if (std::string inner = FieldAt(address, field, type.members()); !inner.empty()) return member.name + "." + inner;
    } else if (type.kind == Kind::List) {
      // The items need not lie within the component, so each is asked for its own address.
      for (int i = 0; i < type.count(field); ++i) {
        void* item = type.at(field, i);
        const std::string place = member.name + "[" + ToText(i) + "]";
        if (within(item, sizeof(void*)) && type.element().kind != Kind::Record) return place;
        if (type.element().kind == Kind::Record)
          if (std::string inner = FieldAt(address, item, type.element().members()); !inner.empty())
            return place + "." + inner;
      }
    }
  }
  return "";
}

}  // namespace

std::string FieldAt(const void* address, Component& component) {
  return FieldAt(address, &component, component.GetClass().Members());
}

std::string Nearest(std::string_view name, const std::vector<std::string_view>& known) {
  const auto distance = [&](std::string_view other) {
    std::vector<size_t> row(other.size() + 1);
    for (size_t j = 0; j <= other.size(); ++j) row[j] = j;
    for (size_t i = 1; i <= name.size(); ++i) {
      // One row of the edit distance table is enough: corner keeps the value to the upper left,
      // which row[j] is about to overwrite.
      size_t corner = std::exchange(row[0], i);
      for (size_t j = 1; j <= other.size(); ++j) {
        // Upper and lower case count as the same letter.
        const size_t change = corner + (std::tolower(name[i - 1]) != std::tolower(other[j - 1]));
        corner = row[j];
        row[j] = std::min({row[j] + 1, row[j - 1] + 1, change});
      }
    }
    return row.back();
  };
  // A name of 12 letters may differ by up to 4 changes, one of 5 letters by up to 2. Among equally
  // near names the first one wins.
  size_t least = std::max<size_t>(2, name.size() / 3) + 1;
  std::string nearest;
  for (std::string_view other : known)
    if (const size_t d = distance(other); d < least) {
      least = d;
      nearest = other;
    }
  return nearest;
}

}  // namespace engine
