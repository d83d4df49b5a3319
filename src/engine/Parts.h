#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/Json.h"

namespace engine {

class Report;
struct Member;

// Turns each { "part": …, "with": … } of a scene file into the plain objects that it stands for, before anything is
// made of them.
class Parts {
 public:
  Parts(std::string file, Report& report) : file(std::move(file)), report(report) {}
  std::vector<Json> Expand(const Json& object);

 private:
  void Override(Json& object, const Json& changes);
  void OverrideFields(std::string_view className, Json& fields, const Json& changes);
  void OverrideFields(const std::vector<Member>& members, Json& fields, const Json& changes);
  void OverridePart(std::vector<Json>& roots, std::string_view key, const Json& changes);

  const std::string file;  // for what has none of its own
  Report& report;
  std::vector<std::string> within;  // the parts that are being taken over, outer ones first
};

}  // namespace engine
