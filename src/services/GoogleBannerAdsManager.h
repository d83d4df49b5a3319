#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace ZARN_QOX {

// A strip of the primary network at the upper edge. No page asks for it: the mediation network's is shown.
class GoogleBannerAdsManager : public engine::Component {
 public:
  void CreateBannerView();
  void LoadAd();  // it appears when it has come
  void ShowAd();
  void HideAd();
  void DestroyAd();
  void LogResponseInfo();

  OPERATIONS(CreateBannerView, LoadAd, ShowAd, HideAd, DestroyAd, LogResponseInfo)

 private:
  engine::Routine Load();
  void Hear(platform::AdvertNotice notice);

  bool _bannerView = false;  // there is one, empty until its advert has come
  bool isHidden = false;
  Shared<platform::Advert> advert;
};

}  // namespace ZARN_QOX
