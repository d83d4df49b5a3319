#include "level/SceneFacts.h"

#include <algorithm>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/story/AnimationController.h"
#include "level/story/AnimationManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"

namespace QM_Common {

SceneFacts::SceneFacts(const engine::Component& asks, engine::Report& report) : report(report) {
  for (const auto& root : asks.Owner().GetScene().roots) Read(*root);
}

void SceneFacts::Read(const Object& object) {
  for (const auto& component : object.Components()) {
    components.push_back(component.get());
    for (const engine::Member& member : component->GetClass().Members()) Read(member.In(component.get()), *member.type);
  }
  for (int i = 0; i < object.ChildCount(); ++i) Read(object.Child(i));
}

void SceneFacts::Read(void* value, const engine::Type& type) {
  using engine::Kind;
  if (type.kind == Kind::Text) texts.insert(*static_cast<std::string*>(value));
  if (type.kind == Kind::List)
    for (int i = 0; i < type.count(value); ++i) Read(type.at(value, i), type.element());
  if (type.kind == Kind::Record)
    for (const engine::Member& member : type.members()) Read(member.In(value), *member.type);
  if (type.kind == Kind::Shared)
    if (void* record = type.get(value)) Read(record, type.element());
  if (type.kind != Kind::SceneEvent) return;
  for (const engine::SceneCall& made : static_cast<SceneEvent*>(value)->calls) {
    Call& call = calls.emplace_back(Call{made.target.Get(), made.operation->name, {}, made.text});
    for (const engine::Value& argument : made.arguments) {
      if (argument.kind == engine::Value::Kind::Text) texts.insert(argument.text);
      if (argument.kind == engine::Value::Kind::Number) call.numbers.push_back(static_cast<int>(argument.number));
    }
  }
}

std::vector<SceneFacts::Call> SceneFacts::CallsOf(const engine::Component& target) const {
  std::vector<Call> found;
  std::ranges::copy_if(calls, std::back_inserter(found), [&](const Call& call) { return call.target == &target; });
  return found;
}

bool SceneFacts::IsCalled(std::string_view operation, int number) const {
  return std::ranges::any_of(calls, [&](const Call& call) {
    return call.operation == operation && !call.numbers.empty() && call.numbers[0] == number;
  });
}

void SceneFacts::Problem(std::string_view field, const std::string& text) const { report.Problem(field, text); }
std::string SceneFacts::Item(std::string_view list, int index) {
  return std::string(list) + "[" + std::to_string(index) + "]";
}

void SceneFacts::MustBeAsLong(std::string_view field, int count, std::string_view other, int otherCount) const {
  if (count != otherCount)
    Problem(field,
            "has " + std::to_string(count) + " entries, " + std::string(other) + " has " + std::to_string(otherCount));
}

void SceneFacts::MustCount(std::string_view field, int said, int found) const {
  if (said != found) Problem(field, "is " + std::to_string(said) + " and must be " + std::to_string(found));
}

void SceneFacts::MustNotMark(const std::string& field, const SceneEvent& event) const {
  for (const engine::SceneCall& call : event.calls)
    if (call.operation->name == "AddCustomStringToSaveData")
      Problem(field, "never comes again when the player quits before it: '" + call.text + "' belongs to OnStarted");
}

void SceneFacts::MustFollow(const std::string& field, QM_Common::DoNextOnComplete next, int id) const {
  if (next == DoNextOnComplete::OpenZS) MustOpenCloseUp(field + ".NextID", id);
  if (next == DoNextOnComplete::OpenIP) MustOpenPanel(field + ".NextID", id);
}

bool SceneFacts::IsTurnedOn(int closeUp) const {
  if (IsCalled("AddClickToZoomShot", closeUp)) return true;
  for (const ZoomShots& view : Find<ZoomShotManager>()->ZoomShots)
    if (view.TurnOnNewZooms.Has(closeUp)) return true;
  if (const auto* panels = Find<InnerPanelManager>())
    for (const InnerPanels& panel : panels->InnerPanels)
      if (panel.TurnOnNewZooms.Has(closeUp)) return true;
  return false;
}

void SceneFacts::MustOpenCloseUp(const std::string& field, int id) const {
  const auto* manager = Find<ZoomShotManager>();
  const auto view = manager ? manager->FindZoomShot(id) : nullptr;
  if (!view)
    Problem(field, "there is no close-up " + std::to_string(id));
  else if (!view->CanClick && !IsTurnedOn(id))
    Problem(field, "close-up " + std::to_string(id) + " never opens: CanClick is off");
}

void SceneFacts::MustOpenPanel(const std::string& field, int id) const {
  const auto* manager = Find<InnerPanelManager>();
  const auto panel = manager ? manager->FindInnerPanel(id) : nullptr;
  if (!panel)
    Problem(field, "there is no panel " + std::to_string(id));
  else if (!panel->CanClick)
    Problem(field, "panel " + std::to_string(id) + " never opens: CanClick is off");
}

// A removal takes the first piece that is held, and one that comes back after its last use would stay.
void SceneFacts::MustBeRemovable(const std::string& field, int item) const {
  const auto* items = Find<InventoryObjectManager>();
  const auto kind = items ? items->FindInventoryObject(item) : nullptr;
  const std::string name = "item " + std::to_string(item);
  if (!kind || kind->Collectables.Count() != 1)
    return Problem(field, name + " is removed and must be the only piece of its kind");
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
    Problem(field, name + " is removed after its last drop: its ObjectLifeTime must be " + std::to_string(drops));
}

void SceneFacts::MustBeOpened(const engine::Component& host, std::string_view operation) const {
  if (std::ranges::none_of(CallsOf(host), [&](const Call& call) { return call.operation == operation; }))
    Problem("", "nothing calls " + std::string(operation));
}

void SceneFacts::MustBeBound(std::string_view field, const SceneEvent& event, std::string_view why) const {
  if (event.calls.empty()) Problem(field, "calls nothing: " + std::string(why));
}

void SceneFacts::MustBeHint(const std::string& field, int id) const {
  const auto* hints = Find<BaseHintManager>();
  if (id != -1 && (!hints || !hints->GetHintClueObject(id))) Problem(field, "there is no hint " + std::to_string(id));
}

void SceneFacts::MustGoWith(const engine::Component& host, std::string_view field, const Ref<Object>& blocker) const {
  if (blocker && !blocker->IsBelow(host.Owner()))
    Problem(field, "must lie below " + host.Owner().Path() + ": it would block the level after a skip");
}

void SceneFacts::MustBegin(const std::string& step, const Animations& thing) const {
  const AnimationController* controller = thing.AnimationsControllerScript.Get();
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
