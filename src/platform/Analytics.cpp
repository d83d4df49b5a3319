/*
 * Records events in memory and, when there is a data folder, appends each to analytics.txt as a
 * line of JSON. Two switches decide whether Log does anything at all.
 */
#include "platform/Analytics.h"

#include "engine/Files.h"
#include "engine/Json.h"

namespace platform::Analytics {

namespace {
bool collecting = true, failing = false;
std::vector<Event> events;
}  // namespace

void Log(std::string name, Parameters parameters) {
  // Dropped events are not made up for when collecting is switched on again.
  if (!collecting || failing) return;
  engine::Json line = engine::Json::MakeMembers();
  line.Set("event", engine::Json(name));
  // Index 0 of the variant is the string, the other the int.
  for (const auto& [key, value] : parameters)
    line.Set(key, value.index() == 0 ? engine::Json(std::get<std::string>(value)) : engine::Json(std::get<int>(value)));
  // Moves name and parameters away, so the line must be built before this.
  events.push_back({std::move(name), std::move(parameters)});
  if (!engine::Files::Folder().empty()) engine::Files::Append("analytics.txt", line.Write() + "\n");
}

void SetCollecting(bool on) { collecting = on; }
void SetFailing(bool fails) { failing = fails; }
const std::vector<Event>& Events() { return events; }

}  // namespace platform::Analytics
