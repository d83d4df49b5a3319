/*
 * Keeps sorted lists of the enabled components and makes their life-cycle calls through Guarded,
 * so that an exception in one doesn't stop the others. Begin creates a batch, then BeginOne
 * enables each component and enters it in the lists that its class asks for; End takes it out.
 * Frame and physics calls reach a component only after FirstFrames has handled it. Doom marks and
 * stores what is to go, and Bury later ends, notifies and frees it.
 */
#include "engine/Life.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Pointer.h"

namespace engine {

namespace {

// Grows with each enabling, so among components of equal order the one enabled last comes last,
// even if it was enabled before.
unsigned serial = 0;
using Components = std::vector<Component*>;
Components awaitFirstFrame, live, frames, lateFrames, physicsSteps, touchHearers;  // enabled ones, sorted
std::vector<std::unique_ptr<Object>> doomedObjects;
std::vector<std::unique_ptr<Component>> doomedComponents;

// An object's components come before those of its children. With `activeOnly`, an inactive object
// cuts off its whole branch.
void Gather(Object& root, Components& found, bool activeOnly) {
  if (activeOnly && !root.IsActive()) return;
  for (const auto& component : root.Components()) found.push_back(component.get());
  for (int i = 0; i < root.ChildCount(); ++i) Gather(root.Child(i), found, activeOnly);
}

void SortByOrder(Components& components) {
  // Stable, so that equal orders keep the order in which the trees were gathered.
  std::stable_sort(components.begin(), components.end(),
                   [](const Component* a, const Component* b) { return a->GetClass().order < b->GetClass().order; });
}

}  // namespace

void Life::Begin(const std::vector<Object*>& roots) {
  Components components;
  for (Object* root : roots) Gather(*root, components, true);
  SortByOrder(components);
  Begin(components);
}

void Life::Begin(const std::vector<Component*>& components) {
  for (Component* component : components) {
    // Asked for each one just before its turn, because the OnCreated of an earlier one may have
    // created, doomed or deactivated it.
    if (component->created || component->refused || component->dying || !component->owner->IsActive()) continue;
    const Class& type = component->GetClass();
    if (type.kept) {
      // A kept class has one instance at a time: a later one is refused and removed, alone or with
      // its object. An instance that is already dying gives way to the new one.
      if (Component* first = type.kept->instance(); first && first != component && !first->dying) {
        component->refused = true;
        if (type.kept->how == Keep::Component)
          component->owner->Remove(*component);
        else
          component->owner->Destroy();
        continue;
      }
      type.kept->setInstance(*component);
      if (type.kept->how != Keep::Scene) component->owner->KeepForever();
    }
    // Set before the call, so that a Begin from inside OnCreated doesn't create it again.
    component->created = true;
    Guarded(component, "OnCreated", [&] { component->OnCreated(); });
  }
  // A pass of its own, so that OnEnabled can build on what the OnCreated calls of the batch have
  // set up.
  for (Component* component : components) BeginOne(*component);
}

void Life::BeginOne(Component& component) {
  if (!component.created || component.enabled || !component.on || component.refused || component.dying ||
      !component.owner->IsActive())
    return;
  component.enabled = true;
  // Must be set before the inserts, whose comparison reads it.
  component.serial = ++serial;
  const Class& type = component.GetClass();
  const auto insert = [&](Components& list) {
    // In a list with the orders 0, 5, 5, a new component of order 5 goes to the end and one of
    // order 0 to the second place.
    list.insert(std::upper_bound(list.begin(), list.end(), &component,
                                 [](const Component* a, const Component* b) {
                                   const int first = a->GetClass().order, second = b->GetClass().order;
                                   return first != second ? first < second : a->serial < b->serial;
                                 }),
                &component);
  };
  insert(live);
  // Enabling a component again later doesn't queue it again, so OnFirstFrame comes at most once.
  if (!component.hadFirstFrame) insert(awaitFirstFrame);
  if (type.calls & LifeCall::Frame) insert(frames);
  if (type.calls & LifeCall::LateFrame) insert(lateFrames);
  if (type.calls & LifeCall::PhysicsStep) insert(physicsSteps);
  if (type.calls & LifeCall::Touch) insert(touchHearers);
  Guarded(&component, "OnEnabled", [&] { component.OnEnabled(); });
}

void Life::End(Component& component) {
  if (!component.enabled) return;
  // Cleared before OnDisabled, so that an End from inside that call returns at once.
  component.enabled = false;
  for (Components* list : {&live, &awaitFirstFrame, &frames, &lateFrames, &physicsSteps, &touchHearers})
    std::erase(*list, &component);
  Guarded(&component, "OnDisabled", [&] { component.OnDisabled(); });
}

void Life::Hide(Object& root) {
  Pointer::LetGo(root);
  Components components;
  Gather(root, components, false);
  // This includes components that are not enabled, which End would pass over.
  for (Component* component : components) component->StopRoutines();
  SortByOrder(components);
  for (Component* component : components)
    if (!component->owner->IsActive()) End(*component);
}

void Life::Doom(Object& root, std::unique_ptr<Object> owned) {
  Components components;
  Gather(root, components, false);
  // A lambda can't name itself, so it gets itself as an argument in order to recurse.
  const auto mark = [](auto& self, Object& object) -> void {
    object.dying = true;
    for (const auto& child : object.children) self(self, *child);
  };
  mark(mark, root);
  for (Component* component : components) {
    component->dying = true;
    component->StopRoutines();
    component->CancelCalls();
  }
  // The components stay enabled until Bury, but `dying` already keeps frame calls and notices from
  // them.
  doomedObjects.push_back(std::move(owned));
}

void Life::Doom(Component& component, std::unique_ptr<Component> owned) {
  component.dying = true;
  component.StopRoutines();
  component.CancelCalls();
  doomedComponents.push_back(std::move(owned));
}

void Life::Bury() {
  // OnDisabled and OnDestroyed may doom more, so it goes on until nothing is left.
  while (!doomedObjects.empty() || !doomedComponents.empty()) {
    // Emptying the lists first leaves them free for new entries. What was taken out is freed at
    // the end of this round, after its last call.
    const auto objects = std::exchange(doomedObjects, {});
    const auto single = std::exchange(doomedComponents, {});
    Components components;
    for (const auto& component : single) components.push_back(component.get());
    for (const auto& object : objects) Gather(*object, components, false);
    SortByOrder(components);
    for (Component* component : components) End(*component);
    // A component that was never created gets no OnDestroyed.
    for (Component* component : components)
      if (component->created && !component->refused)
        Guarded(component, "OnDestroyed", [&] { component->OnDestroyed(); });
  }
}

void Life::FirstFrames() {
  // Components enabled during these calls land in the emptied list and wait for the next
  // FirstFrames.
  const Components waiting = std::exchange(awaitFirstFrame, {});
  for (Component* component : waiting) {
    if (!component->enabled || component->hadFirstFrame || component->dying) continue;
    // Set even if the class has no OnFirstFrame, because Call passes over components without it.
    component->hadFirstFrame = true;
    if (component->GetClass().calls & LifeCall::FirstFrame)
      Guarded(component, "OnFirstFrame", [&] { component->OnFirstFrame(); });
  }
}

// Walks a snapshot: a call may switch others on or off.
void Life::Call(const Components& components, std::string_view name, void (Component::*call)()) {
  // The copied pointers hold because doomed components are freed only in Bury, which must not run
  // inside such a call.
  for (Component* component : Components(components))
    if (component->enabled && component->hadFirstFrame && !component->dying)
      Guarded(component, name, [&] { (component->*call)(); });
}

void Life::Frames() { Call(frames, "OnFrame", &Component::OnFrame); }
void Life::LateFrames() { Call(lateFrames, "OnLateFrame", &Component::OnLateFrame); }
void Life::PhysicsSteps() { Call(physicsSteps, "OnPhysicsStep", &Component::OnPhysicsStep); }
const std::vector<Component*>& Life::TouchHearers() { return touchHearers; }
// Unlike the frame calls, this also reaches components that still wait for their first frame.
void Life::Tell(void (*call)(Component&)) {
  for (Component* component : Components(live))
    if (component->enabled && !component->dying) Guarded(component, "notice", [&] { call(*component); });
}

void Life::SetActiveBelow(Object& root, bool parentActive) {
  // Sets only the flags; the calls that follow from them are made by Begin and Hide.
  root.activeInScene = parentActive && root.active;
  for (const auto& child : root.children) SetActiveBelow(*child, root.activeInScene);
}

}  // namespace engine
