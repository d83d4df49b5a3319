#include "social/friends/QMFindFriendProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMFindFriendProfile)

namespace ZARN_QOX {

void QMFindFriendProfile::InitFindFriendProfile(Ref<ZARN_QOX::QMUserProfileManager>, FriendRow, int) {}
void QMFindFriendProfile::SetCountryImage() {}
void QMFindFriendProfile::ChangeButtonState() {}
void QMFindFriendProfile::SendFriendRequest() {}
void QMFindFriendProfile::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
