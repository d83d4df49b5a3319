#include "social/referral/ReferralShare.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ReferralShare)

namespace ZARN_QOX {

void ReferralShare::ShareText() {}
void ReferralShare::ShareLink() {}
std::string ReferralShare::OurLink() { return {}; }

}  // namespace ZARN_QOX
