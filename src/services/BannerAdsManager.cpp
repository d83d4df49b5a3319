#include "services/BannerAdsManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::BannerAdsManager)

namespace ZARN_QOX {

void BannerAdsManager::Initialize() {}
void BannerAdsManager::LoadBannerAd() {}
void BannerAdsManager::ShowBannerAd() {}
void BannerAdsManager::ShowBannerAd(int /*position*/) {}
void BannerAdsManager::HideBannerAd() {}
void BannerAdsManager::DestroyBannerAd() {}

}  // namespace ZARN_QOX
