#include "engine/NewFile.h"

#include <cerrno>
#include <cstring>
#include <filesystem>
#include <utility>

#include "engine/Files.h"
#include "engine/Log.h"

namespace fs = std::filesystem;

namespace engine {

NewFile::NewFile(std::string name) : path(std::move(name)) {
  if (!Files::IsInside(path)) {
    Log::Error("'" + path + "' is no name for a file");
    return;
  }
  beside = Files::Folder() + "/" + Files::Unfinished(path);
  std::error_code ignored;  // whatever is wrong here, opening the file tells of it
  fs::create_directories(fs::path(beside).parent_path(), ignored);
  fs::remove_all(beside, ignored);
  file = fopen(beside.c_str(), "wbxe");  // always a new one: what lies there could be a link to another file
  if (!file) Fail();
}

NewFile::~NewFile() {
  if (file) fclose(file);
  if (!beside.empty()) remove(beside.c_str());
}

bool NewFile::Fail() {
  Log::Error("cannot write " + path + ": " + strerror(errno));
  return false;
}

bool NewFile::Add(std::string_view bytes) {
  return file && (fwrite(bytes.data(), 1, bytes.size(), file) == bytes.size() || Fail());
}

bool NewFile::Finish() {
  if (!file) return false;
  const std::string whole = Files::Folder() + "/" + path;
  return (fclose(std::exchange(file, nullptr)) == 0 && rename(beside.c_str(), whole.c_str()) == 0) || Fail();
}

}  // namespace engine
