/*
 * Hands a file descriptor from one owner to the next and turns the system's partial reads and
 * writes into whole ones.
 */
#include "engine/File.h"

#include <sys/stat.h>
#include <unistd.h>

#include <cerrno>
#include <utility>

namespace engine {

File::File(File&& other) noexcept : number(other.Release()) {}
File& File::operator=(File&& other) noexcept {
  // The old number goes to the other object, whose destructor closes it.
  std::swap(number, other.number);
  return *this;
}
int File::Release() { return std::exchange(number, -1); }
// Release empties the number before the result is known, so a failed close is not tried again.
int File::Close() { return !IsOpen() || close(Release()) == 0 ? 0 : errno; }

int File::Read(std::string& bytes) const {
  struct stat about {};
  if (fstat(number, &about) != 0) return errno;
  bytes.resize(S_ISREG(about.st_mode) ? static_cast<size_t>(about.st_size) : 0);
  size_t filled = 0;
  while (filled < bytes.size()) {
    const ssize_t got = read(number, bytes.data() + filled, bytes.size() - filled);
    if (got < 0 && errno == EINTR) continue;
    if (got < 0) return errno;
    // The file has become shorter since its size was taken; the resize below cuts off the rest.
    if (got == 0) break;
    filled += static_cast<size_t>(got);
  }
  bytes.resize(filled);
  return 0;
}

int File::Write(std::string_view bytes) const {
  while (!bytes.empty()) {
    const ssize_t written = write(number, bytes.data(), bytes.size());
    if (written < 0 && errno != EINTR) return errno;
    if (written > 0) bytes.remove_prefix(static_cast<size_t>(written));
  }
  return 0;
}

}  // namespace engine
