/*
 * Reads and writes a device's entry in the shared values, its coins together with its referred
 * mark. The tasks catch their own exceptions and answer with false or zeros; the routines await
 * that answer and then announce, save or log. GiveCoin leaves the payment itself to
 * NewGiveCoinsAsync and adds the mark afterwards.
 */
#include "social/referral/ReferralManager.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/SharedValues.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

using engine::Log::Info;
using engine::Log::Warning;
namespace SharedValues = platform::SharedValues;

namespace {

std::string EntryOf(const std::string& token) { return std::string(ReferralManager::referrals) + "/" + token; }

// Some writers leave numbers as texts.
int NumberIn(const engine::Json& entry, const char* what, const std::string& token) {
  // The number 25 and the text "25" both give 25; the warning comes only when neither form can be
  // read.
  int number = 0;
  if (entry[what].IsWhole()) return entry[what].Whole();
  if (!engine::ReadWhole(entry[what].Text(), number))
    Warning(std::string(what) + " value not found or invalid for " + token + ", setting to 0");
  return number;
}

}  // namespace

void ReferralManager::GiveCoin() { Start(GiveCoinsReferred(referredPersonToken, myToken, giveCoin)); }
engine::Routine ReferralManager::GiveCoinsReferred(std::string receiver, std::string myTokenId, int coins) {
  if (co_await GiveCoinsAsync(receiver, myTokenId, coins)) Info("Coins successfully given to user: " + receiver);
}
engine::Task<bool> ReferralManager::GiveCoinsAsync(std::string receiver, std::string myTokenId, int coins) {
  // The mark is written only after the payment, so a failed payment leaves it as it was. If the
  // mark fails instead, the answer is false although the coins have arrived.
  if (!co_await NewGiveCoinsAsync(receiver, coins, myTokenId)) co_return false;
  try {
    co_await SharedValues::Set({{EntryOf(myTokenId) + "/" + REFERRED, "1"}});
    co_return true;
  } catch (const std::exception& error) {
    Warning(std::string("Error giving coins: ") + error.what());
  }
  co_return false;
}

engine::Task<std::map<std::string, int>> ReferralManager::FetchTokenCoinsAndReferredAsync(std::string token) {
  // Both keys exist from the start, which lets the callers use at() even after a failed read.
  std::map<std::string, int> found{{COINS, 0}, {REFERRED, 0}};
  try {
    const engine::Json entry = co_await SharedValues::Read(EntryOf(token));
    if (entry.IsNone()) Warning("No data found for tokenId: " + token);
    if (!entry.IsNone())
      for (auto& [what, number] : found) number = NumberIn(entry, what.c_str(), token);
  } catch (const std::exception& error) {
    Warning("Error fetching data for " + token + ": " + error.what());
  }
  co_return found;
}
engine::Routine ReferralManager::FetchTokenDataRoutine(std::string token) {
  const std::map<std::string, int> found = co_await FetchTokenCoinsAndReferredAsync(token);
  if (found.at(COINS) <= 0) co_return;
  Announce(found.at(COINS));
  // Without a coin value the stored coins remain and only the mark is written.
  co_await UpdateTokenDataRoutine(myToken, {}, 1);
}
engine::Routine ReferralManager::FetchTokenDataForAlreadyReferredRoutine(std::string token) {
  const std::map<std::string, int> found = co_await FetchTokenCoinsAndReferredAsync(token);
  // A missing entry or a failed read counts as 0 as well, so the payment is then tried.
  if (found.at(REFERRED) > 0) co_return;
  DataManager::Instance->gameData.InstallThroughLink = 1;
  DataManager::Instance->SaveGameData();
  GiveCoin();
}

engine::Routine ReferralManager::UpdateTokenDataRoutine(std::string token, std::optional<int> coins, int referred) {
  if (co_await SetTokenDataAsync(token, coins, referred)) Info("Token data updated successfully!");
}
engine::Task<bool> ReferralManager::SetTokenDataAsync(std::string token, std::optional<int> coins, int referred) {
  try {
    std::vector<std::pair<std::string, engine::Json>> values{{EntryOf(token) + "/" + REFERRED, referred}};
    // Leaving coins out differs from passing 0, which would overwrite the stored amount.
    if (coins) values.emplace_back(CoinsOf(token), *coins);
    co_await SharedValues::Set(values);
    co_return true;
  } catch (const std::exception& error) {
    Warning("Error updating data for " + token + ": " + error.what());
  }
  co_return false;
}

void ReferralManager::AddCoins(int coins) {
  DataManager::Instance->AddSilverCoinCount(coins, 0);
  UpdateUI();
}
void ReferralManager::DailyDataFetch() {}
// size() counts bytes: 49 pass and 50 don't, and in UTF-8 neither do 25 letters "ü".
bool ReferralManager::IsStringLengthLessThan50(const std::string& text) { return text.size() < 50; }

}  // namespace ZARN_QOX
