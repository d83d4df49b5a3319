#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Asks players who have to be asked whether adverts may be made for them, once; the settings page asks again.
class GDPRScript : public engine::Component {
 public:
  static inline Ref<GDPRScript> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  Event<> FormClosed;  // what ShowForm has shown was dismissed, or there was nothing to show

  void ShowForm();
  void InitializeAds();

  OPERATIONS(ShowForm, InitializeAds)
};

}  // namespace ZARN_QOX
