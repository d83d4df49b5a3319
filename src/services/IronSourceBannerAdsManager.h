#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Another strip of the mediation network, on an interface that is not used yet.
class IronSourceBannerAdsManager : public engine::Component {
 public:
  static inline Ref<IronSourceBannerAdsManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void EnableAds() {}
  void LoadBanner() {}
  void ShowBanner() {}
  void HideBanner() {}
  bool IsInitialized() { return false; }

  OPERATIONS(EnableAds, LoadBanner, ShowBanner, HideBanner)
};

}  // namespace ZARN_QOX
