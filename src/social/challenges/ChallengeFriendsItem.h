#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/webservice/Rows.h"

namespace ZARN_QOX {

// A friend who can be dared on the level that was just finished.
class ChallengeFriendsItem : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> ChallengeFriendsCongratulationsPage;
  FriendRow player;
  bool IsSent = false;

  Ref<engine::Text> UserNameText, LevelCountText, StarCountText, CountryText, Status;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<Object> CountryImageParent;
  Ref<engine::Button> ChallengeButton;

  void OnCreated() override;
  void Initialize(Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> page, FriendRow player, bool IsSent,
                  int PageIndex);
  void SetButtonState();
  void SendChallenge();

  FIELDS(UserNameText, LevelCountText, StarCountText, CountryText, Status, UserImage, CountryImage, CountryImageParent,
         ChallengeButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
