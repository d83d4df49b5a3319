#include "social/QMUserProfileManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMUserProfileManager)

namespace ZARN_QOX {

void QMUserProfileManager::CheckOnPlayerNotCreated(std::function<void()>) {}
void QMUserProfileManager::UpdateUI() {}
void QMUserProfileManager::UpdatePlayerInDB() {}
void QMUserProfileManager::SendNotification(std::string, NotificationRequestType) {}
void QMUserProfileManager::ShowLoadingAnimation() {}
void QMUserProfileManager::HideLoadingAnimation() {}
void QMUserProfileManager::ShowCreateUserPage() {}
void QMUserProfileManager::CreateNewUser() {}
void QMUserProfileManager::OnClickUserAuthenticate() {}
void QMUserProfileManager::OnCreated() {}
void QMUserProfileManager::OnFirstFrame() {}
void QMUserProfileManager::OnDestroyed() {}

}  // namespace ZARN_QOX
