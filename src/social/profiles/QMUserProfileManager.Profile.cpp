#include "social/QMUserProfileManager.h"

namespace ZARN_QOX {

void QMUserProfileManager::ShowUserProfilePage() {}
void QMUserProfileManager::HideUserProfilePage() {}
void QMUserProfileManager::EditProfileUserName() {}
void QMUserProfileManager::RejectEditProfileUserName() {}
void QMUserProfileManager::AcceptEditProfileName() {}
void QMUserProfileManager::ChangePlayerUserImage(int) {}
void QMUserProfileManager::CopyUserIDToClipboard() {}
void QMUserProfileManager::GetPlayerChallengeInfo() {}
void QMUserProfileManager::ShowOtherUserProfilePage(const FriendRow&) {}
void QMUserProfileManager::HideOtherUserProfilePage() {}

}  // namespace ZARN_QOX
