/*
 * Starts the primary advert network if adverts may be shown. The app-open controller is
 * initialized once that start has finished; the interstitials are requested without waiting for
 * it.
 */
#include "services/GDPRScript.h"

#include "engine/Class.h"
#include "platform/Adverts.h"
#include "services/AppOpenAdController.h"
#include "services/InterstitialAdManager.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::GDPRScript)

namespace ZARN_QOX {

void GDPRScript::InitializeAds() {
  if (!UTF::UtilityData::CanShowAds) return;
  Start(StartNetwork());
  InterstitialAdManager::Instance->LoadIntertialAdsCor();
}
engine::Routine GDPRScript::StartNetwork() {
  co_await platform::Adverts::Start(platform::AdvertNetwork::Primary, "");
  AppOpenAdController::Instance->Initialize();
}

}  // namespace ZARN_QOX
