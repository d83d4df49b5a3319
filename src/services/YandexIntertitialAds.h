#pragma once
#include "engine/Component.h"
#include "platform/Adverts.h"

namespace QOX {

// Adverts between two pages, of the regional network. No page asks for them yet.
class YandexIntertitialAds : public engine::Component {
 public:
  static inline Ref<YandexIntertitialAds> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void RequestInterstitial();
  bool isAdsAvailable();  // asks for one when there is none
  void ShowInterstitialYandex();

  void OnCreated() override;

  FIELDS(loaded, message)
  OPERATIONS(RequestInterstitial, ShowInterstitialYandex)

 private:
  engine::Routine Load();
  void Hear(platform::AdvertNotice notice);
  void Say(const std::string& text);

  Shared<platform::Advert> interstitial;
  int loaded = 0;       // 1 until it is shown
  std::string message;  // all of the log, the newest first
};

}  // namespace QOX
