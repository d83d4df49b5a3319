/*
 * Declares a friend's row that keeps its own copy of the friend's data, a reference to the page it
 * reports to and whether a challenge has gone out.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/webservice/Rows.h"

namespace ZARN_QOX {

// A friend who can be dared on the chosen level.
class ChallengeLevelFriendsItem : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsMainMenu> ChallengeFriendsMainMenu;
  FriendRow player;
  // SetState writes this along with the button and the caption. Setting it alone would stop
  // SendChallenge while the row still looks open.
  bool IsSent = false;

  Ref<engine::Text> UserNameText, LevelCountText, StarCountText, Status;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<Object> CountryImageParent;
  Ref<engine::Button> ChallengeButton, FriendUserProfileButton;

  void OnCreated() override;
  void Initialize(Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu, FriendRow player, int PageIndex);
  void SetInActiveState();
  void SetChallengeState();
  void SetSentState();
  void SetCountryImage();
  void SendChallenge();
  void OpenOtherUserProfilePage();

  FIELDS(UserNameText, LevelCountText, StarCountText, Status, UserImage, CountryImage, CountryImageParent,
         ChallengeButton, FriendUserProfileButton)
  REQUIRED()

 private:
  // The sole place where the row's look follows from its state; the public setters just choose the
  // two values.
  void SetState(bool isSent, bool isClickable);
};

}  // namespace ZARN_QOX
