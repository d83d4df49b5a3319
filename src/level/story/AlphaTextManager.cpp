/*
 * Shows one caption at a time by setting its text key and running coroutines that move the alpha
 * of its group. IsShowingText is switched together with the caption object and decides whether a
 * request fades in, replaces the text or is ignored. Requests that change a running caption stop
 * its coroutines first, so that two of them do not set the alpha against each other.
 */
#include "level/story/AlphaTextManager.h"

#include "engine/Class.h"
#include "engine/Group.h"
#include "engine/Pointer.h"
#include "engine/Time.h"
#include "state/LocalizeText.h"

COMPONENT(QM_Common::AlphaTextManager)

namespace QM_Common {

void AlphaTextManager::ShowAlphaText(std::string Text) {
  AlphaText->LocalizationKey(std::move(Text));
  const bool wasShown = IsShowingText;
  if (wasShown) StopRoutines();
  // A replaced caption skips the fade in: with the default times it takes 1 + 1 seconds instead of
  // 1 + 1 + 1.
  Start(wasShown ? HideText() : ShowHideText());
}

void AlphaTextManager::ShowAlphaTextOnce(std::string Text) {
  if (IsShowingText) return;
  AlphaText->LocalizationKey(std::move(Text));
  Start(ShowHideText());
}

void AlphaTextManager::ShowAlphaTextHeld(std::string Text) {
  AlphaText->LocalizationKey(std::move(Text));
  if (IsShowingText)
    StopRoutines();  // it stays, as far as it has faded in
  else
    Start(FadeIn());
  if (engine::Pointer::FingerCount() > 0) Start(HideWhenLetGo());
}

// What is held may be hidden meanwhile, and hears no release then. Whoever shows a caption by a click holds nothing.
engine::Routine AlphaTextManager::HideWhenLetGo() {
  // The frame is allowed to end first, so a finger lifted within it counts as a click and leaves
  // the caption alone.
  co_await engine::EndOfFrame();
  if (engine::Pointer::FingerCount() == 0) co_return;
  while (engine::Pointer::FingerCount() > 0) co_await engine::NextFrame();
  HideAlphaText();
}

void AlphaTextManager::HideAlphaText() {
  if (!IsShowingText) return;
  StopRoutines();
  Start(HideText());
}

void AlphaTextManager::Drop() {
  StopRoutines();
  SetTextState(false);
}

void AlphaTextManager::SetTextState(bool value) {
  AlphaTextObject->Activate(value);
  IsShowingText = value;
}

engine::Routine AlphaTextManager::FadeIn() {
  SetTextState(true);
  for (float t = 0; t < Duration; t += engine::Time::Delta()) {
    TextCanvasGroup->SetAlpha(t / Duration);
    co_await engine::NextFrame();
  }
  TextCanvasGroup->SetAlpha(1);
}

engine::Routine AlphaTextManager::FadeOut() {
  for (float t = 0; t < Duration; t += engine::Time::Delta()) {
    TextCanvasGroup->SetAlpha(1 - t / Duration);
    co_await engine::NextFrame();
  }
  TextCanvasGroup->SetAlpha(0);
  SetTextState(false);
}

engine::Routine AlphaTextManager::ShowHideText() {
  co_await FadeIn();
  co_await engine::Seconds(ShowHideTime);
  co_await FadeOut();
}

engine::Routine AlphaTextManager::HideText() {
  SetTextState(true);
  // A fade may have been cut off halfway, so full opacity is set again.
  TextCanvasGroup->SetAlpha(1);
  co_await engine::Seconds(ShowHideTime);
  co_await FadeOut();
}

}  // namespace QM_Common
