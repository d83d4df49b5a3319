#include "services/YandexRewardedAds.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::YandexRewardedAds)

namespace ZARN_QOX {

void YandexRewardedAds::LoadAndShow() {}
void YandexRewardedAds::RequestRewardedAd() {}
bool YandexRewardedAds::IsAdsAvailable() { return false; }
void YandexRewardedAds::ShowRewardedAd() {}

}  // namespace ZARN_QOX
