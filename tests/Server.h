/*
 * Plays a small HTTP peer on a loopback port that the system picks. The constructor returns with
 * Address() usable while a thread accepts one client, gathers its request in asked, sends reply
 * and hangs up.
 */
#pragma once
#include <arpa/inet.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <string>
#include <thread>

#include "engine/Numbers.h"

// Answers one request on 127.0.0.1 and keeps what was asked. Without a reply it waits until the asker gives up.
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
    // The port was 0 when bound, so the chosen one has to be read back.
    getsockname(listener, reinterpret_cast<sockaddr*>(&address), &size);
    port = ntohs(address.sin_port);
    thread = std::thread([this] {
      const int client = accept(listener, nullptr, nullptr);
      char buffer[4096];
      // With an empty reply only a closed or failed connection ends this loop.
      while (!IsWhole() || this->reply.empty()) {
        const ssize_t count = read(client, buffer, sizeof buffer);
        if (count <= 0) break;
        asked.append(buffer, static_cast<size_t>(count));
      }
      if (send(client, this->reply.data(), this->reply.size(), MSG_NOSIGNAL) < 0) asked += "no reply";
      close(client);
    });
  }
  ~Server() {
    // The thread uses listener and the strings, so it has to end before they go.
    thread.join();
    close(listener);
  }
  std::string Address() const { return "http://127.0.0.1:" + engine::ToText(port) + "/"; }
  std::string asked;

 private:
  bool IsWhole() const {
    const size_t end = asked.find("\r\n\r\n"), length = asked.find("Content-Length: ");
    // The 4 is the blank line itself, the 16 the length of "Content-Length: ".
    return end != asked.npos &&
           (length == asked.npos || asked.size() >= end + 4 + std::stoul(asked.substr(length + 16)));
  }

  std::string reply;
  int listener = -1, port = 0;
  std::thread thread;
};
