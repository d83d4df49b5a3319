/*
 * Looks up once who invited this player, by two web requests in a row. CheckAnfGive starts the
 * chain, GetPublicIP asks for the device's public address, and only a readable answer leads on to
 * CheckReferral. That one asks for an invite code, keeps it in the preferences and hands it to
 * ReferralManager.
 */
#include "social/referral/ReferralTracker.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Preferences.h"
#include "engine/Record.h"
#include "engine/Web.h"
#include "platform/Device.h"
#include "platform/Settings.h"
#include "social/referral/ReferralManager.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::ReferralTracker)

namespace ZARN_QOX {

namespace {

struct IPResponse {
  std::string ip;
  FIELDS(ip)
};
struct ReferralDataNew {
  std::string invite;
  FIELDS(invite)
};

}  // namespace

void ReferralTracker::OnFirstFrame() {
  const std::string kind = platform::Device::Kind();
  // CheckReferral appends this word to its address, so it has to be set before CheckAnfGive is
  // called.
  osType = kind == "iPhone" ? "iOS" : kind == "Android" ? "Android" : "unKnown";
}

void ReferralTracker::CheckAnfGive() {
  // isAsking bars a second chain while one runs; the saved flag bars every later one.
  if (isAsking || DataManager::Instance->gameData.OneTimeReferralCheck) return;
  isAsking = true;
  Start(GetPublicIP());
}

engine::Routine ReferralTracker::GetPublicIP() {
  const engine::WebRequest request = engine::Web::Get(platform::Settings::Text("publicAddress") + "?format=json");
  co_await request;
  const engine::WebAnswer& answer = request.Answer();
  if (!answer.IsGood()) engine::Log::Warning("Failed to get public IP: " + answer.error);
  IPResponse place;
  if (answer.IsGood() && engine::FromText(answer.body, place)) {
    userIP = place.ip;
    co_await CheckReferral();
  }
  // CheckReferral is awaited above, so the flag falls only when both requests are over, and a
  // failed lookup can then be repeated.
  isAsking = false;
}

engine::Routine ReferralTracker::CheckReferral() {
  const engine::WebRequest request = engine::Web::Get(platform::Settings::Text("referralChecklink") + osType);
  co_await request;
  const engine::WebAnswer& answer = request.Answer();
  if (!answer.IsGood()) engine::Log::Warning("Failed to check referral: " + answer.error);
  ReferralDataNew found;
  if (!answer.IsGood() || !engine::FromText(answer.body, found)) co_return;
  // Only now: a lookup that failed is made again at the next start.
  DataManager::Instance->gameData.OneTimeReferralCheck = true;
  DataManager::Instance->SaveGameData();
  // An empty code is an answer too: the flag is already saved, and the question isn't asked again.
  if (found.invite.empty()) {
    engine::Log::Info("No referral code found.");
    co_return;
  }
  engine::Preferences::Set("ReferralCode", found.invite);
  if (ReferralManager::Instance) ReferralManager::Instance->ProcessReferredTokenIOS(found.invite);
}

}  // namespace ZARN_QOX
