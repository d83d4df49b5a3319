#pragma once
#include "engine/Component.h"
#include "engine/Task.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A challenge in a list. The other player's name, face and flag come as soon as somebody has told them.
class ChallengeRow : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  std::string PlayerID, UserTexture;  // of the other player

  Ref<engine::Picture> UserImage, CountryImage;
  Ref<engine::Button> FriendUserProfileButton;

  void OnCreated() override;
  virtual void SetUserImage(std::string texture);
  virtual void SetCharacterName(std::string name) = 0;
  void SetCountryImage(std::string PlayerCountry);
  void OpenOtherUserProfilePage();  // of friends only

  FIELDS(UserImage, CountryImage, FriendUserProfileButton)
  REQUIRED()

 protected:
  engine::Task<> AskWhoItIs();
};

}  // namespace ZARN_QOX
