/*
 * Declares components that a scene sets up through FIELDS and that act on their own once the
 * engine calls their handlers. The two effect classes turn an InteractionType into a tween, one on
 * a click and the other on the first frame. The caption classes follow press and release, and the
 * page classes pass a page's opening or closing on to scene events. References to the level are
 * optional because the handlers look it up themselves.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// The effect classes each act on a part of this list: ObjectClickEffects does nothing for DoScale,
// and ObjectVisualEffects does nothing for DoShakePosition and DoFadeInFadeOut.
ENUM(InteractionType, Nothing, DoShakeRotation, DoShakeScale, DoShakePosition, DoFadeInFadeOut, DoScale, DoPunchScale)

// A thing that answers a click by shaking, blinking or jumping, and does no more than that.
class ObjectClickEffects : public engine::Component {
 public:
  // Has to be set in the scene: it is used on the first frame without a check, and its owner is
  // the object that gets animated.
  Ref<engine::Button> objectTriggerButton;
  InteractionType objectInteractionType = InteractionType::Nothing;
  // Off by default, so an object stays still until the scene or other code turns this on.
  bool canAnimate = false;
  float animationDuration = 0;
  // Means the strength of a shake or punch here; in ObjectVisualEffects it is also the target size
  // of DoScale.
  engine::Vector3 endVectorValue;
  // Targets in the order they are reached: the first fade goes to fadeInValue, the second to
  // fadeOutValue. The defaults therefore dim the object and bring it back.
  float fadeInValue = 0.5f, fadeOutValue = 1;
  Ref<QM_Common::AudioManager> AudioManager;

  void AddInteractionEffect();
  void Animate(InteractionType interactionType);

  void OnFirstFrame() override;

  FIELDS(objectTriggerButton, objectInteractionType, canAnimate, animationDuration, endVectorValue, fadeInValue,
         fadeOutValue, AudioManager)
  OPTIONAL(AudioManager)
  OPERATIONS(Animate)

 private:
  // True from the start of a tween until its Then callback. Kept out of FIELDS because it
  // describes only the running effect.
  bool isAnimating = false;
};

// The same by itself, again and again: something that wants to be noticed.
class ObjectVisualEffects : public engine::Component {
 public:
  InteractionType objectInteractionType = InteractionType::Nothing;
  float animationDuration = 0;
  // The start value is where the second leg of DoScale ends; the first leg sets out from whatever
  // size the object has.
  engine::Vector3 startVectorValue, endVectorValue;
  float fadeInValue = 0.5f, fadeOutValue = 1;

  void Animate(InteractionType interactionType);

  void OnFirstFrame() override;

  FIELDS(objectInteractionType, animationDuration, startVectorValue, endVectorValue, fadeInValue, fadeOutValue)
  OPERATIONS(Animate)
};

// Shows a caption while it is pressed.
class OnClickShowText : public engine::Component {
 public:
  Ref<BaseLevelManager> levelManager;

  bool CanShowText() const { return canShowText; }
  void CanShowText(bool value) { canShowText = value; }
  const std::string& HintText() const { return hintText; }
  void HintText(std::string key) { hintText = std::move(key); }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(levelManager, canShowText, hintText)
  OPTIONAL(levelManager)
  OPERATIONS(CanShowText, HintText)

 private:
  // Read at press and again at release, so changing it takes effect without any further call.
  bool canShowText = false;
  std::string hintText;
};

// The same with one of several captions.
class OnClickShowMultipleTexts : public engine::Component {
 public:
  // The member bears the name of its type and hides it inside the class, hence the qualified
  // QM_Common:: in the declaration.
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  // May be empty: a press then shows nothing.
  List<std::string> AlphaTexts;

  bool CanShowText() const { return canShowText; }
  void CanShowText(bool value) { canShowText = value; }

  void OnPressed(const engine::PointerEvent& event) override;
  void OnReleased(const engine::PointerEvent& event) override;

  FIELDS(BaseLevelManager, canShowText, AlphaTexts)
  OPTIONAL(BaseLevelManager)
  OPERATIONS(CanShowText)

 private:
  bool canShowText = false;
};

// Counts frames, for developers.
class DisplayFPS : public engine::Component {
 public:
  Ref<engine::Text> FPSText;
  void OnFirstFrame() override;
  void OnFrame() override;
  FIELDS(FPSText)

 private:
  static constexpr float fpsMeasurePeriod = 0.5f;
  // Frames since the last reading; set back to zero each time a period closes.
  int m_FpsAccumulator = 0;
  // The time on the engine::Time::Real clock after which the next reading is taken.
  double m_FpsNextPeriod = 0;
  int m_CurrentFps = 0;
};

// Lets a scene act when the settings page opens or closes over the level.
class EventOnSettingsPage : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  // Raised by the two methods below, which hold no state: a call raises its event again even if
  // the page was already reported.
  SceneEvent OpenedSettingsPage, ClosedSettingsPage;

  void SettingsPageOpened() { OpenedSettingsPage.Raise(); }
  void SettingsPageClosed() { ClosedSettingsPage.Raise(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(BaseLevelManager, OpenedSettingsPage, ClosedSettingsPage)
  OPTIONAL(BaseLevelManager)
};

// The same for the store.
class EventOnStorePage : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  // Separate events from those of the settings page, with a separate list in the
  // MainContainerLevelManager, so a scene can answer to one page alone.
  SceneEvent OpenedStorePage, ClosedStorePage;

  void StorePageOpened() { OpenedStorePage.Raise(); }
  void StorePageClosed() { ClosedStorePage.Raise(); }

  void OnCreated() override;
  void OnEnabled() override;
  void OnDisabled() override;

  FIELDS(BaseLevelManager, OpenedStorePage, ClosedStorePage)
  OPTIONAL(BaseLevelManager)
};

}  // namespace QM_Common
