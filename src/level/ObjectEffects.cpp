/*
 * Runs small scene helpers: click and idle animations, captions held under a press, a frame
 * counter, and hooks for the settings and store pages. A click reaches
 * ObjectClickEffects::Animate, which starts one tween and ignores further clicks until it ends,
 * while ObjectVisualEffects starts its tween on the first frame. The caption classes look up the
 * level on press and use the same reference on release. The page hooks look it up on creation,
 * then join a list in its MainContainerLevelManager when enabled and leave it when disabled.
 */
#include "level/ObjectEffects.h"

#include "engine/Button.h"
#include "engine/Chance.h"
#include "engine/Class.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/MainContainerLevelManager.h"

COMPONENT(QM_Common::ObjectClickEffects)
COMPONENT(QM_Common::ObjectVisualEffects)
COMPONENT(QM_Common::OnClickShowText)
COMPONENT(QM_Common::OnClickShowMultipleTexts)
COMPONENT(QM_Common::DisplayFPS)
COMPONENT(QM_Common::EventOnSettingsPage)
COMPONENT(QM_Common::EventOnStorePage)

namespace QM_Common {

// Movements

void ObjectClickEffects::OnFirstFrame() {
  AddInteractionEffect();
  if (objectInteractionType == InteractionType::DoFadeInFadeOut) objectTriggerButton->SetOwnLook(false);
}

void ObjectClickEffects::AddInteractionEffect() {
  // The type is read at the click and not at registration, so changing objectInteractionType later
  // changes what the next click does.
  objectTriggerButton->click.Add(this, [this] { Animate(objectInteractionType); });
}

void ObjectClickEffects::Animate(InteractionType interactionType) {
  // Without isAnimating, quick clicks would start a second effect on an object that is still
  // displaced by the first.
  if (!canAnimate || isAnimating) return;
  Object& object = objectTriggerButton->Owner();
  engine::Tween effect;
  switch (interactionType) {
    case InteractionType::DoShakeRotation:
      effect = engine::Tweens::ShakeTurn(object, animationDuration, endVectorValue);
      break;
    case InteractionType::DoShakeScale:
      effect = engine::Tweens::ShakeScale(object, animationDuration, endVectorValue);
      break;
    case InteractionType::DoShakePosition:
      effect = engine::Tweens::ShakePlace(object, animationDuration, endVectorValue);
      break;
    // Both fades share the duration: with animationDuration 1 and the default values, the object
    // goes to 0.5 in half the time and to 1 in the other half.
    case InteractionType::DoFadeInFadeOut:
      effect = engine::Sequence(*this)
                   .Append(engine::Tweens::Fade(object, fadeInValue, animationDuration / 2))
                   .Append(engine::Tweens::Fade(object, fadeOutValue, animationDuration / 2))
                   .Handle();
      break;
    case InteractionType::DoPunchScale:
      effect = engine::Tweens::PunchScale(object, endVectorValue, animationDuration);
      break;
    // Returning here skips the sound and leaves isAnimating false. With break, a type without a
    // tween would still mark the object as busy.
    case InteractionType::Nothing:
    case InteractionType::DoScale:
      return;
  }
  PlaySound(AudioManager, 0);
  // Set before the callback is attached, so that a callback run at once would not have its false
  // overwritten.
  isAnimating = true;
  effect.Then(this, [this] { isAnimating = false; });
}

void ObjectVisualEffects::OnFirstFrame() { Animate(objectInteractionType); }

void ObjectVisualEffects::Animate(InteractionType interactionType) {
  switch (interactionType) {
    case InteractionType::DoShakeRotation:
      engine::Tweens::ShakeTurn(Owner(), animationDuration, endVectorValue).Repeat(-1);
      return;
    case InteractionType::DoShakeScale:
      engine::Tweens::ShakeScale(Owner(), animationDuration, endVectorValue).Repeat(-1);
      return;
    // Each leg takes the whole animationDuration, so a duration of 2 makes a cycle of 4: out to
    // endVectorValue, then back to startVectorValue.
    case InteractionType::DoScale:
      engine::Sequence(*this)
          .Append(engine::Tweens::Scale(Owner(), endVectorValue, animationDuration))
          .Append(engine::Tweens::Scale(Owner(), startVectorValue, animationDuration))
          .Repeat(-1);
      return;
    // Has no Repeat, unlike the cases above: the punch plays once for each call.
    case InteractionType::DoPunchScale:
      engine::Tweens::PunchScale(Owner(), endVectorValue, animationDuration);
      return;
    default:
      return;
  }
}

// Captions

void OnClickShowText::OnPressed(const engine::PointerEvent& /*event*/) {
  // Looked up even when no caption is shown; both this handler and OnReleased go through
  // levelManager without a check of their own.
  FindLevel(levelManager);
  if (canShowText) levelManager->ShowAlphaTextHeld(hintText);
}
void OnClickShowText::OnReleased(const engine::PointerEvent& /*event*/) {
  // Reads the flag afresh, so canShowText has to stay set from press to release for the caption to
  // be hidden.
  if (canShowText) levelManager->HideAlphaText();
}

void OnClickShowMultipleTexts::OnPressed(const engine::PointerEvent& /*event*/) {
  FindLevel(BaseLevelManager);
  // The empty check comes first because OneOf needs an entry to pick from. A new pick is made at
  // each press.
  if (canShowText && !AlphaTexts.IsEmpty()) BaseLevelManager->ShowAlphaTextHeld(engine::Chance::OneOf(AlphaTexts));
}
void OnClickShowMultipleTexts::OnReleased(const engine::PointerEvent& /*event*/) {
  if (canShowText) BaseLevelManager->HideAlphaText();
}

// Frames a second, counted over half a second

void DisplayFPS::OnFirstFrame() { m_FpsNextPeriod = engine::Time::Real() + fpsMeasurePeriod; }

void DisplayFPS::OnFrame() {
  ++m_FpsAccumulator;
  // The deadline itself still belongs to the running period; only a frame past it closes the
  // count.
  if (engine::Time::Real() <= m_FpsNextPeriod) return;
  // Dividing by the period gives frames a second: 30 frames in 0.5 seconds show as 60.
  m_CurrentFps = static_cast<int>(m_FpsAccumulator / fpsMeasurePeriod);
  m_FpsAccumulator = 0;
  // Steps on from the old deadline and not from the present time, so frames that arrive a little
  // late don't shift the schedule.
  m_FpsNextPeriod += fpsMeasurePeriod;
  FPSText->Write(std::to_string(m_CurrentFps) + " FPS");
}

// Pages over the level tell the hooks that are enabled.

void EventOnSettingsPage::OnCreated() { FindLevel(BaseLevelManager); }
void EventOnSettingsPage::OnEnabled() {
  // Relies on OnCreated having found the level. A level without a MainContainerLevelManager is
  // allowed, and the hook then joins no list.
  if (const auto& controls = BaseLevelManager->MainContainerLevelManager)
    controls->EventOnSettingsPages.emplace_back(this);
}
void EventOnSettingsPage::OnDisabled() {
  // The level is tested here as well, since it may be gone when the scene is torn down. Erasing a
  // hook that was never listed does nothing, and leaving the list keeps a raw or stale entry from
  // being told later.
  if (BaseLevelManager && BaseLevelManager->MainContainerLevelManager)
    std::erase(BaseLevelManager->MainContainerLevelManager->EventOnSettingsPages, this);
}

void EventOnStorePage::OnCreated() { FindLevel(BaseLevelManager); }
void EventOnStorePage::OnEnabled() {
  if (const auto& controls = BaseLevelManager->MainContainerLevelManager)
    controls->EventOnStorePages.emplace_back(this);
}
void EventOnStorePage::OnDisabled() {
  if (BaseLevelManager && BaseLevelManager->MainContainerLevelManager)
    std::erase(BaseLevelManager->MainContainerLevelManager->EventOnStorePages, this);
}

}  // namespace QM_Common
