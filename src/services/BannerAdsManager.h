#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace ZARN_QOX {

// The strip with an advert of the mediation network, which some mini-games show.
class BannerAdsManager : public engine::Component {
 public:
  static inline Ref<BannerAdsManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void Initialize();
  void LoadBannerAd();
  void ShowBannerAd();
  void ShowBannerAd(int position);  // 1 at the top, 2 at the bottom
  void HideBannerAd();
  void DestroyBannerAd();

  void OnPaused(bool paused) override;

  OPERATIONS(LoadBannerAd, ShowBannerAd, HideBannerAd, DestroyBannerAd)

 private:
  engine::Routine Load(int position);
  engine::Routine Display();
  engine::Routine Move(int position);
  void Remove();

  Shared<platform::Advert> banner;
  engine::RoutineHandle display;  // that is still to come
};

}  // namespace ZARN_QOX
