/*
 * Keeps JSON values under paths with slashes, as rows of the shared file. Paths are checked before
 * anything is awaited, then the network, and only then is the file touched. The tree exists only
 * in the paths: a read or removal covers the path itself and whatever begins with it and a slash.
 * Changes of several rows run as one transaction.
 */
#include "platform/SharedValues.h"

#include <stdexcept>

#include "engine/Web.h"
#include "platform/Outside.h"
#include "platform/SharedFile.h"
#include "platform/UniqueId.h"

using engine::Json;

namespace platform::SharedValues {

namespace {

const SharedFile::Table values("shared_values", "path TEXT PRIMARY KEY, value TEXT");
const SharedFile::Table marks("shared_value_marks", "path TEXT, mark TEXT, PRIMARY KEY (path, mark)");

engine::Task<> Reach(std::string operation) {
  co_await Answer("SharedValues." + operation);
  if (!engine::Web::IsReachable()) throw std::runtime_error("The network is not reachable.");
}

// Ids of others are part of it.
void Check(const std::string& path) {
  // For "a/b" the pieces are "a" and "b", then begin becomes npos and the loop ends. An empty path
  // or a slash at the end gives an empty piece, which is checked as well.
  for (size_t begin = 0, end; begin != path.npos; begin = end == path.npos ? end : end + 1) {
    end = path.find('/', begin);
    if (!IsPlainId(path.substr(begin, end - begin))) throw std::invalid_argument("no value can have this path");
  }
}

// For "a" this finds "a/b" but not "ab". Unlike LIKE, it gives "_" and "%" no special meaning and
// heeds upper and lower case.
constexpr const char* isBelow = "SUBSTR(path, 1, LENGTH(?1) + 1) = ?1 || '/'";

void Write(const std::string& path, const Json& value) {
  SharedFile::Do("INSERT OR REPLACE INTO shared_values VALUES (?, ?)", {path, value.Write()});
}

}  // namespace

engine::Task<> Connect() { co_await Answer("SharedValues.Connect"); }

engine::Task<Json> Read(std::string path) {
  Check(path);
  co_await Reach("Read");
  Json below;
  for (const auto& row : SharedFile::Do(
           std::string("SELECT path, value FROM shared_values WHERE path = ?1 OR ") + isBelow + " ORDER BY path",
           {path})) {
    // In this order the path itself comes before all that is longer, so a value of its own is
    // returned before any members are gathered.
    if (row[0].Text() == path) co_return Json::Parse(row[1].Text());
    if (below.IsNone()) below = Json::MakeMembers();
    // The rest of the path is one flat name: reading "a" gives "a/b/c" the name "b/c".
    below.Set(row[0].Text().substr(path.size() + 1), Json::Parse(row[1].Text()));
  }
  co_return below;
}

// One bad path stops the whole call before anything is written.
engine::Task<> Set(std::vector<std::pair<std::string, Json>> written) {
  for (const auto& [path, value] : written) Check(path);
  co_await Reach("Set");
  SharedFile::Together([&written] {
    for (const auto& [path, value] : written) Write(path, value);
  });
}

engine::Task<> Remove(std::string path) {
  Check(path);
  co_await Reach("Remove");
  SharedFile::Do(std::string("DELETE FROM shared_values WHERE path = ?1 OR ") + isBelow, {path});
}

// The mark makes it harmless to repeat a call. With 5 stored, adding 3 under a new mark gives 8;
// the same mark again changes nothing and returns 8. Marks count for each path separately, and
// Remove leaves them in place.
engine::Task<long> Add(std::string path, long number, std::string mark) {
  Check(path);
  co_await Reach("Add");
  long sum = 0;
  SharedFile::Together([&] {
    const auto rows = SharedFile::Do("SELECT value FROM shared_values WHERE path = ?", {path});
    const Json before = rows.empty() ? Json(0) : Json::Parse(rows[0][0].Text());
    if (!before.IsWhole()) throw std::runtime_error("the value is no whole number");
    sum = before.Long();
    // Mark and sum are written in one transaction, so neither can be there without the other. No
    // row comes back when the mark was already known.
    if (SharedFile::Do("INSERT OR IGNORE INTO shared_value_marks VALUES (?, ?) RETURNING mark", {path, mark}).empty())
      return;
    Write(path, sum += number);
  });
  co_return sum;
}

}  // namespace platform::SharedValues
