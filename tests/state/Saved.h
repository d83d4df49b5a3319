#pragma once
#include "engine/Files.h"
#include "state/EncryptedFile.h"
#include "tests/Player.h"

// The records of a played game, read and written while it is closed.
template <class Record>
Record Saved(const Player& game, const std::string& file) {
  engine::Files::SetFolder(game.DataFolder());
  Record record;
  EXPECT_TRUE(ZARN_QOX::EncryptedFile::Load(file, record));
  return record;
}
template <class Record>
void Save(const Player& game, const std::string& file, const Record& record) {
  engine::Files::SetFolder(game.DataFolder());
  ZARN_QOX::EncryptedFile::Save(file, record);
}
