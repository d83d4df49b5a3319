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
  float Share() const;  // the part of the body that has arrived, 0 to 1; 0 while its length is unknown
  void End();           // a running request fails; its listeners are not called any more
  // Calls the listener once with the answer, if the owner still lives. Without an owner the call always comes.
  WebRequest& Then(Entity* owner, std::function<void(const WebAnswer&)> listener);

  struct State;
  explicit WebRequest(std::shared_ptr<State> state) : state(std::move(state)) {}

 private:
  std::shared_ptr<State> state;
};

namespace Web {

using Form = std::vector<std::pair<std::string, std::string>>;

// Letters that an address may not contain are encoded; those that are encoded already stay. An address begins with
// http://, https:// or local:. Anything else, such as an empty one to which a path was appended, is sent nowhere and
// fails as if there were no connection.
WebRequest Get(std::string address, float timeLimit = 10);
WebRequest Post(std::string address, Form form, float timeLimit = 10);
WebAnswer GetNow(std::string address, float timeLimit = 1);  // waits for the answer within the call
// Loads a body of at most so many bytes into a file of the data folder. The file gets its name when it is whole; a
// failure leaves nothing of it. There is no limit for the whole time, but `patience` seconds without a byte are a
// failure.
WebRequest Download(std::string address, std::string path, float patience = 20, long most = 64 << 20);

// Addresses that begin with "local:" are answered inside the program, on a later frame.
using Local = std::function<WebAnswer(const std::string& address, const Form& form)>;
void Serve(const std::string& prefix, Local answer);  // "local:time"; a later answer for the same prefix replaces it
void SetReachable(bool reachable);                    // false: every request fails, local ones too
bool IsReachable();
void NeedNetwork(bool needed);               // it also counts as unreachable while this machine is alone
void SetDelay(float seconds);                // how late local answers come, for tests
std::string Encode(std::string_view value);  // for use as one value in an address

// The frame loop only
void DeliverAnswers();
void Close();  // ends what still runs, and deletes what it has begun to write

}  // namespace Web

}  // namespace engine
