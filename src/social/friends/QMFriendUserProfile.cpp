#include "social/friends/QMFriendUserProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMFriendUserProfile)

namespace ZARN_QOX {

void QMFriendUserProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager>, FriendRow, int) {}
void QMFriendUserProfile::SetCountryImage() {}
void QMFriendUserProfile::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
