/*
 * Carries out what components share: finding their class, switching, and starting or stopping
 * routines. Life hears of switching, and Schedule keeps the delayed calls under their key and
 * owner.
 */
#include "engine/Component.h"

#include "engine/Class.h"
#include "engine/Life.h"
#include "engine/Log.h"
#include "engine/Schedule.h"

COMPONENT(engine::Component)

namespace engine {

Component::Component() = default;
Component::~Component() = default;

Object& Component::Owner() const { return *owner; }

const Class& Component::GetClass() const {
  if (ownClass) return *ownClass;
  const Class* known = Class::Of(*this);
  if (!known) throw std::logic_error(std::string("no COMPONENT line for ") + typeid(*this).name());
  // While a base constructor runs, the object's dynamic type is still that base, so the answer is
  // kept only once an owner is set.
  if (owner) ownClass = known;
  return *known;
}

void Component::Switch(bool value) {
  if (value == on) return;
  on = value;
  if (!on) return Life::End(*this);
  // Without an active owner only the flag changes.
  if (owner && owner->IsActive()) Life::BeginOne(*this);
}

bool Component::IsLive() const { return on && !dying && owner && owner->IsActive(); }

RoutineHandle Component::Start(Routine routine) {
  if (dying || !owner || !owner->IsActive()) {
    Log::Error("a routine was not started: " + (owner ? owner->Path() : std::string("an object")) + " is inactive");
    return {};
  }
  return RoutineRun::Start(*this, std::move(routine));
}

void Component::StopRoutines() {
  // Walks a copy that shares ownership, so the loop stays valid even if stopping a routine changes
  // runs.
  const auto stopped = runs;
  for (const auto& run : stopped) run->Stop();
}

void Component::AddCall(const ListenerKey& key, float seconds, float every, std::function<void()> call) {
  if (!dying)
    Schedule::Add({.wait = Seconds(seconds), .owner = this, .run = std::move(call), .key = key, .every = every});
}
void Component::CancelCalls(const ListenerKey& key) { Schedule::Cancel(key); }
void Component::CancelCalls() { Schedule::CancelAll(this); }
bool Component::IsCallWaiting(const ListenerKey& key) const { return Schedule::IsWaiting(key); }

}  // namespace engine
