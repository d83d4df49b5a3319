/*
 * Plays the flight of won icons and tells the waiting callbacks when it is over. The public calls
 * write their texts and meet in Begin, which resets the last run and goes to Fly, at once or after
 * a second with the panel. Each icon reports two finished tweens to Count, and the last report
 * leads to Finish, which hides the object and calls everyone in arrived. Hiding it from outside
 * during a run takes the way through OnDisabled instead.
 */
#include "pages/CollectEffect.h"

#include <utility>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "state/BaseAudioManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::CollectEffect)

namespace ZARN_QOX {

using engine::Ease;
using engine::ToText;
using QM_Common::Write;

void CollectEffect::OnCreated() {
  startPosition.Clear();
  for (const Ref<Object>& icon : Icons) startPosition.Add(icon->Position());
}

void CollectEffect::StartFrom(engine::Vector3 place) {
  // Comes before the move, so that the positions recorded afterwards are those at rest and not
  // some in mid-flight.
  PutBack();
  Owner().SetPosition(place);
  CollectEffect::OnCreated();
}

void CollectEffect::Check(engine::Report& report) const {
  if (Icons.IsEmpty()) report.Problem("Icons", "are none, so nothing flies");
  if (!targetPosition) report.Problem("targetPosition", "is empty: the icons fly nowhere");
}

void CollectEffect::ScaleAndMove(Arrived callback) { Begin(std::move(callback), Clock::Game, false); }

void CollectEffect::ScaleAndMove(Arrived callback, int amount) {
  WriteAmount(amount);
  Begin(std::move(callback), Clock::Game, true);
}

void CollectEffect::WriteAmount(int amount) {
  // For 30 without a key this is "+30"; with a key the number is joined to the translated word.
  Write(CollectText, LocalizationKey.empty()
                         ? "+" + ToText(amount)
                         : LocalizationManager::Joined(ToText(amount), LocalizationManager::Localize(LocalizationKey)));
}
void CollectEffect::ShowAmounts(int amount, int newAmount) {
  Write(CollectText, LocalizationManager::Localize(LocalizationKey));
  Write(OldCollectText, ToText(amount));
  if (newAmount != -1) Write(NewCollectText, ToText(newAmount));
}
void CollectEffect::ScaleAndMove(Arrived callback, int amount, int newAmount) {
  ShowAmounts(amount, newAmount);
  Begin(std::move(callback), Clock::Game, true);
}

void CollectEffect::ScaleAndMoveNew(Arrived callback) { Begin(std::move(callback), Clock::Real, false); }

void CollectEffect::ScaleAndMoveNew(Arrived callback, int amount) {
  WriteAmount(amount);
  Begin(std::move(callback), Clock::Real, true);
}

void CollectEffect::Begin(Arrived callback, Clock clock, bool withPanel) {
  // Added before the test for a hidden page, so that Finish reaches this callback too.
  if (callback) arrived.Add(this, std::move(callback));
  StopRoutines();
  CancelCalls(&CollectEffect::PlayCollectEffectSound);
  Owner().Activate(true);
  if (!Owner().IsActive()) return Finish();  // on a hidden page nobody sees it
  // Ends the tweens of an earlier run and sets the count to 0; otherwise old reports would end the
  // new flight too soon.
  PutBack();
  IsProcessing = true;
  if (!withPanel) return Fly(clock);
  if (CollectFrame) CollectFrame->Activate(true);
  PlayShowCollectPanelEffectSound();
  Start(ShowPanelAndFly(clock));
}

engine::Routine CollectEffect::ShowPanelAndFly(Clock clock) {
  // Game seconds don't pass while game time stands still, so that case waits in real time.
  co_await (clock == Clock::Real ? engine::RealSeconds(1) : engine::Seconds(1));
  Fly(clock);
}

void CollectEffect::Fly(Clock clock) {
  if (clock == Clock::Game) {
    if (CollectFrame) CollectFrame->Activate(false);
    // Half a second is when the first icon sets off.
    CallLater(&CollectEffect::PlayCollectEffectSound, 0.5f);
  }
  // Without icons no tween would ever call Count, and the callbacks would wait forever.
  if (Icons.IsEmpty()) return Finish();
  const auto start = [clock](engine::Tween tween, Ease ease, float delay) {
    tween.With(ease).After(delay);
    if (clock == Clock::Real) tween.InRealTime();
    return tween;
  };
  float delay = 0;
  for (const Ref<Object>& icon : Icons) {
    // Without a target the icon moves to where it is, so that its report still comes.
    const engine::Vector3 target = targetPosition ? targetPosition->Position() : icon->Position();
    icon->SetLocalScale(0);
    start(engine::Tweens::Scale(*icon, 0.15f, 0.3f), Ease::OutBack, delay);
    start(engine::Tweens::Move(*icon, target, 1), Ease::InBack, delay + 0.5f).Then(this, &CollectEffect::Count);
    start(engine::Tweens::TurnWorld(*icon, {}, 0.5f), Ease::InFlash, delay + 0.5f);
    start(engine::Tweens::Scale(*icon, 0, 0.3f), Ease::OutBack, delay + 1.8f).Then(this, &CollectEffect::Count);
    // Each icon starts 0.1 seconds after the one before. The first moves from 0.5 to 1.5 and
    // shrinks from 1.8 to 2.1; the tenth is gone at 3.0.
    delay += 0.1f;
  }
}

void CollectEffect::Count() {
  // The move and the shrinking count, the growing and the turn don't: three icons end at the sixth
  // report.
  if (++animationsCompleted == 2 * Icons.Count()) Finish();
}

void CollectEffect::Finish() {
  // Cleared before the object is switched off, or OnDisabled would take this for an interrupted
  // run and ask for TellAll as well.
  IsProcessing = false;
  Owner().Activate(false);
  TellAll();
}

void CollectEffect::OnDisabled() {
  CancelCalls(&CollectEffect::PlayCollectEffectSound);
  PutBack();
  // Whoever hid it may be closing its scene: then nobody is told.
  if (!std::exchange(IsProcessing, false)) return;
  if (CollectFrame) CollectFrame->Activate(false);  // or it lies there when the page is opened again
  CallLater(&CollectEffect::TellAll, 0);
}

void CollectEffect::PutBack() {
  animationsCompleted = 0;
  // Goes by startPosition, so Icons must not get shorter after the positions were recorded.
  for (int i = 0; i < startPosition.Count(); ++i) {
    engine::Tweens::KillAll(*Icons[i]);
    Icons[i]->SetPosition(startPosition[i]);
    Icons[i]->SetLocalScale(0);
  }
}

// The list is emptied before the calls, so a callback that starts a new flight adds itself to a
// fresh list and waits for that flight's end.
void CollectEffect::TellAll() { std::exchange(arrived, {}).Raise(); }

void CollectEffect::PlayShowCollectPanelEffectSound() {
  if (BaseAudioManager::Instance) BaseAudioManager::Instance->PlayShowCollectPanelSound();
}
void CollectEffect::PlayCollectEffectSound() {
  if (BaseAudioManager::Instance) BaseAudioManager::Instance->PlayCollectSound();
}

}  // namespace ZARN_QOX
