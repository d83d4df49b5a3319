#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Adverts for players who come back to the game. None is ever loaded or shown.
class AppOpenAdController : public engine::Component {
 public:
  static inline Ref<AppOpenAdController> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void Initialize();
  void LoadAd() {}
  void ShowAd() {}
  void ShowAdFirstTime() {}

  OPERATIONS(Initialize, LoadAd, ShowAd, ShowAdFirstTime)
};

}  // namespace ZARN_QOX
