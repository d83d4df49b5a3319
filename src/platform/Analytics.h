#pragma once
#include <string>
#include <utility>
#include <variant>
#include <vector>

// What players do, in numbers. The stand-in writes one line for each event into a file of the data folder and keeps
// them for tests; when it fails, no caller notices.
namespace platform::Analytics {

using Value = std::variant<std::string, int>;
using Parameters = std::vector<std::pair<std::string, Value>>;
struct Event {
  std::string name;
  Parameters parameters;
};

void Log(std::string name, Parameters parameters = {});
void SetCollecting(bool on);
void SetFailing(bool fails);  // for tests
const std::vector<Event>& Events();

}  // namespace platform::Analytics
