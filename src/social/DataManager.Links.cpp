#include "social/referral/ReferralData.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

// Links that open the game

void DataManager::Instance_LinkActivated(std::string) {}
void DataManager::AddFriendInDB(std::string) {}
std::string DataManager::ExtractReferralCode(const std::string&) { return {}; }
std::string DataManager::ExtractReferralCodeAddFriends(const std::string&) { return {}; }

// What they carry

std::string DataManager::EncryptString(const std::string&, const std::string&, const std::string&) { return {}; }
std::optional<std::string> DataManager::DecryptString(const std::string&, const std::string&, const std::string&) {
  return {};
}
Shared<ReferralData> DataManager::DecryptToken(const std::string&) { return {}; }
Shared<AddFriendsShareData> DataManager::DecryptTokenAddFriends(const std::string&) { return {}; }

}  // namespace ZARN_QOX
