#pragma once
#include <string>
#include <string_view>
#include <type_traits>

#include "engine/Type.h"

// Records as JSON text: compact, fields in their order, enumerations as numbers, no line breaks. The same record always
// gives the same bytes. A field keeps its default when the text has no value for it, or one of the wrong kind, which is
// logged. A value that belongs to no field is ignored. A list with a declared length (List::Sized) never gets shorter.
// References to scene objects are not written, nor is a Shared that refers to none.
namespace engine {

void WriteRecord(std::string& out, const void* record, const Type& type);
// Fills a record that holds its defaults. False, logged, when the text is no whole JSON object: the record then holds
// what came before the mistake.
bool ReadRecord(std::string_view text, void* record, const Type& type);
bool SameRecord(const void* a, const void* b, const Type& type);

template <class T>
  requires std::is_class_v<T>  // numbers have their own, in Numbers.h
std::string ToText(const T& record) {
  std::string text;
  WriteRecord(text, &record, TypeOf<T>());
  return text;
}
// The same, but the record changes only when the whole text could be read.
template <class T>
bool FromText(std::string_view text, T& record) {
  T read = record;
  if (!ReadRecord(text, &read, TypeOf<T>())) return false;
  record = std::move(read);
  return true;
}
template <class T>
bool Same(const T& a, const T& b) {
  return SameRecord(&a, &b, TypeOf<T>());
}

// Appends the text of a single field's value, for tests and the log.
void WriteValue(std::string& out, const void* value, const Type& type);

}  // namespace engine
