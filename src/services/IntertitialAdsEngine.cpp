#include "services/IntertitialAdsEngine.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::IntertitialAdsEngine)

namespace ZARN_QOX {

IntertitialAdsEngine::IntertitialAdsEngine()
    : EngineAdvert(platform::AdvertKind::Interstitial, "engineInterstitialAndroid", "engineInterstitialIphone") {}

}  // namespace ZARN_QOX
