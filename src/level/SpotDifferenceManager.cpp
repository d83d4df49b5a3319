// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SpotDifferenceManager.h"

#include "engine/Class.h"

// The names are written in full because the macro stands outside the namespace.
COMPONENT(QM_Common::SpotDifferenceManager)
COMPONENT(QM_Common::SpotDifferenceTimer)

namespace QM_Common {

// Opening, closing and resetting have empty bodies, so their order makes no difference and no
// state changes.
void SpotDifferenceManager::SpotDifferenceOpen() {}
void SpotDifferenceManager::SpotDifferenceClose() {}
void SpotDifferenceManager::OnClickBackButton() {}
void SpotDifferenceManager::OnClickResetButton() {}
void SpotDifferenceManager::SpotDifferenceReset() {}
void SpotDifferenceManager::SpotDifferenceRestart() {}
void SpotDifferenceManager::StartAgain() {}
// The spot comes in by value as a Ref, and the body does not look at it, so an empty one does no
// harm.
void SpotDifferenceManager::OnDifferenceSpotted(Ref<engine::Button> /*spot*/) {}
void SpotDifferenceManager::OnTimerComplete() {}
void SpotDifferenceManager::StartSpotDifferenceTimer() {}
void SpotDifferenceManager::OnFirstFrame() {}
void SpotDifferenceTimer::StartTimer() {}
void SpotDifferenceTimer::ResetTimer() {}
void SpotDifferenceTimer::SetTextValue() {}
void SpotDifferenceTimer::OnFrame() {}

}  // namespace QM_Common
