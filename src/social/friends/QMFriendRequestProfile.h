/*
 * Keeps one incoming request, its sender and the two buttons that answer it. The ids are there
 * from InitFriendRequestProfile on, the rest only after the sender has been looked up.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Task.h"
#include "social/Names.h"

namespace ZARN_QOX {

// Named here only by reference, so the declaration is enough; the source file includes WhoIs.h.
struct Somebody;

// Somebody who asks the player for a friendship.
class QMFriendRequestProfile : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  std::string RequestID, PlayerID;
  // Empty until ShowSender gets a sender who exists.
  std::string PlayerUserName, PlayerCountry;
  int PlayerProfileImageIndex = 0;

  Ref<engine::Picture> PlayerProfileImage, CountryImage;
  Ref<engine::Text> PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileCountryText;
  Ref<engine::Button> AcceptFriendRequestButton, DeclineFriendRequestButton;

  void InitFriendRequestProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, std::string requestID,
                                std::string senderPlayerID);
  engine::Task<> GetPlayerInfo();
  void AcceptFriendRequest();
  void DeclineFriendRequest();
  void SetCountryImage();

  FIELDS(PlayerProfileImage, CountryImage, PlayerProfileNameText, PlayerProfilePlayerIDText, PlayerProfileCountryText,
         AcceptFriendRequestButton, DeclineFriendRequestButton)
  REQUIRED()
  OPERATIONS(AcceptFriendRequest, DeclineFriendRequest)

 private:
  using GivenAnswer = engine::Task<> (ZARN_QOX::QMUserProfileManager::*)(std::string player, std::string request);
  // Takes either of the manager's methods, as both have the signature of GivenAnswer.
  engine::Routine Answer(GivenAnswer answer);
  void ShowSender(const Somebody& sender);
};

}  // namespace ZARN_QOX
