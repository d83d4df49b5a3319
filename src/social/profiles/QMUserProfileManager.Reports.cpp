#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::UpdatePlayerStarCount() {}
void QMUserProfileManager::UpdatePlayerLevelCount() {}
void QMUserProfileManager::CheckUpdateStarCount() {}
void QMUserProfileManager::CheckUpdateLevelCount() {}
void QMUserProfileManager::UpdatePlayerGoldCoinCount() {}
void QMUserProfileManager::UpdatePlayerLocation() {}
void QMUserProfileManager::UpdatePlayerCountryVisibility(bool) {}
void QMUserProfileManager::UpdatePlayerCountryText() {}
void QMUserProfileManager::UpdatePlayerADBlockUser() {}
void QMUserProfileManager::GetPlayerIsAdmin() {}
void QMUserProfileManager::DeletePlayerAccount() {}
void QMUserProfileManager::LoadQOXAnimation() {}

}  // namespace ZARN_QOX
