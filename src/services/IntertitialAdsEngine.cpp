#include "services/IntertitialAdsEngine.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::IntertitialAdsEngine)

namespace ZARN_QOX {

void IntertitialAdsEngine::LoadInterstitialAd() {}
void IntertitialAdsEngine::ShowInterstitialAd() {}
void IntertitialAdsEngine::ShowThen(std::function<void()> /*onComplete*/) {}

}  // namespace ZARN_QOX
