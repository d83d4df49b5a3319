/*
 * Reads, saves and lists files below one data folder, which SetFolder has to name first. Full
 * checks a name before it becomes a path. A save goes into a new file beside the old one, made by
 * Begin and renamed over it by Finish. A path that exists but can't be read is kept in unread, and
 * Begin, Delete and Move refuse to replace or remove it until a read or Open succeeds or SetFolder
 * starts afresh.
 */
#include "engine/Files.h"

#include <fcntl.h>
#include <sys/file.h>
#include <sys/stat.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <cstring>
#include <filesystem>
#include <new>
#include <set>
#include <stdexcept>
#include <tuple>

#include "engine/Log.h"
#include "engine/NewFile.h"
#include "engine/Numbers.h"

namespace fs = std::filesystem;

namespace engine::Files {

namespace {

std::string dataFolder;
mode_t newRights = 0600;
File lock;
bool isPlayed = false;  // the folder belongs to a game, not to a tool
Teller tell = nullptr;
std::set<Trouble> told;
std::set<std::string, std::less<>> unread;       // what could not be read the last time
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

void Tell(Trouble trouble, const std::string& where) {
  // The insertion comes last, so trouble before Hold, or without a teller, does not count as told.
  // After that each kind is told once until the next SetFolder.
  if (isPlayed && tell && told.insert(trouble).second) tell(trouble, where);
}

// ENOTDIR means that a part of the path above is no folder, so nothing can exist there either.
bool IsMissing(int reason) { return reason == ENOENT || reason == ENOTDIR; }

void LeaveAlone(std::string_view path, const std::string& reason) {
  unread.emplace(path);
  Failed("read", path, reason);
  Tell(Trouble::Unread, Full(path));
}
bool IsLeftAlone(std::string_view path) {
  // Failed writes the log line and gives false, so the whole is true exactly for a path in unread.
  return unread.contains(path) && !Failed("replace", path, "it could not be read");
}

void MakeParents(const std::string& full) {
  std::error_code ignored;  // whatever is done in the folder next reports the failure
  fs::create_directories(fs::path(full).parent_path(), ignored);
}

File OpenForReading(const std::string& full) {
  return File(open(full.c_str(), O_RDONLY | O_CLOEXEC | O_NONBLOCK | O_NOCTTY));  // a pipe would wait for a writer
}

}  // namespace

// Checks the path name by name: "a/../b" is refused at its second name, while "a..b" passes. A
// zero byte is refused because the system's calls would end the path there.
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
  // The length is given because the zero byte is one of the separators and would otherwise end the
  // text.
  constexpr std::string_view separators("/\\\0", 3);
  return !name.empty() && name[0] != '.' && name.find_first_of(separators) == name.npos;
}

void SetFolder(const std::string& folder, int rights) {
  lock.Close();
  isPlayed = false;
  told.clear();
  unread.clear();
  newRights = static_cast<mode_t>(rights);
  // Made absolute, so that a later change of the working directory does not move the data.
  dataFolder = fs::absolute(folder).lexically_normal();
  std::error_code error;
  fs::create_directories(dataFolder, error);
  if (error) Failed("make the data folder", dataFolder, error.message());
}
const std::string& Folder() { return dataFolder; }

// False only when another holder has the lock. The file stays open in the variable lock, since
// closing it would give the lock up.
bool Hold() {
  isPlayed = true;
  lock = File(open((dataFolder + "/lock").c_str(), O_RDWR | O_CREAT | O_NOFOLLOW | O_NONBLOCK | O_CLOEXEC, 0600));
  // Where there are no locks, or nothing can be written, the game can be played all the same.
  if (!lock.IsOpen() || flock(lock.Number(), LOCK_EX | LOCK_NB) == 0 || errno != EWOULDBLOCK) return true;
  Tell(Trouble::InUse, dataFolder);
  return false;
}
void SetTeller(Teller teller) { tell = teller; }

std::optional<std::string> Read(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return std::nullopt;
  std::string bytes;
  // Stays in place when the memory for the bytes can't be had, so that this counts as a failed
  // read and not as a missing file.
  int reason = ENOMEM;
  try {
    const File file = OpenForReading(full);
    reason = file.IsOpen() ? file.Read(bytes) : errno;
  } catch (const std::bad_alloc&) {
  }
  if (reason != 0 && !IsMissing(reason)) LeaveAlone(path, strerror(reason));
  if (reason != 0) return std::nullopt;
  if (!unread.empty()) unread.erase(std::string(path));
  return bytes;
}

// Answers false for a file that does not exist and true once its content is understood; otherwise
// it throws, so that the caller does not take a file in trouble for a missing one.
bool Load(std::string_view path, const std::function<void(const std::string& bytes)>& understand) {
  const std::string name(path);
  const std::optional<std::string> bytes = Read(path);
  if (!bytes && !unread.contains(path)) return false;
  try {
    if (bytes) {
      understand(*bytes);
      return true;
    }
  } catch (const std::bad_alloc&) {
    // Too little memory says nothing against the content, so the file keeps its name and is only
    // protected from being replaced. The throw at the end follows.
    LeaveAlone(path, strerror(ENOMEM));
  } catch (const std::exception& error) {
    // Content that can't be understood is moved aside, so that the next save under this name does
    // not destroy it. The name after "kept as" is empty if the move failed.
    throw std::runtime_error(name + ": " + error.what() + ", kept as " + KeepUnreadable(path));
  }
  throw std::runtime_error(name + " stays as it is, since it can't be read now");
}

File Open(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return File();
  File file = OpenForReading(full);
  const int reason = file.IsOpen() ? 0 : errno;
  if (reason == 0) {
    // The file can be read again, so it may be replaced again.
    if (!unread.empty()) unread.erase(std::string(path));
  } else if (!IsMissing(reason) && !path.ends_with(unfinished)) {  // what has no name yet may go
    LeaveAlone(path, strerror(reason));
  }
  return file;
}

File Begin(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty() || IsLeftAlone(path)) return File();
  const std::string next = Unfinished(full);
  // Always a new file: what has its name already may be a link to another one.
  const auto make = [&] { return File(open(next.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, newRights)); };
  File file = make();
  if (!file.IsOpen()) {  // the folder is missing, or something lies in the way
    std::error_code ignored;
    // Removes what has the unfinished name, even a folder, since O_EXCL fails as long as anything
    // is there.
    fs::remove_all(next, ignored);
    MakeParents(full);
    file = make();
  }
  if (!file.IsOpen()) Failed("write", path, strerror(errno));
  return file;
}
// No fsync: renaming protects against a killed program, and a save must not wait for the disk.
bool Finish(std::string_view path) {
  const std::string full = Full(path);
  return rename(Unfinished(full).c_str(), full.c_str()) == 0 || Failed("write", path, strerror(errno));
}

bool Write(std::string_view path, std::string_view bytes) {
  NewFile file{std::string(path)};
  if (file.Add(bytes) && file.Finish()) return true;
  // A refused name is no failed save, and a path in unread has already been reported when its
  // reading failed.
  if (IsInside(path) && !unread.contains(path)) Tell(Trouble::Unsaved, dataFolder);
  return false;
}

// Writes straight into the file, without an unfinished one, so a program killed meanwhile may
// leave a part of the bytes at its end. The earlier content stays, which is why unread is not
// asked.
bool Append(std::string_view path, std::string_view bytes) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  constexpr int how = O_WRONLY | O_CREAT | O_APPEND | O_NOFOLLOW | O_NONBLOCK | O_CLOEXEC;
  const File file(open(full.c_str(), how, newRights));
  const int fault = file.IsOpen() ? file.Write(bytes) : errno;
  return fault == 0 || Failed("write", path, strerror(fault));
}

bool Exists(std::string_view path) {
  const std::string full = Full(path);
  return !full.empty() && access(full.c_str(), F_OK) == 0;
}

bool MakeFolder(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  std::error_code error;
  // An ordinary file in the place of the folder is kept under another name, which makes room for
  // the folder.
  if (fs::is_regular_file(full, error)) KeepUnreadable(path);
  fs::create_directories(full, error);
  if (!error) return true;
  Tell(Trouble::Unsaved, dataFolder);
  return Failed("make folder", path, error.message());
}

bool Delete(std::string_view path) {
  const std::string full = Full(path);
  if (full.empty()) return false;
  if (IsLeftAlone(path)) return false;
  if (unlink(full.c_str()) == 0) return true;  // also when no more files can be opened
  std::error_code error;
  // Reached for folders, which unlink does not remove. What does not exist gives no error here, so
  // deleting it succeeds.
  fs::remove_all(full, error);
  return !error || Failed("delete", path, error.message());
}

bool Move(std::string_view from, std::string_view to) {
  const std::string source = Full(from), target = Full(to);
  // Only the target is checked, since a source that can't be read keeps its content under the new
  // name.
  if (source.empty() || target.empty() || IsLeftAlone(to)) return false;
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

void DeleteUnfinished(std::string_view folder) {
  std::error_code error;
  // Collected first, because it is unspecified whether a running iterator still sees entries that
  // are removed meanwhile.
  std::vector<fs::path> left;
  for (const fs::directory_entry& entry : fs::directory_iterator(FullFolder(folder), error))
    if (entry.path().filename().string().ends_with(unfinished)) left.push_back(entry.path());
  for (const fs::path& file : left) fs::remove(file, error);
}

std::vector<std::string> FoldersIn(std::string_view folder) {
  const auto made = [&](const std::string& name) {
    struct statx about {};
    // If this fails, the zeros remain and the entry counts as no folder. Where the file system
    // knows no time of creation, the times stay zero and the names decide the order.
    statx(AT_FDCWD, (FullFolder(folder) + "/" + name).c_str(), 0, STATX_TYPE | STATX_BTIME, &about);
    const bool isFolder = S_ISDIR(about.stx_mode);
    return std::tuple(isFolder, about.stx_btime.tv_sec, about.stx_btime.tv_nsec);
  };
  std::vector<std::pair<decltype(made("")), std::string>> all;
  for (std::string& name : List(folder)) all.emplace_back(made(name), std::move(name));
  // Oldest first, then by name. Entries that are no folders come before all folders and are left
  // out below.
  std::sort(all.begin(), all.end());
  std::vector<std::string> names;
  for (auto& [age, name] : all)
    if (std::get<bool>(age)) names.push_back(std::move(name));
  return names;
}

std::string Unfinished(std::string_view path) { return std::string(path) + std::string(unfinished); }

// Takes the first free name: "a" becomes "a.unreadable", the next time "a.unreadable2", so earlier
// ones are not replaced. Empty when the move fails.
std::string KeepUnreadable(std::string_view path) {
  std::string kept = std::string(path) + ".unreadable";
  for (int number = 2; Exists(kept); ++number) kept = std::string(path) + ".unreadable" + ToText(number);
  return Move(path, kept) ? kept : "";
}

}  // namespace engine::Files
