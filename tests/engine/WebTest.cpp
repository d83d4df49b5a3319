/*
 * Sends requests both to services that answer inside the program and to small servers on real
 * sockets, and checks result, status, error, body and files. Requests move on only while frames
 * run, so most tests pass them to Wait, which runs frames until the answer is there; GetNow
 * answers on the spot instead. Reachability, delay and served addresses are settings of Web as a
 * whole, not of one request, which is why tests set them back.
 */
#include <gtest/gtest.h>
#include <sched.h>

#include <chrono>
#include <thread>

#include "engine/Cipher.h"
#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Loop.h"
#include "engine/Web.h"
#include "platform/Services.h"
#include "tests/Errors.h"
#include "tests/NoFreeFile.h"
#include "tests/OwnFolder.h"
#include "tests/Server.h"

using engine::WebAnswer;
using engine::WebResult;
namespace Files = engine::Files;
namespace Web = engine::Web;

namespace {

// Every request ends at last: it has a time limit.
WebAnswer Wait(const engine::WebRequest& request) {
  // The short sleep gives a server on a real socket time to answer between the frames.
  while (!request.IsDone()) {
    engine::Loop::Frame(0.02);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return request.Answer();
}

}  // namespace

TEST(Web, AnswersInsideTheProgramOnALaterFrame) {
  platform::Services::Serve();
  // A fixed clock lets the whole sentence of the answer be compared.
  platform::Services::SetNow({2025, 12, 18, 9, 28, 0});
  int answers = 0;
  engine::WebRequest request = Web::Get("local:time?now");
  request.Then(nullptr, [&](const WebAnswer&) { ++answers; });
  EXPECT_FALSE(request.IsDone());
  EXPECT_EQ(Wait(request).body, "Current date and local time on this server is 18-12-2025 09:28:00 (UTC)");
  // One more frame shows that the listener isn't called a second time.
  engine::Loop::Frame(0.1);
  EXPECT_EQ(answers, 1);
  Web::SetReachable(false);
  EXPECT_EQ(Wait(Web::Get("local:time")).result, WebResult::NoConnection);
  Web::SetReachable(true);
  EXPECT_EQ(Wait(Web::Get("")).result, WebResult::NoConnection);
}

// A deployment leaves out what it doesn't need, and the game still appends what it wants there.
TEST(Web, AnEmptyAddressSendsNothingWhateverIsAppended) {
  Server server("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello");
  // Seven letters are the length of the http scheme with its colon and slashes, so a bare host is
  // left.
  const std::string host = server.Address().substr(7);
  // A bare host, a host after two slashes, a date and a number: appended to an empty address, each
  // must fail just as the empty address itself does, though the server behind the host would
  // answer.
  for (const std::string& appended : {host, "//" + host, std::string("12/24/2026 10:00:00"), std::string("3")}) {
    EXPECT_EQ(Wait(Web::Get(appended)).error, Wait(Web::Get("")).error) << appended;
    EXPECT_EQ(Web::GetNow(appended).result, WebResult::NoConnection) << appended;
    EXPECT_EQ(Wait(Web::Download(appended, "file")).result, WebResult::NoConnection) << appended;
  }
  EXPECT_EQ(Wait(Web::Get(server.Address())).body, "hello") << "nobody has asked before";
}

TEST(Web, FetchesFromAServerAndEncodesTheAddress) {
  Server server("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello");
  const WebAnswer answer = Wait(Web::Get(server.Address() + "time?05/22/2026 13:04:09&a=%20"));
  EXPECT_EQ(answer.result, WebResult::Success);
  EXPECT_EQ(answer.body, "hello");
  // The space is encoded, while the %20 that was there already stays and doesn't become %2520.
  // Slashes and colons are kept.
  EXPECT_EQ(server.asked.substr(0, server.asked.find(" HTTP")), "GET /time?05/22/2026%2013:04:09&a=%20");
}

TEST(Web, PostsAForm) {
  Server server("HTTP/1.1 200 OK\r\nContent-Length: 0\r\n\r\n");
  EXPECT_TRUE(Wait(Web::Post(server.Address(), {{"player id", "ö&=+"}, {"level", "3"}})).IsGood());
  EXPECT_TRUE(server.asked.starts_with("POST / HTTP")) << server.asked;
  // The space becomes %20, the ö its two UTF-8 bytes, and the signs that would split a form are
  // encoded inside the value. The plain = and & are the form's own.
  EXPECT_TRUE(server.asked.ends_with("\r\n\r\nplayer%20id=%C3%B6%26%3D%2B&level=3")) << server.asked;
}

TEST(Web, AFailureComesOnceAndSaysWhy) {
  // The second reply promises 50 bytes and sends 4: its status is 200 and the result is still
  // NoConnection, so the status alone doesn't prove success. An empty error here leaves the
  // wording open, but some text must come.
  const struct {
    const char* reply;
    WebResult result;
    int status;
    const char* error;
  } cases[] = {
      {"HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n", WebResult::HttpError, 404, "HTTP/1.1 404 Not Found"},
      {"HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhalf", WebResult::NoConnection, 200, ""},
      {"what do you mean?", WebResult::NoConnection, 0, ""},
      {"", WebResult::NoConnection, 0, ""},
  };
  for (const auto& expected : cases) {
    Server server(expected.reply);
    int answers = 0;
    // Only the silent server is meant to run into the limit. The others get 60 seconds, so that
    // their failure comes from the reply itself.
    engine::WebRequest request = Web::Get(server.Address(), *expected.reply ? 60 : 0.2f);
    request.Then(nullptr, [&](const WebAnswer&) { ++answers; });
    const WebAnswer answer = Wait(request);
    engine::Loop::Frame(0.1);
    EXPECT_EQ(answers, 1) << expected.reply;
    EXPECT_EQ(answer.result, expected.result) << expected.reply;
    EXPECT_EQ(answer.status, expected.status) << expected.reply;
    EXPECT_NE(answer.error, "") << expected.reply;
    if (*expected.error) {
      EXPECT_EQ(answer.error, expected.error);
    }
  }
  EXPECT_EQ(Wait(Web::Get("http://127.0.0.1:1/", 2)).result, WebResult::NoConnection);
  EXPECT_EQ(Web::GetNow("file:///etc/passwd").result, WebResult::NoConnection) << "nothing but the web";
}

TEST(Web, AsksOnTheSpotAndLeavesASilentServer) {
  {
    // An answer with status 204 has no body, so it is complete after its headers even without a
    // Content-Length.
    Server server("HTTP/1.1 204 No Content\r\n\r\n");
    EXPECT_TRUE(Web::GetNow(server.Address(), 60).IsGood());
  }
  Server silent("");  // for as long as somebody waits
  EXPECT_FALSE(Web::GetNow(silent.Address(), 0.2f).IsGood());
}

TEST(Web, SlowServicesInsideTheProgramKeepTheTimeLimit) {
  platform::Services::Serve();
  Web::SetDelay(3);
  const engine::WebRequest patient = Web::Get("local:time"), hasty = Web::Get("local:time", 1);
  // Eight frames make 2 seconds: past the limit of the hasty request, short of the delay of 3.
  // Five more make 3.25, and the patient one has its answer.
  for (int i = 0; i < 8; ++i) engine::Loop::Frame(0.25);
  EXPECT_FALSE(patient.IsDone());
  EXPECT_TRUE(hasty.IsDone());
  EXPECT_EQ(hasty.Answer().result, WebResult::NoConnection);
  for (int i = 0; i < 5; ++i) engine::Loop::Frame(0.25);
  EXPECT_TRUE(patient.Answer().IsGood());
  Web::SetDelay(0);
}

TEST(Web, ALostConnectionEndsWhatIsRunning) {
  platform::Services::Serve();
  Server server("");
  // One request waits on a socket, one on a service inside the program, and the third begins while
  // nothing is reachable. The connection is back before the next frame, and all three must fail
  // nevertheless.
  const engine::WebRequest outside = Web::Get(server.Address()), inside = Web::Get("local:time");
  Web::SetReachable(false);
  const engine::WebRequest later = Web::Get("http://127.0.0.1:1/");
  Web::SetReachable(true);
  engine::Loop::Frame(0.1);
  for (const engine::WebRequest& request : {outside, inside, later}) {
    EXPECT_TRUE(request.IsDone());
    EXPECT_EQ(request.Answer().result, WebResult::NoConnection);
  }
}

TEST(Web, AMachineThatIsAloneReachesOnlyItself) {
  bool isAlone = false, isReachable = true;
  std::thread alone([&] {  // loses the network for itself only
    isAlone = unshare(CLONE_NEWNET) == 0;
    // Without a need for the network the program counts as reachable even when the machine is
    // alone. NeedNetwork(true) makes the missing network count, and it is switched off again
    // before the thread ends.
    EXPECT_TRUE(Web::IsReachable());
    Web::NeedNetwork(true);
    isReachable = Web::IsReachable();
    Web::NeedNetwork(false);
  });
  alone.join();
  // The system may refuse a network namespace of one's own; then there is nothing to check.
  if (!isAlone) GTEST_SKIP() << "nobody may leave the network here";
  EXPECT_FALSE(isReachable);
}

TEST(Web, ABrokenServiceCostsOnlyItsAnswer) {
  ExpectError("the shelf is empty");
  Web::Serve("local:shelf",
             [](const std::string&, const Web::Form&) -> WebAnswer { throw std::runtime_error("the shelf is empty"); });
  engine::WebRequest request = Web::Get("local:shelf");
  // The exception goes to the log, and whoever asked gets an ordinary answer with status 500.
  EXPECT_EQ(Wait(request).status, 500);
  bool heard = false;  // who asks late is told as well, on a later frame
  request.Then(nullptr, [&](const WebAnswer&) { heard = true; });
  EXPECT_FALSE(heard);
  engine::Loop::Frame(0.1);
  EXPECT_TRUE(heard);
}

TEST(Web, AnswersInMemoryEndAt4MB) {
  // These are 4 * 1048576 = 4194304 bytes, exactly the limit, which still passes; one byte more is
  // refused.
  const std::string most(4 << 20, 'x');
  Web::Serve("local:most", [&](const std::string&, const Web::Form&) {
    return WebAnswer{WebResult::Success, 200, most, ""};
  });
  Web::Serve("local:more", [&](const std::string&, const Web::Form&) {
    return WebAnswer{WebResult::Success, 200, most + 'x', ""};
  });
  // Without a Content-Length the size shows only while the bytes come in, so the limit has to work
  // during reading too.
  Server server("HTTP/1.1 200 OK\r\n\r\n" + most + most);
  EXPECT_EQ(Wait(Web::Get("local:most")).body.size(), most.size());
  for (const WebAnswer& answer : {Wait(Web::Get("local:more")), Wait(Web::Get(server.Address(), 60))}) {
    EXPECT_EQ(answer.result, WebResult::BadData);
    EXPECT_EQ(answer.error, "the answer is larger than 4 MB");
    EXPECT_EQ(answer.body, "");
  }
}

TEST(Web, DownloadsIntoAFile) {
  std::string body;
  // The counter is unsigned because i * i wraps from 65536 on, which is defined only for unsigned
  // numbers. The bytes begin 0, 0, 0, 1, 2, 3, 4, 6, so the file holds zero bytes too and would be
  // cut short if treated as C text.
  for (unsigned i = 0; i < 1000000; ++i) body += static_cast<char>(i * i >> 3);
  Server server("HTTP/1.1 200 OK\r\nContent-Length: 1000000\r\n\r\n" + body);
  Files::Write("bundles/level", "the last one");
  const engine::WebRequest request = Web::Download(server.Address(), "bundles/level");
  // The old file stays readable until the new one is complete.
  EXPECT_EQ(Files::Read("bundles/level"), "the last one");
  // A second download to the same path is refused while the first is running, so two can't write
  // one file.
  EXPECT_EQ(Wait(Web::Download(server.Address(), "bundles/level")).error, "bundles/level is already on its way");
  const WebAnswer& answer = Wait(request);
  EXPECT_TRUE(answer.IsGood()) << answer.error;
  EXPECT_EQ(answer.bytes, 1000000);
  EXPECT_EQ(answer.sha256, engine::Sha256().Add(body).Digits());
  EXPECT_EQ(answer.body, "");
  EXPECT_EQ(Files::Read("bundles/level"), body);
  // Just the level is left in the folder, with no unfinished file beside it.
  EXPECT_EQ(Files::List("bundles").size(), 1);
}

TEST(Web, AFailedDownloadLeavesNothing) {
  const struct {
    const char* reply;
    WebResult result;
    const char* error;
  } cases[] = {
      {"HTTP/1.1 404 Not Found\r\nContent-Length: 4\r\n\r\npage", WebResult::HttpError, "HTTP/1.1 404 Not Found"},
      {"HTTP/1.1 200 OK\r\nContent-Length: 50\r\n\r\nhalf", WebResult::NoConnection, ""},
      {"", WebResult::NoConnection, "Request timeout"},  // not a byte
      {"HTTP/1.1 200 OK\r\n\r\nwithout an end", WebResult::BadData, "the answer is larger than 10 bytes"},
  };
  Files::Write("level", "the last one");
  for (const auto& expected : cases) {
    Server server(expected.reply);
    // The limit is 10 bytes: "without an end" has 14 and is refused, though no length was
    // announced. The silent server gets the short time limit again.
    const WebAnswer answer = Wait(Web::Download(server.Address(), "level", *expected.reply ? 60 : 0.2f, 10));
    EXPECT_EQ(answer.result, expected.result) << expected.reply;
    EXPECT_TRUE(answer.error.starts_with(expected.error)) << answer.error;
    EXPECT_EQ(Files::Read("level"), "the last one");
    EXPECT_FALSE(Files::Exists(Files::Unfinished("level")));
  }
  ExpectError("is no name for a file");
  ExpectError("cannot write rooms: Is a directory");
  // A folder with something in it can't be replaced by a file, and the other path leads out of the
  // program's folder. Both give BadData although the server's reply is good.
  Files::MakeFolder("rooms/door");
  for (const char* path : {"../level", "rooms"}) {
    Server server("HTTP/1.1 200 OK\r\nContent-Length: 4\r\n\r\nbody");
    EXPECT_EQ(Wait(Web::Download(server.Address(), path)).result, WebResult::BadData) << path;
  }
  EXPECT_EQ(Files::List(""), (std::vector<std::string>{"level", "rooms"}));
}

TEST(Web, TheProgramCanSendAFileBitByBit) {
  WriteFile("sent", "0123456789");
  Web::Serve("local:files", [](const std::string& address, const Web::Form&) {
    WebAnswer answer{WebResult::Success, 200, "", ""};
    // Takes what follows the last slash, so "local:files/sent" gives the file "sent".
    answer.file = OwnFolder() / address.substr(address.rfind('/') + 1);
    answer.bytesAFrame = 4;
    return answer;
  });
  const engine::WebRequest download = Web::Download("local:files/sent", "level");
  engine::WebRequest ended = Web::Download("local:files/sent", "ended");
  ended.Then(nullptr, [](const WebAnswer&) { ADD_FAILURE() << "nobody is told"; });
  std::vector<float> shares;
  while (!download.IsDone()) {
    engine::Loop::Frame(0.02);
    shares.push_back(download.Share());
    // After two frames 8 of the 10 bytes have come, so this download ends shortly before it would
    // be complete. Its listener must stay silent and no part of the file may remain.
    if (shares.size() == 2) ended.End();
  }
  // Four bytes a frame out of ten: 4, 8, then the last 2.
  EXPECT_EQ(shares, (std::vector<float>{0.4f, 0.8f, 1}));
  EXPECT_EQ(Files::Read("level"), "0123456789");
  EXPECT_TRUE(ended.IsDone());
  EXPECT_FALSE(ended.Answer().IsGood());
  EXPECT_EQ(Files::List(""), std::vector<std::string>{"level"});
  EXPECT_FALSE(Files::Exists(Files::Unfinished("ended")));
  EXPECT_EQ(Wait(Web::Get("local:files/sent")).body, "0123456789");
  EXPECT_EQ(Wait(Web::Download("local:files/missing", "missing")).status, 404);

  const engine::WebRequest unread = Web::Download("local:files/sent", "level");
  {
    // A file that exists but can't be opened gives 500, a missing one 404. The block ends before
    // the level is read again, since reading needs a free file as well.
    const NoFreeFile now;
    EXPECT_EQ(Wait(unread).status, 500);
  }
  EXPECT_EQ(Files::Read("level"), "0123456789");
}
