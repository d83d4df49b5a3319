/*
 * Registers the popup page as a component and gives its general entry points empty bodies. Calls
 * to show, close or relabel a popup return at once, whatever id or text they are given, so a
 * caller sees no change from them.
 */
#include "menu/PopUpPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PopUpPage)

namespace ZARN_QOX {

void PopUpPage::ShowPopup(int) {}
void PopUpPage::CustomShowPopup(int) {}
void PopUpPage::CustomShowGoldPopUp(int) {}
void PopUpPage::OpenPopUpPage() {}
void PopUpPage::ClosePopUpPage() {}
void PopUpPage::Close() {}
void PopUpPage::UnAdditive() {}
void PopUpPage::LoadGameExit() {}
void PopUpPage::LoadLevelExit() {}
void PopUpPage::LoadRateUsPopUp() {}
void PopUpPage::UiUpdate() {}
void PopUpPage::SetPuzzleNeedSkipCountText(std::string) {}
void PopUpPage::SetPuzzleSkipText(std::string) {}
void PopUpPage::SetSolvingSkipText(std::string) {}
void PopUpPage::SetLevelUnlockKeyText(std::string) {}
void PopUpPage::SetRefillPopUpText() {}
void PopUpPage::SetLevelUiText() {}
void PopUpPage::UpdateToggleState() {}
void PopUpPage::ToggleCheckerForDontShowAgain(bool) {}
void PopUpPage::ToggleCheckerForDontShowAgain() {}
void PopUpPage::HideLoadingThrobber() {}
// The empty braces make an int of 0, so the result is 0 whatever was typed.
int PopUpPage::ReturnIntFromInput() { return {}; }

}  // namespace ZARN_QOX
