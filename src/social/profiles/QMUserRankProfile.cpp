#include "social/profiles/QMUserRankProfile.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::QMUserRankProfile)

namespace ZARN_QOX {

void QMUserRankProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager>, RankRow, int) {}
void QMUserRankProfile::SetCountryImage() {}
void QMUserRankProfile::OpenOtherUserProfilePage() {}

}  // namespace ZARN_QOX
