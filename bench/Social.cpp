/*
 * Times the local social store and the pages that show friends. Populate() fills the shared tables
 * once per process, and each benchmark leaves a limit in the counter "at most", which the reporter
 * in bench/main.cpp sets beside the measured time. Version, Ask, Hear and Mark work on the store
 * or service directly; List and Dare copy scene objects, drive them with engine::Loop::Frame and
 * destroy them again. What one benchmark writes stays in the tables for those after it.
 */
#include <benchmark/benchmark.h>

#include <filesystem>

#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Moments.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "platform/Documents.h"
#include "platform/SharedFile.h"
#include "platform/SocialService.h"
#include "social/QMUserProfileManager.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/challenges/ChallengeLevelItem.h"
#include "social/profiles/QMUserProfileData.h"
#include "state/DataManager.h"

// What friends cost while the player is somewhere else: each frame looks whether anybody has written.

namespace {

using engine::Json;
namespace SharedFile = platform::SharedFile;

// Mark() appends a message id to this collection to reach a single document, as in
// QMChat/A_B/messages/0.
constexpr const char* chat = "QMChat/A_B/messages";

// A thousand players, and as many messages of two of them.
void Populate() {
  // The library may call a benchmark function several times to settle its iteration count. The
  // static keeps the tables from being filled again each time.
  static const bool once = [] {
    engine::Files::SetFolder((std::filesystem::temp_directory_path() / "game-bench-social").string());
    SharedFile::SetFolder(engine::Files::Folder());
    // The temporary folder outlives the process, so rows of an earlier run have to go before the
    // same ids are inserted again.
    for (const char* table : {"players", "friends", "documents"}) SharedFile::Do(std::string("DELETE FROM ") + table);
    // i runs from 0 to 999 and is both id and key. Player 125, for example, gets 125 % 60 = 5
    // stars and 125 % 20 = 5 levels.
    SharedFile::Do(
        "WITH RECURSIVE n(i) AS (SELECT 0 UNION ALL SELECT i + 1 FROM n WHERE i < 999)"
        " INSERT INTO players (id, key, name, stars, levels, country) SELECT i, i, 'Player ' || i, i % 60, i % 20,"
        " 'Germany' FROM n");
    // Ids 0 to 99 make a hundred rows, all for player 0, who is the one asking in Ask() and
    // List().
    SharedFile::Do("INSERT INTO friends SELECT 0, id FROM players WHERE id < 100");
    SharedFile::Do(
        "INSERT INTO documents (collection, id, fields, time) SELECT ?, id, ?, 1 FROM players",
        {chat, R"({"message":"Good evening!","senderId":"A","receiverId":"B","timestamp":1,"seenBy":{"A":true}})"});
    return true;
  }();
  benchmark::DoNotOptimize(once);
}

void Version(benchmark::State& state) {
  Populate();
  for (auto _ : state) benchmark::DoNotOptimize(SharedFile::Version());
  // The limit has to be in the unit of the registration below, because the reporter compares the
  // two numbers as they are.
  state.counters["at most"] = 0.01;
}
BENCHMARK(Version)->Name("has another copy written, ms")->Unit(benchmark::kMillisecond);

void Ask(benchmark::State& state, const char* script, engine::Web::Form form) {
  Populate();
  // The identity is added once, before the clock starts; every iteration then sends the same
  // address and form.
  form.insert(form.end(), {{"PlayerID", "0"}, {"DeviceKey", "0"}});
  const std::string address = std::string("local:social/new/") + script + ".php";
  for (auto _ : state)
    if (!platform::SocialService::Answer(address, form).IsGood()) state.SkipWithError("it was refused");
  state.counters["at most"] = 1;
}
void Update(benchmark::State& state) { Ask(state, "updateplayer", {{"PlayerUserName", "Ada"}}); }
void Friends(benchmark::State& state) { Ask(state, "getfriends", {}); }
void Ranks(benchmark::State& state) { Ask(state, "getallplayersfriendsrank", {{"SearchBy", "00"}}); }
void Find(benchmark::State& state) { Ask(state, "findplayer", {{"PlayerUserName", "9"}, {"SearchIndex", "0"}}); }
BENCHMARK(Update)->Name("rename a player, ms")->Unit(benchmark::kMillisecond);
BENCHMARK(Friends)->Name("ask for 100 friends, ms")->Unit(benchmark::kMillisecond);
BENCHMARK(Ranks)->Name("ask for the ranks of 1,000 players, ms")->Unit(benchmark::kMillisecond);
BENCHMARK(Find)->Name("find a name among 1,000 players, ms")->Unit(benchmark::kMillisecond);

// Somebody writes while this copy listens to the chats with a hundred friends.
void Hear(benchmark::State& state) {
  Populate();
  auto& owner = Object::Make("listener").Add<engine::Moments>();
  std::vector<platform::Documents::Listener> listeners;
  // The chats run from QMChat/A_0 to QMChat/A_99, so none of them is the one that holds the
  // thousand messages.
  for (int i = 0; i < 100; ++i)
    listeners.push_back(platform::Documents::Listen(&owner, "QMChat/A_" + engine::ToText(i) + "/messages", "timestamp",
                                                    [](const auto&) {}));
  // Whatever new listeners do in their first frame happens here, outside the measured loop.
  engine::Loop::Frame(0.02);
  for (auto _ : state) {
    platform::Documents::Forget("nobody");
    engine::Loop::Frame(0.02);
  }
  state.counters["at most"] = 1;
}
BENCHMARK(Hear)->Name("hear of a change in 100 chats, ms")->Unit(benchmark::kMillisecond);

// Whoever opens a chat marks all that came meanwhile.
void Mark(benchmark::State& state) {
  Populate();
  int message = 0;
  for (auto _ : state) {
    // The update is only begun here. Frames are run until it reports that it is done, so their
    // cost is part of the result.
    const auto marking =
        platform::Documents::Update(std::string(chat) + "/" + engine::ToText(message), "seenBy/B", true);
    while (!marking.IsDone()) engine::Loop::Frame(0.02);
    // After message 999 comes 0 again, so the path stays within the documents that Populate()
    // made.
    message = (message + 1) % 1000;
  }
  state.counters["at most"] = 0.05;
}
BENCHMARK(Mark)->Name("mark one of 1,000 messages as seen, ms")->Unit(benchmark::kMillisecond);

// Fills the static PlayerFriends with the ids "0" to "99", the same as in the friends table. The
// fields are parted by |--|--|, and an empty one keeps its separators so that those behind it
// don't move up.
void KnowFriends() {
  for (int i = 0; i < 100; ++i)
    ZARN_QOX::QMUserProfileData::PlayerFriends.Set(
        engine::ToText(i),
        engine::ToText(i) + "|--|--|Mira the Baker|--|--|3|--|--||--|--|41|--|--|12|--|--|Germany|--|--||--|--|");
}

// Their rows on the page, from what is known to the first picture.
void List(benchmark::State& state) {
  Populate();
  auto& people = *Object::Copy("social/people").Get<ZARN_QOX::QMUserProfileManager>();
  people.PlayerID = "0";
  // The friends have to be known before the page is shown, as it is filled from them.
  KnowFriends();
  people.ShowUserFriendsPage();
  engine::Loop::Frame(0.02);
  for (auto _ : state) {
    people.SetFriendsList();
    engine::Loop::Frame(0.02);
  }
  // However often the loop has filled the list, a hundred rows must remain. If SetFriendsList()
  // added to the old rows, two iterations would already leave 200.
  if (people.UserFriendsListContent->ChildCount() != 100) state.SkipWithError("not all are there");
  people.Owner().Destroy();
  state.counters["at most"] = 50;
}
BENCHMARK(List)->Name("list 100 friends, ms")->Unit(benchmark::kMillisecond);

// For each of them the game looks whether the player has dared them on the chosen level before.
void Dare(benchmark::State& state) {
  Populate();
  KnowFriends();
  Object& record = Object::Make("record");
  record.Activate(false);
  auto& data = record.Add<ZARN_QOX::DataManager>();
  // The benchmark puts its own record in place of the shared one and keeps the former for the end.
  const auto others = std::exchange(ZARN_QOX::DataManager::Instance, &data);
  Object& people = Object::Copy("social/people");
  data.userData.PlayerID = "0";
  // Two completed levels give two rows, which the loop chooses in turn.
  for (int level = 901; level < 903; ++level) data.gameData.AllCompletedLevels.Add({level, 600});
  auto& hub = *Object::Copy("social/challenges").Get<ZARN_QOX::ChallengeFriendsMainMenu>();
  hub.OpenChallengeLevelList();
  engine::Loop::Frame(0.02);
  int row = 0;
  for (auto _ : state) {
    // row goes 1, 0, 1, 0, so each press chooses another level than the one before.
    hub.ChallengeLevelListContent->Child(row = 1 - row).Get<ZARN_QOX::ChallengeLevelItem>()->SelectLevel();
    engine::Loop::Frame(0.02);
    engine::Loop::Frame(0.02);
  }
  if (hub.AllFriends.Count() != 100) state.SkipWithError("not all are there");
  // Both copies go while Instance still points to the record they worked with. The former one is
  // put back before that record is destroyed, so Instance isn't left with an object that is gone.
  hub.Owner().Destroy();
  people.Destroy();
  ZARN_QOX::DataManager::Instance = others;
  record.Destroy();
  state.counters["at most"] = 50;
}
BENCHMARK(Dare)->Name("choose a level for 100 friends, ms")->Unit(benchmark::kMillisecond);

}  // namespace
