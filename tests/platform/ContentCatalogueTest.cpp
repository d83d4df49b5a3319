/*
 * Packs small levels with the build's tool, serves them from inside the program, and checks how
 * they are fetched, opened, shared, refused and updated. The fixture writes the sources, packs
 * them and answers requests with the packed files, which a test can damage through spoil.
 * Operations move on only while frames run, so tests wait for them by running the loop. The count
 * of requests shows whether something came from the server or was already there.
 */
#include "platform/ContentCatalogue.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <filesystem>
#include <fstream>
#include <functional>
#include <iterator>

#include "engine/Cipher.h"
#include "engine/Files.h"
#include "engine/Json.h"
#include "engine/Loop.h"
#include "engine/Resources.h"
#include "engine/Scenes.h"
#include "engine/Web.h"
#include "platform/BundleFolder.h"
#include "platform/Services.h"
#include "tests/Bundle.h"
#include "tests/Errors.h"
#include "tests/NoFreeFile.h"
#include "tests/OwnFolder.h"
#include "tests/Tool.h"

// Two tiny levels, packed as the build packs all others and sent by the server inside the program.

using engine::WebAnswer;
using platform::ContentCatalogue::Handle;
namespace Catalogue = platform::ContentCatalogue;
namespace Files = engine::Files;

namespace {

const std::string level = "Assets/QM/Level 903/Scenes/QM_903.json", bundle = "qm1level903_scenes_all.bundle";

class ContentCatalogue : public testing::Test {
 protected:
  const std::string folder = "Bundles/" + platform::BundleFolder(bundle);
  int requests = 0;
  std::function<void(std::string& bytes)> spoil;  // what the server does to a file

  ContentCatalogue() {
    WriteFile("sources/scenes/QM_903.json", R"({ "objects": [ { "part": "903/door" } ] })");
    WriteFile("sources/parts/903/door.json", R"({ "name": "door", "active": false })");
    WriteFile("sources/scenes/QM_904.json", R"({ "objects": [ { "name": "lake" } ] })");
    Pack();
    platform::Services::SetContentFolder(OwnFolder() / "content");
    engine::Web::Serve("local:content2/", [this](const std::string& address, const engine::Web::Form&) {
      ++requests;
      // Read anew from the packed folder for each request, so a second Pack() changes what the
      // server sends.
      std::string bytes = ReadPacked(address.substr(address.rfind('/') + 1));
      if (spoil) spoil(bytes);
      WebAnswer answer{engine::WebResult::Success, 200, bytes, ""};
      // Spreads a file over about four frames: 100 bytes come as 26, 26, 26 and 22. Tests can
      // therefore let go of a transfer after three frames, while it is still under way.
      answer.bytesAFrame = static_cast<long>(bytes.size() / 4 + 1);
      return answer;
    });
  }

  static std::string ReadPacked(const std::string& name) {
    std::ifstream file(OwnFolder() / "content" / name, std::ios::binary);
    return {std::istreambuf_iterator<char>(file), {}};
  }
  static void Pack() {
    const std::string own = OwnFolder();
    // Error output is merged into the normal one, so that a failed run shows the tool's own
    // message.
    const Told told = RunTool("pack-content", "'" + own + "/content' '" + own + "/sources' 2>&1");
    ASSERT_EQ(told.exitCode, 0) << told.text;
  }
  static void WaitFor(const Handle& operation) {
    for (int i = 0; i < 100 && !operation->IsDone(); ++i) engine::Loop::Frame(0.1);
    ASSERT_TRUE(operation->IsDone());
  }
  // What still has to be transferred for the key: the size of the bundle before it is fetched, and
  // 0 afterwards.
  static long SizeOf(const std::string& key) {
    const Handle size = Catalogue::Size({key});
    WaitFor(size);
    EXPECT_EQ(size->error, "");
    return size->bytes;
  }
};

}  // namespace

TEST_F(ContentCatalogue, FetchesALevelOnceAndOpensItsScene) {
  EXPECT_EQ(SizeOf(level), static_cast<long>(ReadPacked(bundle).size()));
  const Handle fetch = Catalogue::Fetch(level);
  std::string told;
  float last = 0;
  fetch->Then([&told](platform::ContentDownload& end) { told = end.HasSucceeded() ? "it has come" : end.error; });
  for (; !fetch->IsDone(); engine::Loop::Frame(0.1)) {
    // Progress starts at 0.9 or more and must not fall, so the transfer moves it within the last
    // tenth.
    EXPECT_GE(fetch->Fraction(), std::max(last, 0.9f));
    last = fetch->Fraction();
  }
  EXPECT_GT(last, 0.9f);
  EXPECT_EQ(fetch->Fraction(), 1);
  EXPECT_EQ(told, "it has come");
  EXPECT_EQ(Catalogue::FolderOf(level), platform::BundleFolder(bundle));
  EXPECT_EQ(Files::List(folder).size(), 1);
  EXPECT_EQ(SizeOf(level), 0);

  const Handle scene = Catalogue::LoadScene(level, true);
  WaitFor(scene);
  EXPECT_EQ(scene->error, "");
  EXPECT_EQ(requests, 1);
  // With the scene open its file is no longer needed: the door and its part are still found after
  // the deletion.
  Files::Delete(folder);
  EXPECT_TRUE(engine::Scenes::FindPath("door"));
  EXPECT_TRUE(engine::Resources::Exists("parts/903/door.json")) << "the level may still ask for its parts";
  scene->Release();
  // A second release of the same handle must do nothing. The scene and its parts are gone after
  // the next frame.
  scene->Release();
  engine::Loop::Frame(0.1);
  EXPECT_FALSE(engine::Scenes::IsLoaded("QM_903"));
  EXPECT_FALSE(engine::Resources::Exists("parts/903/door.json"));
}

TEST_F(ContentCatalogue, KeepsNothingOfWhatIsNotInOrder) {
  // A file cut in half, one with a single changed bit, and a foreign page that arrives with status
  // 200. None of them may leave even the folder behind, and the next fetch must work.
  const std::function<void(std::string&)> faults[] = {
      [](std::string& bytes) { bytes.resize(bytes.size() / 2); },
      [](std::string& bytes) { bytes[bytes.size() / 2] ^= 1; },
      [](std::string& bytes) { bytes = "<html>Welcome to this hotel's network</html>"; }};
  for (const auto& fault : faults) {
    spoil = fault;
    const Handle fetch = Catalogue::Fetch(level);
    WaitFor(fetch);
    EXPECT_FALSE(fetch->HasSucceeded());
    EXPECT_FALSE(Files::Exists(folder));
  }
  spoil = nullptr;
  const Handle again = Catalogue::Fetch(level);
  WaitFor(again);
  EXPECT_TRUE(again->HasSucceeded());

  const Handle unknown = Catalogue::Fetch("Assets/QM/Level 999/Scenes/QM_999.json");
  // An unknown level also fails in a later frame and not at once, so a caller has time to attach
  // its Then().
  EXPECT_FALSE(unknown->IsDone());
  WaitFor(unknown);
  EXPECT_NE(unknown->error.find("QM_999"), std::string::npos);
}

TEST_F(ContentCatalogue, KeepsALevelThatCannotBeReadNow) {
  WaitFor(Catalogue::Fetch(level));
  ExpectError("cannot read " + folder);
  ExpectError("cannot replace " + folder);
  {
    // No file can be opened until this block ends. The level must survive that, since being
    // unreadable for the moment does not mean that it is damaged.
    const NoFreeFile now;
    const Handle scene = Catalogue::LoadScene(level, true);
    WaitFor(scene);
    EXPECT_FALSE(scene->HasSucceeded());
  }
  const Handle scene = Catalogue::LoadScene(level, true);
  WaitFor(scene);
  EXPECT_EQ(scene->error, "");
  EXPECT_EQ(requests, 1) << "it was here all the time";
  scene->Release();
  engine::Loop::Frame(0.1);
}

TEST_F(ContentCatalogue, KeepsNothingThatAKilledGameHasLeftHalfDone) {
  const std::string older = folder + "/older", half = folder + "/newer.new";
  Files::Write(older, "a bundle");
  Files::Write(half, "half of the next one");
  const std::filesystem::path left = std::filesystem::path(Files::Folder()) / half;
  ASSERT_TRUE(exists(left));
  // Asked for its side effect: the first use of the catalogue clears away half-written files,
  // which end in .new.
  SizeOf(level);
  EXPECT_FALSE(exists(left));
  EXPECT_TRUE(Files::Exists(older)) << "it is used until its successor is here";
}

TEST_F(ContentCatalogue, RefusesABundleThatReachesOutOfItsFolder) {
  const std::string bad = Packed({{"scenes/QM_903.json", "{}"}, {"../escaped", "x"}});
  engine::Json catalogue = engine::Json::Parse(ReadPacked("catalogue.json"));
  engine::Json* const about = catalogue.Find("bundles")->Find(bundle);
  // The catalogue gets the checksum of the bad bundle. Otherwise that check would refuse it first,
  // and the entry's name would never be looked at.
  about->Set("sha256", engine::Sha256().Add(bad).Digits());
  WriteFile("content/catalogue.json", catalogue.Write());
  spoil = [&bad](std::string& bytes) { bytes = bad; };
  ExpectError("its entry '../escaped' has no name inside the bundle");
  const Handle fetch = Catalogue::Fetch(level);
  WaitFor(fetch);
  EXPECT_FALSE(fetch->HasSucceeded());
  EXPECT_FALSE(Files::Exists(folder));
}

TEST_F(ContentCatalogue, SharesOneTransferUntilNobodyWantsIt) {
  const Handle ahead = Catalogue::Fetch(level);
  bool isTold = false;
  ahead->Then([&](platform::ContentDownload&) { isTold = true; });
  for (int i = 0; i < 3; ++i) engine::Loop::Frame(0.1);
  ahead->Release();
  // The released transfer is taken over, so there is still one request. The callback of the
  // released handle is not called, although the transfer succeeds.
  const Handle play = Catalogue::Fetch(level);  // in the same frame: it goes on where it was
  WaitFor(play);
  EXPECT_TRUE(play->HasSucceeded());
  EXPECT_FALSE(isTold);
  EXPECT_EQ(requests, 1);

  Files::Delete(folder);
  const Handle left = Catalogue::Fetch(level);
  for (int i = 0; i < 3; ++i) engine::Loop::Frame(0.1);
  left->Release();
  // Nobody takes it over this time, so it stops and leaves nothing on disk. The second request is
  // due to the folder deleted above.
  for (int i = 0; i < 10; ++i) engine::Loop::Frame(0.1);
  EXPECT_EQ(requests, 2);
  EXPECT_FALSE(Files::Exists(folder));
}

TEST_F(ContentCatalogue, TakesALaterOneFromTheServer) {
  const std::string lake = "Assets/QM/Level 904/Scenes/QM_904.json";
  const long before = SizeOf(lake);
  WaitFor(Catalogue::Update());
  EXPECT_EQ(SizeOf(lake), before) << "it is the same";
  // The higher publication goes with changed content: another object makes the bundle of level 904
  // differ in size, which shows that the new catalogue is in use.
  WriteFile("sources/settings.json", R"({ "publication": 2 })");
  WriteFile("sources/scenes/QM_904.json", R"({ "objects": [ { "name": "lake" }, { "name": "the boat on it" } ] })");
  Pack();
  const Handle check = Catalogue::CheckForUpdates();
  WaitFor(check);
  EXPECT_EQ(check->catalogues.Count(), 1);
  const Handle update = Catalogue::Update();
  WaitFor(update);
  EXPECT_TRUE(update->HasSucceeded()) << update->error;
  EXPECT_EQ(SizeOf(lake), static_cast<long>(ReadPacked("qm1level904_scenes_all.bundle").size()));
  EXPECT_NE(SizeOf(lake), before);
}
