// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SilverManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::SilverManager)

namespace QM_Common {

void SilverManager::OnLevelRewarded() {}
void SilverManager::OnCollectSilverCoin(int /*coinID*/) {}
void SilverManager::OnCollectSilverKey(int /*keyID*/) {}
void SilverManager::OnFirstFrame() {}

}  // namespace QM_Common
