#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A challenge that the player has sent, and how it ended.
class ChallengeHistoryListItem : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  std::string PlayerID, UserTexture;

  Ref<engine::Text> ChallengerNameText, LevelNameText, ChallengeTargetText, ResultTextText;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<engine::Button> FriendUserProfileButton;

  void Initialize(std::string ChallengerName, std::string ChallengeTarget, int TargetTimer, std::string ResultText,
                  Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu);
  void SetUserImage(std::string texture);
  void SetChallengerName(std::string ChallengerName);
  void SetCountryImage(std::string PlayerCountry);
  void OpenOtherUserProfilePage();

  FIELDS(ChallengerNameText, LevelNameText, ChallengeTargetText, ResultTextText, UserImage, CountryImage,
         FriendUserProfileButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
