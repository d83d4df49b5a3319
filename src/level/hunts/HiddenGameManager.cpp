/*
 * Runs a hunt from its opening to its reward. A find flies from the picture to the strip, raises
 * CurrentCount and puts off the check for the end; once MaxCount is reached, that check saves the
 * story marker and shows CollectObjectPanel. ShowAllObjectMoveAnimation or ShowDirectCollect then
 * hides the panel and leads to OnHiddenGameCompleted. With splits, finds also count for the
 * current batch, and a full batch opens the next. Finds from a saved game come in through the Load
 * methods, which count without flying, and HiddenGameReset uses homes to lay the things back.
 */
#include "level/hunts/HiddenGameManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SceneFacts.h"
#include "level/hunts/BaseHiddenGameHintManager.h"
#include "level/hunts/QMHGScrollRect.h"
#include "level/puzzles/Hosts.h"
#include "state/BaseQMCommonClass.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::HiddenGameManager)

namespace QM_Common {

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {
constexpr float flightSeconds = 0.5f;
// Two flights of 0.5 make 1.0 second, and 0.1 is left for ShowFound to run. Must grow with
// flightSeconds.
constexpr float foundAfter = 1.1f;  // when both flights have ended
constexpr float foundScale = 1.5f;
constexpr engine::Vector3 shownAt{0, 1, 0};

}  // namespace

void HiddenGameManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  Bind(this, BackButton, &HiddenGameManager::OnClickBackButton);
  Bind(this, SkipButton, &HiddenGameManager::OnClickSkipButton);
}
void HiddenGameManager::OnEnabled() {
  if (!HasBGPinchZoom || !HiddenGameScrollRect) return;
  // OnDisabled removes this under the same condition, so HasBGPinchZoom and the view must not
  // change while the hunt is enabled.
  HiddenGameScrollRect->OnPinchZoom.Add(this, &HiddenGameManager::HideHintGameObject);
  RevertQMScrollRectScale();
}
void HiddenGameManager::OnDisabled() {
  if (!HasBGPinchZoom || !HiddenGameScrollRect) return;
  HiddenGameScrollRect->OnPinchZoom.Remove(this, &HiddenGameManager::HideHintGameObject);
  RevertQMScrollRectScale();
}
void HiddenGameManager::RevertQMScrollRectScale() {
  if (HasBGPinchZoom && HiddenGameScrollRect) HiddenGameScrollRect->RevertPinchZoom();
}
void HiddenGameManager::HideHintGameObject() {
  if (BaseHiddenGameHintManager) BaseHiddenGameHintManager->HideHintGameObject();
}

void HiddenGameManager::HiddenGameOpen() {
  OnOpened.Raise();
  SetShown({HiddenGame, HiddenGameCamera, HiddenGameCanvas, HiddenGameClickBlock}, true);
  QMAudioManager::Play(&QMAudioManager::InnerPanelOpenSound);
  BaseLevelManager->ChangeBGAudioVolume(true);
  BaseLevelManager->HideHintGameObject();
  // The player may have left between the last find and its reward.
  CheckAllHiddenGameObjectCollected();
}
void HiddenGameManager::HiddenGameClose() {
  OnClosed.Raise();
  SetShown({HiddenGame, HiddenGameCamera, HiddenGameCanvas, HiddenGameClickBlock}, false);
  BaseLevelManager->ChangeBGAudioVolume(false);
}
void HiddenGameManager::OnClickBackButton() {
  PlaySound(AudioManager, 0);
  HideHintGameObject();
  HiddenGameClose();
}
void HiddenGameManager::OnClickSkipButton() {
  PlaySound(AudioManager, 0);
  HideHintGameObject();
}

// The index counts in HiddenGameObjects, and one outside it is ignored. Fly switches the thing's
// button off, so a second click there does not count it twice.
void HiddenGameManager::OnHiddenObjectCollected(int index) {
  if (!HiddenGameObjects.IsIndex(index)) return;
  Fly(HiddenGameObjects.Share(index));
  Count();
}
// The index counts within the current batch: if that lists 4, 7, 9, index 1 means thing 7 of
// HiddenGameObjects.
void HiddenGameManager::OnHiddenObjectSplitCollected(int index) {
  if (!HiddenGameSplits.IsIndex(CurrentSplit)) return;
  QM_Common::HiddenGameSplits& batch = HiddenGameSplits[CurrentSplit];
  if (!batch.HiddenGameObjectIndex.IsIndex(index)) return;
  ++batch.collectCount;
  Fly(HiddenGameObjects.Share(batch.HiddenGameObjectIndex[index]));
  // Compared for equality, so the change of batch is asked for once, at the find that fills it.
  if (batch.collectCount == batch.HiddenGameObjectIndex.Count())
    CallLater(&HiddenGameManager::OnCurrentSplitCompleted, foundAfter);
  Count();
}
// Each find puts the check off again: with finds at 0 and 0.8 seconds it runs at 1.9, after the
// second thing has landed.
void HiddenGameManager::Count() {
  ++CurrentCount;
  PlaySound(AudioManager, 1);
  HideHintGameObject();
  CancelCalls(&HiddenGameManager::CheckAllHiddenGameObjectCollected);  // only the last find ends the hunt
  CallLater(&HiddenGameManager::CheckAllHiddenGameObjectCollected, foundAfter);
}

// What flies keeps its colours and covers nothing that can be found meanwhile.
void HiddenGameManager::SetTouchable(Object& thing, bool is) {
  if (auto* button = thing.Get<engine::Button>()) {
    button->SetClickable(is);
    button->SetOwnLook(is);
  }
  if (auto* picture = thing.Get<engine::Picture>()) picture->SetTouch(is);
}

// To the middle of the picture, a little larger, and from there into the strip.
void HiddenGameManager::Fly(const Shared<QM_Common::HiddenGameObjects>& found) {
  Object& object = *found->HiddenGameObject;
  // Must be noted before the thing is moved last and scaled, as the reset needs the old index and
  // scale.
  homes.push_back({object, object.LocalPosition(), object.LocalScale(), object.Index()});
  SetTouchable(object, false);
  object.MoveLast();
  Tweens::Scale(object, foundScale * object.LocalScale().x, flightSeconds);
  // The callbacks hold a share of the entry, so it outlives this call. The slot's position is read
  // when the second flight starts, not at the find.
  Tweens::Move(object, shownAt, flightSeconds).With(Ease::InFlash).Then(this, [this, found] {
    Tweens::Move(*found->HiddenGameObject, found->SlotGameObject->Position(), flightSeconds)
        .With(Ease::InFlash)
        .Then(this, [found] { ShowFound(*found); });
  });
}
void HiddenGameManager::ShowFound(const QM_Common::HiddenGameObjects& found) {
  found.HiddenGameObject->Activate(false);
  found.SlotGameObject->Activate(true);
}

// After the last batch CurrentSplit equals the number of batches. ShowBatch then does nothing, and
// OnHiddenObjectSplitCollected ignores further calls.
void HiddenGameManager::OnCurrentSplitCompleted() {
  ShowBatch(CurrentSplit, false);
  ++CurrentSplit;
  ShowBatch(CurrentSplit, true);
}
// The things of a batch can be found, and the strip shows what they look like.
void HiddenGameManager::ShowBatch(int index, bool open) {
  if (!HiddenGameSplits.IsIndex(index)) return;
  for (const int i : HiddenGameSplits[index].HiddenGameObjectIndex) {
    const QM_Common::HiddenGameObjects& object = HiddenGameObjects[i];
    SetShown(object.AlphaSlotObject, open);
    // Closing a batch leaves the buttons alone: Fly has switched off those of its found things, or
    // ShowFound has hidden the things on loading.
    if (auto* button = object.HiddenGameObject->Get<engine::Button>(); open && button) button->SetClickable(true);
  }
}

void HiddenGameManager::CheckAllHiddenGameObjectCollected() {
  // The count is tested first, so an early check does not set isAllFound. Once it is set,
  // reopening the hunt neither saves the marker nor shows the panel again.
  if (CurrentCount < MaxCount || std::exchange(isAllFound, true)) return;
  BaseLevelManager->AddCustomStringToSaveData(HiddenGameCompletedSaveString);
  SetShown(CollectObjectPanel, true);
  SetShown({HiddenObjectPanel, ClickCountPanel}, false);
  for (const Ref<engine::Button>& button : {SkipButton, BackButton, HintButton}) SetShown(button, false);
  HideHintGameObject();
}
// Fills the count without a find, so nothing flies; IsSkipped is remembered for the reward.
void HiddenGameManager::HiddenGameSkip() {
  IsSkipped = true;
  CurrentCount = MaxCount;
  CheckAllHiddenGameObjectCollected();
}
void HiddenGameManager::ShowAllObjectMoveAnimation() {
  PlaySound(AudioManager, 0);
  CollectObjectPanel->Activate(false);
  CallLater(&HiddenGameManager::OnHiddenGameCompleted, 2);
}
void HiddenGameManager::ShowDirectCollect() {
  PlaySound(AudioManager, 0);
  CollectObjectPanel->Activate(false);
  OnHiddenGameCompleted();
}
// Listeners of OnCompleted run while the hunt is still shown; OnClosed follows from
// HiddenGameClose, and the reward comes last.
void HiddenGameManager::OnHiddenGameCompleted() {
  OnCompleted.Raise();
  HiddenGameClose();
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::HIDDEN_GAME_COMPLETE_REWARD_VALUE);
}

void HiddenGameManager::HiddenGameReset() {
  HideHintGameObject();
  // A check or change of batch still pending from the old round would otherwise strike the new
  // one.
  CancelCalls();
  CurrentCount = CurrentSplit = 0;
  isAllFound = false;
  // The last one first: each index counts what lay there when the thing was found.
  for (; !homes.empty(); homes.pop_back()) {
    const Home& home = homes.back();
    if (!home.object) continue;
    // A flight still under way would carry the thing off again after it was put back.
    Tweens::KillAll(*home.object);
    home.object->SetLocalPosition(home.place);
    home.object->SetLocalScale(home.scale);
    home.object->MoveTo(home.index);
  }
  for (const QM_Common::HiddenGameObjects& thing : HiddenGameObjects) {
    Object& object = *thing.HiddenGameObject;
    object.Activate(true);
    SetTouchable(object, true);
    // With splits all buttons go off here, and the ShowBatch call at the end, which must follow
    // this loop, opens those of the first batch.
    if (auto* button = object.Get<engine::Button>()) button->SetClickable(!HasSplits);
    thing.SlotGameObject->Activate(false);
    if (thing.AlphaSlotObject) thing.AlphaSlotObject->Activate(!HasSplits);
  }
  for (QM_Common::HiddenGameSplits& batch : HiddenGameSplits) batch.collectCount = 0;
  if (HasSplits) ShowBatch(0, true);
}

// A loaded find is hidden where it lies and gets no entry in homes: it never moved, so the reset
// need only show it again.
void HiddenGameManager::LoadOnObjectCollected(int index) {
  if (!HiddenGameObjects.IsIndex(index)) return;
  ShowFound(HiddenGameObjects[index]);
  CountLoaded();
}
void HiddenGameManager::LoadOnSplitObjectCollected(int index, int splitIndex) {
  if (!HiddenGameSplits.IsIndex(splitIndex)) return;
  QM_Common::HiddenGameSplits& batch = HiddenGameSplits[splitIndex];
  if (!batch.HiddenGameObjectIndex.IsIndex(index)) return;
  ++batch.collectCount;
  ShowFound(HiddenGameObjects[batch.HiddenGameObjectIndex[index]]);
  if (batch.collectCount == batch.HiddenGameObjectIndex.Count()) {
    ShowBatch(splitIndex, false);
    // Counts full batches, so it names the open one as long as they are filled in their order.
    ++CurrentSplit;
    ShowBatch(CurrentSplit, true);
  }
  CountLoaded();
}
// The player may have left before the last find was told to the story.
void HiddenGameManager::CountLoaded() {
  if (++CurrentCount < MaxCount) return;
  // The level is looked up here too, so that loading does not depend on OnFirstFrame having run.
  FindLevel(BaseLevelManager);
  BaseLevelManager->AddCustomStringToSaveData(HiddenGameCompletedSaveString);
}

void HiddenGameManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeOpened(*this, "HiddenGameOpen");
  facts.MustBeBound("OnCompleted", OnCompleted, "the story does not go on");
  // With splits the members of the batches are added up: three batches of 4 ask for a MaxCount of
  // 12.
  int things = HasSplits ? 0 : HiddenGameObjects.Count();
  if (HasSplits)
    for (const QM_Common::HiddenGameSplits& batch : HiddenGameSplits) things += batch.HiddenGameObjectIndex.Count();
  facts.MustCount("MaxCount", MaxCount, things);
}

}  // namespace QM_Common
