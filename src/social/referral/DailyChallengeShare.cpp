#include "social/referral/DailyChallengeShare.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::DailyChallengeShare)

namespace ZARN_QOX {

void DailyChallengeShare::ShareLink() {}

}  // namespace ZARN_QOX
