#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

namespace engine {

// A downloaded bundle: a zip file that holds data only. Entries with path parts or above 16 MB are refused.
class Zip {
 public:
  static std::optional<Zip> Open(const std::string& bytes);  // none when it is no zip file or holds what it must not
  std::vector<std::string> Names() const;
  // By its name, with or without ending.
  std::optional<std::string> Read(const std::string& name) const;

 private:
  std::map<std::string, std::string> entries;
};

}  // namespace engine
