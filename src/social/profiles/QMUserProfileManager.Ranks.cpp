#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::ShowUserRankPage() {}
void QMUserProfileManager::HideUserRankPage() {}
void QMUserProfileManager::OpenRankWorldTabPanel() {}
void QMUserProfileManager::OpenRankCountryTabPanel() {}
void QMUserProfileManager::OpenRankStateTabPanel() {}
void QMUserProfileManager::OpenRankCityTabPanel() {}
void QMUserProfileManager::OpenRankFriendsTabPanel() {}
void QMUserProfileManager::ClickRankPageRefresh() {}
void QMUserProfileManager::ClickMainMenuRefresh() {}
void QMUserProfileManager::GetPlayerRank() {}
void QMUserProfileManager::UpdatePlayerRankGlobalText() {}

}  // namespace ZARN_QOX
