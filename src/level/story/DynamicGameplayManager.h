/*
 * Declares a question that scene calls open, that raises one of two events when answered, and that
 * then hides itself.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// A question with two answers.
class DynamicGameplayManager : public engine::Component {
 public:
  Ref<Object> DynamicGameplayPopUp;
  Ref<engine::Button> OptionAButton, OptionBButton;
  Ref<QM_Common::AudioManager> AudioManager;
  SceneEvent OnOptionA, OnOptionB;

  void ShowDynamicGameplayPopUp();
  void HideDynamicGameplayPopUp();

  void OnCreated() override;
  void OnFirstFrame() override;

  FIELDS(DynamicGameplayPopUp, OptionAButton, OptionBButton, AudioManager, OnOptionA, OnOptionB)
  OPTIONAL(AudioManager)
  OPERATIONS(ShowDynamicGameplayPopUp, HideDynamicGameplayPopUp)

 private:
  // The part common to both answers, run before their event: the sound, the lock on both buttons
  // and the delayed hiding.
  void OnOptionSelected();
};

}  // namespace QM_Common
