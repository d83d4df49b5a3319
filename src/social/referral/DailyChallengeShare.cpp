/*
 * Sends an invitation as a link alone: the empty words make Send leave out the text, and
 * DeviceToken gives the encrypted form on an iPhone too.
 */
#include "social/referral/DailyChallengeShare.h"

#include "engine/Class.h"
#include "social/referral/Invitation.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::DailyChallengeShare)

namespace ZARN_QOX {

void DailyChallengeShare::OnFirstFrame() { QM_Common::Bind(this, ShareBtn, &DailyChallengeShare::ShareLink); }

void DailyChallengeShare::ShareLink() {
  Invitation::Send("QM_Share_Friends", "", UTF::UtilityData::ReferralLink + Invitation::DeviceToken());
}

}  // namespace ZARN_QOX
