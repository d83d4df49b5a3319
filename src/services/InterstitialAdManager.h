#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Adverts between two pages, of the primary network. It never has one: those of the mediation network are shown.
class InterstitialAdManager : public engine::Component {
 public:
  static inline Ref<InterstitialAdManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void LoadIntertialAdsCor() {}
  void ShowIntertitialAdsCor();
  bool IsInterstitialAdAvailable() { return false; }
  bool IsIntertitialAdsAvailable() { return false; }
  bool CheckAdAvailable() { return true; }  // there is room for one

  OPERATIONS(LoadIntertialAdsCor, ShowIntertitialAdsCor)
};

}  // namespace ZARN_QOX
