#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend in the list of friends.
class QMFriendUserProfile : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  int FriendUserProfileImageIndex = 0;
  std::string FriendUserPlayerUserName, FriendUserPlayerID, FriendUserPlayerUserID;
  int FriendUserPlayerStarCount = 0, FriendUserPlayerLevelCount = 0;
  std::string FriendUserPlayerCountry, FriendUserPlayerState, FriendUserPlayerCity;

  Ref<engine::Picture> FriendUserProfileImage, CountryImage;
  Ref<engine::Text> FriendUserProfileNameText, FriendUserProfileStarCountText, FriendUserProfileLevelCountText,
      FriendUserProfileCountryText;
  Ref<engine::Button> FriendUserProfileButton;
  Ref<Object> CountryImageParent;

  void InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, int ProfileImageIndex,
                             std::string PlayerUserName, std::string PlayerID, std::string PlayerUserID,
                             int PlayerStarCount, int PlayerLevelCount, std::string PlayerCountry,
                             std::string PlayerState, std::string PlayerCity, int PageIndex);
  void SetCountryImage();
  void OpenOtherUserProfilePage();

  FIELDS(FriendUserProfileImage, CountryImage, FriendUserProfileNameText, FriendUserProfileStarCountText,
         FriendUserProfileLevelCountText, FriendUserProfileCountryText, FriendUserProfileButton, CountryImageParent)
  REQUIRED()
};

}  // namespace ZARN_QOX
