/*
 * Connects the animation steps of a level to what sets them off and runs them through the Steps
 * helpers. SetUpAnimationManager has to come first: it adds the listeners and gives the
 * controllers their things, which LoadAnimationSaveData needs to show saved steps as finished.
 * Clicks, drops, level scripts and follow-up steps all end in StartStep, which refuses what is
 * done and gives the run its callbacks for counting, saving and going on. Progress is recorded by
 * id in SaveManager::LevelData, so changing an id in a scene cuts it off from existing saves.
 */
#include "level/story/AnimationManager.h"

#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hud/ProgressManager.h"
#include "level/story/AnimationController.h"
#include "level/story/Steps.h"

COMPONENT(QM_Common::AnimationManager)

namespace QM_Common {

using Thing = Shared<Animations>;
using Step = Shared<AnimationType>;

void AnimationManager::SetUpAnimationManager() {
  for (int i = 0; i < Animations.Count(); ++i) {
    const Thing thing = Animations.Share(i);
    for (int j = 0; j < thing->AnimationTypes.Count(); ++j) {
      const Step step = thing->AnimationTypes.Share(j);
      // CanClick is tested at the click and not here, so SetCanClick takes effect without adding
      // the listener again.
      if (step->AnimationTriggerType == AnimationTriggerType::Clicking && step->TriggerButton)
        step->TriggerButton->click.Add(this, [this, thing, step] {
          if (step->CanClick) StartStep(thing, step, {});
        });
      step->OnShowTexts.Add(this, &AnimationManager::OnShowAlphaTextOnce);
      step->OnShowText.Add(this, &AnimationManager::OnShowAlphaText);
      step->OnAnimationPlayed.Add(this, &AnimationManager::OnAnimationPlayed);
      step->OnShowTextHeld.Add(this, &AnimationManager::OnShowAlphaTextHeld);
      step->OnShowTextRelased.Add(this, &AnimationManager::OnShowTextRelased);
    }
    // A controller set in the scene wins; otherwise the one on the animator's object is taken.
    // With neither, the thing can still be started by a trigger button or by PlayAnimation, but no
    // controller passes on presses and drops.
    if (!thing->AnimationsControllerScript && thing->Animator)
      thing->AnimationsControllerScript = thing->Animator->Owner().Get<AnimationController>();
    if (const auto& controller = thing->AnimationsControllerScript) {
      controller->Animations = thing;
      BaseLevelManager->OnZoomShotFullyOpened.Add(controller.Get(), &AnimationController::OnZoomShotFullyOpened);
    }
  }
}

// Starting

void AnimationManager::OnAnimationPlayed(Thing thing, Step step, Ref<InventorySlot> slot) {
  // Arm sets the flag of the step's kind, so a step that code asks for counts as armed even if
  // nothing released it before.
  step->Arm();
  StartStep(thing, step, slot);
}

void AnimationManager::StartStep(const Thing& thing, const Step& step, const Ref<InventorySlot>& slot) {
  if (thing->IsDone || step->IsDone) return;  // a step never starts twice, whoever asks
  // Only a drop brings a slot; clicks, scripts and follow-ups begin with an empty run.
  Steps::Run run = slot ? Steps::Using(slot) : Steps::Run();
  run.level = BaseLevelManager;
  run.thing = thing;
  run.step = step;
  // A level may have no ProgressManager; then no percentage is updated.
  run.counts = [this] {
    if (BaseLevelManager->ProgressManager) BaseLevelManager->ProgressManager->SetProgressPercent();
  };
  // The level is saved only if the step's id is new to the record. Thing and step are captured by
  // value, because the parameters are references that may not outlive this call.
  run.saves = [this, thing, step] {
    if (EntryOf(SaveManager::LevelData.JSONCompletedAnimationTypesID, thing->UniqueID).values.AddOnce(step->UniqueID))
      BaseLevelManager->Save();
  };
  run.savesEnd = [this, thing] {
    if (SaveManager::LevelData.completedAnimationsID.AddOnce(thing->UniqueID)) BaseLevelManager->Save();
  };
  // Goes back through StartStep, so a chain of follow-ups that leads to a step already done ends
  // there.
  run.playsNext = [this, thing](Step next) { StartStep(thing, next, {}); };
  Steps::Start(run);
}

void AnimationManager::LoadAnimationSaveData() {
  const LevelData saved = SaveManager::LevelData;  // what follows may write it
  for (const JSONIntKeyListValue& entry : saved.JSONCompletedAnimationTypesID) {
    // Saved ids that the scene does not know are passed over, here for things and below for steps.
    const Thing thing = FindAnimations(entry.key);
    if (!thing) continue;
    for (int id : entry.values) {
      const Step step = FindAnimationTypes(entry.key, id);
      // A step that is done already must not be counted in CurrentIndex a second time.
      if (!step || step->IsDone) continue;
      step->IsDone = true;
      step->SetCompletedState();
      // CurrentIndex ends up as the number of steps restored. If the record holds steps 0 and 1 of
      // three, it becomes 2; since 2 is less than 3, the thing is not marked as done below and
      // step 2 can still be played.
      ++thing->CurrentIndex;
      // IsDone is set before this, so if the object is inactive now, its controller finds the step
      // as done in OnEnabled and shows the end state then.
      if (thing->AnimationsControllerScript) thing->AnimationsControllerScript->SetAnimationEndState(step);
      Steps::ArmNext(thing, *step);
    }
  }
  // Steps that the record lacks can still be played: a thing that is done would refuse them.
  for (int id : saved.completedAnimationsID)
    if (const Thing thing = FindAnimations(id)) thing->IsDone = thing->CurrentIndex >= thing->AnimationTypes.Count();
}

// For level scripts

void AnimationManager::PlayAnimation(int thingID, int stepID, bool PlayNow) {
  const Thing thing = FindAnimations(thingID);
  if (!thing) return;
  // For -1 the count of started steps serves as an id: after steps 0 and 1 it is 2, the id of the
  // third step. Once all are started, no step has that id and the call does nothing.
  const Step step = FindAnimationTypes(thingID, stepID == -1 ? thing->CurrentIndex : stepID);
  if (!step) return;
  // Without PlayNow the step waits until its controller calls PlayWaitingSteps, when the room is
  // shown or a zoom shot has fully opened.
  if (PlayNow)
    OnAnimationPlayed(thing, step, {});
  else
    step->CanPlay = true;
}

void AnimationManager::SetFollowOrder(int thingID, bool newValue) {
  if (const Thing thing = FindAnimations(thingID)) thing->FollowOrder = newValue;
}
void AnimationManager::SetCanPlay(int thingID, int stepID, bool newValue) {
  Set(thingID, stepID, &AnimationType::CanPlay, newValue);
}
void AnimationManager::SetCanDragDrop(int thingID, int stepID, bool newValue) {
  Set(thingID, stepID, &AnimationType::CanDragDrop, newValue);
}
void AnimationManager::SetCanClick(int thingID, int stepID, bool newValue) {
  Set(thingID, stepID, &AnimationType::CanClick, newValue);
}
void AnimationManager::SetCanShowText(int thingID, int stepID, bool newValue) {
  Set(thingID, stepID, &AnimationType::CanShowText, newValue);
}
void AnimationManager::SetCanShowMultipleText(int thingID, int stepID, bool newValue) {
  Set(thingID, stepID, &AnimationType::ShowMultipleText, newValue);
}
// The five flag setters share this body; the pointer to member says which flag is written. Unknown
// ids change nothing.
void AnimationManager::Set(int thingID, int stepID, bool AnimationType::*flag, bool value) {
  if (const Step step = FindAnimationTypes(thingID, stepID)) (*step).*flag = value;
}

// Lookups: the first that fits

static auto WithID(int id) {
  // A generic lambda, so that one rule fits things and steps alike.
  return [id](const auto& record) { return record.UniqueID == id; };
}
// Holds only a view of the name, so the rule must not outlive the caller's string. The lookups
// below use it up within the call.
static auto WithName(std::string_view name) {
  return [name](const auto& record) { return record.Name == name; };
}
template <class Rule>
static Step FindStep(const Thing& thing, Rule rule) {
  // No thing gives no step, so the lookups can pass on the result of FindAnimations without
  // testing it.
  return thing ? thing->AnimationTypes.Find(rule) : Step();
}

Thing AnimationManager::FindAnimations(int id) const { return Animations.Find(WithID(id)); }
Thing AnimationManager::FindAnimations(std::string_view name) const { return Animations.Find(WithName(name)); }
Step AnimationManager::FindAnimationTypes(int thing, int step) const {
  return FindStep(FindAnimations(thing), WithID(step));
}
Step AnimationManager::FindAnimationTypes(std::string_view thing, std::string_view step) const {
  return FindStep(FindAnimations(thing), WithName(step));
}
Step AnimationManager::FindAnimationTypes(int thing, std::string_view step) const {
  return FindStep(FindAnimations(thing), WithName(step));
}
Step AnimationManager::FindAnimationTypes(std::string_view thing, int step) const {
  return FindStep(FindAnimations(thing), WithID(step));
}
int AnimationManager::FindAnimationTypeIndex(int thingID, int stepID) const {
  const Thing thing = FindAnimations(thingID);
  // -1 covers both an unknown thing and an unknown step.
  return thing ? thing->AnimationTypes.IndexWhere(WithID(stepID)) : -1;
}

// Captions

void AnimationManager::OnShowAlphaText(std::string text) { BaseLevelManager->ShowAlphaText(std::move(text)); }
void AnimationManager::OnShowAlphaTextOnce(std::string text) { BaseLevelManager->ShowAlphaText(std::move(text)); }
void AnimationManager::OnShowAlphaTextHeld(std::string text) { BaseLevelManager->ShowAlphaTextHeld(std::move(text)); }
void AnimationManager::OnShowTextRelased() { BaseLevelManager->HideAlphaText(); }

// Rules for scene files

void AnimationManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  const auto* items = facts.Find<InventoryObjectManager>();
  // Lookups stop at the first match, so a second thing with the same id could not be reached by
  // it.
  facts.MustBeUnique("Animations", Animations);
  for (int i = 0; i < Animations.Count(); ++i) {
    const QM_Common::Animations& thing = Animations[i];
    const std::string at = SceneFacts::Item("Animations", i);
    const engine::Animator* animator = thing.Animator.Get();
    // Mirrors the fallback in SetUpAnimationManager: a controller on the animator's object is as
    // good as one set by hand.
    if (animator && !thing.AnimationsControllerScript && !animator->Owner().Get<AnimationController>())
      report.Problem(at, animator->Owner().Path() + " has no AnimationController");
    for (int j = 0; j < thing.AnimationTypes.Count(); ++j) {
      const AnimationType& step = thing.AnimationTypes[j];
      const std::string field = SceneFacts::Item(at + ".AnimationTypes", j);
      // PlayAnimation takes CurrentIndex for an id when it is asked for step -1, which finds the
      // next step only if the ids run 0, 1, 2 in list order.
      if (step.UniqueID != j) report.Problem(field + ".UniqueID", "must be its place in the list");
      if (animator && !animator->HasTrigger(step.TriggerName))
        report.Problem(field + ".TriggerName", "its animator knows no trigger '" + step.TriggerName + "'");
      if (animator && !animator->Find(step.AnimationClip))
        report.Problem(field + ".AnimationClip", "its animator has no clip '" + step.AnimationClip + "'");
      if (step.AnimationTriggerType == AnimationTriggerType::Clicking && !step.TriggerButton)
        report.Problem(field + ".TriggerButton", "is empty, and the step waits for a click");
      // Without an InventoryObjectManager no item can be found, so each step of this kind is
      // reported.
      if (step.AnimationTriggerType == AnimationTriggerType::DragDrop &&
          !(items && items->FindInventoryObject(step.InventoryUniqueID)))
        report.Problem(field + ".InventoryUniqueID",
                       "there is no item " + engine::ToText(step.InventoryUniqueID) + " to drop on it");
      facts.MustBeHint(field + ".HintUniqueID", step.HintUniqueID);
      facts.MustNotMark(field + ".OnCompleted", step.OnCompleted, "OnStarted");
      facts.MustFollow(field, step.DoNextOnComplete, step.NextID);
    }
  }
  for (const SceneFacts::Call& call : facts.CallsOf(*this)) {
    const int thing = call.Number(0), step = call.Number(1);
    // SetFollowOrder names a thing but no step, so only the thing is looked up for it.
    if (call.operation == "SetFollowOrder" ? !FindAnimations(thing) : !FindAnimationTypes(thing, step))
      facts.Problem(call, "there is no such step");
  }
}

}  // namespace QM_Common
