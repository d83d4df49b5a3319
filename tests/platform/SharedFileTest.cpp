/*
 * Checks the SQLite file that several copies of the game share: values, simultaneous writers,
 * locks, transactions, the version number and recovery from damage. Do runs one statement and
 * returns its rows, Together makes several statements one transaction, and Version tells of
 * changes by others. Child processes or a second connection play the other copies.
 */
#include "platform/SharedFile.h"

#include <gtest/gtest.h>
#include <signal.h>
#include <sqlite3.h>
#include <sys/wait.h>
#include <unistd.h>

#include <fstream>

#include "engine/Files.h"
#include "tests/Errors.h"
#include "tests/OwnFolder.h"

using engine::Json;
using platform::SharedFile::Do;

namespace {
// Declaring the table is enough to have it made when the file is opened, also in a new file. The
// column text has no type, so SQLite keeps the kind of each value as it was put in.
const platform::SharedFile::Table notes("test_notes", "writer INTEGER, number INTEGER, text");
}

TEST(SharedFile, GivesBackWhatWasPutInWhateverItsBytes) {
  // The length is given because of the zero byte inside; the 30 bytes include the one that closes
  // the literal.
  const std::string bytes("'; DROP TABLE test_notes; \0\xff\n", 30);
  // 1L << 40 does not fit into 32 bits, and Json() stands for NULL, which must not come back as an
  // empty text.
  for (const Json& value : {Json(bytes), Json(""), Json(1L << 40), Json(0.25), Json()}) {
    Do("INSERT INTO test_notes VALUES (?, ?, ?)", {1, true, value});
    const Json read = Do("DELETE FROM test_notes RETURNING text")[0][0];
    EXPECT_EQ(read.GetKind(), value.GetKind());
    EXPECT_EQ(read.Text(), value.Text());
    EXPECT_EQ(read.Number(), value.Number());
  }
  // Three places but one value: this is refused as a wrong call, while errors from SQLite come as
  // runtime_error.
  EXPECT_THROW(Do("INSERT INTO test_notes VALUES (?, ?, ?)", {1}), std::invalid_argument);
  EXPECT_THROW(Do("SELECT nothing FROM nowhere"), std::runtime_error);
}

TEST(SharedFile, TakesWhatSeveralProgramsWriteFromItsFirstMomentOn) {
  constexpr int writers = 6, rows = 40;
  for (int writer = 0; writer < writers; ++writer)
    if (fork() == 0) {
      int failed = 0;
      try {
        for (int i = 0; i < rows; ++i) Do("INSERT INTO test_notes VALUES (?, ?, 'hello')", {writer, i});
      } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        failed = 1;
      }
      // _exit ends the child without going on to the other tests or the parent's cleaning up; the
      // status carries the failure.
      _exit(failed);
    }
  for (int writer = 0; writer < writers; ++writer) {
    int status = 0;
    wait(&status);
    // The status is 0 only for a child that ended by itself without failure, not for one that was
    // killed.
    EXPECT_EQ(status, 0);
  }
  // 6 writers with 40 rows each make 240 different pairs; a lost row would lower the count.
  EXPECT_EQ(Do("SELECT DISTINCT writer, number FROM test_notes").size(), size_t{writers * rows});
}

TEST(SharedFile, IsWholeAgainOnceNobodyLocksIt) {
  // Another copy of the game stands still while it makes the tables.
  int ready[2];
  ASSERT_EQ(pipe(ready), 0);
  const pid_t other = fork();
  if (other == 0) {
    Do("DROP TABLE test_notes");
    // Takes the lock for writing at once. The table was dropped before, so the parent has to make
    // it again and cannot.
    Do("BEGIN IMMEDIATE");
    // The byte is sent once the lock is held, so the parent cannot get ahead of it.
    if (write(ready[1], "!", 1) == 1) pause();
    _exit(1);
  }
  char sign;
  ASSERT_EQ(read(ready[0], &sign, 1), 1);
  EXPECT_THROW(Do("SELECT * FROM test_notes"), std::runtime_error);
  // The system releases the locks of a killed process, and its open transaction is undone.
  kill(other, SIGKILL);
  waitpid(other, nullptr, 0);
  // The failed attempt must not count as done: the table is made now, and the row goes in.
  Do("INSERT INTO test_notes VALUES (1, 1, 'hello')");
  EXPECT_EQ(Do("SELECT * FROM test_notes").size(), 1u);
}

TEST(SharedFile, DoesWhatBelongsTogetherWhollyOrNotAtAll) {
  using platform::SharedFile::Together;
  const auto count = [] { return Do("SELECT * FROM test_notes").size(); };
  const auto write = [] { Do("INSERT INTO test_notes VALUES (1, 1, 'hello')"); };
  // A Together within another joins its transaction, and both rows are kept.
  Together([&] { write(), Together(write); });
  EXPECT_EQ(count(), 2u);
  EXPECT_THROW(Together([&] { write(), Do("SELECT nothing FROM nowhere"); }), std::runtime_error);
  // The error passes through both levels, and the outer row is undone along with the inner one.
  EXPECT_THROW(Together([&] { write(), Together([&] { write(), throw std::logic_error("no"); }); }), std::logic_error);
  EXPECT_EQ(count(), 2u);
  // A write outside shows that no transaction was left open by the errors.
  write();
  EXPECT_EQ(count(), 3u);
}

TEST(SharedFile, SaysWhenOthersHaveWritten) {
  using platform::SharedFile::Version;
  const std::string file = engine::Files::Folder() + "/shared.sqlite";
  const long before = Version();
  Do("SELECT * FROM test_notes");
  // Reading does not change the version.
  EXPECT_EQ(Version(), before);
  sqlite3* other = nullptr;
  ASSERT_EQ(sqlite3_open(file.c_str(), &other), SQLITE_OK);
  EXPECT_EQ(sqlite3_exec(other, "INSERT INTO test_notes VALUES (1, 1, 'hello')", nullptr, nullptr, nullptr), SQLITE_OK);
  sqlite3_close(other);
  const long after = Version();
  EXPECT_NE(after, before);
  for (const char* part : {"", "-wal", "-shm"}) std::filesystem::remove(file + part);
  // A file that is removed also counts as a change, so the number must not fall back to the last
  // one seen.
  EXPECT_NE(Version(), after);
}

TEST(SharedFile, KeepsADamagedFileBesideAndGoesOnWithANewOne) {
  Do("INSERT INTO test_notes VALUES (1, 1, 'lost')");
  const std::string file = engine::Files::Folder() + "/shared.sqlite";
  // Somebody has put something else in its place.
  std::filesystem::remove(file);
  // These two belong to the old file and must not be left beside the new content.
  for (const char* beside : {"-wal", "-shm"}) std::filesystem::remove(file + beside);
  // 5000 letters have no SQLite header, so the file cannot be opened as a database.
  std::ofstream(file) << std::string(5000, 'x');
  ExpectError("the shared file is damaged; it is kept as " + file + ".unreadable");
  Do("INSERT INTO test_notes VALUES (2, 1, 'new')");
  // Only the new row is there; the one called lost went with the old file.
  EXPECT_EQ(Do("SELECT writer FROM test_notes").size(), 1u);
  EXPECT_EQ(std::filesystem::file_size(file + ".unreadable"), 5000u);
  // The new file can be read and written by its owner alone.
  EXPECT_EQ(std::filesystem::status(file).permissions(),
            std::filesystem::perms::owner_read | std::filesystem::perms::owner_write);
}
