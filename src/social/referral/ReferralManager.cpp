/*
 * Follows an invitation from both ends: the invited device finds out who sent the link and credits
 * that sender, and the inviting device fetches its coins and announces them. OnFirstFrame connects
 * to the shared values before it starts either side. InstallThroughLink, which is saved, leads the
 * payment: 1 means it is outstanding, and only a successful payment sets the 2.
 */
#include "social/referral/ReferralManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/Analytics.h"
#include "platform/Device.h"
#include "platform/InstallReferrer.h"
#include "platform/SharedValues.h"
#include "platform/UniqueId.h"
#include "social/OpenSteps.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::ReferralManager)

namespace ZARN_QOX {

using namespace UTF;
using engine::Log::Info;
using engine::Log::Warning;
namespace SharedValues = platform::SharedValues;

namespace {
GameData& Player() { return DataManager::Instance->gameData; }
}  // namespace

void ReferralManager::OnCreated() { GenerateTokenForUser(); }
void ReferralManager::OnFirstFrame() { Start(InitializeCloudServices()); }
// Invitations name their sender by the same id, so a sender's token also leads to that device's
// entry in the shared values.
void ReferralManager::GenerateTokenForUser() { myToken = platform::Device::Id(); }

engine::Routine ReferralManager::InitializeCloudServices() {
  try {
    co_await SharedValues::Connect();
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("Cloud services can't be used: ") + error.what());
    // Leaving here skips StartInitialize, so neither the referrer nor waiting coins are asked for.
    co_return;
  }
  platform::Analytics::SetCollecting(true);
  // Has to come before the calls below, because AfterLevelCompleteGiveCoins starts no payment
  // unless this is 1.
  UtilityData::firebaseInstantiated = 1;
  StartInitialize();
  // Takes up a payment that an earlier run left at 1.
  AfterLevelCompleteGiveCoins();
}

void ReferralManager::StartInitialize() {
  GenerateTokenForUser();
  UpdateUI();
  if (!Player().OneTimeRefferalCheck && Player().FirstTimeInstallRefferal) FetechData();
  // NoteThatPlayerShares sets this flag; until then no coins are looked up at the start.
  if (Player().IsUserShareThroughLink) Start(NewFetchCoinsDataRoutine(myToken));
}

// Who invited this player

void ReferralManager::FetechData() { Start(AskReferrer()); }
engine::Routine ReferralManager::AskReferrer() {
  std::string error, referrer;
  try {
    referrer = co_await platform::InstallReferrer::Ask();
  } catch (const std::exception& failure) {
    error = failure.what();
  }
  // Success and failure take the same way on, and an empty error stands for success.
  Instance_ReferrerInformationCollected(error, referrer);
}

void ReferralManager::Instance_ReferrerInformationCollected(std::string error, std::string installReferrer) {
  if (!error.empty()) return Warning("the store can't tell who invited the player: " + error);
  // Set once the store has answered, whatever it said. After an error it stays false, so
  // StartInitialize can ask again.
  Player().OneTimeRefferalCheck = true;
  DataManager::Instance->SaveSoon();  // in one save with whoever has invited the player
  referredPersonToken = std::move(installReferrer);
  ProcessReferredToken(referredPersonToken);
  UpdateUI();
}

// gclid and gbraid are click ids of advertisements, so a referrer with one of them doesn't come
// from a player. The comparison with myToken catches only a plain code; the name in an encrypted
// one is compared after ProcessReferredToken has decrypted it.
bool ReferralManager::IsValidReferral(const std::string& token) {
  return token != platform::InstallReferrer::organic && token != "utm_source=(not%20set)&utm_medium=(not%20set)" &&
         token.find("gclid") == token.npos && token.find("gbraid") == token.npos && token != myToken;
}

Shared<ReferralData> ReferralManager::DecryptToken(const std::string& token) {
  return DataManager::DecryptToken(token);
}

void ReferralManager::ProcessReferredToken(std::string token) {
  if (!IsValidReferral(token)) return Info("not valid referral id");
  const Shared<ReferralData> data = DecryptToken(token);
  // The name becomes part of a path in CoinsOf, so only a plain id may go on from here.
  if (!data || !platform::IsPlainId(data->name)) return Info("not valid referral data");
  if (data->name == myToken) return Info("not valid referral id");
  // A friend whose link came first stays.
  if (platform::IsPlainId(data->playerId)) Player().referredPlayerId = data->playerId;
  // Comes after referredPlayerId is set, because NoteReferrer saves the game data.
  NoteReferrer(data->name);
}
// The code is the sender's device id itself, as DeviceTokenForStores gives it on an iPhone, so
// nothing is decrypted.
void ReferralManager::ProcessReferredTokenIOS(std::string code) {
  if (!IsValidReferral(code) || !platform::IsPlainId(code)) return Info("not valid referral id");
  NoteReferrer(std::move(code));
}
void ReferralManager::NoteReferrer(std::string device) {
  Player().InstallThroughLink = 1;
  Player().referredPerson = std::move(device);
  // Saved before the payment is tried: if the run ends in between, the 1 and the receiver are
  // there for the next start.
  DataManager::Instance->SaveGameData();
  AfterLevelCompleteGiveCoins();
  UtilityClass::InstallThroughReferral();
}

// Coins for them, until it has succeeded once

void ReferralManager::AfterLevelCompleteGiveCoins() {
  if (UtilityData::firebaseInstantiated == 1 && Player().InstallThroughLink == 1) NewGiveCoins();
}
void ReferralManager::NewGiveCoins() { Start(NewGiveCoinsReferred(Player().referredPerson, giveCoin)); }

engine::Routine ReferralManager::NewGiveCoinsReferred(std::string receiver, int coins) {
  // A failure leaves InstallThroughLink at 1, so a later call tries again with the same giver.
  if (!co_await NewGiveCoinsAsync(receiver, coins, myToken)) co_return;
  Player().InstallThroughLink = 2;
  DataManager::Instance->SaveGameData();
  Info("Coins successfully given to user: " + receiver);
}

std::string ReferralManager::CoinsOf(const std::string& device) {
  return std::string(referrals) + "/" + device + "/" + COINS;
}

// Whoever came brings coins once, however often it is tried.
engine::Task<bool> ReferralManager::NewGiveCoinsAsync(std::string receiver, int coins, std::string giver) {
  try {
    const long total = co_await SharedValues::Add(CoinsOf(receiver), coins, giver);
    Info("Successfully updated coins to " + engine::ToText(total) + " for " + receiver);
    co_return true;
  } catch (const std::exception& error) {
    Warning(std::string("Error giving coins: ") + error.what());
  }
  co_return false;
}

// Coins from those whom this player invited

engine::Routine ReferralManager::NewFetchCoinsDataRoutine(std::string token) {
  const int coins = co_await NewFetchCoinsAsync(token);
  Info("Fetched Coins: " + engine::ToText(coins));
  if (coins > 0) Announce(coins);
}
void ReferralManager::Announce(int coins) {
  // The amount and the flag are set before the event is raised, because InvitedCount reads both in
  // its handler.
  UtilityData::REFERRAL_GIVE_COINS = coins;
  OpenIntsallPopUp = true;
  OpenReferralPopUp.Raise();
}

// They stay there until they are paid: the page may not be opened in this run.
engine::Task<int> ReferralManager::NewFetchCoinsAsync(std::string token) {
  try {
    co_await OpenSteps::DoAll();
    // Has to be asked before the read: a subtraction that finishes during it would no longer be
    // counted afterwards, though the answer may still hold its coins.
    const int before = OpenSteps::StillToSubtract(CoinsOf(token));
    const engine::Json coins = co_await SharedValues::Read(CoinsOf(token));
    if (coins.IsNone()) {
      Info("No data found for tokenId: " + token);
    } else if (!coins.IsWhole()) {
      Warning("Coins value not found or invalid for " + token + ", setting to 0");
    } else {
      // What was paid while the answer was on its way may be in it, or not: it never pays twice.
      const int paid = std::max(before, OpenSteps::StillToSubtract(CoinsOf(token)));
      // With 75 read, 25 to subtract before and 0 after, the result is 50. With 25 read and 50
      // still to subtract it is 0 and not -25.
      co_return std::max(0, coins.Whole() - paid);
    }
  } catch (const std::exception& error) {
    Warning("Error fetching coins for " + token + ": " + error.what());
  }
  // A missing entry, an unusable value and a failed read all end here; to the caller they look
  // like no coins, so nothing is announced.
  co_return 0;
}

engine::Task<> ReferralManager::DeleteTokenAsync(std::string token) {
  try {
    // The path stops at the device, above the coins and the mark.
    co_await SharedValues::Remove(std::string(referrals) + "/" + token);
    Info("Successfully deleted token data for " + token);
  } catch (const std::exception& error) {
    Warning("Error deleting token data for " + token + ": " + error.what());
  }
}

void ReferralManager::NewDailyDataFetch() { Start(NewFetchCoinsDataRoutine(myToken)); }
void ReferralManager::UpdateUI() { Info("coin update"); }

}  // namespace ZARN_QOX
