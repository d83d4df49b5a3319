/*
 * Ties the main menu to the data manager's events while it is enabled, and to its own buttons on
 * the first frame. Three of the handlers hang on the one UI event, so a single change of data runs
 * them all.
 */
#include "menu/MainMenuUpdated.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "services/BannerAdsManager.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::MainMenuUpdated)

namespace ZARN_QOX {

void MainMenuUpdated::OnEnabled() {
  using Page = MainMenuUpdated;
  events.Join(&DataManager::OnUIUpdate, this, &Page::SetLevelCompleted);
  events.Join(&DataManager::OnUIUpdate, this, &Page::StartOfflineMiniGamewStatus);
  events.Join(&DataManager::OnUIUpdate, this, &Page::SetCategory);  // levels come from other devices, too
  events.Join(&DataManager::InternetSlowPopUp, this, &Page::OpenSlowInternetPopUp);
  events.Join(&DataManager::NoInternetPopUp, this, &Page::OpenNoInternetPopUp);
  events.Join(&DataManager::SignInCompleted, this, &Page::CloseCommonLoginPanel);
  events.Join(&DataManager::MiniGamesDownloadStatusChecker, this, &Page::StartOfflineMiniGamewStatus);
  // The events tell only of later changes, so this is run once by hand whenever the menu is
  // enabled.
  SetLevelCompleted();
}

void MainMenuUpdated::OnDisabled() { events.Leave(); }

void MainMenuUpdated::OnFirstFrame() {
  StoryTellingListener();
  StartFuncNotification();
  if (Continue) Continue->click.Add(this, &MainMenuUpdated::ContinuBtnFuncNew);
  if (LevelsButton) LevelsButton->click.Add(this, &MainMenuUpdated::OnClickPlayContinueLevel);
  BindEntries();
  StartOfflineMiniGamewStatus();
  // The banner manager may be absent, and the menu has to come up without it.
  if (BannerAdsManager::Instance) BannerAdsManager::Instance->HideBannerAd();
  AddListerMiniGmaeStatus();
}

}  // namespace ZARN_QOX
