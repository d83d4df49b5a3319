/*
 * Passes the result of each write and of the closing through IsWell, which logs a fault and closes
 * the file; further calls then fail, too, and the destructor deletes the unfinished file.
 */
#include "engine/NewFile.h"

#include <cstring>
#include <utility>

#include "engine/Files.h"
#include "engine/Log.h"

namespace engine {

NewFile::NewFile(std::string name) : path(std::move(name)), file(Files::Begin(path)), isBegun(file.IsOpen()) {}
NewFile::~NewFile() {
  if (isBegun) Files::Delete(Files::Unfinished(path));
}

bool NewFile::IsWell(int fault) {
  if (fault == 0) return true;
  Log::Error("cannot write " + path + ": " + strerror(fault));
  file.Close();
  return false;
}
bool NewFile::Add(std::string_view bytes) { return file.IsOpen() && IsWell(file.Write(bytes)); }
bool NewFile::Finish() {
  if (!file.IsOpen() || !IsWell(file.Close()) || !Files::Finish(path)) return false;
  isBegun = false;
  return true;
}

}  // namespace engine
