/*
 * Puts its own versions of the calls that write, rename and delete before the system's, so that
 * changes to the disk pass a counter first. When the counter meets the number that DieAt has set,
 * the process kills itself at that change.
 */
#include "tests/FileChanges.h"

#include <fcntl.h>
#include <signal.h>
#include <sys/stat.h>
#include <sys/syscall.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>

namespace {

std::atomic<int> count = 0, last = 0;

// Asking also counts. The counter is raised before it is compared, so a last of 0 isn't met.
bool IsLast() { return ++count == last; }
void Die() { kill(getpid(), SIGKILL); }

// Logs don't count, nor what isn't on the disk.
bool HoldsData(int file) {
  struct stat about {};
  return fstat(file, &about) == 0 && S_ISREG(about.st_mode) && (fcntl(file, F_GETFL) & O_APPEND) == 0;
}

}  // namespace

int FileChanges::Count() { return count; }
// After 7 changes, DieAt(3) sets last to 10.
void FileChanges::DieAt(int change) { last = change > 0 ? count + change : 0; }
bool FileChanges::DiesAt(int change, const std::function<void()>& steps) {
  const pid_t game = fork();
  if (game == 0) {
    DieAt(change);
    steps();
    // Unlike exit, this runs no exit handlers or static destructors, which belong to the test
    // program that was copied.
    _exit(0);
  }
  int status = 0;
  waitpid(game, &status, 0);
  return WIFSIGNALED(status);
}

// These stand before the system's functions of the same names, for libraries too. The sanitizer watches two of them.
extern "C" {

ssize_t __interceptor_write(int file, const void* bytes, size_t size);
ssize_t __interceptor_pwrite64(int file, const void* bytes, size_t size, off64_t at);

ssize_t write(int file, const void* bytes, size_t size) {
  // HoldsData must be asked first, or writes to logs would move the counter.
  if (HoldsData(file) && IsLast()) __interceptor_write(file, bytes, size / 2), Die();
  return __interceptor_write(file, bytes, size);
}
ssize_t pwrite64(int file, const void* bytes, size_t size, off64_t at) {
  if (IsLast()) __interceptor_pwrite64(file, bytes, size / 2, at), Die();
  return __interceptor_pwrite64(file, bytes, size, at);
}
int rename(const char* from, const char* to) noexcept {
  if (IsLast()) Die();
  return renameat(AT_FDCWD, from, AT_FDCWD, to);
}
int unlinkat(int folder, const char* path, int flags) noexcept {
  if (IsLast()) Die();
  // The system is called directly, since unlinkat by its name would end up here again.
  return static_cast<int>(syscall(SYS_unlinkat, folder, path, flags));
}
// Counted once, in unlinkat.
int unlink(const char* path) noexcept { return unlinkat(AT_FDCWD, path, 0); }
}
