#include "social/referral/ReferralManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ReferralManager)

namespace ZARN_QOX {

void ReferralManager::GenerateTokenForUser() {}
engine::Routine ReferralManager::InitializeCloudServices() { co_return; }
void ReferralManager::StartInitialize() {}
void ReferralManager::FetechData() {}
void ReferralManager::Instance_ReferrerInformationCollected(std::string, std::string) {}
void ReferralManager::ProcessReferredToken(std::string) {}
void ReferralManager::ProcessReferredTokenIOS(std::string) {}
bool ReferralManager::IsValidReferral(const std::string&) { return false; }
Shared<ReferralData> ReferralManager::DecryptToken(const std::string&) { return {}; }
void ReferralManager::AfterLevelCompleteGiveCoins() {}
void ReferralManager::NewGiveCoins() {}
engine::Routine ReferralManager::NewGiveCoinsReferred(std::string, int) { co_return; }
engine::Task<> ReferralManager::NewGiveCoinsAsync(std::string, int) { co_return; }
engine::Routine ReferralManager::NewFetchCoinsDataRoutine(std::string) { co_return; }
engine::Task<int> ReferralManager::NewFetchCoinsAsync(std::string) { co_return 0; }
engine::Task<> ReferralManager::DeleteTokenAsync(std::string) { co_return; }
void ReferralManager::NewDailyDataFetch() {}
void ReferralManager::UpdateUI() {}

}  // namespace ZARN_QOX
