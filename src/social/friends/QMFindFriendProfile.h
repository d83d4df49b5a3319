#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A player who may be asked for a friendship.
class QMFindFriendProfile : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  int PlayerProfileImageIndex = 0;
  std::string PlayerUserName, PlayerID, PlayerUserID;
  int PlayerStarCount = 0, PlayerLevelCount = 0;
  std::string PlayerCountry, PlayerState, PlayerCity;

  Ref<engine::Picture> PlayerProfileImage, CountryImage;
  Ref<engine::Text> PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileStarCountText,
      PlayerProfileLevelCountText, PlayerProfileCountryText;
  Ref<engine::Button> SendFriendRequestButton, FriendUserProfileButton;
  Ref<Object> SentRequestImageObject, CountryImageParent;

  void InitFindFriendProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, int ProfileImageIndex,
                             std::string PlayerUserName, std::string PlayerID, std::string PlayerUserID,
                             int PlayerStarCount, int PlayerLevelCount, std::string PlayerCountry,
                             std::string PlayerState, std::string PlayerCity, int PageIndex);
  void SetCountryImage();
  void ChangeButtonState();
  void SendFriendRequest();
  void OpenOtherUserProfilePage();

  FIELDS(PlayerProfileImage, CountryImage, PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileStarCountText,
         PlayerProfileLevelCountText, PlayerProfileCountryText, SendFriendRequestButton, FriendUserProfileButton,
         SentRequestImageObject, CountryImageParent)
  REQUIRED()
  OPERATIONS(SendFriendRequest)
};

}  // namespace ZARN_QOX
