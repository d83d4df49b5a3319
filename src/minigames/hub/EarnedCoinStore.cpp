/*
 * Turns a tap on an advert button into a reward for the running game. AddWatchAds shows the
 * throbber and asks for an advert, and ShowWhenLoaded takes over if the network is still loading
 * one. The reward comes back later through DataManager::GiveEarnedCoinsRewardWatchAds. That event
 * is joined in OnEnabled and left in OnDisabled, so a disabled store doesn't react to it.
 */
#include "minigames/hub/EarnedCoinStore.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "minigames/hub/EarnCoinManager.h"
#include "minigames/hub/HintAdvert.h"
#include "services/IronSourceRewardedAdsManager.h"
#include "services/RewardedAdManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::EarnedCoinStore)

namespace ZARN_QOX {

using Network = QOX::IronSourceRewardedAdsManager;
using QM_Common::SetShown;

void EarnedCoinStore::OnEnabled() {
  events.Join(&DataManager::GiveEarnedCoinsRewardWatchAds, this, &EarnedCoinStore::GiveWatchAdsReward);
  events.Join(&DataManager::OnUIUpdate, this, &EarnedCoinStore::UpdateUI);
  UpdateUI();
  // Game 12 still keeps both objects; from 13 on they are hidden.
  constexpr int lastOwnGame = 12;
  if (UTF::UtilityData::dailyPuzzleState > lastOwnGame) SetShown({starCountObj, homeObj}, false);
}
void EarnedCoinStore::OnFirstFrame() {
  for (const auto& button : WatchAdsBtns) QM_Common::Bind(this, button, &EarnedCoinStore::AddWatchAds);
}
void EarnedCoinStore::OnDisabled() {
  events.Leave();
  wait.End();
  HideLoadingThrobber();
}

void EarnedCoinStore::UpdateUI() { QM_Common::Write(starsCountText, DataManager::Instance->gameData.TotalStarCount); }

void EarnedCoinStore::AddWatchAds() {
  wait.Begin();
  ShowLoadingThrobber();
  // A second tap starts the three seconds anew: after taps at 0 and 2 seconds the throbber goes at
  // 5, not at 3.
  CancelCalls(&EarnedCoinStore::HideLoadingThrobber);
  CallLater(&EarnedCoinStore::HideLoadingThrobber, 3);
  const Ref<Network> network = Network::Instance;
  // Asked without an advert, it would show one whenever that comes, also to who plays on and can't be paid any more.
  if (network && !network->IsRewardedAvailable()) network->LoadRewarded();
  ShowHintAdvert(&RewardedAdManager::ShowRewardedAdsCorLevels);
  if (network && network->isAdLoading) Start(ShowWhenLoaded());
}

// While the network loads an advert by itself it takes no requests. Whoever closes the store no longer waits.
engine::Routine EarnedCoinStore::ShowWhenLoaded() {
  const Ref<Network> network = Network::Instance;
  co_await engine::Until([network] { return !network->isAdLoading; });
  // Loading may also end without an advert; then nothing is shown.
  if (network->IsRewardedAvailable()) network->ShowRewarded();
}

void EarnedCoinStore::GiveWatchAdsReward() {
  earnCoinManager->GiveHintsWatchAds.Raise();
  SetShown({earnCoinManager->EarnedCoins10Objs, earnCoinManager->OutOfMovesObj}, false);
}

void EarnedCoinStore::ShowPanel(int number) {
  // Panel 1 is index 0. A number outside the list, such as 0, is logged and leaves the shown panel
  // as it is.
  if (!panels.IsIndex(number - 1)) return engine::Log::Error("Index out of range.");
  QM_Common::ShowOnly(panels, number - 1);
}

void EarnedCoinStore::ShowLoadingThrobber() { SetShown(LoadingThrobber, true); }
void EarnedCoinStore::HideLoadingThrobber() { SetShown(LoadingThrobber, false); }

}  // namespace ZARN_QOX
