#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Starts the network of the engine's maker. Nobody asks for it while that network is off.
class EngineAdsInitializer : public engine::Component {
 public:
  void InitializeAds();  // and loads what is shown between pages
  void CommonInitializeAds();

  OPERATIONS(InitializeAds, CommonInitializeAds)

 private:
  bool HasBegun();
  engine::Routine StartNetwork();
};

}  // namespace ZARN_QOX
