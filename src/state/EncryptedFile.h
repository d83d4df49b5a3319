#pragma once
#include <string>

#include "engine/Type.h"

// Records as encrypted files of the data folder: the player's records and the saves of levels and mini-games.
namespace ZARN_QOX::EncryptedFile {

// Failures throw std::runtime_error with a reason that can be logged.
void Write(const std::string& path, const void* record, const engine::Type& type);
// False when there is no such file. A damaged one is kept beside before this throws; one that can't be read now stays,
// and nothing is written over it.
bool Read(const std::string& path, void* record, const engine::Type& type);

template <class T>
void Save(const std::string& path, const T& record) {
  Write(path, &record, engine::TypeOf<T>());
}
// The record changes only when the whole file could be read. What the file lacks gets the record's default.
template <class T>
bool Load(const std::string& path, T& record) {
  T loaded;
  if (!Read(path, &loaded, engine::TypeOf<T>())) return false;
  record = std::move(loaded);
  return true;
}

}  // namespace ZARN_QOX::EncryptedFile
