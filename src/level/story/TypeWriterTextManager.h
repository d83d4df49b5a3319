/*
 * Declares a component that types out TextValue, or the translation of LocalizationKey when that
 * is set, and raises OnCompleted at the end; AudioManager may be left out.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Types a text letter by letter.
class TypeWriterTextManager : public engine::Component {
 public:
  std::string LocalizationKey, TextValue;
  Ref<engine::Text> Text;
  SceneEvent OnCompleted;
  Ref<QM_Common::AudioManager> AudioManager;

  engine::Routine StartShowingText();

  void OnEnabled() override;

  FIELDS(LocalizationKey, TextValue, Text, OnCompleted, AudioManager)
  OPTIONAL(AudioManager)
  OPERATIONS(StartShowingText)
};

}  // namespace QM_Common
