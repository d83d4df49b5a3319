#pragma once
#include <map>

#include "engine/Component.h"
#include "engine/Task.h"
#include "social/referral/ReferralData.h"

namespace ZARN_QOX {

// Invitations: thanks the one who invited this player, and fetches what invited players have brought.
class ReferralManager : public engine::Component {
 public:
  static inline Ref<ReferralManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static inline bool OpenIntsallPopUp = false;  // fetched coins wait for the page of invitations
  static constexpr const char *referrals = "referrals", *COINS = "Coins", *REFERRED = "Referred";
  static constexpr int giveCoin = 10;  // for each player who came

  Event<> OpenReferralPopUp;
  std::string referredPersonToken = "test";  // as the store handed it on
  std::string myToken;                       // this device

  static int GetCoinValue() { return giveCoin; }
  void GenerateTokenForUser();
  engine::Routine InitializeCloudServices();
  void StartInitialize();
  void FetechData();
  void Instance_ReferrerInformationCollected(std::string error, std::string installReferrer);
  void ProcessReferredToken(std::string token);
  void ProcessReferredTokenIOS(std::string code);
  bool IsValidReferral(const std::string& token);
  static Shared<ReferralData> DecryptToken(const std::string& token);  // none when it is not one
  void AfterLevelCompleteGiveCoins();
  void NewGiveCoins();
  engine::Routine NewGiveCoinsReferred(std::string receiver, int coins);
  engine::Task<> NewGiveCoinsAsync(std::string receiver, int coins);
  engine::Routine NewFetchCoinsDataRoutine(std::string token);
  engine::Task<int> NewFetchCoinsAsync(std::string token);
  engine::Task<> DeleteTokenAsync(std::string token);
  void NewDailyDataFetch();
  void UpdateUI();

  // Where both players are paid, which no page asks for: social/referral/ReferralManager.Both.cpp
  void GiveCoin();
  engine::Routine GiveCoinsReferred(std::string receiver, std::string myTokenId, int coins);
  engine::Task<> GiveCoinsAsync(std::string receiver, std::string myTokenId, int coins);
  engine::Task<std::map<std::string, int>> FetchTokenCoinsAndReferredAsync(std::string token);
  engine::Routine FetchTokenDataRoutine(std::string token);
  engine::Routine FetchTokenDataForAlreadyReferredRoutine(std::string token);
  engine::Routine UpdateTokenDataRoutine(std::string token, int coins, int referred);
  engine::Task<> SetTokenDataAsync(std::string token, int coins, int referred);
  void AddCoins(int coins);
  void DailyDataFetch();
  bool IsStringLengthLessThan50(const std::string& text);

  OPERATIONS(NewDailyDataFetch)
};

}  // namespace ZARN_QOX
