#include "menu/MainMenuUpdated.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "services/BannerAdsManager.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::MainMenuUpdated)

namespace ZARN_QOX {

void MainMenuUpdated::OnEnabled() {
  DataManager& data = *DataManager::Instance;
  data.OnUIUpdate.Add(this, &MainMenuUpdated::SetLevelCompleted);
  data.OnUIUpdate.Add(this, &MainMenuUpdated::StartOfflineMiniGamewStatus);
  data.OnUIUpdate.Add(this, &MainMenuUpdated::SetCategory);  // levels come from other devices, too
  data.InternetSlowPopUp.Add(this, &MainMenuUpdated::OpenSlowInternetPopUp);
  data.NoInternetPopUp.Add(this, &MainMenuUpdated::OpenNoInternetPopUp);
  data.SignInCompleted.Add(this, &MainMenuUpdated::CloseCommonLoginPanel);
  SetLevelCompleted();
  data.MiniGamesDownloadStatusChecker.Add(this, &MainMenuUpdated::StartOfflineMiniGamewStatus);
}

void MainMenuUpdated::OnDisabled() {
  if (!DataManager::Instance) return;
  DataManager& data = *DataManager::Instance;
  for (Event<>* event : {&data.OnUIUpdate, &data.InternetSlowPopUp, &data.NoInternetPopUp, &data.SignInCompleted,
                         &data.MiniGamesDownloadStatusChecker})
    event->Remove(this);
}

void MainMenuUpdated::OnFirstFrame() {
  StoryTellingListener();
  StartFuncNotification();
  if (Continue) Continue->click.Add(this, &MainMenuUpdated::ContinuBtnFuncNew);
  if (LevelsButton) LevelsButton->click.Add(this, &MainMenuUpdated::OnClickPlayContinueLevel);
  BindEntries();
  StartOfflineMiniGamewStatus();
  if (BannerAdsManager::Instance) BannerAdsManager::Instance->HideBannerAd();
  AddListerMiniGmaeStatus();
}

}  // namespace ZARN_QOX
