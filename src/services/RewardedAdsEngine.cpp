#include "services/RewardedAdsEngine.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RewardedAdsEngine)

namespace ZARN_QOX {

void RewardedAdsEngine::LoadAd() {}
void RewardedAdsEngine::ShowAd() {}
void RewardedAdsEngine::ShowThen(std::function<void()> /*onComplete*/) {}

}  // namespace ZARN_QOX
