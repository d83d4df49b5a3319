#pragma once
#include <map>
#include <string>

namespace platform {

// A word of the command line, "--account=Ada". Whoever needs one declares it beside their code and finds its value
// there, empty when the program was started without it.
class Option : public std::string {
 public:
  explicit Option(const char* name);

  static void Take(const std::map<std::string, std::string>& given);  // throws when nobody has declared one of them
};

}  // namespace platform
