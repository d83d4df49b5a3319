/*
 * Checks the fetching of a file from a list of servers, tried in order until one gives a file that
 * passes the caller's check. The fixture serves two local addresses from a map, notes each request
 * in asked and each reported failure in failures. A file is loaded beside its place and moved
 * there once it is good, so the tests look both at the kept file and for leftovers. Wait runs the
 * loop's frames until a fetch is done.
 */
#include "platform/FetchFile.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <map>
#include <stdexcept>

#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "tests/Errors.h"

using engine::WebAnswer;
using engine::WebResult;
using platform::FetchFile;
using platform::WantedFile;
namespace Files = engine::Files;

namespace {

// Two servers: what they answer, and what they were asked for.
class FetchedFile : public testing::Test {
 protected:
  std::map<std::string, std::string> content;  // by address; others are not found
  std::string asked, failures;
  // The good file has exactly the content "good". Copies of this value still report to this
  // fixture, as the lambda holds its address.
  WantedFile wanted{
      .addresses = {"local:first/a", "local:second/a"},
      .path = "games/a",
      .isGood = [](const std::string& file, int) { return Files::Read(file) == "good"; },
      .failed = [this](int address,
                       const std::string& error) { failures += engine::ToText(address) + ": " + error + "\n"; },
      .progress = {}};

  FetchedFile() {
    for (const char* server : {"local:first", "local:second"})
      engine::Web::Serve(server, [this](const std::string& address, const engine::Web::Form&) {
        asked += address + " ";
        const auto found = content.find(address);
        WebAnswer answer{WebResult::HttpError, 404, "", "not found"};
        if (found != content.end()) answer = {WebResult::Success, 200, found->second, ""};
        // One byte a frame makes "good" last several frames, so a second request can join while
        // the first is loading.
        answer.bytesAFrame = 1;
        return answer;
      });
  }

  static bool Wait(const engine::Task<bool>& task) {
    while (!task.IsDone()) engine::Loop::Frame(0.02);
    return task.Get();
  }
};

}  // namespace

TEST_F(FetchedFile, ComesFromTheFirstServerThatHasAGoodOne) {
  Files::Write("games/a", "the last one");
  // This answer comes with status 200, so only isGood can tell that it is not the file. The second
  // server has nothing and answers 404, which gives the two different failures.
  content["local:first/a"] = "<html>";
  EXPECT_FALSE(Wait(FetchFile(wanted)));
  EXPECT_EQ(failures, "0: it is damaged\n1: not found\n");
  // A failed fetch must leave the earlier file as it was.
  EXPECT_EQ(Files::Read("games/a"), "the last one");
  EXPECT_FALSE(Files::Exists(Files::Unfinished("games/a")));

  content["local:second/a"] = "good";
  EXPECT_TRUE(Wait(FetchFile(wanted)));
  EXPECT_EQ(Files::Read("games/a"), "good");
  content["local:first/a"] = "good";
  asked = "";
  EXPECT_TRUE(Wait(FetchFile(wanted)));
  // Once the first server has a good file, the second is not asked.
  EXPECT_EQ(asked, "local:first/a ");
  EXPECT_EQ(Files::List("games"), std::vector<std::string>{"a"});
}

TEST_F(FetchedFile, IsFetchedOnceForAllWhoWantIt) {
  content["local:second/a"] = "good";
  std::vector<float> shares;
  const engine::Task<bool> first = FetchFile(wanted);
  // It wants the same path from the same addresses and differs only in its progress, so it joins
  // the running fetch and causes no requests of its own.
  WantedFile same = wanted;
  same.progress = [&](float share) { shares.push_back(share); };
  const engine::Task<bool> second = FetchFile(same);
  EXPECT_TRUE(Wait(first));
  EXPECT_TRUE(Wait(second));
  EXPECT_EQ(asked, "local:first/a local:second/a ");
  ASSERT_GE(shares.size(), 4);
  EXPECT_EQ(shares.back(), 1);
  // Four bytes, one a frame, end with the shares 0.25, 0.5, 0.75 and 1, so the third from the end
  // is 0.5.
  EXPECT_EQ(shares[shares.size() - 3], 0.5f);
}

TEST_F(FetchedFile, IsNotKeptWithoutAName) {
  content["local:first/a"] = "good";
  wanted.path = "";
  EXPECT_TRUE(Wait(FetchFile(wanted)));
  // A default iterator marks the end, so the two are equal only if the folder is empty: no
  // unfinished file is left either.
  EXPECT_EQ(std::filesystem::directory_iterator(Files::Folder()), std::filesystem::directory_iterator());
}

TEST_F(FetchedFile, IsAskedForOnceWhenThereIsNoPlaceForIt) {
  content["local:first/a"] = content["local:second/a"] = "good";
  // This makes games/a a folder, so the loaded file cannot be moved there.
  Files::Write("games/a/b", "in its way");
  ExpectError("cannot move");
  EXPECT_FALSE(Wait(FetchFile(wanted)));
  EXPECT_EQ(failures, "0: it cannot be kept\n");
  // Another server could not help against a missing place, so the fetch ends after the first.
  EXPECT_EQ(asked, "local:first/a ");
  EXPECT_EQ(Files::Read("games/a/b"), "in its way");
  EXPECT_FALSE(Files::Exists(Files::Unfinished("games/a")));
}

TEST_F(FetchedFile, IsNotStuckWhenWhoWantsItStumbles) {
  content["local:first/a"] = content["local:second/a"] = "good";
  ExpectError("cannot be understood");
  ExpectError("the page has gone");
  WantedFile clumsy = wanted;
  // An exception in the check counts as a file that is not good, and one in failed is logged. The
  // fetch still has to end properly, or the next one for this path would join it and wait forever.
  clumsy.isGood = [](const std::string&, int) -> bool { throw std::runtime_error("cannot be understood"); };
  clumsy.failed = [](int, const std::string&) { throw std::runtime_error("the page has gone"); };
  EXPECT_FALSE(Wait(FetchFile(clumsy)));
  EXPECT_TRUE(Wait(FetchFile(wanted)));
}
