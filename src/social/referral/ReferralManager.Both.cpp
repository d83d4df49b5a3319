#include "social/referral/ReferralManager.h"

namespace ZARN_QOX {

void ReferralManager::GiveCoin() {}
engine::Routine ReferralManager::GiveCoinsReferred(std::string, std::string, int) { co_return; }
engine::Task<> ReferralManager::GiveCoinsAsync(std::string, std::string, int) { co_return; }
engine::Task<std::map<std::string, int>> ReferralManager::FetchTokenCoinsAndReferredAsync(std::string) { co_return {}; }
engine::Routine ReferralManager::FetchTokenDataRoutine(std::string) { co_return; }
engine::Routine ReferralManager::FetchTokenDataForAlreadyReferredRoutine(std::string) { co_return; }
engine::Routine ReferralManager::UpdateTokenDataRoutine(std::string, int, int) { co_return; }
engine::Task<> ReferralManager::SetTokenDataAsync(std::string, int, int) { co_return; }
void ReferralManager::AddCoins(int) {}
void ReferralManager::DailyDataFetch() {}
bool ReferralManager::IsStringLengthLessThan50(const std::string&) { return false; }

}  // namespace ZARN_QOX
