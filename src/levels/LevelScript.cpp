/*
 * Gives level scripts short calls to the managers of a level, for steps, views, items, hints,
 * tasks, hunts and save markers. OnEnabled finds the level and loads its data, then OnFirstFrame
 * copies the saved markers and lets Replay() repeat what they stand for. While the flag again is
 * set, the same calls restore a state instead of playing it: views are not touched, items go
 * straight to their slots and progress is not counted. Check works on a scene that is not being
 * played, and reports what the script names but the scene lacks.
 */
#include "levels/LevelScript.h"

#include <algorithm>
#include <stdexcept>

#include "engine/Animator.h"
#include "engine/Class.h"
#include "engine/Guard.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/ProgressManager.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/AnimationManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"
#include "levels/LevelHints.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::LevelScript)

namespace QM_Common {

void LevelScript::OnEnabled() {
  // The level has to be found first, as both the hint manager and the names for loading are taken
  // from it.
  FindLevel(BaseLevelManager);
  if (!BaseHintManager) BaseHintManager = BaseLevelManager->BaseHintManager;
  SaveManager::LoadLevelData(BaseLevelManager->GetFolderName(), BaseLevelManager->CurrentLevelName);
}
void LevelScript::OnFirstFrame() {
  // Has() asks this copy, so a marker that is written during the replay doesn't count for the same
  // replay. Marked() asks the live save data instead.
  markers.clear();
  for (const std::string& marker : SaveManager::LevelData.customSave) markers.push_back(marker);
  if (!markers.empty()) Replay();
  // This runs at every start, with or without markers, and after the replay, so it can rely on the
  // restored state.
  FirstVisit();
}

// What a script names and the scene lacks.
template <class Record>
const Record& LevelScript::Known(const Record& record, const std::string& what) const {
  // A missing record is logged but still returned, so callers test the result before they use it.
  if (!record) engine::Log::Error(BaseLevelManager->CurrentLevelName + ": the scene has no " + what);
  return record;
}

void LevelScript::Again(std::initializer_list<std::string_view> steps) {
  // The marker and the operation have the same name here. The other form is for steps saved under
  // a different one.
  for (const std::string_view step : steps) Again(step, step);
}
void LevelScript::Again(std::string_view marker, std::string_view step) {
  // The operation is looked up before the marker is asked for, so a misspelt step throws even in a
  // game that never reached it, and in Check as well.
  const engine::Operation* const operation = engine::FindOperation(*this, step);
  if (!operation) throw std::logic_error("no operation is called " + std::string(step));
  if (!Has(marker)) return;
  // The flag is set for the length of one step. It is not counted, so a step must not call Again
  // itself: the inner call would clear it for the rest of the outer one.
  again = true;
  engine::Guarded(this, step, [&] { operation->call(*this, {}); });
  again = false;
}

bool LevelScript::Has(std::string_view marker) const {
  // Whatever is asked for is remembered, whether it is set or not. Check goes through this list
  // later.
  asked.emplace(marker);
  return std::ranges::find(markers, marker) != markers.end();
}
bool LevelScript::Marked(std::initializer_list<std::string> all) const {
  asked.insert(all.begin(), all.end());
  return std::ranges::all_of(all,
                             [](const std::string& marker) { return SaveManager::LevelData.customSave.Has(marker); });
}
void LevelScript::Mark(const std::string& marker) { BaseLevelManager->AddCustomStringToSaveData(marker); }

Shared<AnimationType> LevelScript::StepAt(int thing, int step) const {
  return Known(BaseLevelManager->AnimationManager->FindAnimationTypes(thing, step),
               "step (" + engine::ToText(thing) + ", " + engine::ToText(step) + ")");
}
void LevelScript::Play(int thing, int step) {
  const auto found = StepAt(thing, step);
  // A replay leaves a step alone that is already done, while in play the same step may run again.
  if (!found || (again && found->IsDone)) return;
  auto& things = *BaseLevelManager->AnimationManager;
  // In play this is always true. In a replay it depends on whether the thing's animator is active
  // at that moment.
  const bool isSeen = !again || things.FindAnimations(thing)->Animator->Owner().IsActive();
  things.PlayAnimation(thing, step, isSeen);
}
void LevelScript::CanPlay(int thing, int step) {
  if (StepAt(thing, step)) BaseLevelManager->AnimationManager->SetCanPlay(thing, step, true);
}
void LevelScript::CanClick(int thing, int step) {
  if (StepAt(thing, step)) BaseLevelManager->AnimationManager->SetCanClick(thing, step, true);
}
void LevelScript::CanDrag(int thing, int step) {
  if (StepAt(thing, step)) BaseLevelManager->AnimationManager->SetCanDragDrop(thing, step, true);
}
void LevelScript::CanText(int thing, int step) {
  if (StepAt(thing, step)) BaseLevelManager->AnimationManager->SetCanShowText(thing, step, true);
}
bool LevelScript::Done(int thing, int step) const {
  // Without a level no step counts as done, which lets Replay() ask during Check.
  if (!BaseLevelManager) return false;  // while the scene is only checked
  const Shared<AnimationType> found = BaseLevelManager->AnimationManager->FindAnimationTypes(thing, step);
  return found && found->IsDone;
}

void LevelScript::OpenZS(int id) {
  // A replay opens and closes no views, and this holds for the close-ups and panels below as well.
  // The lookup is skipped too, so nothing is logged then.
  if (again) return;
  if (Known(BaseLevelManager->ZoomShotManager->FindZoomShot(id), "close-up " + engine::ToText(id)))
    BaseLevelManager->ZoomShotManager->OpenNewZoomShot(id);
}
void LevelScript::OpenZS(int id, bool animated) {
  if (again) return;
  if (Known(BaseLevelManager->ZoomShotManager->FindZoomShot(id), "close-up " + engine::ToText(id)))
    BaseLevelManager->ZoomShotManager->OpenNewZoomShot(id, animated);
}
void LevelScript::CloseZS() {
  if (!again) BaseLevelManager->ZoomShotManager->CloseCurrentZoomShot();
}
void LevelScript::CloseAllZS() {
  if (!again) BaseLevelManager->ZoomShotManager->CloseAllZoomShots();
}
void LevelScript::OpenIP(int id) {
  if (again) return;
  if (Known(BaseLevelManager->InnerPanelManager->FindInnerPanel(id), "panel " + engine::ToText(id)))
    BaseLevelManager->InnerPanelManager->OpenNewInnerPanel(id);
}
void LevelScript::OpenIP(int id, bool animated) {
  if (again) return;
  if (Known(BaseLevelManager->InnerPanelManager->FindInnerPanel(id), "panel " + engine::ToText(id)))
    BaseLevelManager->InnerPanelManager->OpenNewInnerPanel(id, animated);
}

Shared<InventoryObjectCollectable> LevelScript::Piece(int item, int piece) const {
  return Known(BaseLevelManager->InventoryObjectManager->FindInventoryObjectCollectable(item, piece),
               "item (" + engine::ToText(item) + ", " + engine::ToText(piece) + ")");
}
void LevelScript::Fly(int item, int piece) {
  const auto found = Piece(item, piece);
  // In play the piece moves to its slot. In a replay it is put there at once, and a piece that is
  // already collected is left as it is, so it isn't added twice.
  if (found && !again)
    BaseLevelManager->InventoryObjectManager->MoveInventoryObjectToSlot(item, piece);
  else if (found && !found->IsCollected)
    Put(item, piece);
}
void LevelScript::Put(int item, int piece) {
  if (Piece(item, piece)) BaseLevelManager->InventoryObjectManager->AddInventoryObjectToSlot(item, piece);
}
bool LevelScript::Held(int item, int piece) const {
  const auto found = Piece(item, piece);
  return found && found->IsCollected;
}
bool LevelScript::Usable(int item, int piece) const {
  const auto found = Piece(item, piece);
  // Only a lifetime of zero makes a piece unusable, so a negative one still counts as usable.
  return found && found->ObjectLifeTime != 0;
}
void LevelScript::UseUp(int item) {
  if (Known(BaseLevelManager->InventoryObjectManager->FindInventoryObject(item), "item " + engine::ToText(item)))
    BaseLevelManager->InventoryObjectManager->RemoveInventoryObject(item);
}
void LevelScript::UseUp(int item, int piece) {
  if (Piece(item, piece)) BaseLevelManager->InventoryObjectManager->RemoveInventoryObject(item, piece, true);
}

void LevelScript::Switch(const Ref<Object>& object, bool on) { object->Activate(on); }
void LevelScript::Switch(const List<Ref<Object>>& objects, bool on) {
  for (const Ref<Object>& object : objects) Switch(object, on);
}
void LevelScript::Apply(const InteractionState& state) { state.SetInteractionState(); }

void LevelScript::CompleteHint(int hint) {
  if (Known(BaseHintManager->GetHintClueObject(hint), "hint " + engine::ToText(hint)))
    BaseHintManager->CompleteGivenHints(hint);
}
void LevelScript::MarkHint(int hint) {
  const auto found = Known(BaseHintManager->GetHintClueObject(hint), "hint " + engine::ToText(hint));
  if (!found) return;
  // Sets the flag and adds the hint to the completed ones directly, without the CompleteGivenHints
  // that CompleteHint goes through.
  found->IsCompleted = true;
  BaseHintManager->AddCompletedHints(hint);
}
bool LevelScript::HintDone(int hint) const {
  const auto found = BaseHintManager->GetHintClueObject(hint);
  return found && found->IsCompleted;
}
void LevelScript::SelectHint(int hint) {
  // An unknown id is logged and leaves no hint selected, as the empty result is assigned too.
  if (!again)
    BaseHintManager->SelectedHint = Known(BaseHintManager->GetHintClueObject(hint), "hint " + engine::ToText(hint));
}
void LevelScript::NextHint(int hint, int next) {
  if (const auto found = Known(BaseHintManager->GetHintClueObject(hint), "hint " + engine::ToText(hint)))
    found->NextHintID = next;
}

void LevelScript::TaskDone(int task, int next) { BaseLevelManager->TaskManager->ShowTaskCompleted(task, next); }
void LevelScript::TaskIndex(int index) { BaseLevelManager->TaskManager->CurrentTaskIndex = index; }
void LevelScript::NextTask(int done) {
  TaskDone(done);
  // Tasks are taken to follow each other by number: NextTask(3) completes 3 and sets the index to
  // 4.
  TaskIndex(done + 1);
}
void LevelScript::ShowTask() { BaseLevelManager->TaskManager->JustShowTask(); }
void LevelScript::ShowTaskOnce(const std::string& marker) {
  const auto* const story = engine::Scenes::Find<BaseCutsceneManager>();
  const bool isTelling =
      BaseLevelManager->TaskManager->StartEndTextPanel.StartEndGameObject->IsActive() || (story && story->IsTelling());
  // While a story text is showing, the marker is not written either, so a later call can still
  // show the task. If it were written first, the task would never appear.
  if (isTelling || Marked({marker})) return;
  Mark(marker);
  ShowTask();
}
void LevelScript::Progress(int steps) {
  if (again) return;
  // One call stands for one step of progress, so Progress(2) makes two. Check compares the sum of
  // all such steps with the total in the scene.
  for (int i = 0; i < steps; ++i) BaseLevelManager->ProgressManager->SetProgressPercent();
}

void LevelScript::CluesSeen(const Ref<BaseNumberSolving>& lock) {
  lock->ClueViewed(0);
  lock->IsAllCluesViewed = true;
  lock->SetCanClick(true);
}
void LevelScript::OpenSolving(const Ref<SolvingManager>& host) {
  host->CanShowSolvingCanvas = true;
  SetShown(host->SolvingButtonPanel, true);
}
void LevelScript::Found(const Ref<HiddenGameManager>& hunt, int object, int hint) {
  // The hunt restores the object through its loading call, and then the hint that belongs to it is
  // marked.
  hunt->LoadOnObjectCollected(object);
  HuntHintDone(hunt, hint);
}
void LevelScript::Found(const Ref<HiddenGameManager>& hunt, int object, int batch, int hint) {
  hunt->LoadOnSplitObjectCollected(object, batch);
  HuntHintDone(hunt, hint);
}
void LevelScript::HuntHintDone(const Ref<HiddenGameManager>& hunt, int hint) {
  const auto hints = hunt->BaseHiddenGameHintManager;
  // A hunt may have no hints of its own, so this is no error and isn't logged.
  if (!hints) return;
  if (const auto found = Known(hints->GetHintClueObject(hint), "hunt hint " + engine::ToText(hint)))
    found->IsCompleted = true;
}

void LevelScript::LevelCompleted() { BaseLevelManager->OnLevelCompleted.Raise(); }

// Rules for scene files

void LevelScript::Check(engine::Report& report) {
  const SceneFacts facts(*this, report);
  const Needs needs = WhatItNeeds();
  try {
    // No markers are loaded here, so Has() records each name and returns false, and no step is
    // run. A Replay() that uses the level outside of such a question may throw, which is reported
    // below.
    Replay();  // of nothing: it only asks for its markers
  } catch (const std::exception& error) {
    report.Problem("its Replay() acts before it has asked for a marker: " + std::string(error.what()));
  }
  // A marker passes when its text occurs in the scene, when the script declares that it writes it,
  // or when it is the name of an operation. One that fits none of these could never be found in a
  // save.
  for (const std::string& marker : asked)
    if (!facts.HasText(marker) && std::ranges::find(needs.writes, marker) == needs.writes.end() &&
        !engine::FindOperation(*this, marker))
      report.Problem("it replays '" + marker + "', which neither the scene nor WhatItNeeds().writes knows");

  const auto* things = facts.Find<AnimationManager>();
  for (const auto& [thing, step] : needs.steps) {
    const std::string name = "(" + engine::ToText(thing) + ", " + engine::ToText(step) + ")";
    // A scene without an animation manager has no steps, so each one that is needed is reported.
    const auto found = things ? things->FindAnimationTypes(thing, step) : nullptr;
    if (!found)
      report.Problem("there is no step " + name);
    else if (found->AnimationTriggerType == AnimationTriggerType::Automatic)
      facts.MustBegin(name, *things->FindAnimations(thing));
  }
  for (int id : needs.closeUps) facts.MustOpenCloseUp("", id);
  for (int id : needs.panels) facts.MustOpenPanel("", id);

  for (int id : needs.removes) facts.MustBeRemovable("", id);

  const std::vector<LevelScript*> scripts = facts.FindAll<LevelScript>();
  // Of several scripts in a scene the first one goes on, so the hints and the total are checked
  // once and not reported by each of them.
  if (scripts.front() != this) return;  // what follows holds for all of them together
  CheckHints(facts, scripts);
  const auto* items = facts.Find<InventoryObjectManager>();
  const auto* progress = facts.Find<ProgressManager>();
  int count = 0;
  // Scripts that count 1 and 2 themselves, ten steps and four pieces to click make 17. A piece
  // that can't be clicked adds nothing.
  for (const LevelScript* script : scripts) count += script->WhatItNeeds().progress;
  if (things)
    for (const Animations& thing : things->Animations) count += thing.AnimationTypes.Count();
  if (items)
    for (const InventoryObjects& kind : items->InventoryObject)
      for (const InventoryObjectCollectable& piece : kind.Collectables) count += piece.CanClick;
  if (progress && static_cast<int>(progress->totalObjectCount) != count)
    report.Problem("totalObjectCount of the ProgressManager must be " + engine::ToText(count) +
                   ": steps, pieces to click and what scripts count themselves");
}

// What opens a view is no deed: its hint stays open until the last thing of its row is done, or the story says so.
void LevelScript::CheckHints(const SceneFacts& facts, const std::vector<LevelScript*>& scripts) const {
  const auto* manager = facts.Find<QM_Common::BaseHintManager>();
  if (!manager) return;
  // Collects the ids that count as completed without a call in the scene: those the scripts
  // declare, and the openers whose row ends a view, which OnObjectHintCompleted completes.
  std::set<int> done;
  for (const LevelScript* script : scripts)
    for (const int id : script->WhatItNeeds().completes) done.insert(id);
  if (const auto* hints = facts.Find<LevelHints>())
    for (const HintsInAnyOrder& some : hints->AnyOrder)
      if (some.EndsView) done.insert(some.Opener);
  const auto isDeed = [&](const HintClueObjects& hint) {
    // A hint counts as a deed when it is the last of its row, is in the set above, or is completed
    // by a call with its id in the scene.
    return hint.IsLast || done.contains(hint.UniqueID) || facts.IsCalled("CompleteHint", hint.UniqueID) ||
           facts.IsCalled("CompleteGivenHints", hint.UniqueID);
  };
  std::set<int> named, completed;
  for (const HintClueObjects& hint : manager->HintClueObjects)
    for (const int id : hint.OrderIDs) {
      // A deed completes all ids in its OrderIDs. If hint 5 is last and has the order ids 5 and 3,
      // the opener 3 is covered by it, even though 3 is no deed itself.
      named.insert(id);
      if (isDeed(hint)) completed.insert(id);
    }
  // Behind the last opener of a room may lie a way out, which stays open with it.
  const auto leadsOut = [manager](int i) {
    const List<HintClueObjects>& hints = manager->HintClueObjects;
    // Follows NextHintID to the end of the chain. The number of steps is limited by the number of
    // hints, so a chain that runs in a circle, such as 1 to 2 and back to 1, also comes to an end.
    for (int steps = 0; steps < hints.Count(); ++steps) {
      const int next = hints.IndexWhere([&](const auto& hint) { return hint.UniqueID == hints[i].NextHintID; });
      if (next < 0) break;
      i = next;
    }
    // The end of the chain must be allowed to stay open and must not be the last of a row, else
    // the opener isn't excused by it.
    return manager->MayStayOpen(i) && !hints[i].IsLast;
  };
  // At its end may be several: the way on, and the way back.
  const std::vector<SceneFacts::Call> calls = facts.CallsOf(*facts.Find<QM_Common::BaseLevelManager>());
  const auto isArrow = [&](int i) {
    // A hint counts as an arrow when its own button calls ChangeToBG. One without a button never
    // does.
    return std::ranges::any_of(calls, [button = manager->HintClueObjects[i].Button.Get()](const auto& call) {
      return button && call.at == button && call.operation == "ChangeToBG";
    });
  };
  const auto endsRoom = [&](int i) {
    while (isArrow(i) && !manager->MayStayOpen(i)) ++i;
    // Arrows that stand next to each other are judged by where they end. If 7 and 8 are arrows and
    // 8 may stay open, both pass. If 8 is no arrow, 7 gets no excuse from here.
    return isArrow(i);
  };
  // A hint is reported when some order names it, no deed completes it and none of the excuses
  // above holds. One that no OrderIDs names is passed over.
  for (int i = 0; i < manager->HintClueObjects.Count(); ++i)
    if (const int id = manager->HintClueObjects[i].UniqueID;
        named.contains(id) && !completed.contains(id) && !manager->MayStayOpen(i) && !leadsOut(i) && !endsRoom(i))
      facts.Problem({*manager, SceneFacts::Item("HintClueObjects", i)},
                    "nothing completes it: neither the last thing behind it nor a call nor WhatItNeeds().completes");
}

}  // namespace QM_Common
