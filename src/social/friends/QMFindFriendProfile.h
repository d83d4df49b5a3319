/*
 * Keeps one player who was found, together with the widgets that show them. InitFindFriendProfile
 * fills it; after that, a request runs as a coroutine that switches between the button and the
 * sent mark.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/webservice/Rows.h"

namespace ZARN_QOX {

// A player who may be asked for a friendship.
class QMFindFriendProfile : public engine::Component {
 public:
  // Ask uses it unchecked, so InitFindFriendProfile has to run before a request is sent.
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  // Held by value, so the row does not depend on the reply it was read from.
  FriendRow player;

  Ref<engine::Picture> PlayerProfileImage, CountryImage;
  Ref<engine::Text> PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileStarCountText,
      PlayerProfileLevelCountText, PlayerProfileCountryText;
  Ref<engine::Button> SendFriendRequestButton, FriendUserProfileButton;
  Ref<Object> SentRequestImageObject, CountryImageParent;

  void OnCreated() override;
  void InitFindFriendProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, FriendRow player, int PageIndex);
  void SetCountryImage();
  // Only changes the looks; SendFriendRequest does the sending.
  void ChangeButtonState();
  void SendFriendRequest();
  void OpenOtherUserProfilePage();

  FIELDS(PlayerProfileImage, CountryImage, PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileStarCountText,
         PlayerProfileLevelCountText, PlayerProfileCountryText, SendFriendRequestButton, FriendUserProfileButton,
         SentRequestImageObject, CountryImageParent)
  REQUIRED()
  OPERATIONS(SendFriendRequest)

 private:
  engine::Routine Ask();
  void SetSent(bool is);
};

}  // namespace ZARN_QOX
