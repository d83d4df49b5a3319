#include "social/profiles/QMUserRankProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMUserRankProfile)

namespace ZARN_QOX {

void QMUserRankProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager>, int, std::string, std::string,
                                              std::string, int, int, int, std::string, std::string, std::string, int) {}
void QMUserRankProfile::SetCountryImage() {}
void QMUserRankProfile::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
