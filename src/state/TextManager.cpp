/*
 * Keeps a text in the font that suits the player's language. While the component is enabled,
 * DataManager's OnUIUpdate calls ChangeFont, and the first frame calls it once without waiting for
 * an update. OnDisabled removes the same pair that OnEnabled added.
 */
#include "state/TextManager.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "state/BaseQMCommonClass.h"
#include "state/BaseTextManager.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"

COMPONENT(ZARN_QOX::TextManager)

namespace ZARN_QOX {

void TextManager::OnCreated() { SetTextComponent(); }
void TextManager::SetTextComponent() {
  if (!TextUI) TextUI = Owner().Get<engine::Text>();
}

void TextManager::OnEnabled() {
  if (DataManager::Instance) DataManager::Instance->OnUIUpdate.Add(this, &TextManager::ChangeFont);
}
void TextManager::OnFirstFrame() { ChangeFont(); }
void TextManager::OnDisabled() {
  if (DataManager::Instance) DataManager::Instance->OnUIUpdate.Remove(this, &TextManager::ChangeFont);
}

void TextManager::SetTextValue(std::string value) {
  // Looked up again here so that a value can be written before OnCreated has run.
  SetTextComponent();
  if (TextUI) TextUI->Write(std::move(value));
}

void TextManager::ChangeFont() {
  const auto& fonts = BaseTextManager::Instance;
  if (!fonts) return;
  NewFont = fonts->NewFont;
  CommonFont = fonts->CommonFont;
  if (!DataManager::Instance) return;
  const bool isThai = DataManager::Instance->gameData.currentLang == LocalizationManager::THAI;
  // THAI takes CommonFont and other languages take NewFont; an empty name leaves the present font.
  const std::string& chosen = isThai ? CommonFont : NewFont;
  if (TextUI && !chosen.empty()) TextUI->SetFont(chosen);
}

void TextManager::LoadTextUIFont() {
  CommonFont = QM_Common::BaseQMCommonClass::TextFontPath;
  NewFont = QM_Common::BaseQMCommonClass::NewTextFontPath;
  ChangeFont();
}

}  // namespace ZARN_QOX
