/*
 * Opens a zip file with libzip and reads its entries into memory. Open lets Take check and list
 * every entry, then IsSound weigh them together, and hands out a Zip only if both agree. Later
 * reads look a name up in that list and unpack by the index kept there.
 */
#include "engine/Zip.h"

#include <unistd.h>
#include <zip.h>

#include <algorithm>

#include "engine/Files.h"
#include "engine/Log.h"

namespace engine {

namespace {

constexpr uint64_t largest = 16 << 20, largestInAll = 64 << 20;

// Whether a name says where an entry lies, in one way only.
bool IsPath(const std::string& name) {
  // A name ending in a slash stands for a folder, and "art//a.png" would be a second spelling of
  // "art/a.png".
  return Files::IsInside(name) && !name.ends_with('/') && name.find("//") == name.npos;
}

std::string Reason(int code) {
  zip_error_t error;
  zip_error_init_with_code(&error, code);
  // The text belongs to the error, so it is copied before zip_error_fini frees it.
  std::string reason = zip_error_strerror(&error);
  zip_error_fini(&error);
  return reason;
}

}  // namespace

std::optional<Zip> Zip::Open(const std::string& path) {
  File file = Files::Open(path);
  if (!file.IsOpen()) return std::nullopt;
  // Seeking to the end tells the size, which IsSound needs; a failed seek counts as 0.
  const auto size = static_cast<uint64_t>(std::max<off_t>(0, lseek(file.Number(), 0, SEEK_END)));
  lseek(file.Number(), 0, SEEK_SET);
  int error = 0;
  Zip zip;
  zip.path = path;
  zip.archive = {zip_fdopen(file.Number(), 0, &error), zip_discard};
  // Once opened, the archive owns the descriptor, so file must let go of it or it would be closed
  // twice. After a failure file still holds it.
  if (zip.archive) file.Release();
  const zip_int64_t count = zip.archive ? zip_get_num_entries(zip.archive.get(), 0) : 0;
  if (count == 0) {  // an empty file counts as a zip file without entries
    Log::Error(path + " is no bundle: " + (zip.archive ? "it is empty" : Reason(error)));
    return std::nullopt;
  }
  for (zip_int64_t i = 0; i < count; ++i)
    if (!zip.Take(static_cast<uint64_t>(i))) return std::nullopt;
  if (!zip.IsSound(size)) return std::nullopt;
  return zip;
}

// A small file can name the same bytes again and again, and unpack to anything.
bool Zip::IsSound(uint64_t fileSize) const {
  uint64_t unpacked = 0, packed = 0;
  for (const auto& [name, entry] : entries) {
    unpacked += entry.size;
    // Capping each entry at one byte more than the file keeps the sum from wrapping round, yet
    // still lets a single oversized claim fail. In a file of 1000 bytes, two entries of 600 packed
    // bytes make 1200 and are refused.
    packed += std::min(entry.packed, fileSize + 1);
  }
  const char* const fault = unpacked > largestInAll ? "it unpacks to more than 64 MB"
                            : packed > fileSize     ? "its entries share their bytes"
                                                    : nullptr;
  if (fault) Log::Error(path + " is refused: " + fault);
  return !fault;
}

// The order of the checks matters: emplace comes last, so only an entry that passed the others is
// listed, and it fails if the name is already there.
bool Zip::Take(uint64_t index) {
  zip_stat_t entry;
  const bool isKnown = zip_stat_index(archive.get(), index, 0, &entry) == 0;
  const std::string name = isKnown ? entry.name : "";
  const char* fault = nullptr;
  if (!IsPath(name))
    fault = "has no name inside the bundle";
  else if (entry.size > largest)
    fault = "is larger than 16 MB";
  else if (!entries.emplace(name, Entry{index, entry.size, entry.comp_size}).second)
    fault = "stands twice in it";
  if (fault) Log::Error(path + " is refused: its entry '" + Log::FirstLine(name) + "' " + fault);
  return !fault;
}

// Reading every entry to its end is what has libzip compare the check sums; Open alone does not
// unpack anything.
bool Zip::IsWhole(const std::string& path) {
  const std::optional<Zip> zip = Open(path);
  const auto readsWell = [&](const auto& entry) { return zip->Read(entry.first).has_value(); };
  return zip && std::all_of(zip->entries.begin(), zip->entries.end(), readsWell);
}

std::vector<std::string> Zip::Names() const {
  std::vector<std::string> names;
  for (const auto& [name, entry] : entries) names.push_back(name);
  return names;
}

// An exact name wins. Otherwise "art/cellar" finds "art/cellar.png", but neither
// "art/cellar.old.png" nor "art/cellar.d/x.png". If several endings fit, the first in the order of
// the map is taken, so ".jpg" comes before ".png".
const std::pair<const std::string, Zip::Entry>* Zip::Find(const std::string& name) const {
  if (const auto found = entries.find(name); found != entries.end()) return &*found;
  const std::string beginning = name + ".";
  for (auto entry = entries.lower_bound(beginning); entry != entries.end(); ++entry) {
    if (!entry->first.starts_with(beginning)) break;
    if (entry->first.find_first_of("./", beginning.size()) == std::string::npos) return &*entry;
  }
  return nullptr;
}

std::optional<std::string> Zip::Read(const std::string& name, size_t most) const {
  std::optional<std::string> content = Unpack(name, most);
  // The second look tells a damaged entry from a missing one, which is not logged.
  if (!content)
    if (const auto* const entry = Find(name))
      Log::Error(path + ": its entry '" + Log::FirstLine(entry->first) + "' is damaged");
  return content;
}

std::optional<std::string> Zip::Unpack(const std::string& name, size_t most) const {
  const auto* const entry = Find(name);
  if (!entry) return std::nullopt;
  // All threads share one archive handle, so the lock is held until the entry is closed; file is
  // declared later and therefore goes first.
  const std::lock_guard lock(*unpacking);
  const uint64_t size = std::min<uint64_t>(entry->second.size, most);
  std::string content(size, '\0');
  const std::unique_ptr<zip_file_t, int (*)(zip_file_t*)> file(zip_fopen_index(archive.get(), entry->second.index, 0),
                                                               zip_fclose);
  // Only who reads on to the end learns whether the check sum fits.
  char beyond;
  // With an entry of 5000 bytes and most at 100, 100 bytes are read and the check sum stays
  // untested. For a whole read, one more byte is asked for: 0 means a proper end, while an error
  // or a further byte makes the answer none.
  if (file && zip_fread(file.get(), content.data(), size) == static_cast<zip_int64_t>(size) &&
      (size < entry->second.size || zip_fread(file.get(), &beyond, 1) == 0))
    return content;
  return std::nullopt;
}

}  // namespace engine
