/*
 * Shows one friend in the list and opens their profile when the button is clicked.
 * InitFriendUserProfile stores the manager and the row, then lets PersonView fill the widgets for
 * the chosen tab.
 */
#include "social/friends/QMFriendUserProfile.h"

#include "engine/Class.h"
#include "social/PersonView.h"
#include "social/QMUserProfileManager.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::QMFriendUserProfile)

namespace ZARN_QOX {

void QMFriendUserProfile::OnCreated() {
  QM_Common::Bind(this, FriendUserProfileButton, &QMFriendUserProfile::OpenOtherUserProfilePage);
}

void QMFriendUserProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, FriendRow who,
                                                int PageIndex) {
  QMUserProfileManager = std::move(manager);
  player = std::move(who);
  const PersonView view{FriendUserProfileImage,          FriendUserProfileNameText,    FriendUserProfileStarCountText,
                        FriendUserProfileLevelCountText, FriendUserProfileCountryText, CountryImageParent};
  // The flag is drawn only if Show agrees for this friend and tab.
  if (view.Show(player, PageIndex)) SetCountryImage();
}
void QMFriendUserProfile::SetCountryImage() { QMWorldFlags::Show(CountryImage, player.PlayerCountry); }
void QMFriendUserProfile::OpenOtherUserProfilePage() {
  // A click before the row is filled finds no manager and no id, and does nothing.
  if (QMUserProfileManager && !player.PlayerID.empty()) QMUserProfileManager->ShowOtherUserProfilePage(player);
}

}  // namespace ZARN_QOX
