#include "menu/LanguagePage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LanguagePage)

namespace ZARN_QOX {

void LanguagePage::HandleSlotManager(Ref<LanguageSlot>) {}
void LanguagePage::FirstContinue() {}
void LanguagePage::Continue() {}
void LanguagePage::DelayI() {}
std::string LanguagePage::GetLanguageFromInt(int) { return {}; }
void LanguagePage::ChangeLanguage(std::string) {}
void LanguagePage::updateUi() {}
void LanguagePage::closeBtnFunc() {}

}  // namespace ZARN_QOX
