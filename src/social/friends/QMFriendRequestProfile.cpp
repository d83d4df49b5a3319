#include "social/friends/QMFriendRequestProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMFriendRequestProfile)

namespace ZARN_QOX {

void QMFriendRequestProfile::InitFriendRequestProfile(Ref<ZARN_QOX::QMUserProfileManager>, std::string, std::string) {}
engine::Routine QMFriendRequestProfile::GetPlayerInfo() { co_return; }
void QMFriendRequestProfile::AcceptFriendRequest() {}
void QMFriendRequestProfile::DeclineFriendRequest() {}
void QMFriendRequestProfile::SetCountryImage() {}

}  // namespace ZARN_QOX
