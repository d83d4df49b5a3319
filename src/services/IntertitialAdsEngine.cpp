/*
 * Gives the shared advert class its kind and unit names, and says what follows an advert.
 */
#include "services/IntertitialAdsEngine.h"

#include "engine/Class.h"
#include "state/UtilityClass.h"

COMPONENT(ZARN_QOX::IntertitialAdsEngine)

namespace ZARN_QOX {

IntertitialAdsEngine::IntertitialAdsEngine()
    : EngineAdvert(platform::AdvertKind::Interstitial, "engineInterstitialAndroid", "engineInterstitialIphone") {}

// Loads the next one first; the watched flag changes nothing.
void IntertitialAdsEngine::OnCompleted(bool) {
  Load();
  UTF::UtilityClass::ResetLastAdSeenTime();
  ResumeGame();
  Complete();
}

}  // namespace ZARN_QOX
