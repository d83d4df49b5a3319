/*
 * Checks the store of JSON documents that lie in collections: adding, replacing, updating,
 * removing, reading and listening. The operations are tasks that need frames to finish, so the
 * tests pass them through Await, which also brings out their errors. The documents lie in the
 * table of shared.sqlite, and some tests go to that table directly, to write as another program
 * would or to see what is left. Listeners are called while frames run, so the tests collect what
 * was told and look at it after a few frames.
 */
#include "platform/Documents.h"

#include <gtest/gtest.h>
#include <sqlite3.h>

#include "engine/Files.h"
#include "engine/Moments.h"
#include "engine/Object.h"
#include "engine/Web.h"
#include "platform/Services.h"
#include "platform/SharedFile.h"
#include "tests/engine/Frames.h"

using engine::Json;
namespace Documents = platform::Documents;

namespace {

constexpr const char *chat = "QMChat/A_B/messages", *requests = "QMFriendRequest/A/Requests";

// The text goes into the JSON as it is, so it must hold no quotes or backslashes. The "now" is
// replaced by a number when the message is stored, which the test of the order reads back.
Json Message(const std::string& text) {
  return Json::Parse(R"({"message": ")" + text +
                     R"(", "senderId": "A", "receiverId": "B", "timestamp": "now", "seenBy": {}})");
}
Json Request(const std::string& sender) {
  return Json::Parse(R"({"SenderPlayerID": ")" + sender + R"(", "RequestStatus": "Pending"})");
}

// Runs at most 100 frames, then Get hands over the result or throws the task's error, which the
// EXPECT_THROW checks rely on.
template <class Result>
Result Await(engine::Task<Result> task) {
  for (int frame = 0; !task.IsDone() && frame < 100; ++frame) Frames(1);
  return task.Get();
}

// Puts a space after each text, so two documents give "B D " and an empty collection gives "".
std::string Texts(const List<Documents::Document>& documents, const char* field = "message") {
  std::string texts;
  for (const Documents::Document& document : documents) texts += document.fields[field].Text() + " ";
  return texts;
}

// Another copy of the game writes.
void WriteElsewhere(const std::string& statement) {
  // A connection of its own goes past the store's code, so listeners can learn of the change from
  // the file alone.
  sqlite3* other = nullptr;
  // ASSERT_EQ leaves just this function when it fails, and it needs one that returns void.
  ASSERT_EQ(sqlite3_open((engine::Files::Folder() + "/shared.sqlite").c_str(), &other), SQLITE_OK);
  EXPECT_EQ(sqlite3_exec(other, statement.c_str(), nullptr, nullptr, nullptr), SQLITE_OK) << sqlite3_errmsg(other);
  sqlite3_close(other);
}

class DocumentsOfPlayers : public testing::Test {
 protected:
  // Listeners are tied to a component, so each test gets an object to own them.
  engine::Component& owner = Object::Make("owner").Add<engine::Moments>();
};

}  // namespace

TEST_F(DocumentsOfPlayers, AreUsedOnceAndBearRepetition) {
  Await(Documents::Add(requests, Request("B"), "first"));
  Await(Documents::Add(requests, Request("C"), "first"));  // the reply was lost, and it is sent again
  // Without a given id the store makes one up and returns it.
  const std::string second = Await(Documents::Add(requests, Request("D")));
  // B and not C: adding under an id that is taken succeeds but keeps the first document.
  EXPECT_EQ(Texts(Await(Documents::Read(requests)), "SenderPlayerID"), "B D ");
  const std::string path = std::string(requests) + "/first";
  Await(Documents::Set(path, Request("E")));
  // Replacing the fields keeps the document's place, so E stands where B stood, before D.
  EXPECT_EQ(Texts(Await(Documents::Read(requests)), "SenderPlayerID"), "E D ");
  // The second removal finds nothing and must not throw, since a repeated request is no error.
  for (int time = 0; time < 2; ++time) Await(Documents::Remove(path));
  // An id stays used after its removal. Adding, setting and updating it again go through without
  // an error, yet none of them brings the document back, and only D is read.
  Await(Documents::Add(requests, Request("B"), "first"));
  Await(Documents::Set(path, Request("B")));
  Await(Documents::Update(path, "RequestStatus", "Accepted"));
  EXPECT_EQ(Texts(Await(Documents::Read(requests)), "SenderPlayerID"), "D ");
}

TEST_F(DocumentsOfPlayers, TakeOnlyWhatFitsTheirCollection) {
  const Json good = Request("B");
  // In turn: an unknown last part, a part of dots, an empty part, too few parts, none, and one
  // part too many.
  for (const char* collection : {"QMFriendRequest/A/Others", "QMFriendRequest/../Requests", "QMFriendRequest//Requests",
                                 "QMFriendRequest", "", "QMFriendRequest/A/B/Requests"})
    EXPECT_THROW(Await(Documents::Add(collection, good)), std::invalid_argument) << collection;
  // A slash in the id would make the path one part longer and point elsewhere.
  EXPECT_THROW(Await(Documents::Add(requests, good, "a/b")), std::invalid_argument);
  // In turn: a field is missing, a field has the wrong kind, there is one field too many, and the
  // value is no object.
  for (const char* bad : {R"({"SenderPlayerID": "B"})", R"({"SenderPlayerID": 1, "RequestStatus": "Pending"})",
                          R"({"SenderPlayerID": "B", "RequestStatus": "Pending", "more": 1})", "[]"})
    EXPECT_THROW(Await(Documents::Add(requests, Json::Parse(bad))), std::invalid_argument) << bad;

  Await(Documents::Add(chat, Message("hello"), "one"));
  const std::string path = std::string(chat) + "/one";
  // Two who have seen it at once don't take each other's mark away.
  for (const char* reader : {"A", "B"}) Await(Documents::Update(path, std::string("seenBy/") + reader, true));
  // Updates are checked like whole documents: an entry of seenBy must be a flag, and a message has
  // no field called nothing.
  EXPECT_THROW(Await(Documents::Update(path, "seenBy/C", "yes")), std::invalid_argument);
  EXPECT_THROW(Await(Documents::Update(path, "nothing", true)), std::invalid_argument);
  EXPECT_EQ(Await(Documents::Read(chat))[0].fields["seenBy"].Write(), R"({"A":true,"B":true})");
}

TEST_F(DocumentsOfPlayers, ComeInOneOrderWhateverTheClocksSay) {
  const engine::DateTime noon = engine::DateTime::FromUnix(1'800'000'000);
  platform::Services::SetNow(noon);
  const std::string first = Await(Documents::Add(chat, Message("one")));
  // The first message is removed, but its time must still count for those that follow.
  Await(Documents::Remove(std::string(chat) + "/" + first));
  platform::Services::SetNow(noon.AddSeconds(-3600));  // the next one is written by a copy whose clock is slow
  Await(Documents::Add(chat, Message("two")));
  platform::Services::SetNow(noon.AddSeconds(60));
  Await(Documents::Add(chat, Message("three")));
  Json early = Message("early");
  // A time given as a number is kept, so this message sorts first although it is added last.
  early.Set("timestamp", 5L);
  Await(Documents::Add(chat, early));
  std::string told;
  const auto listener = Documents::Listen(&owner, chat, "timestamp", [&](const auto& all) { told = Texts(all); });
  Frames(2);
  EXPECT_EQ(told, "early two three ");
  // Read goes by the order of adding, so this is "two". The clock stood an hour before noon when
  // it was written, yet its time is not before that of the removed message, or it could slip in
  // front of older ones.
  EXPECT_GE(Await(Documents::Read(chat))[0].fields["timestamp"].Long(), noon.ToUnix());
}

TEST_F(DocumentsOfPlayers, AreToldAtFirstAndAfterEachChangeByAnybody) {
  std::string told;
  auto listener = Documents::Listen(&owner, requests, "",
                                    [&](const auto& all) { told += "[" + Texts(all, "SenderPlayerID") + "]"; });
  // The exchange empties the text, so each call shows what was told in its own 3 frames. "[]"
  // means the listener was called with no documents, "" that it was not called.
  const auto heard = [&] {
    Frames(3);
    return std::exchange(told, "");
  };
  EXPECT_EQ(heard(), "[]");
  EXPECT_EQ(heard(), "");
  Await(Documents::Add(requests, Request("B"), "b"));
  EXPECT_EQ(heard(), "[B ]");
  // The first row breaks off within its JSON and the second is a bare number. Both are passed
  // over, and C is still told.
  WriteElsewhere(R"(INSERT INTO documents (collection, id, fields, time) VALUES
      ('QMFriendRequest/A/Requests', 'bad', '{"SenderPlayerID":', 0), ('QMFriendRequest/A/Requests', 'worse', '7', 0),
      ('QMFriendRequest/A/Requests', 'c', '{"SenderPlayerID":"C","RequestStatus":"Pending"}', 0))");
  EXPECT_EQ(heard(), "[B C ]");
  // A change in another collection must not call this listener.
  Await(Documents::Add("QMFriendRequest/B/Requests", Request("A")));
  EXPECT_EQ(heard(), "");
  engine::Web::SetReachable(false);
  EXPECT_THROW(Await(Documents::Remove(std::string(requests) + "/b")), std::runtime_error);
  // A row without fields counts as a removed document. The listener hears nothing of it while the
  // web is out of reach and catches up afterwards; B is still there because its removal failed.
  WriteElsewhere("UPDATE documents SET fields = NULL WHERE id = 'c'");
  EXPECT_EQ(heard(), "");
  engine::Web::SetReachable(true);
  EXPECT_EQ(heard(), "[B ]");
  listener.reset();
  Await(Documents::Remove(std::string(requests) + "/b"));
  EXPECT_EQ(heard(), "");
}

TEST_F(DocumentsOfPlayers, GoWithADeletedAccountButForItsGifts) {
  // AAAA is the sender in all three collections below, so only the collection decides what stays.
  const Json gift = Json::Parse(R"({"value": 5, "type": "Key", "senderId": "AAAA", "senderName": "Ada",
                                    "SharingId": null, "timestamp": 1})");
  for (const char* collection : {"QMPlayers/AAAA/Sharing", "QMPlayers/BBBB/Sharing", "QMPlayers/BBBB/Requests"})
    Await(Documents::Add(collection, gift));
  // The message itself names A and B as its people, so it can be found for deletion only by the
  // AAAA in the name of its collection.
  Await(Documents::Add("QMChat/AAAA_BBBB/messages", Message("hello")));
  Documents::Forget("AAAA");
  std::string left;
  // Asks the table itself, across all collections, and skips rows that merely mark a removed
  // document.
  for (const auto& row : platform::SharedFile::Do("SELECT collection FROM documents WHERE fields IS NOT NULL"))
    left += row[0].Text() + " ";
  EXPECT_EQ(left, "QMPlayers/BBBB/Sharing ");
}
