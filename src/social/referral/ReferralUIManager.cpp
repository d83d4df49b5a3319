#include "social/referral/ReferralUIManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ReferralUIManager)

namespace ZARN_QOX {

void ReferralUIManager::ShareText() {}
std::string ReferralUIManager::OurLink() { return {}; }

}  // namespace ZARN_QOX
