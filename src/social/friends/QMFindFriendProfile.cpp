/*
 * Shows a player who was found, opens their profile and sends them a friend request.
 * InitFindFriendProfile must come first, as it supplies the manager and the row that both actions
 * work with.
 */
#include "social/friends/QMFindFriendProfile.h"

#include "engine/Class.h"
#include "social/PersonView.h"
#include "social/QMUserProfileManager.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::QMFindFriendProfile)

using QM_Common::SetShown;

namespace ZARN_QOX {

void QMFindFriendProfile::OnCreated() {
  QM_Common::Bind(this, FriendUserProfileButton, &QMFindFriendProfile::OpenOtherUserProfilePage);
}

void QMFindFriendProfile::InitFindFriendProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, FriendRow who,
                                                int PageIndex) {
  QMUserProfileManager = std::move(manager);
  player = std::move(who);
  QM_Common::Write(PlayerProfilePlayerIDText, player.PlayerID);
  const PersonView view{PlayerProfileImage,          PlayerProfileNameText,    PlayerProfileStarCountText,
                        PlayerProfileLevelCountText, PlayerProfileCountryText, CountryImageParent};
  // The flag is drawn only if Show agrees for this player and tab.
  if (view.Show(player, PageIndex)) SetCountryImage();
}
void QMFindFriendProfile::SetCountryImage() { QMWorldFlags::Show(CountryImage, player.PlayerCountry); }

void QMFindFriendProfile::ChangeButtonState() { SetSent(true); }
void QMFindFriendProfile::SetSent(bool is) {
  SetShown(SendFriendRequestButton, !is);
  SetShown(SentRequestImageObject, is);
}
void QMFindFriendProfile::SendFriendRequest() { Start(Ask()); }
engine::Routine QMFindFriendProfile::Ask() {
  // Before the wait, so that the button is gone and a second press cannot send the request again.
  ChangeButtonState();
  co_await QMUserProfileManager->SendFriendRequest(player.PlayerID);
  // The manager's list has the last word: if the id is not in it, the button comes back.
  SetSent(QMUserProfileManager->OurRequestIDs.Has(player.PlayerID));  // it may have failed
}
void QMFindFriendProfile::OpenOtherUserProfilePage() {
  // Before the row is filled there is neither manager nor id, and a click does nothing.
  if (QMUserProfileManager && !player.PlayerID.empty()) QMUserProfileManager->ShowOtherUserProfilePage(player);
}

}  // namespace ZARN_QOX
