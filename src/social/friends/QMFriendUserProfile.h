/*
 * Keeps one friend and the widgets of their row in the list. InitFriendUserProfile has to fill it
 * before a click can open a profile.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/webservice/Rows.h"

namespace ZARN_QOX {

// A friend in the list of friends.
class QMFriendUserProfile : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  // Held by value, so it outlives the loop that read it. The search among friends also reads
  // PlayerUserName from here to order the rows.
  FriendRow player;

  Ref<engine::Picture> FriendUserProfileImage, CountryImage;
  Ref<engine::Text> FriendUserProfileNameText, FriendUserProfileStarCountText, FriendUserProfileLevelCountText,
      FriendUserProfileCountryText;
  Ref<engine::Button> FriendUserProfileButton;
  Ref<Object> CountryImageParent;

  void OnCreated() override;
  void InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, FriendRow player, int PageIndex);
  void SetCountryImage();
  void OpenOtherUserProfilePage();

  FIELDS(FriendUserProfileImage, CountryImage, FriendUserProfileNameText, FriendUserProfileStarCountText,
         FriendUserProfileLevelCountText, FriendUserProfileCountryText, FriendUserProfileButton, CountryImageParent)
  REQUIRED()
};

}  // namespace ZARN_QOX
