#include "state/EncryptedFile.h"

#include <stdexcept>

#include "engine/Cipher.h"
#include "engine/Files.h"
#include "engine/Record.h"
#include "state/BaseDataManager.h"

namespace ZARN_QOX::EncryptedFile {

void Write(const std::string& path, const void* record, const engine::Type& type) {
  static std::string text;  // keeps its room: fresh memory for every save costs more than the save
  text.clear();
  engine::WriteRecord(text, record, type);
  if (!engine::Files::Write(path, engine::Encrypt(text, BaseDataManager::encryptionKey, BaseDataManager::iv)))
    throw std::runtime_error(path + " can't be written");
}

bool Read(const std::string& path, void* record, const engine::Type& type) {
  if (!engine::Files::Exists(path)) return false;
  try {
    const auto bytes = engine::Files::Read(path);
    if (!bytes) throw std::runtime_error("unreadable");
    const std::string text = engine::Decrypt(*bytes, BaseDataManager::encryptionKey, BaseDataManager::iv);
    if (!engine::ReadRecord(text, record, type)) throw std::runtime_error("no record");
  } catch (const std::exception& error) {
    throw std::runtime_error(path + ": " + error.what() + ", kept as " + engine::Files::KeepUnreadable(path));
  }
  return true;
}

}  // namespace ZARN_QOX::EncryptedFile
