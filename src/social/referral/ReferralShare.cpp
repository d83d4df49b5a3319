/*
 * Sends invitations whose links end in this device's token. The bound button first notes that the
 * player shares and then sends the link from UtilityData. ShareLinkWithChooser sends the link from
 * the settings instead and notes nothing, so a caller who wants the share counted has to do that
 * separately.
 */
#include "social/referral/ReferralShare.h"

#include "engine/Class.h"
#include "platform/Settings.h"
#include "social/referral/Invitation.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ReferralShare)

namespace ZARN_QOX {

using namespace UTF;

void ReferralShare::OnFirstFrame() { QM_Common::Bind(this, shareButton, &ReferralShare::ShareText); }

void ReferralShare::ShareText() {
  Invitation::NoteThatPlayerShares(UtilityClass::ReferralShareFirstClick, UtilityClass::AnalyticsReferralSharedBtn);
  ShareLink();
}
void ReferralShare::ShareLink() {
  Invitation::Send("QM_Share_Join", "QM_C_Mail_Join", UtilityData::ReferralLink + Invitation::DeviceTokenForStores());
}
std::string ReferralShare::OurLink() {
  return platform::Settings::Text("appReferralLink") + Invitation::DeviceTokenForStores();
}
void ReferralShare::ShareLinkWithChooser() { Invitation::Send("QM_Share_Friends", "", OurLink()); }

}  // namespace ZARN_QOX
