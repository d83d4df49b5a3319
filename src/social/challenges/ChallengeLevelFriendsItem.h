#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend who can be dared on the chosen level.
class ChallengeLevelFriendsItem : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  std::string UserID, UserName, FriendUserPlayerUserID;
  int FriendUserProfileImageIndex = 0, FriendUserPlayerStarCount = 0, FriendUserPlayerLevelCount = 0;
  std::string FriendUserPlayerCountry, FriendUserPlayerState, FriendUserPlayerCity;
  bool IsSent = false;

  Ref<engine::Text> UserNameText, LevelCountText, StarCountText, Status;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<Object> CountryImageParent;
  Ref<engine::Button> ChallengeButton, FriendUserProfileButton;

  void Initialize(Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu, int ProfileImageIndex,
                  std::string PlayerUserName, std::string PlayerID, std::string PlayerUserID, int PlayerStarCount,
                  int PlayerLevelCount, std::string PlayerCountry, std::string PlayerState, std::string PlayerCity,
                  int PageIndex);
  void SetInActiveState();
  void SetChallengeState();
  void SetSentState();
  void SetCountryImage();
  void SendChallenge();
  void OpenOtherUserProfilePage();

  FIELDS(UserNameText, LevelCountText, StarCountText, Status, UserImage, CountryImage, CountryImageParent,
         ChallengeButton, FriendUserProfileButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
