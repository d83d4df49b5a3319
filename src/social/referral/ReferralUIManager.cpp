/*
 * Runs the page of invitations: it shares a link, pays the coins that invited players brought and
 * shows the payment. The event of ReferralManager and a delayed call both lead to
 * EnablePopUpCheck, which passes on to the payment only if coins are waiting. The coins are saved
 * before the pop-up appears; the claim button merely starts the effect, whose callback refreshes
 * the counts and closes the pop-up.
 */
#include "social/referral/ReferralUIManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "pages/AchievementManager.h"
#include "pages/CollectEffect.h"
#include "platform/UniqueId.h"
#include "social/OpenSteps.h"
#include "social/referral/Invitation.h"
#include "social/referral/ReferralManager.h"
#include "state/SaveLater.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ReferralUIManager)

namespace ZARN_QOX {

using namespace UTF;
using QM_Common::Bind;
using QM_Common::SetShown;
using QM_Common::Write;
using Page = ReferralUIManager;

namespace {
GameData& Player() { return DataManager::Instance->gameData; }
}  // namespace

void ReferralUIManager::OnEnabled() {
  events.Join(&DataManager::OnSilverCoinCollectEffect, this, &Page::OnSilverCoinCollectEffect);
  events.Join(&DataManager::OnGoldCoinCollectEffect, this, &Page::OnGoldCoinCollectEffect);
  if (ReferralManager::Instance) ReferralManager::Instance->OpenReferralPopUp.Add(this, &Page::EnablePopUpCheck);
  Write(goldCoinCount, Player().GoldCoinCount);
  Write(silverCoinCount, Player().SilverCoinCount);
  // Coins may have come while the page was closed.
  constexpr float seconds = 4;
  CallLater(&Page::EnablePopUpCheck, seconds);
}
void ReferralUIManager::OnDisabled() {
  events.Leave();
  // Without this, a check still pending from the four seconds could take the flag while the page
  // is closed.
  CancelCalls(&Page::EnablePopUpCheck);
  if (ReferralManager::Instance) ReferralManager::Instance->OpenReferralPopUp.Remove(this);
}
void ReferralUIManager::OnFirstFrame() {
  Bind(this, ClaimButton, &Page::ClaimPopUp);
  Bind(this, shareButton, &Page::ShareText);
}

void ReferralUIManager::ShareText() {
  Invitation::NoteThatPlayerShares();
  Invitation::Send("QM_Share_Score", "", OurLink());
}
std::string ReferralUIManager::OurLink() { return UtilityData::ReferralLink + Invitation::DeviceToken(); }

// Coins that invited players have brought

void ReferralUIManager::EnablePopUpCheck() {
  // Reading and lowering the flag in one step keeps the event and the delayed call from paying the
  // same coins twice.
  if (!std::exchange(ReferralManager::OpenIntsallPopUp, false)) return;
  UtilityClass::AnalyticsClaimReward();
  EnableReceivePopUp();
}
void ReferralUIManager::EnableReceivePopUp() {
  const int amount = UtilityData::REFERRAL_GIVE_COINS;
  // The fresh id at the end of the path keeps two claims of the same amount apart.
  const OpenStep collected{
      OpenStepKind::SubtractValue,
      ReferralManager::CoinsOf(ReferralManager::Instance->myToken) + "/" + platform::MakeUniqueId(),
      engine::ToText(amount)};
  {
    // The coins and the note of the step that takes them off the shared value belong in one save.
    // Coins stored without the note could be fetched and paid again after an interruption; a note
    // without the coins would take them unpaid.
    const SaveLater together;
    AddCoins(amount);
    UtilityClass::AnalyticsReferredCount(++Player().referredCount);
    OpenSteps::Note(collected);
    if (AchievementManager::Instance) AchievementManager::Instance->CommonAchievements_51();
    SaveLater::Now();
  }
  // This comes after the save, so that the shared value doesn't shrink for coins that the device
  // hasn't stored yet.
  OpenSteps::Do(collected);
  SetShown(ReceiveCoinInstallPopUp, true);
}
void ReferralUIManager::AddCoins(int amount) {
  Write(numberOfReferredPerson, NumberOfRReferrals(amount));
  DataManager::Instance->AddGoldCoinCount(amount, 0);
}
// Whole division: 30 coins at 10 each make 3 players, and 25 would make 2.
int ReferralUIManager::NumberOfRReferrals(int amount) { return amount / ReferralManager::giveCoin; }

// The player has them already: this shows it.
void ReferralUIManager::ClaimPopUp() {
  SetShown(ClaimButton, false);
  DataManager::Instance->InvokeOnGoldCoinCollect(UtilityData::REFERRAL_GIVE_COINS);
}
void ReferralUIManager::OnGoldCoinCollectEffect(int amount) {
  CollectEffect::Play(GoldCoinCollectEffect, amount, [this] { InvokeUIUpdate(); });
}
void ReferralUIManager::OnSilverCoinCollectEffect(int amount) {
  CollectEffect::Play(SilverCoinCollectEffect, amount, [this] { InvokeUIUpdate(); });
}
void ReferralUIManager::InvokeUIUpdate() {
  Write(silverCoinCount, Player().SilverCoinCount);
  Write(goldCoinCount, Player().GoldCoinCount);
  DataManager::Instance->InvokeUIUpdate();
  SetShown(ReceiveCoinInstallPopUp, false);
}

}  // namespace ZARN_QOX
