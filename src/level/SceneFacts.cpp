/*
 * Gathers what a scene contains without running it, and tests it against rules for levels. The
 * constructor walks down from each root object and collects components, texts and the calls that
 * events hold; what is added to the scene later is not seen. The Must methods look up managers and
 * their records with Find, or search the collected calls, and hand a broken rule to Problem, which
 * files it in the report. Pointers into the scene are kept, so the scene must outlive this object.
 */
#include "level/SceneFacts.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/AnimationController.h"
#include "level/story/AnimationManager.h"
#include "level/story/OnPlayAnimation.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"

namespace QM_Common {

SceneFacts::SceneFacts(const engine::Component& asks, engine::Report& report) : report(report) {
  for (const auto& root : asks.Owner().GetScene().roots) Read(*root);
}

// Takes an object's own components before its children, so the collected list is in depth-first
// order. Find returns the first match in that order: a parent's component before a child's, an
// earlier sibling's before a later one's.
void SceneFacts::Read(const Object& object) {
  for (const auto& component : object.Components()) {
    components.push_back(component.get());
    for (const engine::Member& member : component->GetClass().Members())
      Read(*component, member.In(component.get()), *member.type);
  }
  for (int i = 0; i < object.ChildCount(); ++i) Read(object.Child(i));
}

// Goes down through lists, records and shared records until it meets texts and events. The
// component is passed along unchanged, so a call found deep inside a list of records still knows
// where it stands. A shared record that two fields point at is read twice, and its calls are then
// listed twice.
void SceneFacts::Read(engine::Component& component, void* value, const engine::Type& type) {
  using engine::Kind;
  if (type.kind == Kind::Text) texts.insert(*static_cast<std::string*>(value));
  if (type.kind == Kind::List)
    for (int i = 0; i < type.count(value); ++i) Read(component, type.at(value, i), type.element());
  if (type.kind == Kind::Record)
    for (const engine::Member& member : type.members()) Read(component, member.In(value), *member.type);
  if (type.kind == Kind::Shared)
    if (void* record = type.get(value)) Read(component, record, type.element());
  if (type.kind != Kind::SceneEvent) return;
  const auto* event = static_cast<SceneEvent*>(value);
  for (const engine::SceneCall& made : event->calls) {
    Call call{&component, event, made.target.Get(), made.operation->name, {}, made.text};
    // This also runs for a call that is dropped below, so HasText finds its text arguments all the
    // same.
    for (const engine::Value& argument : made.arguments) {
      if (argument.kind == engine::Value::Kind::Text) texts.insert(argument.text);
      // Set beforehand and pushed in either case, so an argument that yields no int keeps its
      // place in numbers and later ones do not move up.
      int number = noNumber;
      argument.Into(&number, engine::TypeOf<int>());
      call.numbers.push_back(number);
    }
    if (made.carried < 0) calls.push_back(std::move(call));  // else its argument is known only while the game runs
  }
}

std::vector<SceneFacts::Call> SceneFacts::CallsOf(const engine::Component& target) const {
  std::vector<Call> found;
  std::ranges::copy_if(calls, std::back_inserter(found), [&](const Call& call) { return call.target == &target; });
  return found;
}

// Compares the operation's name and first argument, whatever the target is. A call without
// arguments counts as noNumber, so it does not match a real id.
bool SceneFacts::IsCalled(std::string_view operation, int number) const {
  return std::ranges::any_of(calls,
                             [&](const Call& call) { return call.operation == operation && call.Number(0) == number; });
}

// Keeps the address of the call. CallsOf returns copies, so its vector must stay alive as long as
// a Spot made from one of them is in use.
SceneFacts::Spot::Spot(const Call& call) : at(call.at), field(engine::FieldAt(call.event, *call.at)), call(&call) {}

void SceneFacts::Problem(const Spot& spot, const std::string& text) const {
  // A copy, because place may be overwritten on the next line. It is put back at the end, so that
  // later problems are filed under the component that asks again.
  const std::string asking = report.place;
  if (spot.at) report.place = engine::Report::PlaceOf(*spot.at);
  report.Problem(spot.field, spot.call ? "'" + spot.call->text + "': " + text : text);
  report.place = asking;
}
std::string SceneFacts::Item(std::string_view list, int index) {
  return std::string(list) + "[" + engine::ToText(index) + "]";
}

void SceneFacts::MustBeAsLong(std::string_view field, int count, std::string_view other, int otherCount) const {
  if (count != otherCount)
    Problem(field,
            "has " + engine::ToText(count) + " entries, " + std::string(other) + " has " + engine::ToText(otherCount));
}

void SceneFacts::MustCount(std::string_view field, int said, int found) const {
  if (said != found) Problem(field, "is " + engine::ToText(said) + " and must be " + engine::ToText(found));
}

// Reads the event's own calls and not the collected ones, so a call whose argument is known only
// in the running game is checked too.
void SceneFacts::MustNotMark(const std::string& field, const SceneEvent& event, std::string_view better) const {
  for (const engine::SceneCall& call : event.calls)
    if (call.operation->name == "AddCustomStringToSaveData")
      Problem(field, "never comes again when the player quits before it: '" + call.text + "' belongs to " +
                         std::string(better));
}

// Only these two choices are checked for something to open; with another one the id is ignored.
void SceneFacts::MustFollow(const std::string& field, QM_Common::DoNextOnComplete next, int id) const {
  if (next == DoNextOnComplete::OpenZS) MustOpenCloseUp(field + ".NextID", id);
  if (next == DoNextOnComplete::OpenIP) MustOpenPanel(field + ".NextID", id);
}

// In "there is no …".
std::string SceneFacts::Named(std::string_view kind, int id) {
  // With "panel" and 4 the message ends in "panel 4"; with noNumber, from a call that lacks a
  // usable id, it ends in "such panel".
  return id == noNumber ? "such " + std::string(kind) : std::string(kind) + " " + engine::ToText(id);
}

// A close-up can be turned on by a call, by another close-up or by a panel. The ZoomShotManager is
// used without a null test, because MustOpenCloseUp asks only after it has found a view through
// it; a new caller must make sure of that as well.
bool SceneFacts::IsTurnedOn(int closeUp) const {
  if (IsCalled("AddClickToZoomShot", closeUp)) return true;
  for (const ZoomShots& view : Find<ZoomShotManager>()->ZoomShots)
    if (view.TurnOnNewZooms.Has(closeUp)) return true;
  if (const auto* panels = Find<InnerPanelManager>())
    for (const InnerPanels& panel : panels->InnerPanels)
      if (panel.TurnOnNewZooms.Has(closeUp)) return true;
  return false;
}

void SceneFacts::MustOpenCloseUp(const Spot& spot, int id) const {
  const auto* manager = Find<ZoomShotManager>();
  const auto view = manager ? manager->FindZoomShot(id) : nullptr;
  if (!view)
    Problem(spot, "there is no " + Named("close-up", id));
  else if (!view->CanClick && !IsTurnedOn(id))
    Problem(spot, "close-up " + engine::ToText(id) + " never opens: CanClick is off");
}

// Stricter than the rule for close-ups: nothing is searched that might turn a panel on later, so
// CanClick must be on from the start.
void SceneFacts::MustOpenPanel(const Spot& spot, int id) const {
  const auto* manager = Find<InnerPanelManager>();
  const auto panel = manager ? manager->FindInnerPanel(id) : nullptr;
  if (!panel)
    Problem(spot, "there is no " + Named("panel", id));
  else if (!panel->CanClick)
    Problem(spot, "panel " + engine::ToText(id) + " never opens: CanClick is off");
}

// A removal takes the first piece that is held, and one that comes back after its last use would stay.
void SceneFacts::MustBeRemovable(const Spot& spot, int item) const {
  const auto* items = Find<InventoryObjectManager>();
  const auto kind = items ? items->FindInventoryObject(item) : nullptr;
  const std::string name = "item " + engine::ToText(item);
  // Leaving here also protects the code below, which reads kind and its first piece.
  if (!kind || kind->Collectables.Count() != 1)
    return Problem(spot, name + " is removed and must be the only piece of its kind");
  // Counts the drag-and-drop steps that use the item, both in the manager's list and in separate
  // OnPlayAnimation components. Two such steps for item 7 give 2, so its piece must have an
  // ObjectLifeTime of 2; 1 or 3 is reported. With no drops there is no last use, and the life time
  // is not checked.
  int drops = 0;
  const auto count = [&](const Animations& thing) {
    for (const AnimationType& step : thing.AnimationTypes)
      drops += step.AnimationTriggerType == AnimationTriggerType::DragDrop && step.InventoryUniqueID == item;
  };
  if (const auto* things = Find<AnimationManager>())
    for (const Animations& thing : things->Animations) count(thing);
  for (const OnPlayAnimation* thing : FindAll<OnPlayAnimation>())
    if (thing->Animations) count(*thing->Animations);
  if (drops > 0 && kind->Collectables[0].ObjectLifeTime != drops)
    Problem(spot, name + " is removed after its last drop: its ObjectLifeTime must be " + engine::ToText(drops));
}

// Relies on the collected calls, so a call that carries its argument from the event does not count
// as one that opens the host. The empty field name files the problem under the asking component as
// a whole.
void SceneFacts::MustBeOpened(const engine::Component& host, std::string_view operation) const {
  if (std::ranges::none_of(CallsOf(host), [&](const Call& call) { return call.operation == operation; }))
    Problem("", "nothing calls " + std::string(operation));
}

void SceneFacts::MustBeBound(std::string_view field, const SceneEvent& event, std::string_view why) const {
  if (event.calls.empty()) Problem(field, "calls nothing: " + std::string(why));
}

// Since -1 passes first, a scene without a hint manager is accepted as long as no hint is asked
// for; with another id the lack of a manager is reported like a missing hint.
void SceneFacts::MustBeHint(const std::string& field, int id) const {
  const auto* hints = Find<BaseHintManager>();
  if (id != -1 && (!hints || !hints->GetHintClueObject(id))) Problem(field, "there is no hint " + engine::ToText(id));
}

// An unset blocker passes, as there is nothing that could stay behind.
void SceneFacts::MustGoWith(const engine::Component& host, std::string_view field, const Ref<Object>& blocker) const {
  if (blocker && !blocker->IsBelow(host.Owner()))
    Problem(field, "must lie below " + host.Owner().Path() + ": it would block the level after a skip");
}

// Returns at the first sign that the rule is met or does not apply: no controller, one marked
// IsBG, or one that lies in a close-up or panel. What is left at the end has no view whose opening
// could begin the step.
void SceneFacts::MustBegin(const std::string& step, const Animations& thing) const {
  const AnimationController* controller = thing.AnimationsControllerScript.Get();
  // The controller named by the thing comes first; the one on its animator's object is used only
  // when none is named.
  if (!controller && thing.Animator) controller = thing.Animator->Owner().Get<AnimationController>();
  if (!controller || controller->IsBG) return;
  const auto isIn = [&](const Ref<Object>& view) { return view && controller->Owner().IsBelow(*view); };
  if (const auto* closeUps = Find<ZoomShotManager>())
    for (const ZoomShots& closeUp : closeUps->ZoomShots)
      if (isIn(closeUp.ZoomShotObject)) return;
  if (const auto* panels = Find<InnerPanelManager>())
    for (const InnerPanels& panel : panels->InnerPanels)
      if (isIn(panel.InnerPanel)) return;
  Problem("", "step " + step + " never begins: " + controller->Owner().Path() +
                  " lies in no close-up or panel and has no IsBG");
}

}  // namespace QM_Common
