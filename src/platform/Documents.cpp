/*
 * Keeps the documents as rows of one SQLite table in a file that several copies of the game may
 * share. A writer waits in Reach, fills in times, checks the fields against the layout of the
 * collection, stores them as JSON text and sets isDue. Watch is a single loop for all listeners:
 * once a frame it looks at isDue and at the version of the file, and tells those whose documents
 * differ from what they heard last. Removing sets the fields to NULL and keeps the row, so each
 * query has to allow for such rows.
 */
#include "platform/Documents.h"

#include <algorithm>
#include <map>
#include <optional>
#include <set>
#include <span>
#include <stdexcept>
#include <string_view>
#include <vector>

#include "engine/Component.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Web.h"
#include "platform/Outside.h"
#include "platform/Services.h"
#include "platform/SharedFile.h"
#include "platform/UniqueId.h"

using engine::Json;

namespace platform::Documents {

namespace {

// What was removed stays without its fields, so that its id isn't used again. The time is the latest that it holds.
const SharedFile::Table documents("documents",
                                  "number INTEGER PRIMARY KEY AUTOINCREMENT, collection TEXT, id TEXT, fields TEXT,"
                                  " time INTEGER, UNIQUE (collection, id)");

// What may lie in the collections

enum class Kind { Text, Whole, Number, Time, Nothing, Marks };
struct Field {
  std::string_view name;
  Kind kind;
};
constexpr Field message[] = {{"message", Kind::Text},
                             {"senderId", Kind::Text},
                             {"receiverId", Kind::Text},
                             {"timestamp", Kind::Time},
                             {"seenBy", Kind::Marks}},
                gift[] = {{"value", Kind::Whole},     {"type", Kind::Text},         {"senderId", Kind::Text},
                          {"senderName", Kind::Text}, {"SharingId", Kind::Nothing}, {"timestamp", Kind::Time}},
                friendRequest[] = {{"SenderPlayerID", Kind::Text}, {"RequestStatus", Kind::Text}},
                challenge[] = {{"TargetTimer", Kind::Number}, {"TargetType", Kind::Text},
                               {"TargetName", Kind::Text},    {"ChallengeDescription", Kind::Text},
                               {"ChallengerID", Kind::Text},  {"ChallengerName", Kind::Text},
                               {"LevelNo", Kind::Whole},      {"ChallengeStatus", Kind::Text}};
struct Layout {
  std::string_view top, name;  // "QMChat/…/messages"
  std::span<const Field> fields;
};
constexpr Layout layouts[] = {{"QMChat", "messages", message},
                              {"QMPlayers", "Sharing", gift},
                              {"QMPlayers", "Requests", gift},
                              {"QMFriendRequest", "Requests", friendRequest},
                              {"QMPlayerChallenges", "Challenges", challenge}};

// Takes "QMChat/A_B/messages" apart at its first and last slash, here 6 and 10: the top is
// "QMChat", the name "messages", and "A_B" between them must be a plain id. With one slash or
// none, first is not less than last, and it throws like any unknown collection.
const Layout& LayoutOf(const std::string& collection) {
  const size_t first = collection.find('/'), last = collection.rfind('/');
  if (first < last && last != collection.npos && IsPlainId(collection.substr(first + 1, last - first - 1)))
    for (const Layout& layout : layouts)
      if (collection.substr(0, first) == layout.top && collection.substr(last + 1) == layout.name) return layout;
  throw std::invalid_argument("there is no collection " + engine::Log::FirstLine(collection));
}

bool IsMark(const Json& value) { return value.IsFlag(); }
bool Fits(Kind kind, const Json& value) {
  switch (kind) {
    case Kind::Text:
      return value.IsText();
    case Kind::Whole:
    case Kind::Time:
      return value.IsWhole();
    case Kind::Number:
      return value.IsNumber();
    case Kind::Nothing:
      return value.IsNone();
    case Kind::Marks:
      // An empty object fits too: a message that nobody has seen yet has no marks.
      return value.IsMembers() &&
             std::ranges::all_of(value.members, [](const auto& entry) { return IsMark(entry.second); });
  }
  return false;
}
void Check(const Layout& layout, const Json& fields) {
  for (const Field& field : layout.fields)
    if (!Fits(field.kind, fields[field.name]))
      throw std::invalid_argument("the field " + std::string(field.name) + " is missing or wrong");
  // The loop has looked for each field of the layout, so a larger count means a name that the
  // layout doesn't know. A gift must have exactly six.
  if (fields.members.size() != layout.fields.size()) throw std::invalid_argument("it has a field too many");
}

// Reading

using State = std::vector<SharedFile::Row>;  // id and fields, in the order of their arrival
State StateOf(const std::string& collection) {
  return SharedFile::Do("SELECT id, fields FROM documents WHERE collection = ? AND fields IS NOT NULL ORDER BY number",
                        {collection});
}

bool IsSame(const State& a, const State& b) {
  // Compares the stored JSON text without parsing it. Rows from TellAll carry the collection as a
  // third column, which plays no part here.
  return std::ranges::equal(a, b, [](const SharedFile::Row& one, const SharedFile::Row& other) {
    return one[0].Text() == other[0].Text() && one[1].Text() == other[1].Text();
  });
}

// What makes no sense is left out and said once: one bad gift must not hide all others.
void SkipBad(const std::string& path, const std::exception& error) {
  static std::set<std::string> said;
  if (said.insert(path).second) engine::Log::Warning("a document is skipped: " + path + ": " + error.what());
}

// Numbers are compared by value, since as text "10" would come before "9".
bool ComesBefore(const Json& a, const Json& b) {
  return a.IsNumber() && b.IsNumber() ? a.Number() < b.Number() : a.Text() < b.Text();
}

List<Document> Understand(const std::string& collection, const State& state, const std::string& order = "") {
  // Stands outside the try: an unknown collection fails the whole call, while a bad row costs only
  // itself.
  const Layout& layout = LayoutOf(collection);
  std::vector<Document> all;
  for (const SharedFile::Row& row : state) try {
      Document document{row[0].Text(), Json::Parse(row[1].Text())};
      Check(layout, document.fields);
      all.push_back(std::move(document));
    } catch (const std::exception& error) {
      SkipBad(collection + "/" + row[0].Text(), error);
    }
  // The rows come by number, and a stable sort keeps that order among equals: of two messages with
  // the same timestamp the one that arrived first stays first.
  if (!order.empty())
    std::ranges::stable_sort(all, ComesBefore, [&](const Document& some) -> const Json& { return some.fields[order]; });
  List<Document> list;
  for (Document& document : all) list.Add(std::move(document));
  return list;
}

// Writing

bool isDue = false;  // somebody has written, or listens newly

// Is awaited before anything is written, so a call that fails here has left the table as it was.
engine::Task<> Reach(std::string operation) {
  co_await Answer("Documents." + operation);
  if (!engine::Web::IsReachable()) throw std::runtime_error("The network is not reachable.");
}

struct Path {
  std::string collection, id;
};
// "QMChat/A_B/messages/X7" becomes the collection "QMChat/A_B/messages" and the id "X7". The parts
// are not checked here; a collection without a layout is refused by LayoutOf in Write and Change.
Path Split(const std::string& path) {
  const size_t last = path.rfind('/');
  if (last == path.npos) throw std::invalid_argument("there is no document " + engine::Log::FirstLine(path));
  return {path.substr(0, last), path.substr(last + 1)};
}

// Looks through the whole collection, so it is only asked for what is new.
long LatestTime(const std::string& collection) {
  // Removed rows count as well, because they keep their time; otherwise a new message could get an
  // earlier time than one that was already seen. IFNULL answers 0 for a collection without rows.
  return SharedFile::Do("SELECT IFNULL(MAX(time), 0) FROM documents WHERE collection = ?", {collection})[0][0].Long();
}
// Within Together: no other copy may take the same moment as the latest.
long FillIn(const Layout& layout, const std::string& collection, Json& fields) {
  long own = 0;
  for (const Field& field : layout.fields)
    if (Json* value = field.kind == Kind::Time ? fields.Find(field.name) : nullptr) {
      // If the latest time is 1700 and this copy's clock says 1650, the field gets 1700. A time
      // that came as a number stays as it is.
      if (value->Text() == now) *value = std::max(LatestTime(collection), Services::Now().ToUnix());
      own = std::max(own, value->Long());
    }
  // Goes into the time column, where LatestTime finds it; 0 for a layout without a time field,
  // such as a challenge.
  return own;
}

// The last parameter becomes part of the SQL itself, so it must be a fixed text of this program,
// never something that came from outside. It decides what happens when the id is taken: Add leaves
// the row alone, Set replaces its fields unless it was removed.
void Write(const Path& path, Json fields, const char* otherwise) {
  const Layout& layout = LayoutOf(path.collection);
  if (!IsPlainId(path.id)) throw std::invalid_argument("no document can have this id");
  SharedFile::Together([&] {
    const long time = FillIn(layout, path.collection, fields);
    // Has to come after FillIn: the word "now" is a text and would not pass as a time.
    Check(layout, fields);
    SharedFile::Do(std::string("INSERT INTO documents (collection, id, fields, time) VALUES (?, ?, ?, ?)"
                               " ON CONFLICT (collection, id) DO ") +
                       otherwise,
                   {path.collection, path.id, fields.Write(), time});
  });
  isDue = true;
}

void Change(const Path& path, const std::string& field, const Json& value) {
  const Layout& layout = LayoutOf(path.collection);
  // Reading and writing back belong in one Together, or a change that another copy makes in
  // between would be overwritten with the old fields.
  SharedFile::Together([&] {
    const auto rows =
        SharedFile::Do("SELECT fields FROM documents WHERE collection = ? AND id = ?", {path.collection, path.id});
    if (rows.empty() || rows[0][0].IsNone()) return;  // somebody has removed it
    Json fields = Json::Parse(rows[0][0].Text());
    const size_t slash = field.find('/');
    // Without a slash the whole text is the name. "seenBy/AB23CD45" is cut at 6: the field is
    // "seenBy", and only its entry "AB23CD45" is set, so the marks of others stay.
    Json* changed = fields.Find(field.substr(0, slash));
    if (!changed) throw std::invalid_argument("there is no field " + engine::Log::FirstLine(field));
    if (slash == field.npos)
      *changed = value;
    else
      changed->Set(field.substr(slash + 1), value);
    const long time = FillIn(layout, path.collection, fields);
    // Looks at the whole document after the change, so a value of the wrong kind throws before the
    // UPDATE and the stored row stays.
    Check(layout, fields);
    SharedFile::Do("UPDATE documents SET fields = ?, time = ? WHERE collection = ? AND id = ?",
                   {fields.Write(), time, path.collection, path.id});
  });
  isDue = true;
}

}  // namespace

// These coroutines take their parameters by value, because a reference might not outlive the wait
// in Reach. The id is answered also when a row already had it and nothing was added.
engine::Task<std::string> Add(std::string collection, Json fields, std::string id) {
  if (id.empty()) id = MakeUniqueId();
  co_await Reach("Add");
  Write({collection, id}, std::move(fields), "NOTHING");
  co_return id;
}
engine::Task<> Set(std::string path, Json fields) {
  co_await Reach("Set");
  Write(Split(path), std::move(fields),
        "UPDATE SET fields = excluded.fields, time = excluded.time WHERE fields IS NOT NULL");
}
engine::Task<> Update(std::string path, std::string field, Json value) {
  co_await Reach("Update");
  Change(Split(path), field, value);
}
engine::Task<> Remove(std::string path) {
  co_await Reach("Remove");
  const Path removed = Split(path);
  // The row stays, and UNIQUE keeps its id taken: a later Add hits the conflict and does nothing.
  // Its time stays too, for LatestTime.
  SharedFile::Do("UPDATE documents SET fields = NULL WHERE collection = ? AND id = ?",
                 {removed.collection, removed.id});
  isDue = true;
}
engine::Task<List<Document>> Read(std::string collection) {
  co_await Reach("Read");
  co_return Understand(collection, StateOf(collection));
}

// Clears what lies in a collection with the player's id in its path, and what holds the id as a
// whole quoted text, be it a value or the name of a mark. For AB23CD45 that is its own
// "QMPlayers/AB23CD45/Sharing" and a request that it sent to somebody, but not a gift in another
// player's Sharing.
void Forget(const std::string& player) {
  if (!IsPlainId(player)) return;
  SharedFile::Do(
      "UPDATE documents SET fields = NULL WHERE fields IS NOT NULL AND (INSTR(collection, ?1)"
      " OR (INSTR(fields, '\"' || ?1 || '\"') AND NOT collection GLOB 'QMPlayers/*/Sharing'))",
      {player});
  isDue = true;
}

// Listening

struct Listening {
  Ref<engine::Component> owner;
  std::string collection, order;
  Told told;
  // Without a value nothing was told yet, which differs from an empty state: the first call comes
  // even for a collection without documents.
  std::optional<State> last;  // what was told
};

namespace {

// Weak, so that this list keeps no listener alive; whoever holds the Listener decides how long it
// lasts.
std::vector<std::weak_ptr<Listening>> listeners;

void Tell(Listening& listener, const State& state) {
  if (listener.last && IsSame(*listener.last, state)) return;
  const List<Document> all = Understand(listener.collection, state, listener.order);
  // Set before the handler runs, so a handler that fails is not given the same state again in the
  // next frame.
  listener.last = state;
  engine::Guarded(listener.owner.Get(), "listener", [&] { listener.told(all); });
}

// Who has a hundred friends listens to as many chats: all are read in one go.
void TellAll() {
  Json collections = Json::MakeList();
  // Relies on Watch having dropped the expired listeners just before, with no wait in between; a
  // lock that came back empty would be dereferenced here.
  for (const auto& some : listeners) collections.items.emplace_back(some.lock()->collection);
  std::map<std::string, State> states;
  for (SharedFile::Row& row : SharedFile::Do("SELECT id, fields, collection FROM documents WHERE fields IS NOT NULL AND"
                                             " collection IN (SELECT value FROM json_each(?)) ORDER BY number",
                                             {collections.Write()}))
    states[row[2].Text()].push_back(std::move(row));
  // A handler may call Listen, which lets the vector grow, or let go of another listener. Hence
  // the loop goes over a copy and locks each entry anew.
  const auto snapshot = listeners;
  for (const auto& some : snapshot)
    if (const Listener listener = some.lock(); listener && listener->owner)
      Tell(*listener, states[listener->collection]);
}

// Runs as long as there are listeners; Listen starts it again with the next first one. Without
// network isDue stays set, so that what changed meanwhile is told once the network is back.
engine::Task<> Watch() {
  long version = 0;
  while (!listeners.empty()) {
    co_await engine::NextFrame();
    std::erase_if(listeners, [](const auto& some) { return some.expired() || !some.lock()->owner; });
    try {
      const long before = std::exchange(version, SharedFile::Version());
      isDue = isDue || version != before;
      if (!isDue || !engine::Web::IsReachable()) continue;
      // Cleared before the handlers run: one that writes a document sets it again, and the next
      // frame tells that change too.
      isDue = false;
      TellAll();
    } catch (const std::exception& error) {
      isDue = true;  // the file is locked or was damaged: in the next frame all is looked at again
      engine::Log::Error(error.what());
    }
  }
}

}  // namespace

Listener Listen(engine::Component* owner, std::string collection, std::string order, Told told) {
  // Called for its exception alone, so that a wrong collection fails at the caller and not later
  // inside Watch.
  LayoutOf(collection);
  const auto listener = std::make_shared<Listening>(Listening{.owner = owner,
                                                              .collection = std::move(collection),
                                                              .order = std::move(order),
                                                              .told = std::move(told),
                                                              .last = {}});
  listeners.push_back(listener);
  isDue = true;
  // Watch waits a frame before it tells anything, so the caller already holds the listener when
  // its handler is first called.
  if (listeners.size() == 1) Watch();
  return listener;
}

}  // namespace platform::Documents
