#include "services/IronSourceRewardedAdsManager.h"

#include "engine/Class.h"

COMPONENT(QOX::IronSourceRewardedAdsManager)

namespace QOX {

void IronSourceRewardedAdsManager::LoadRewarded() {}
void IronSourceRewardedAdsManager::ShowRewarded() {}
bool IronSourceRewardedAdsManager::IsRewardedAvailable() { return false; }
void IronSourceRewardedAdsManager::InitializeIronsource() {}

}  // namespace QOX
