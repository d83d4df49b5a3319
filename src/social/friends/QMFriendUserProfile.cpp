#include "social/friends/QMFriendUserProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMFriendUserProfile)

namespace ZARN_QOX {

void QMFriendUserProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager>, int, std::string, std::string,
                                                std::string, int, int, std::string, std::string, std::string, int) {}
void QMFriendUserProfile::SetCountryImage() {}
void QMFriendUserProfile::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
