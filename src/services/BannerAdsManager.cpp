/*
 * Keeps at most one current banner and shows it after a short delay. Load fetches it hidden and
 * then shows or hides it by the flags in UtilityData; a new position means removing the banner and
 * loading another. The handle of the delayed display is shared, so that hiding or removing can
 * still call it off.
 */
#include "services/BannerAdsManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::BannerAdsManager)

namespace ZARN_QOX {

using engine::Log::Info;
using platform::AdvertNetwork;
namespace UtilityData = UTF::UtilityData;

void BannerAdsManager::OnPaused(bool paused) { platform::Adverts::SetPaused(AdvertNetwork::Mediation, paused); }

void BannerAdsManager::Initialize() { LoadBannerAd(); }

void BannerAdsManager::LoadBannerAd() {
  if (UtilityData::DisableIronsourceAds) return;
  Info("BannerAdsManager: Loading Banner Ad");
  Start(Load(1));
}

engine::Routine BannerAdsManager::Load(int position) {
  try {
    const auto loaded = co_await platform::Adverts::Load(AdvertNetwork::Mediation, platform::AdvertKind::Banner, "");
    // The old banner goes only when its successor is there, so a failed load leaves it in place.
    if (banner) banner->Destroy();
    banner = loaded;
  } catch (const platform::AdvertError&) {  // it stays away until the next mini-game wants one
    co_return;
  }
  banner->place = position;
  banner->Hide();
  // The flags are read after the wait, so what counts is where the player is now.
  if (UtilityData::NeedBannerAds || UtilityData::InMinigame)
    ShowBannerAd();
  else
    HideBannerAd();
}

void BannerAdsManager::ShowBannerAd() {
  if (UtilityData::DisableIronsourceAds) return;
  Info("BannerAdsManager: Showing Banner Ad");
  // A second request starts the half second anew instead of leaving two displays under way.
  display.Stop();
  display = Start(Display());
}
engine::Routine BannerAdsManager::Display() {
  co_await engine::RealSeconds(0.5f);
  if (banner) banner->Show();
}

void BannerAdsManager::ShowBannerAd(int position) {
  if (UtilityData::DisableIronsourceAds) return;
  Info("BannerAdsManager: Destroying old Banner Ad before repositioning");
  Remove();
  Start(Move(position));
}
engine::Routine BannerAdsManager::Move(int position) {
  co_await engine::RealSeconds(0.5f);
  Info("BannerAdsManager: Loading Banner Ad at " + engine::ToText(position));
  co_await Load(position);
}

// Also one that is about to appear: the player may have left the mini-game meanwhile.
void BannerAdsManager::HideBannerAd() {
  if (UtilityData::DisableIronsourceAds) return;
  Info("BannerAdsManager: Hiding Banner Ad");
  display.Stop();
  if (banner) banner->Hide();
}
// Works with the network's adverts switched off too, unlike showing and hiding.
void BannerAdsManager::DestroyBannerAd() {
  Info("BannerAdsManager: Destroying Banner Ad");
  Remove();
}
void BannerAdsManager::Remove() {
  display.Stop();
  if (banner) banner->Destroy();
  banner = nullptr;
}

}  // namespace ZARN_QOX
