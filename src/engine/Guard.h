#pragma once
#include <string_view>
#include <utility>

namespace engine {

class Entity;

// Writes the exception being handled to the log, with class, operation or field, and the path of the object.
void LogCaughtError(Entity* at, std::string_view doing);

// Whose code is running: what is made without a parent belongs to its scene.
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

// The boundary that every call from the engine into the game passes: an error costs that one call and is logged.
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
