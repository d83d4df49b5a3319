/*
 * Shows the coins, keys and finished levels of this device and lets the player choose between them
 * and the cloud. A choice only asks the popup page for a confirmation; a yes there raises an event
 * of DataManager, which comes back here as LoadingCloud or LoadingDevice. The events are joined
 * only while the page is enabled, so it has to stay enabled behind the question for the answer to
 * arrive.
 */
#include "menu/RestoreProgressPage.h"

#include "engine/Class.h"
#include "pages/PopUpPage.h"
#include "services/GooglePlaySaveManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::RestoreProgressPage)

namespace ZARN_QOX {

void RestoreProgressPage::OnEnabled() {
  events.Join(&DataManager::OnUIUpdate, this, &RestoreProgressPage::UIUpdate);
  events.Join(&DataManager::showConfirmationLoadingCloud, this, &RestoreProgressPage::LoadingCloud);
  events.Join(&DataManager::showConfirmationLoadingDevice, this, &RestoreProgressPage::LoadingDevice);
  UIUpdate();
}
void RestoreProgressPage::OnDisabled() { events.Leave(); }
void RestoreProgressPage::OnFirstFrame() {
  QM_Common::Bind(this, CloseButton, &RestoreProgressPage::Close);
  QM_Common::Bind(this, LoadFromOnlineButton, &RestoreProgressPage::LoadFromCloud);
  QM_Common::Bind(this, LoadFromDeviceButton, &RestoreProgressPage::LoadFromDevice);
}

void RestoreProgressPage::Close() { QM_Common::SetShown(RestoreProgressPanel, false); }
void RestoreProgressPage::UIUpdate() {
  // Without a manager the texts keep what they showed before.
  if (!DataManager::Instance) return;
  DataManager& manager = *DataManager::Instance;
  QM_Common::Write(CoinsOffline, manager.gameData.GoldCoinCount);
  QM_Common::Write(KeysOffline, manager.gameData.KeyCount);
  QM_Common::Write(LevelsCompletedOffline, manager.GetTotalLevelsCompleted());
}

void RestoreProgressPage::LoadFromCloud() { popUpPage->ShowPopup(int(POPUPID::CONFIRMATION_CLOUD_LOADING_PANEL)); }
void RestoreProgressPage::LoadFromDevice() { popUpPage->ShowPopup(int(POPUPID::CONFIRMATION_DEVICE_LOADING_PANEL)); }
void RestoreProgressPage::LoadingCloud() {
  Close();
  GooglePlaySaveManager::LoadGame();
}
void RestoreProgressPage::LoadingDevice() {
  Close();
  GooglePlaySaveManager::ReplaceGame();
}

}  // namespace ZARN_QOX
