// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/QMPages.h"

#include "engine/Class.h"

// Registers the four pages of a level that runs alone as engine components and gives their methods
// empty bodies. Opening a page, pressing one of its buttons or moving a slider therefore returns
// at once and leaves the page's fields as they were. The engine callbacks overridden here,
// OnFirstFrame and on the settings page also OnEnabled, do nothing either.
COMPONENT(QM_Common::QMSettingsPage)
COMPONENT(QM_Common::QMStorePage)
COMPONENT(QM_Common::QMPopUpPage)
COMPONENT(QM_Common::QMMainMenu)

namespace QM_Common {

void QMSettingsPage::OpenSettingsPage() {}
void QMSettingsPage::CloseSettingsPage() {}
void QMSettingsPage::OnHomeButtonClicked() {}
void QMSettingsPage::OnResetButtonClicked() {}
void QMSettingsPage::OnStoreButtonClicked() {}
void QMSettingsPage::OnSkipLevelButtonClicked() {}
void QMSettingsPage::OnMusicValueChanged(float /*value*/) {}
void QMSettingsPage::OnSFXValueChanged(float /*value*/) {}
void QMSettingsPage::LoadSoundVolume() {}
void QMSettingsPage::OnEnabled() {}
void QMSettingsPage::OnFirstFrame() {}
void QMStorePage::OpenStorePage() {}
void QMStorePage::CloseStorePage() {}
void QMStorePage::OnBuyCoins(int /*coin*/) {}
void QMStorePage::OnFirstFrame() {}
// The argument's type alone picks between this overload and the next, since both take a single ID.
void QMPopUpPage::ShowPopUpPage(ZARN_QOX::PopPageID /*panelID*/) {}
void QMPopUpPage::ShowPopUpPage(ZARN_QOX::PopUpPageID /*popUpPageID*/) {}
void QMPopUpPage::OpenPopUpPage() {}
void QMPopUpPage::ClosePopUpPage() {}
void QMPopUpPage::ConfirmationPanelToggleUpdate() {}
void QMPopUpPage::ConfirmationHintPanelToggleCheck(bool /*isOn*/) {}
void QMPopUpPage::OnFirstFrame() {}
void QMMainMenu::LoadCustomLevel() {}
void QMMainMenu::OnFirstFrame() {}

}  // namespace QM_Common
