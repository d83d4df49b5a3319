/*
 * Runs SQL on one SQLite file that several copies of the game may use at once. Every call goes
 * through Open, which reuses the connection as long as the same file lies at the path and
 * otherwise connects anew and makes the registered tables. Do handles single statements, Together
 * makes several of them one transaction, and Version tells cheaply whether others have written.
 * Connection and transaction flag are plain globals without a lock, so all calls belong on one
 * thread. A damaged file is moved aside and a new one begun.
 */
#include "platform/SharedFile.h"

#include <fcntl.h>
#include <sqlite3.h>
#include <sys/stat.h>
#include <unistd.h>

#include <chrono>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <thread>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Option.h"

namespace fs = std::filesystem;
using engine::Json;

namespace platform::SharedFile {

namespace {

const Option shared("shared");
std::string ownFolder;
constexpr std::chrono::milliseconds patience(2000);  // with another copy that writes

// Made on first use, because Table objects in other files may register before the globals of this
// one exist.
std::vector<std::string>& Tables() {
  static std::vector<std::string> statements;
  return statements;
}

// The program's option wins over SetFolder, and that over the data folder. It is asked for at each
// Open, so a new folder counts from the next statement on.
std::string Place() {
  if (!shared.empty()) return shared;
  return (ownFolder.empty() ? engine::Files::Folder() : ownFolder) + "/shared.sqlite";
}

struct Close {
  // Emptying the connection replaces the database before the version statement. sqlite3_close_v2
  // allows this: the handle lives on until that statement is finalized.
  void operator()(sqlite3* database) const { sqlite3_close_v2(database); }  // after its last statement
  void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
};
using Statement = std::unique_ptr<sqlite3_stmt, Close>;

struct Failure : std::runtime_error {
  // The lowest byte is the basic code: 779, a damaged index, becomes 11, which is SQLITE_CORRUPT.
  explicit Failure(sqlite3* database)
      : std::runtime_error("the shared file: " + std::string(sqlite3_errmsg(database))),
        code(sqlite3_errcode(database) & 0xff) {}  // without its details
  bool IsDamage() const { return code == SQLITE_CORRUPT || code == SQLITE_NOTADB; }
  int code;
};

long opened = 0;  // how many connections there have been

struct Connection {
  std::unique_ptr<sqlite3, Close> database;
  Statement version{};  // asked for in every frame
  std::string path;
  ino_t file = 0;
  bool isReady = false;  // with all its tables
  // Another copy may have put a new file in its place.
  bool IsThatAt(const std::string& place) const {
    struct stat found {};
    // The path alone isn't enough: after a rename the open connection still writes to the old
    // file, and only the inode shows it. A file that is gone counts as another one too.
    return place == path && stat(path.c_str(), &found) == 0 && found.st_ino == file;
  }
};
Connection connection;
bool isTogether = false;  // several statements are being done as one

// SQLITE_STATIC makes no copy, so the values must outlive the statement; Do finalizes it before it
// returns. A value of no kind named here is left unbound, which SQLite reads as NULL.
void Bind(sqlite3_stmt* statement, int place, const Json& value) {
  if (value.IsText())
    sqlite3_bind_text(statement, place, value.Text().data(), static_cast<int>(value.Text().size()), SQLITE_STATIC);
  else if (value.IsWhole() || value.IsFlag())
    sqlite3_bind_int64(statement, place, value.IsFlag() ? value.Flag() : value.Long());
  else if (value.IsNumber())
    sqlite3_bind_double(statement, place, value.Number());
}

Json Column(sqlite3_stmt* statement, int place) {
  switch (sqlite3_column_type(statement, place)) {
    case SQLITE_NULL:
      return {};
    case SQLITE_INTEGER:
      return static_cast<long>(sqlite3_column_int64(statement, place));
    case SQLITE_FLOAT:
      return sqlite3_column_double(statement, place);
    default:
      // SQLite gives a null pointer for a value of no bytes, hence the empty text. The length is
      // passed along, so zero bytes inside are kept.
      const auto* bytes = static_cast<const char*>(sqlite3_column_blob(statement, place));
      return std::string(bytes ? bytes : "", static_cast<size_t>(sqlite3_column_bytes(statement, place)));
  }
}

std::vector<Row> Do(sqlite3* database, const std::string& text, const std::vector<Json>& values) {
  sqlite3_stmt* prepared = nullptr;
  if (sqlite3_prepare_v2(database, text.c_str(), -1, &prepared, nullptr) != SQLITE_OK) throw Failure(database);
  const Statement statement(prepared);
  // SQLite counts up to the highest number, not each mark: a statement with ?1 twice and ?2 needs
  // two values.
  if (sqlite3_bind_parameter_count(prepared) != static_cast<int>(values.size()))
    throw std::invalid_argument("each ? of a statement stands for one value: " + text);
  for (size_t i = 0; i < values.size(); ++i) Bind(prepared, static_cast<int>(i) + 1, values[i]);
  std::vector<Row> rows;
  int result;
  while ((result = sqlite3_step(prepared)) == SQLITE_ROW) {
    Row& row = rows.emplace_back();
    for (int i = 0; i < sqlite3_column_count(prepared); ++i) row.push_back(Column(prepared, i));
  }
  // Rows may already have come when a step fails; they are dropped with the exception.
  if (result != SQLITE_DONE) throw Failure(database);
  return rows;
}

// Two programs that make the file at the same moment find it locked, however long they are told to wait.
void DoAgainWhileLocked(sqlite3* database, const std::string& text) {
  using Clock = std::chrono::steady_clock;
  // Tries every 10 milliseconds until the patience has run out, and only for a lock; other
  // failures go out at once.
  for (const auto end = Clock::now() + patience;;) try {
      Do(database, text, {});
      return;
    } catch (const Failure& failure) {
      if (failure.code != SQLITE_BUSY || Clock::now() > end) throw;
      std::this_thread::sleep_for(std::chrono::milliseconds(10));
    }
}

sqlite3* Open() {
  if (isTogether) return connection.database.get();  // they all belong to the file in which the first one was done
  const std::string path = Place();
  // A connection that failed halfway isn't ready, so the next call starts over instead of using a
  // file without its tables.
  if (connection.isReady && connection.IsThatAt(path)) return connection.database.get();
  connection = {};
  std::error_code error;
  fs::create_directories(fs::path(path).parent_path(), error);
  // For the player alone; the files that SQLite puts beside it get the same rights.
  const int made = open(path.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0600);
  struct stat found {};
  if (made < 0 || fstat(made, &found) != 0) throw std::runtime_error("the shared file can't be opened: " + path);
  // Must come before SQLite opens the file: on POSIX systems closing any descriptor of a file
  // drops the locks that the process holds on it.
  close(made);

  sqlite3* database = nullptr;
  const int result = sqlite3_open_v2(path.c_str(), &database, SQLITE_OPEN_READWRITE, nullptr);
  // Stored before the result is looked at, because SQLite usually gives a handle even on failure,
  // and it has to be closed.
  connection = {.database = std::unique_ptr<sqlite3, Close>(database), .path = path, .file = found.st_ino};
  ++opened;
  if (result != SQLITE_OK) throw Failure(database);
  sqlite3_busy_timeout(database, patience.count());
  // With this journal readers and a writer don't keep each other waiting.
  DoAgainWhileLocked(database, "PRAGMA journal_mode = WAL");
  Do(database, "PRAGMA synchronous = OFF", {});
  for (const std::string& table : Tables()) DoAgainWhileLocked(database, table);
  connection.isReady = true;
  return database;
}

void KeepDamagedBeside() {
  // Taken out of the global, so the next Open connects anew; the old handle closes when this
  // function ends.
  const Connection damaged = std::exchange(connection, {});
  if (!damaged.IsThatAt(damaged.path)) return;  // another copy did so
  std::string kept = damaged.path + ".unreadable";
  // The names run ".unreadable", ".unreadable2", ".unreadable3", so earlier ones aren't
  // overwritten.
  for (int number = 2; fs::exists(kept); ++number) kept = damaged.path + ".unreadable" + engine::ToText(number);
  std::error_code error;
  fs::rename(damaged.path, kept, error);
  // These belong to the old file; left there, SQLite would find them beside the new one of the
  // same name.
  for (const char* beside : {"-wal", "-shm"}) fs::remove(damaged.path + beside, error);
  engine::Log::Error("the shared file is damaged; it is kept as " + kept);
}

}  // namespace

// Only notes the statement. Open runs it with the next connection, so tables should be global
// objects that exist before the first call.
Table::Table(const char* name, const char* columns) {
  Tables().push_back(std::string("CREATE TABLE IF NOT EXISTS ") + name + " (" + columns + ")");
}

std::vector<Row> Do(const std::string& statement, const std::vector<Json>& values) {
  try {
    return Do(Open(), statement, values);
  } catch (const Failure& failure) {
    // Within Together there is no second try: the new file would lack what the earlier statements
    // of the work had done.
    if (!failure.IsDamage() || isTogether) throw;
  }
  KeepDamagedBeside();
  return Do(Open(), statement, values);
}

void Together(const std::function<void()>& work) {
  // Work within work joins the outer transaction, so it is kept or undone together with that.
  if (isTogether) return work();
  // IMMEDIATE takes the right to write at once, so nothing read in the work can be changed by
  // another copy before it writes. The flag is still off here, which lets this statement open or
  // replace the file.
  Do("BEGIN IMMEDIATE");
  struct End {
    ~End() {
      // Unless all is well, when there is nothing left to undo.
      if (!sqlite3_get_autocommit(connection.database.get()))
        sqlite3_exec(connection.database.get(), "ROLLBACK", nullptr, nullptr, nullptr);
      isTogether = false;
    }
  } const end;
  isTogether = true;
  work();
  Do("COMMIT");
}

long Version() {
  sqlite3* database = Open();
  if (!connection.version) {
    sqlite3_stmt* prepared = nullptr;
    if (sqlite3_prepare_v2(database, "PRAGMA data_version", -1, &prepared, nullptr) != SQLITE_OK)
      throw Failure(database);
    connection.version.reset(prepared);
  }
  // This number changes when another connection commits, not through writes of this one.
  if (sqlite3_step(connection.version.get()) != SQLITE_ROW) throw Failure(database);
  const long writings = sqlite3_column_int64(connection.version.get(), 0);
  // Without the reset the next step would not run the statement from its start.
  sqlite3_reset(connection.version.get());
  // The connection count sits above the lower 32 bits, so a new file gives a new number even if
  // SQLite's own count repeats: the first connection at 3 gives 4294967299, the second at 1 gives
  // 8589934593.
  return (opened << 32) + writings;
}

void SetFolder(std::string folder) { ownFolder = std::move(folder); }

}  // namespace platform::SharedFile
