#pragma once
#include <string>
#include <string_view>

#include "engine/Type.h"

// Records as JSON text: compact, fields in order, enumerations as numbers, no line breaks. What a text lacks keeps the
// record's default, what it has too much is ignored, a value of the wrong kind counts as missing and is logged; lists
// with a declared length are filled up to it. References to scene objects are never part of a record's text; a Shared
// that is none is left out. The same record always gives the same bytes.
namespace engine {

void WriteRecord(std::string& out, const void* record, const Type& type);
bool ReadRecord(std::string_view text, void* record, const Type& type);  // false, logged: the text is no JSON object
bool SameRecord(const void* a, const void* b, const Type& type);

template <class T>
std::string ToText(const T& record) {
  std::string text;
  WriteRecord(text, &record, TypeOf<T>());
  return text;
}
// Reads into a record that holds its defaults.
template <class T>
bool FromText(std::string_view text, T& record) {
  return ReadRecord(text, &record, TypeOf<T>());
}
template <class T>
bool Same(const T& a, const T& b) {
  return SameRecord(&a, &b, TypeOf<T>());
}

// The same for one value of any field type, for tests and for the log.
void WriteValue(std::string& out, const void* value, const Type& type);

}  // namespace engine
