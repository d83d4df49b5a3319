#pragma once
#include <map>
#include <optional>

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

  void OnCreated() override;
  void OnFirstFrame() override;
  static int GetCoinValue() { return giveCoin; }
  void GenerateTokenForUser();
  engine::Routine InitializeCloudServices();
  void StartInitialize();
  void FetechData();
  engine::Routine AskReferrer();
  void Instance_ReferrerInformationCollected(std::string error, std::string installReferrer);
  void ProcessReferredToken(std::string token);
  void ProcessReferredTokenIOS(std::string code);
  void NoteReferrer(std::string device);
  bool IsValidReferral(const std::string& token);
  static Shared<ReferralData> DecryptToken(const std::string& token);  // none when it is not one
  void AfterLevelCompleteGiveCoins();
  void NewGiveCoins();
  engine::Routine NewGiveCoinsReferred(std::string receiver, int coins);
  static engine::Task<bool> NewGiveCoinsAsync(std::string receiver, int coins, std::string giver);  // false: it failed
  engine::Routine NewFetchCoinsDataRoutine(std::string token);
  static std::string CoinsOf(const std::string& device);  // the path of the shared value
  static engine::Task<int> NewFetchCoinsAsync(std::string token);
  static engine::Task<> DeleteTokenAsync(std::string token);
  void NewDailyDataFetch();
  void UpdateUI();
  void Announce(int coins);  // to the page of invitations, which pays them

  // Where both players are paid, which no page asks for: social/referral/ReferralManager.Both.cpp
  void GiveCoin();
  engine::Routine GiveCoinsReferred(std::string receiver, std::string myTokenId, int coins);
  static engine::Task<bool> GiveCoinsAsync(std::string receiver, std::string myTokenId, int coins);
  static engine::Task<std::map<std::string, int>> FetchTokenCoinsAndReferredAsync(std::string token);
  engine::Routine FetchTokenDataRoutine(std::string token);
  engine::Routine FetchTokenDataForAlreadyReferredRoutine(std::string token);
  // Without coins those that lie there stay: they go when they are paid.
  engine::Routine UpdateTokenDataRoutine(std::string token, std::optional<int> coins, int referred);
  static engine::Task<bool> SetTokenDataAsync(std::string token, std::optional<int> coins, int referred);
  void AddCoins(int coins);
  void DailyDataFetch();
  bool IsStringLengthLessThan50(const std::string& text);

  OPERATIONS(NewDailyDataFetch)
};

}  // namespace ZARN_QOX
