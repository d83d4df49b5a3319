#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Adverts for players who come back to the game. None is ever loaded or shown.
class AppOpenAdController : public engine::Component {
 public:
  static inline Ref<AppOpenAdController> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void Initialize();  // the primary network has started
  void LoadAd() {}
  void ShowAd() {}
  void ShowAdFirstTime() {}
  void OnAppStateChanged(bool isInForeground);

  void OnPaused(bool paused) override;

  OPERATIONS(Initialize, LoadAd, ShowAd, ShowAdFirstTime)

 private:
  bool isInit = false;
};

}  // namespace ZARN_QOX
