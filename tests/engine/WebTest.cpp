#include <arpa/inet.h>
#include <gtest/gtest.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <chrono>
#include <thread>

#include "engine/Class.h"
#include "engine/Loop.h"
#include "engine/Web.h"
#include "platform/Services.h"

using engine::WebAnswer;
using engine::WebResult;
namespace Web = engine::Web;

namespace {

// Answers one request on 127.0.0.1 and keeps what was asked.
class Server {
 public:
  explicit Server(std::string reply) : reply(std::move(reply)) {
    listener = socket(AF_INET, SOCK_STREAM, 0);
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_addr.s_addr = htonl(INADDR_LOOPBACK);
    socklen_t size = sizeof address;
    bind(listener, reinterpret_cast<sockaddr*>(&address), size);
    listen(listener, 1);
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    port = ntohs(address.sin_port);
    thread = std::thread([this] {
      const int client = accept(listener, nullptr, nullptr);
      char buffer[4096];
      while (asked.find("\r\n\r\n") == std::string::npos) {
        const ssize_t count = read(client, buffer, sizeof buffer);
        if (count <= 0) break;
        asked.append(buffer, static_cast<size_t>(count));
      }
      if (write(client, this->reply.data(), this->reply.size()) < 0) asked += "no reply";
      close(client);
    });
  }
  ~Server() {
    thread.join();
    close(listener);
  }
  std::string Address() const { return "http://127.0.0.1:" + std::to_string(port) + "/"; }
  std::string asked;

 private:
  std::string reply;
  int listener = -1, port = 0;
  std::thread thread;
};

WebAnswer Wait(const engine::WebRequest& request) {
  for (int i = 0; i < 500 && !request.IsDone(); ++i) {
    engine::Loop::Frame(0.02);
    std::this_thread::sleep_for(std::chrono::milliseconds(1));
  }
  return request.Answer();
}

}  // namespace

TEST(Web, AnswersInsideTheProgramOnALaterFrame) {
  platform::Services::Serve();
  platform::Services::SetNow({2025, 12, 18, 9, 28, 0});
  int answers = 0;
  engine::WebRequest request = Web::Get("local:time?now");
  request.Then(nullptr, [&](const WebAnswer&) { ++answers; });
  EXPECT_FALSE(request.IsDone());
  EXPECT_EQ(Wait(request).body, "Current date and local time on this server is 18-12-2025 09:28:00 (UTC)");
  engine::Loop::Frame(0.1);
  EXPECT_EQ(answers, 1);
  Web::SetReachable(false);
  EXPECT_EQ(Wait(Web::Get("local:time")).result, WebResult::NoConnection);
  Web::SetReachable(true);
  EXPECT_EQ(Wait(Web::Get("")).result, WebResult::NoConnection);
}

TEST(Web, FetchesFromAServerAndEncodesTheAddress) {
  Server server("HTTP/1.1 200 OK\r\nContent-Length: 5\r\n\r\nhello");
  const WebAnswer answer = Wait(Web::Get(server.Address() + "time?05/22/2026 13:04:09&a=%20"));
  EXPECT_EQ(answer.result, WebResult::Success);
  EXPECT_EQ(answer.body, "hello");
  EXPECT_EQ(server.asked.substr(0, server.asked.find(" HTTP")), "GET /time?05/22/2026%2013:04:09&a=%20");
}

TEST(Web, TellsFailuresApart) {
  {
    Server server("HTTP/1.1 404 Not Found\r\nContent-Length: 0\r\n\r\n");
    const WebAnswer answer = Wait(Web::Post(server.Address(), {{"a b", "ö&"}}));
    EXPECT_EQ(answer.result, WebResult::HttpError);
    EXPECT_EQ(answer.status, 404);
  }
  EXPECT_EQ(Wait(Web::Get("http://127.0.0.1:1/", 2)).result, WebResult::NoConnection);
  EXPECT_EQ(Web::GetNow("file:///etc/passwd").result, WebResult::NoConnection) << "nothing but the web";
}
