/*
 * Fills one row of the sharing list with a friend's name, ID and picture, and passes presses on to
 * the list. Show must run first, because both press handlers go through the list it stores.
 */
#include "social/gifting/FriendItemForSharing.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/gifting/FriendsListForSharing.h"
#include "social/profiles/QMUserProfileImages.h"
#include "social/webservice/Rows.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::FriendItemForSharing)

namespace ZARN_QOX {

void FriendItemForSharing::Show(const FriendRow& player, Ref<ZARN_QOX::FriendsListForSharing> list) {
  username = player.PlayerUserName;
  userId = player.PlayerID;
  friendsListForSharing = list;
  QM_Common::Write(usernameText, username);
  // The picture is optional: without a picture field or the image store the row still shows its
  // name.
  if (profilePicture && QMUserProfileImages::Instance)
    profilePicture->Show(QMUserProfileImages::Instance->GetUserProfileImages(player.PlayerAvatar));
}

// The flag tells the list what was pressed: false gives to the friend, true asks the friend for
// something.
void FriendItemForSharing::selectFriend() { friendsListForSharing->selectFriend(this, false); }
void FriendItemForSharing::selectFriendForRequest() { friendsListForSharing->selectFriend(this, true); }

}  // namespace ZARN_QOX
