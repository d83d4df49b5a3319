/*
 * Each option enters itself under its name when it is constructed, and Take later writes the given
 * values into those objects, so it must run after they exist.
 */
#include "platform/Option.h"

#include <stdexcept>

namespace platform {

namespace {

// A static inside a function exists from its first use, whichever file's options are constructed
// first.
std::map<std::string, Option*>& Declared() {
  static std::map<std::string, Option*> options;
  return options;
}

}  // namespace

Option::Option(const char* name) { Declared()[name] = this; }

void Option::Take(const std::map<std::string, std::string>& given) {
  for (const auto& [name, value] : given) {
    const auto option = Declared().find(name);
    if (option == Declared().end()) throw std::runtime_error("the game has no option --" + name);
    option->second->assign(value);
  }
}

}  // namespace platform
