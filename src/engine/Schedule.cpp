#include "engine/Schedule.h"

#include <algorithm>
#include <limits>

#include "engine/Time.h"

namespace engine::Schedule {

namespace {

std::vector<std::shared_ptr<Entry>> entries;

constexpr double hair = 1e-6;  // frame times are added up, so that a due time may be missed by a rounding error

bool IsDue(const Entry& entry) {
  if (entry.frame >= Time::FrameCount()) return false;
  switch (entry.wait.what) {
    case Wait::For::RealTime:
      return entry.due <= Time::Real() + hair;
    case Wait::For::EndOfFrame:
      return false;
    case Wait::For::Condition:
      return true;
    default:
      return entry.due <= Time::Now() + hair && Time::Scale() > 0;
  }
}

void Run(std::vector<std::shared_ptr<Entry>>& due) {
  for (const auto& entry : due) {
    const auto place = std::find(entries.begin(), entries.end(), entry);
    if (place == entries.end()) continue;  // cancelled by one that ran before
    if (!entry->owner) {
      entries.erase(place);
      continue;
    }
    bool ready = true;
    if (entry->wait.condition)
      ready = Guarded(entry->owner.Get(), "condition", [&] { ready = entry->wait.condition(); }) && ready;
    if (!ready) continue;
    if (entry->every > 0) {
      entry->due += entry->every;
      entry->frame = Time::FrameCount();
    } else {
      std::erase(entries, entry);
    }
    const auto running = entry;
    Guarded(running->owner.Get(), "delayed call", running->run);
  }
}

}  // namespace

void Add(Entry entry) {
  static unsigned long order = 0;
  entry.order = ++order;
  entry.frame = Time::FrameCount();
  switch (entry.wait.what) {
    case Wait::For::RealTime:
      entry.due = Time::Real() + entry.wait.seconds;
      break;
    case Wait::For::Condition:
      entry.due = std::numeric_limits<double>::max();
      break;
    default:
      entry.due = Time::Now() + entry.wait.seconds;
  }
  entries.push_back(std::make_shared<Entry>(std::move(entry)));
}

void Cancel(const ListenerKey& key) {
  std::erase_if(entries, [&](const auto& entry) { return entry->key == key; });
}
void CancelAll(const Entity* owner) {
  std::erase_if(entries, [&](const auto& entry) { return entry->key.owner == owner; });
}
bool IsWaiting(const ListenerKey& key) {
  return std::any_of(entries.begin(), entries.end(), [&](const auto& entry) { return entry->key == key; });
}

void RunDue() {
  std::vector<std::shared_ptr<Entry>> due;
  std::copy_if(entries.begin(), entries.end(), std::back_inserter(due),
               [](const auto& entry) { return IsDue(*entry); });
  std::stable_sort(due.begin(), due.end(), [](const auto& a, const auto& b) { return a->due < b->due; });
  Run(due);
}

void RunEndOfFrame() {
  std::vector<std::shared_ptr<Entry>> due;
  std::copy_if(entries.begin(), entries.end(), std::back_inserter(due),
               [](const auto& entry) { return entry->wait.what == Wait::For::EndOfFrame; });
  Run(due);
}

}  // namespace engine::Schedule
