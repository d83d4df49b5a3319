/*
 * Saves a record as encrypted text and reads it back; the key and iv must be the ones the file was
 * written with.
 */
#include "state/EncryptedFile.h"

#include <stdexcept>

#include "engine/Cipher.h"
#include "engine/Files.h"
#include "engine/Record.h"
#include "state/BaseDataManager.h"

namespace ZARN_QOX::EncryptedFile {

void Write(const std::string& path, const void* record, const engine::Type& type) {
  static std::string text;  // keeps its room: fresh memory for every save costs more than the save
  // The buffer outlives the call and still holds the previous record; two calls must not overlap.
  text.clear();
  engine::WriteRecord(text, record, type);
  if (!engine::Files::Write(path, engine::Encrypt(text, BaseDataManager::encryptionKey, BaseDataManager::iv)))
    throw std::runtime_error(path + " can't be written");
}

bool Read(const std::string& path, void* record, const engine::Type& type) {
  return engine::Files::Load(path, [&](const std::string& bytes) {
    const std::string text = engine::Decrypt(bytes, BaseDataManager::encryptionKey, BaseDataManager::iv);
    // The callback returns nothing, so it reports text that doesn't parse as this type by throwing
    // into Load.
    if (!engine::ReadRecord(text, record, type)) throw std::runtime_error("no record");
  });
}

}  // namespace ZARN_QOX::EncryptedFile
