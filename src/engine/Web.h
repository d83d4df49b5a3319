#pragma once
#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/Type.h"

namespace engine {

ENUM(WebResult, Success, NoConnection, BadData, HttpError)

struct WebAnswer {
  WebResult result = WebResult::NoConnection;
  int status = 0;
  std::string body, error;  // a body above 4 MB is a failure
  // Of a download, whose body lies in its file.
  long bytes = 0;
  std::string sha256{};
  // Of an answer from inside the program: the full path of a file to send in place of the body, and how much of it
  // comes in each frame; 0: all at once.
  std::string file{};
  long bytesAFrame = 0;
  bool IsGood() const { return result == WebResult::Success; }
};

// One request: exactly one answer, on a later frame. Wait for it in a routine, or name a listener.
class WebRequest {
 public:
  bool IsDone() const;
  const WebAnswer& Answer() const;
  float Share() const;  // of the body that has come, 0 to 1; 0 while nobody knows how long it is
  void End();           // a running one fails, and no listener is called any more
  // Called once with the answer; ends with its owner. None: it comes whoever has gone.
  WebRequest& Then(Entity* owner, std::function<void(const WebAnswer&)> listener);

  struct State;
  explicit WebRequest(std::shared_ptr<State> state) : state(std::move(state)) {}

 private:
  std::shared_ptr<State> state;
};

namespace Web {

using Form = std::vector<std::pair<std::string, std::string>>;

// What an address may not contain is encoded, what is encoded already stays. An empty address has no connection.
WebRequest Get(std::string address, float timeLimit = 10);
WebRequest Post(std::string address, Form form, float timeLimit = 10);
WebAnswer GetNow(std::string address, float timeLimit = 1);  // asks and waits on the spot
// A body of any length into a file of the data folder, which takes its name when it is whole. A failure leaves nothing
// of it. It may take as long as it likes, but fails after so many seconds without a byte.
WebRequest Download(std::string address, std::string path, float patience = 20);

// Addresses that begin with "local:" are answered inside the program, on a later frame.
using Local = std::function<WebAnswer(const std::string& address, const Form& form)>;
void Serve(const std::string& prefix, Local answer);  // "local:time"; a later one replaces it
void SetReachable(bool reachable);                    // off: every request fails, local ones too
bool IsReachable();
void SetDelay(float seconds);                // of local answers, for tests
std::string Encode(std::string_view value);  // safe as one value of an address

void DeliverAnswers();  // the frame loop only

}  // namespace Web

}  // namespace engine
