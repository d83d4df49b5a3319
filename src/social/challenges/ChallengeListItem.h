#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "state/ChallengeFriends.h"

namespace ZARN_QOX {

// A challenge that a friend has sent.
class ChallengeListItem : public engine::Component {
 public:
  Shared<ZARN_QOX::ChallengeFriends> ChallengeFriends;  // becomes the current one when it is accepted
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  std::string UserTexture;

  Ref<engine::Text> ChallengerName, ChallengeTarget, LevelName;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<engine::Button> AcceptButton, DeclineButton, FriendUserProfileButton;
  Ref<engine::Button> WinButton, LoseButton;  // for administrators

  void Initialize(Shared<ZARN_QOX::ChallengeFriends> challengefriends,
                  Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu);
  void SetUserImage(std::string texture);
  void SetCharacterName(std::string name);
  void SetCountryImage(std::string PlayerCountry);
  void ShowCheat();
  void AcceptChallenge();
  void DeclineChallenge();
  void WinChallenge();
  void LoseChallenge();
  void OpenOtherUserProfilePage();

  FIELDS(ChallengerName, ChallengeTarget, LevelName, UserImage, CountryImage, AcceptButton, DeclineButton,
         FriendUserProfileButton, WinButton, LoseButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
