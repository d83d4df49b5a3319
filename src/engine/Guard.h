#pragma once
#include <string_view>
#include <utility>

namespace engine {

class Entity;

// Writes the exception being handled to the log, with class, operation or field, and the path of the object.
void LogCaughtError(Entity* at, std::string_view doing);

// Marks whose code is running for as long as it lives. An object that this code makes without a parent belongs to the
// caller's scene.
class Caller {
 public:
  explicit Caller(Entity* at) : before(std::exchange(current, at)) {}
  ~Caller() { current = before; }
  Caller(const Caller&) = delete;
  static Entity* Current() { return current; }

 private:
  static Entity* current;
  Entity* before;
};

// Every call from the engine into the game's code goes through here: an exception ends only that call and is logged.
// `doing` names the call in the log. False when there was an exception.
template <class Code>
bool Guarded(Entity* at, std::string_view doing, Code&& code) {
  Caller caller(at);
  try {
    code();
    return true;
  } catch (...) {
    LogCaughtError(at, doing);
    return false;
  }
}

}  // namespace engine
