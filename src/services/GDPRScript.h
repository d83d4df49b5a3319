#pragma once
#include "services/ConsentForm.h"

namespace ZARN_QOX {

// Asks players who have to be asked whether adverts may be chosen for them, once; the settings page asks again.
class GDPRScript : public ConsentForm {
 public:
  static inline Ref<GDPRScript> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  void InitializeAds();

  OPERATIONS(InitializeAds)

 private:
  void OnNotRequired() override { InitializeAds(); }
  engine::Routine StartNetwork();
};

}  // namespace ZARN_QOX
