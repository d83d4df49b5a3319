#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// Shows the text of a key, in every language that the player chooses.
class LocalizeText : public engine::Component {
 public:
  Ref<engine::Text> TextUI;  // on the same object when the scene names none

  const std::string& LocalizationKey() const { return localizationKey; }
  void LocalizationKey(std::string key);  // shown at once
  void SetTextComponent();
  void SetLocalizationText();

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(localizationKey, TextUI)
  OPTIONAL(TextUI)
  OPERATIONS(LocalizationKey, SetLocalizationText)

 private:
  std::string localizationKey;
};

}  // namespace ZARN_QOX
