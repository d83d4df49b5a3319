/*
 * Declares the rewarded side of the mediation network and the event that tells other classes of
 * its start. The flag and the advert are separate states: an advert can already be at hand while
 * isAdLoading still stands.
 */
#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace QOX {

// Rewarded adverts of the mediation network, which it also starts.
class IronSourceRewardedAdsManager : public engine::Component {
 public:
  static inline Ref<IronSourceRewardedAdsManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  // Static, so the interstitial manager can subscribe without this component's instance.
  static inline Event<> NetworkStarted;

  bool isAdLoading = false;
  float timeOut = 10;  // seconds to wait for an advert

  void LoadRewarded();
  void ShowRewarded();
  bool IsRewardedAvailable() { return advert && advert->CanShow(); }
  void InitializeIronsource();

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnPaused(bool paused) override;

  FIELDS(isAdLoading, timeOut)
  OPERATIONS(LoadRewarded, ShowRewarded)

 private:
  engine::Routine StartNetwork();
  void OnNetworkStarted();
  engine::Routine Fetch();
  engine::Routine Load();
  engine::Routine Show();
  void ShowAvailable();
  void Hear(platform::AdvertNotice notice);

  // Empty until a first load succeeds.
  Shared<platform::Advert> advert;
  Event<> available;
};

}  // namespace QOX
