#pragma once
#include <string>
#include <string_view>
#include <vector>

// What differs from one deployment to the next, from assets/settings.json: keys, addresses, outside ids. It is read
// once, before the first scene and before any save is touched.
namespace platform::Settings {

// Throws std::runtime_error that names file and entry when the file is missing or malformed or a key has another
// length.
void Load();

// A missing entry is an error in the log and answers empty.
std::string Text(std::string_view entry);
int Whole(std::string_view entry);
bool Flag(std::string_view entry);
std::vector<std::string> Texts(std::string_view entry);

}  // namespace platform::Settings

namespace platform {

// A global text with its first value in the entry of that name; code may set another one. Where a length is given, the
// program doesn't start with any other.
class Setting : public std::string {
 public:
  explicit Setting(const char* entry, size_t length = 0);
  using std::string::operator=;
};

}  // namespace platform
