#include "social/referral/ReferralTracker.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ReferralTracker)

namespace ZARN_QOX {

void ReferralTracker::CheckAnfGive() {}
engine::Routine ReferralTracker::GetPublicIP() { co_return; }
engine::Routine ReferralTracker::CheckReferral() { co_return; }

}  // namespace ZARN_QOX
