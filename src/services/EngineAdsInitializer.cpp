/*
 * Starts the advert network of the engine's maker unless it has started already. Both public
 * methods go through HasBegun; one of them then asks IntertitialAdsEngine for an advert.
 */
#include "services/EngineAdsInitializer.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "platform/Adverts.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "services/IntertitialAdsEngine.h"

COMPONENT(ZARN_QOX::EngineAdsInitializer)

namespace ZARN_QOX {

using engine::Log::Info;

void EngineAdsInitializer::InitializeAds() {
  if (!HasBegun() || !IntertitialAdsEngine::Instance) return;
  Info("The adverts are initialized.");
  IntertitialAdsEngine::Instance->LoadInterstitialAd();
}
void EngineAdsInitializer::CommonInitializeAds() { HasBegun(); }

// Does more than ask: it starts the network and returns true only if this call did so.
// InitializeAds therefore loads nothing when the network was already running.
bool EngineAdsInitializer::HasBegun() {
  if (platform::Adverts::HasStarted(platform::AdvertNetwork::EngineMaker)) return false;
  Start(StartNetwork());
  return true;
}

engine::Routine EngineAdsInitializer::StartNetwork() {
  const bool isIphone = platform::Device::Kind() == "iPhone";
  co_await platform::Adverts::Start(platform::AdvertNetwork::EngineMaker,
                                    platform::Settings::Text(isIphone ? "engineGameIphone" : "engineGameAndroid"));
  Info("The initialization of the adverts is complete.");
}

}  // namespace ZARN_QOX
