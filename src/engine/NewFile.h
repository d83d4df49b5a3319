#pragma once
#include <string>
#include <string_view>

#include "engine/File.h"

namespace engine {

// A record or download that is being written into the data folder. It gets its name when it is whole; until then it
// lies beside under another one, and an older file of that name stays.
class NewFile {
 public:
  explicit NewFile(std::string path);
  ~NewFile();  // deletes what was written, unless Finish() was called
  NewFile(const NewFile&) = delete;

  // Both answer false when the file can't be written; the log says why.
  bool Add(std::string_view bytes);
  bool Finish();

 private:
  bool IsWell(int fault);
  std::string path;
  File file;
  bool isBegun;
};

}  // namespace engine
