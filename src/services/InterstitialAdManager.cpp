#include "services/InterstitialAdManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::InterstitialAdManager)

namespace ZARN_QOX {

void InterstitialAdManager::ShowIntertitialAdsCor() {}
bool InterstitialAdManager::IsInterstitialAdAvailable() { return false; }

}  // namespace ZARN_QOX
