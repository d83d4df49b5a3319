#include "menu/RestoreProgressPage.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Text.h"
#include "menu/PopUpPage.h"
#include "services/GooglePlaySaveManager.h"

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
  CloseButton->click.Add(this, &RestoreProgressPage::Close);
  LoadFromOnlineButton->click.Add(this, &RestoreProgressPage::LoadFromCloud);
  LoadFromDeviceButton->click.Add(this, &RestoreProgressPage::LoadFromDevice);
}

void RestoreProgressPage::Close() { RestoreProgressPanel->Activate(false); }
void RestoreProgressPage::UIUpdate() {
  if (!DataManager::Instance) return;
  DataManager& manager = *DataManager::Instance;
  CoinsOffline->Write(engine::ToText(manager.gameData.GoldCoinCount));
  KeysOffline->Write(engine::ToText(manager.gameData.KeyCount));
  LevelsCompletedOffline->Write(engine::ToText(manager.GetTotalLevelsCompleted()));
}

void RestoreProgressPage::LoadFromCloud() { popUpPage->ShowPopup(int(POPUPID::CONFIRMATION_CLOUD_LOADING_PANEL)); }
void RestoreProgressPage::LoadFromDevice() { popUpPage->ShowPopup(int(POPUPID::CONFIRMATION_DEVICE_LOADING_PANEL)); }
void RestoreProgressPage::LoadingCloud() {
  Close();
  GooglePlaySaveManager::LoadGame();
}
void RestoreProgressPage::LoadingDevice() {
  Close();
  GooglePlaySaveManager::SaveGame();
}

}  // namespace ZARN_QOX
