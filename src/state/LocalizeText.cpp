#include "state/LocalizeText.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::LocalizeText)

namespace ZARN_QOX {

void LocalizeText::LocalizationKey(std::string key) {
  localizationKey = std::move(key);
  SetLocalizationText();
}

void LocalizeText::SetTextComponent() { TextUI = Owner().Get<engine::Text>(); }

void LocalizeText::SetLocalizationText() {
  if (!TextUI) SetTextComponent();
  if (!localizationKey.empty() && TextUI) TextUI->Write(LocalizationManager::Localize(localizationKey));
}

// What is switched on late in a frame is drawn before its first frame comes.
void LocalizeText::OnCreated() { SetLocalizationText(); }

// Hears every change of language from here on, also while it is hidden.
void LocalizeText::OnFirstFrame() {
  SetLocalizationText();
  LocalizationManager::OnLocalizationChanged.Add(this, &LocalizeText::SetLocalizationText);
}

void LocalizeText::OnDestroyed() { LocalizationManager::OnLocalizationChanged.Remove(this); }

}  // namespace ZARN_QOX
