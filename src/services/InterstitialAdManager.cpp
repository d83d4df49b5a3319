/*
 * A request to show is logged and handed to the load, which does nothing, unless either of the two
 * switches stops it first.
 */
#include "services/InterstitialAdManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::InterstitialAdManager)

namespace ZARN_QOX {

void InterstitialAdManager::ShowIntertitialAdsCor() {
  if (UTF::UtilityData::DisableGoogleAds || UTF::UtilityData::STOP_INTERTITIAL_ADS) return;
  engine::Log::Info("SHOW INTERTITIAL ADS");
  LoadIntertialAdsCor();
}

}  // namespace ZARN_QOX
