/*
 * Stops game time and music while the offer is open, and shows the player's gold coins. OnEnabled
 * and OnDisabled form a pair: the first sets the time scale to 0 and listens for the advert's
 * closing, the second sets the scale to 1 and stops listening. The throbber hides itself after
 * three seconds unless ClosePanel or HideLoadingThrobber does so earlier.
 */
#include "pages/ShowAdsPopUpLogic.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ShowAdsPopUpLogic)

namespace ZARN_QOX {

void ShowAdsPopUpLogic::OnEnabled() {
  if (claimButton) claimButton->Owner().Activate(false);
  if (goldCoinText) goldCoinText->Write(engine::ToText(DataManager::PlayerRecord().GoldCoinCount));
  // Comes before the test of Instance, as OnDisabled restores the scale without a manager too.
  engine::Time::SetScale(0);
  if (!DataManager::Instance) return;
  DataManager::Instance->DisableMusic();
  DataManager::Instance->RewardedIntertitialAdsClosed.Add(this, &ShowAdsPopUpLogic::CloseConnecting);
}

void ShowAdsPopUpLogic::OnDisabled() {
  engine::Time::SetScale(1);
  if (DataManager::Instance) DataManager::Instance->RewardedIntertitialAdsClosed.Remove(this);
}

void ShowAdsPopUpLogic::CloseConnecting() {
  if (LoadingPanel) LoadingPanel->Activate(false);
}
void ShowAdsPopUpLogic::InvokeUIUpdate() {
  if (GoldCoinText) GoldCoinText->Write(engine::ToText(DataManager::PlayerRecord().GoldCoinCount));
}

void ShowAdsPopUpLogic::ShowLoadingThrobber() {
  if (LoadingThrobber) LoadingThrobber->Activate(true);
  Start(HideLater());
}
engine::Routine ShowAdsPopUpLogic::HideLater() {
  co_await engine::RealSeconds(3);  // game time stands still here
  HideLoadingThrobber();
}
void ShowAdsPopUpLogic::HideLoadingThrobber() {
  if (LoadingThrobber) LoadingThrobber->Activate(false);
}
void ShowAdsPopUpLogic::ClosePanel() { HideLoadingThrobber(); }

}  // namespace ZARN_QOX
