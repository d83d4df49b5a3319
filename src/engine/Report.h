#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Object;

// Mistakes in scene files, each with file, object and field. While the game runs they go to the log; the scene checker
// collects them and also asks every component's Check(report) for the rules of its class.
class Report {
 public:
  virtual ~Report() = default;
  virtual void Add(const std::string& problem) = 0;

  // A mistake in the component that is being read or checked, or in one of its fields.
  void Problem(std::string_view field, std::string_view text);
  void Problem(std::string_view text) { Problem("", text); }

  std::string file;
  std::string place;  // path of the object and class of the component
};

// The listed name that is most like a misspelt one, for " – did you mean …?"; empty when none is near.
std::string Nearest(std::string_view name, const std::vector<std::string_view>& known);

}  // namespace engine
