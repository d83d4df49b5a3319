#pragma once
#include <string>
#include <string_view>

#include "engine/File.h"

namespace engine {

// A file of the data folder in the making: records and downloads alike. It takes its name when it is whole; until then
// it lies beside, and what had the name before stays.
class NewFile {
 public:
  explicit NewFile(std::string path);
  ~NewFile();  // unless it was finished, nothing is left of it
  NewFile(const NewFile&) = delete;

  // False when it cannot be written; the log says why.
  bool Add(std::string_view bytes);
  bool Finish();

 private:
  bool IsWell(int fault);
  std::string path;
  File file;
  bool isBegun;
};

}  // namespace engine
