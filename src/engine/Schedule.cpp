#include "engine/Schedule.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <utility>

#include "engine/Component.h"
#include "engine/Object.h"
#include "engine/Time.h"
#include "engine/Tween.h"

namespace engine::Schedule {

namespace {

std::vector<std::shared_ptr<Entry>> entries;  // in the order in which they began to wait

// Frame times are added up. Due times are rounded to this many seconds, so that no rounding error makes one late or
// decides which of two equal ones goes first.
constexpr double hair = 1e-5;
double Rounded(double due) { return std::round(due / hair) * hair; }

double ClockOf(const Entry& entry) { return entry.wait.what == Wait::For::RealTime ? Time::Real() : Time::Now(); }

bool IsDue(const Entry& entry) {
  if (entry.frame >= Time::FrameCount()) return false;
  switch (entry.wait.what) {
    case Wait::For::EndOfFrame:
      return false;
    case Wait::For::Frame:
    case Wait::For::Condition:
      return true;
    case Wait::For::GameTime:
      if (Time::Scale() == 0) return false;
      [[fallthrough]];
    case Wait::For::RealTime:
      return entry.due <= ClockOf(entry) + hair;
  }
  return false;
}

// False when all of them go on waiting.
bool Run(std::vector<std::shared_ptr<Entry>>& due) {
  // The clocks drift apart when game time is slowed down, so what counts is for how long each has been due.
  const auto left = [](const auto& entry) { return Rounded(entry->due - ClockOf(*entry)); };
  std::stable_sort(due.begin(), due.end(), [&](const auto& a, const auto& b) { return left(a) < left(b); });
  bool any = false;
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
    if (std::erase(entries, entry) == 0) continue;  // cancelled by its own condition
    if (entry->every > 0) {
      entry->due = Rounded(entry->due + entry->every);
      entry->frame = Time::FrameCount();
      entries.push_back(entry);
    }
    any = true;
    Guarded(entry->owner.Get(), "delayed call", entry->run);
  }
  return any;
}

}  // namespace

void Add(Entry entry) {
  entry.frame = Time::FrameCount();
  entry.due = entry.wait.what == Wait::For::Condition ? std::numeric_limits<double>::max()
                                                      : Rounded(ClockOf(entry) + entry.wait.seconds);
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
  Run(due);
}

void Settle(const Object& root) {
  const auto isBelow = [&](const std::shared_ptr<Entry>& entry) {
    const auto* owner = dynamic_cast<const Component*>(entry->owner.Get());
    return owner && entry->every == 0 && entry->wait.what != Wait::For::EndOfFrame && owner->Owner().IsBelow(root);
  };
  constexpr int enough = 1000;  // for whatever begins again and again
  for (int round = 0; round < enough; ++round) {
    if (Tweens::CompleteBelow(root)) continue;
    std::vector<std::shared_ptr<Entry>> waiting;
    std::ranges::copy_if(entries, std::back_inserter(waiting), isBelow);
    if (!Run(waiting)) return;
  }
}

double SecondsToNext() {
  double seconds = std::numeric_limits<double>::max();
  for (const auto& entry : entries)
    if (entry->wait.what == Wait::For::RealTime)
      seconds = std::min(seconds, entry->due - Time::Real());
    else if (entry->wait.what == Wait::For::GameTime && Time::Scale() > 0)
      seconds = std::min(seconds, (entry->due - Time::Now()) / Time::Scale());
  return std::max(0.0, seconds);
}

void RunEndOfFrame() {
  std::vector<std::shared_ptr<Entry>> due;
  std::copy_if(entries.begin(), entries.end(), std::back_inserter(due),
               [](const auto& entry) { return entry->wait.what == Wait::For::EndOfFrame; });
  Run(due);
}

void Clear() {
  while (!entries.empty()) std::exchange(entries, {});
}

}  // namespace engine::Schedule
