/*
 * Keeps a badge in step with the coins that wait for the player, by reading the state
 * ReferralManager has left whenever one of two events is raised.
 */
#include "social/referral/InvitedCount.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "social/referral/ReferralManager.h"
#include "social/referral/ReferralUIManager.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::InvitedCount)

namespace ZARN_QOX {

void InvitedCount::OnFirstFrame() {
  if (!ReferralManager::Instance) return;
  ReferralManager::Instance->OpenReferralPopUp.Add(this, &InvitedCount::Show);
  DataManager::Instance->OnUIUpdate.Add(this, &InvitedCount::Show);  // they are paid
  // The coins may have been announced before this object was listening.
  Show();
}

void InvitedCount::Show() {
  badge->Activate(ReferralManager::OpenIntsallPopUp);
  QM_Common::Write(number, ReferralUIManager::NumberOfRReferrals(UTF::UtilityData::REFERRAL_GIVE_COINS));
}

}  // namespace ZARN_QOX
