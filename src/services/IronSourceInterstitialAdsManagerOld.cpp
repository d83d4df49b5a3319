#include "services/IronSourceInterstitialAdsManagerOld.h"

#include "engine/Class.h"

COMPONENT(QOX::IronSourceInterstitialAdsManagerOld)

namespace QOX {

void IronSourceInterstitialAdsManagerOld::LoadInterstitialAds() {}
void IronSourceInterstitialAdsManagerOld::ShowInterstitialAds() {}
bool IronSourceInterstitialAdsManagerOld::IsIntertitialAdsAvailable() { return false; }
void IronSourceInterstitialAdsManagerOld::InitializeIntertitialAds() {}

}  // namespace QOX
