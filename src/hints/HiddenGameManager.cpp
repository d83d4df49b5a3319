/*
 * Runs a hidden-object hunt from its opening to its reward, and makes the player wait after too
 * many clicks beside the things. A find flies to the middle and then into its slot, while
 * CurrentCount goes up and a delayed check compares it with MaxCount. With HasSplits the things
 * are opened batch by batch, and CurrentSplit names the open batch. The loading methods restore
 * earlier finds without a flight and feed the same counters. The click blocker keeps its own count
 * of misses.
 */
#include "hints/HiddenGameManager.h"

#include <cmath>

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Sparkle.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "hints/BaseHiddenGameHintManager.h"
#include "hints/Hosts.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMScrollRect.h"
#include "level/SceneFacts.h"
#include "level/SceneParts.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::HiddenGameManager)
COMPONENT(QM_Common::HiddenGameClickBlocker)

namespace QM_Common {

using engine::Ease;
namespace Tweens = engine::Tweens;

namespace {
constexpr float flightSeconds = 0.5f;
// Two flights of 0.5 s make 1.0 s; the extra 0.1 s lets the second one end before a delayed call
// looks at the result.
constexpr float foundAfter = 1.1f;  // when both flights have ended
constexpr float foundScale = 1.5f;
constexpr engine::Vector3 shownAt{0, 1, 0};

constexpr int missesAllowed = 5;
constexpr float panAfter = 50;  // screen units: the finger has moved the picture
}  // namespace

void HiddenGameManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  Bind(this, BackButton, &HiddenGameManager::OnClickBackButton);
  Bind(this, SkipButton, &HiddenGameManager::OnClickSkipButton);
}
void HiddenGameManager::OnEnabled() {
  if (!HasBGPinchZoom || !HiddenGameScrollRect) return;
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

// Opening and closing

void HiddenGameManager::HiddenGameOpen() {
  OnOpened.Raise();
  SetShown({HiddenGame, HiddenGameCamera, HiddenGameCanvas, HiddenGameClickBlock}, true);
  BaseLevelManager->ChangeBGAudioVolume(true);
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

// Finding

void HiddenGameManager::OnHiddenObjectCollected(int index) {
  if (!HiddenGameObjects.IsIndex(index)) return;
  Fly(HiddenGameObjects.Share(index));
  Count();
}
// Here index is a place inside the open batch, not in HiddenGameObjects: with a batch of {4, 7,
// 9}, index 1 means thing 7. After the last batch CurrentSplit is no valid index, and the call
// does nothing.
void HiddenGameManager::OnHiddenObjectSplitCollected(int index) {
  if (!HiddenGameSplits.IsIndex(CurrentSplit)) return;
  QM_Common::HiddenGameSplits& batch = HiddenGameSplits[CurrentSplit];
  if (!batch.HiddenGameObjectIndex.IsIndex(index)) return;
  ++batch.collectCount;
  Fly(HiddenGameObjects.Share(batch.HiddenGameObjectIndex[index]));
  // The count is compared for equality, so it relies on each thing being reported once; Fly
  // switches the thing's button off at the first report.
  if (batch.collectCount == batch.HiddenGameObjectIndex.Count())
    CallLater(&HiddenGameManager::OnCurrentSplitCompleted, foundAfter);
  Count();
}
void HiddenGameManager::Count() {
  ++CurrentCount;
  PlaySound(AudioManager, 1);
  HideHintGameObject();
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
  // The home is noted before anything changes: MoveLast alters the index and the tweens alter
  // place and scale, so HiddenGameReset would restore wrong values from a later note.
  homes.push_back({object, object.LocalPosition(), object.LocalScale(), object.Index()});
  SetTouchable(object, false);
  object.MoveLast();
  Tweens::Scale(object, foundScale * object.LocalScale().x, flightSeconds);
  // Both callbacks hold their own share of the record, so it stays alive until the second flight
  // has ended.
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
    // Closing leaves the buttons alone: the things of a finished batch were switched off by Fly or
    // hidden by ShowFound.
    if (auto* button = object.HiddenGameObject->Get<engine::Button>(); open && button) button->SetClickable(true);
  }
}

// The end

void HiddenGameManager::CheckAllHiddenGameObjectCollected() {
  // The order of the tests matters: isAllFound is set only when the count is full. Delayed checks,
  // a reopening and a skip can get here, yet the end is saved and shown once until HiddenGameReset
  // clears the flag.
  if (CurrentCount < MaxCount || std::exchange(isAllFound, true)) return;
  BaseLevelManager->AddCustomStringToSaveData(HiddenGameCompletedSaveString);
  SetShown(CollectObjectPanel, true);
  SetShown({HiddenObjectPanel, ClickCountPanel}, false);
  for (const Ref<engine::Button>& button : {SkipButton, BackButton, HintButton}) SetShown(button, false);
  HideHintGameObject();
}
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
void HiddenGameManager::OnHiddenGameCompleted() {
  OnCompleted.Raise();
  HiddenGameClose();
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::HIDDEN_GAME_COMPLETE_REWARD_VALUE);
}

void HiddenGameManager::HiddenGameReset() {
  HideHintGameObject();
  // Calls still waiting from the old round would act on the new one: a late
  // OnCurrentSplitCompleted would move CurrentSplit from 0 to 1.
  CancelCalls();
  CurrentCount = CurrentSplit = 0;
  isAllFound = false;
  // The last one first: each index counts what lay there when the thing was found.
  for (; !homes.empty(); homes.pop_back()) {
    const Home& home = homes.back();
    if (!home.object) continue;
    Tweens::KillAll(*home.object);
    home.object->SetLocalPosition(home.place);
    home.object->SetLocalScale(home.scale);
    // With A, B, C in a row, finding A and then B notes index 0 twice and leaves C, A, B. Undoing
    // B gives B, C, A, and undoing A gives A, B, C. The other way round would end with B, A, C.
    home.object->MoveTo(home.index);
  }
  for (const QM_Common::HiddenGameObjects& thing : HiddenGameObjects) {
    Object& object = *thing.HiddenGameObject;
    object.Activate(true);
    SetTouchable(object, true);
    // SetTouchable has just made the button clickable; with batches that is taken back here, and
    // ShowBatch opens the first batch below.
    if (auto* button = object.Get<engine::Button>()) button->SetClickable(!HasSplits);
    thing.SlotGameObject->Activate(false);
    if (thing.AlphaSlotObject) thing.AlphaSlotObject->Activate(!HasSplits);
  }
  for (QM_Common::HiddenGameSplits& batch : HiddenGameSplits) batch.collectCount = 0;
  if (HasSplits) ShowBatch(0, true);
}

// What was found before

void HiddenGameManager::LoadOnObjectCollected(int index) {
  // The end is not checked here. HiddenGameOpen does that, so a hunt restored with a full count
  // ends when it is opened.
  if (!HiddenGameObjects.IsIndex(index)) return;
  ShowFound(HiddenGameObjects[index]);
  ++CurrentCount;
}
void HiddenGameManager::LoadOnSplitObjectCollected(int index, int splitIndex) {
  if (!HiddenGameSplits.IsIndex(splitIndex)) return;
  QM_Common::HiddenGameSplits& batch = HiddenGameSplits[splitIndex];
  if (!batch.HiddenGameObjectIndex.IsIndex(index)) return;
  ++batch.collectCount;
  ShowFound(HiddenGameObjects[batch.HiddenGameObjectIndex[index]]);
  // CurrentSplit goes up once for each batch that becomes full, so batches have to be filled in
  // order. With batches of 3 and 4, the third restored find closes batch 0 and opens batch 1.
  if (batch.collectCount == batch.HiddenGameObjectIndex.Count()) {
    ShowBatch(splitIndex, false);
    ++CurrentSplit;
    ShowBatch(CurrentSplit, true);
  }
  ++CurrentCount;
}

// Clicks beside the things

void HiddenGameClickBlocker::OnEnabled() {
  // The hunt was left while the player had to wait: the wait begins again.
  if (isWaiting) Start(Penalty());
}
// The number of fingers is remembered at the press, because the second finger may be up again when
// the click arrives.
void HiddenGameClickBlocker::OnPressed(const engine::PointerEvent& event) {
  m_firstTouchPosition = event.at;
  isPinching = engine::Pointer::FingerCount() > 1;
}

void HiddenGameClickBlocker::OnClick(const engine::PointerEvent& event) {
  if (!CanTouch || isPinching || engine::Pointer::FingerCount() > 1) return;
  // Pressing at (100, 100) and letting go at (130, 140) is a way of exactly 50 and still counts as
  // a miss; at (131, 140) it is about 50.6 and counts as moving the picture.
  if ((event.at - m_firstTouchPosition).Length() > panAfter) return;
  ++TouchCount;
  ShowMissesLeft();
  PlaySound(AudioManager, 2);
  ShowMiss(event.at);
  if (TouchCount < missesAllowed) return;
  TouchCount = 0;
  Start(Penalty());
}

void HiddenGameClickBlocker::ShowMiss(engine::Vector2 screenPlace) {
  const engine::Camera* camera = engine::Camera::Of(Owner());
  const engine::Vector3 at = camera ? camera->ScreenToWorld(screenPlace) : engine::Vector3();
  if (ShowParticleEffect && ClickEffect) {
    ClickEffect->Owner().SetPosition(at);
    ClickEffect->Stop();
    ClickEffect->Play();
  } else if (Stars) {
    Object& star = Stars->Owner();
    // A star's sequence lasts 0.6 s and ends by hiding the star. With the next miss after 0.4 s,
    // the old one would hide the new star 0.2 s later.
    StarShowHide.Kill();
    star.SetPosition(at);
    star.Activate(true);
    Stars->SetAlpha(0);
    StarShowHide = engine::Sequence(*this)
                       .Append(Tweens::Fade(star, 1, 0.25f))
                       .Pause(0.1f)
                       .Append(Tweens::Fade(star, 0, 0.25f))
                       .Call([star = Stars] {
                         if (star) star->Owner().Activate(false);
                       })
                       .Handle();
  }
}
void HiddenGameClickBlocker::ShowMissesLeft() {
  if (CountText) CountText->Write(std::to_string(missesAllowed - TouchCount));
}

// A WaitTime of 3 counts 3, 2, 1: rounding up shows 3 for 2.98 and 1 for 0.4, and the loop ends
// before 0 is written. isWaiting stays true until CanTryAgain, which tells OnEnabled that a wait
// was broken off.
engine::Routine HiddenGameClickBlocker::Penalty() {
  isWaiting = true;
  CanTouch = false;
  TooManyClickPanel->Activate(true);
  for (float left = WaitTime; left > 0; left -= engine::Time::Delta()) {
    Text->Write(std::to_string(static_cast<int>(std::ceil(left))));
    co_await engine::NextFrame();
  }
  co_await engine::Seconds(0.1f);
  CanTryAgain();
}
void HiddenGameClickBlocker::CanTryAgain() {
  isWaiting = false;
  TouchCount = 0;
  CanTouch = true;
  ShowMissesLeft();
  TooManyClickPanel->Activate(false);
}

// Rules for scenes

void HiddenGameManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeOpened(*this, "HiddenGameOpen");
  facts.MustBeBound("OnCompleted", OnCompleted, "the story does not go on");
  // Batches of 3 and 4 ask for a MaxCount of 7. A larger one could not be reached by finding, and
  // a smaller one would end the hunt with things still hidden.
  int things = HasSplits ? 0 : HiddenGameObjects.Count();
  if (HasSplits)
    for (const QM_Common::HiddenGameSplits& batch : HiddenGameSplits) things += batch.HiddenGameObjectIndex.Count();
  facts.MustCount("MaxCount", MaxCount, things);
}

}  // namespace QM_Common
