#include "engine/Files.h"

#include <fcntl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>

#include "engine/Log.h"

namespace fs = std::filesystem;

namespace engine::Files {

namespace {

std::string dataFolder;
constexpr std::string_view unfinished = ".new";  // what a program killed while saving leaves behind

// The full path, or nothing for a name that is refused.
std::string Full(std::string_view path) {
  if (IsInside(path) && !dataFolder.empty()) return dataFolder + "/" + std::string(path);
  Log::Error(dataFolder.empty() ? "there is no data folder yet" : "'" + std::string(path) + "' is no name for a file");
  return "";
}
std::string FullFolder(std::string_view path) { return path.empty() ? dataFolder : Full(path); }

bool Failed(std::string_view what, std::string_view path, const std::string& reason) {
  Log::Error("cannot " + std::string(what) + " " + std::string(path) + ": " + reason);
  return false;
}

void MakeParents(const std::string& full) {
  std::error_code ignored;  // whatever is done in the folder next reports the failure
  fs::create_directories(fs::path(full).parent_path(), ignored);
}

bool WriteAll(const std::string& full, std::string_view bytes) {
  const int file = open(full.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0600);
  if (file < 0) return false;
  while (!bytes.empty()) {
    const ssize_t written = write(file, bytes.data(), bytes.size());
    if (written < 0 && errno == EINTR) continue;
    if (written <= 0) {
      const int reason = errno;
      close(file);
      errno = reason;
      return false;
    }
    bytes.remove_prefix(written);
  }
  return close(file) == 0;
}

}  // namespace

bool IsInside(std::string_view path) {
  if (path.empty() || path.find('\0') != path.npos || path.starts_with('/')) return false;
  while (!path.empty()) {
    const size_t slash = path.find('/');
    const std::string_view name = path.substr(0, slash);
    if (name == "." || name == "..") return false;
    path = slash == path.npos ? std::string_view() : path.substr(slash + 1);
  }
  return true;
}

bool IsPlainName(std::string_view name) {
  constexpr std::string_view separators("/\\\0", 3);
  return !name.empty() && name[0] != '.' && name.find_first_of(separators) == name.npos;
}

void SetFolder(const std::string& folder) {
  dataFolder = fs::absolute(folder).lexically_normal();
  std::error_code error;
  fs::create_directories(dataFolder, error);
  if (error) Failed("make the data folder", dataFolder, error.message());
}
const std::string& Folder() { return dataFolder; }

std::optional<std::string> Read(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return std::nullopt;
  const int file = open(full.c_str(), O_RDONLY | O_CLOEXEC);
  if (file < 0) {
    if (errno != ENOENT) Failed("read", path, strerror(errno));
    return std::nullopt;
  }
  struct stat about {};
  fstat(file, &about);
  std::string bytes(about.st_size, '\0');
  size_t filled = 0;
  ssize_t got = 0;
  while ((got = read(file, bytes.data() + filled, bytes.size() - filled)) > 0 || (got < 0 && errno == EINTR))
    if (got > 0) filled += got;
  const int reason = errno;
  close(file);
  if (got < 0) {
    Failed("read", path, strerror(reason));
    return std::nullopt;
  }
  bytes.resize(filled);
  return bytes;
}

bool Write(std::string_view path, std::string_view bytes) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  const std::string next = full + std::string(unfinished);
  bool written = WriteAll(next, bytes);
  if (!written) {  // the folder is missing, or something lies in the way
    std::error_code ignored;
    fs::remove_all(next, ignored);
    MakeParents(full);
    written = WriteAll(next, bytes);
  }
  // No fsync: renaming protects against a killed program, and a save must not wait for the disk.
  if (written && rename(next.c_str(), full.c_str()) == 0) return true;
  const int reason = errno;
  unlink(next.c_str());
  return Failed("write", path, strerror(reason));
}

bool Exists(std::string_view path) {
  const std::string full = Full(path);
  return !full.empty() && access(full.c_str(), F_OK) == 0;
}

bool MakeFolder(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  std::error_code error;
  if (fs::is_regular_file(full, error)) KeepUnreadable(path);
  fs::create_directories(full, error);
  return !error || Failed("make folder", path, error.message());
}

bool Delete(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  std::error_code error;
  fs::remove_all(full, error);
  return !error || Failed("delete", path, error.message());
}

bool Move(std::string_view from, std::string_view to) {
  const std::string source = Full(from), target = Full(to);
  if (source.empty() || target.empty()) return false;
  MakeParents(target);
  return rename(source.c_str(), target.c_str()) == 0 || Failed("move", from, strerror(errno));
}

std::vector<std::string> List(std::string_view folder) {
  std::vector<std::string> names;
  const std::string full = FullFolder(folder);
  std::error_code error;  // a folder that does not exist is empty
  if (!full.empty())
    for (const fs::directory_entry& entry : fs::directory_iterator(full, error))
      if (std::string name = entry.path().filename(); !name.ends_with(unfinished)) names.push_back(std::move(name));
  std::sort(names.begin(), names.end());
  return names;
}

std::string Unfinished(std::string_view path) { return std::string(path) + std::string(unfinished); }

std::string KeepUnreadable(std::string_view path) {
  std::string kept = std::string(path) + ".unreadable";
  for (int number = 2; Exists(kept); ++number) kept = std::string(path) + ".unreadable" + std::to_string(number);
  return Move(path, kept) ? kept : "";
}

}  // namespace engine::Files
