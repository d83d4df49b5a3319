/*
 * Checks how the server's time is obtained, from parsing the service's sentence to requesting it
 * over HTTP. One test puts a local Server with a fixed reply behind GetServerDateTime and runs
 * frames until the callback comes. A time that cannot be read arrives as an empty DateTime.
 */
#include "engine/Web.h"
#include "platform/Services.h"
#include "tests/Errors.h"
#include "tests/Server.h"
#include "tests/state/PlayerState.h"

using engine::DateTime;

namespace {
class TimeService : public PlayerState {};
}  // namespace

TEST(ServerTime, IsReadFromTheSentenceOfTheService) {
  const std::string beginning = "Current date and local time on this server is ";
  const DateTime time(2025, 12, 18, 9, 28, 0);
  const auto read = [&](const std::string& text) { return ZARN_QOX::DataManager::ExtractDateTime(text); };
  EXPECT_EQ(read(beginning + "18-12-2025 09:28:00 (UTC)"), time);
  EXPECT_EQ(read(beginning + "18-12-2025 09:28:00"), time);

  ExpectError("Using default DateTime value due to parsing failure.");
  ExpectError("Failed to parse DateTime: ");
  // Each ending must yield no date: another zone than UTC, a missing part, or February 31, which
  // has the right form but does not exist.
  for (const char* end :
       {"18-12-2025 09:28:00 (CEST)", "(UTC)", "18-12-2025 09:28:00 (", "(", "", "31-02-2025 09:28:00"})
    EXPECT_TRUE(read(beginning + end).IsNone()) << end;
  EXPECT_TRUE(read("").IsNone());
  EXPECT_TRUE(read("<html>").IsNone());
}

TEST_F(TimeService, GivesOneAnswerWhateverItSays) {
  ExpectError("time?now: HTTP Error: HTTP/1.1 404 Not Found");
  ExpectError("time?now: Error: ");
  ExpectError("Using default DateTime value due to parsing failure.");
  const std::string sentence = "Current date and local time on this server is 18-12-2025 09:28:00 (UTC)";
  const struct {
    std::string reply;
    DateTime time;
  } cases[] = {{"HTTP/1.1 200 OK\r\nContent-Length: 71\r\n\r\n" + sentence, {2025, 12, 18, 9, 28, 0}},
               {"HTTP/1.1 200 OK\r\nContent-Length: 7\r\n\r\nat noon", {}},
               {"HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n", {}},
               {"\r\n", {}}};
  for (const auto& [reply, time] : cases) {
    Server server(reply);
    int answers = 0;
    manager.GetServerDateTime(server.Address() + "time?now", &manager, [&](DateTime answer) {
      ++answers;
      EXPECT_EQ(answer, time) << reply;
    });
    while (answers == 0) {  // the request has a time limit
      engine::Loop::Frame(0.001);
      usleep(1000);
    }
    // One more frame gives a second callback the chance to show, since each reply, even a broken
    // one, must be answered exactly once.
    engine::Loop::Frame(0.1);
    EXPECT_EQ(answers, 1) << reply;
  }
}

TEST(ServerTime, IsAskedForTenTimesByItsDiagnosis) {
  platform::Services::Serve();
  int asked = 0;
  engine::Web::Serve("local:time", [&](const std::string&, const engine::Web::Form&) {
    ++asked;
    return engine::WebAnswer{engine::WebResult::Success, 200,
                             "Current date and local time on this server is 18-12-2025 09:28:00", ""};
  });
  // The time is served before the manager is made, so the request of its start is counted too. The
  // 60 frames of 0.25 make 15 seconds for all eleven.
  Object::Make("state").Add<ZARN_QOX::DataManager>().Testdate();
  for (int i = 0; i < 60; ++i) engine::Loop::Frame(0.25);
  EXPECT_EQ(asked, 10 + 1) << "the start asks as well";
}
