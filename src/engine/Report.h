#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace engine {

class Component;
class Object;

// Mistakes in scene files, each with file, object and field. While the game runs they go to the log; the scene checker
// collects them and also asks every component's Check(report) for the rules of its class.
class Report {
 public:
  virtual ~Report() = default;
  virtual void Add(const std::string& problem) = 0;
  // Told for each field that a scene sets in which file its value stands: the scene's own, or that of a part.
  virtual void FieldIsSet(const Object&, std::string_view /*className*/, std::string_view /*field*/,
                          const std::string& /*file*/) {}

  // A mistake in the component that is being read or checked, or in one of its fields.
  void Problem(std::string_view field, std::string_view text);
  void Problem(std::string_view text) { Problem("", text); }

  static std::string PlaceOf(const Object& object, std::string_view className);
  static std::string PlaceOf(const Component& component);

  std::string file;   // empty: that of the field, as FileOf knows it
  std::string place;  // path of the object and class of the component

 protected:
  virtual std::string FileOf(std::string_view /*field*/) const { return {}; }
};

// The field of the component that lies at this address: "HintClueObjects[4].Button". Empty when none does.
std::string FieldAt(const void* address, Component& component);

// The listed name that is most like a misspelt one, for " – did you mean …?"; empty when none is near.
std::string Nearest(std::string_view name, const std::vector<std::string_view>& known);

}  // namespace engine
