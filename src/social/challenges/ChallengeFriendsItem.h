#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A friend who can be dared on the level that was just finished.
class ChallengeFriendsItem : public engine::Component {
 public:
  Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> ChallengeFriendsCongratulationsPage;
  std::string UserID, UserName;
  bool IsSent = false;

  Ref<engine::Text> UserNameText, LevelCountText, StarCountText, CountryText, Status;
  Ref<engine::Picture> UserImage, CountryImage;
  Ref<Object> CountryImageParent;
  Ref<engine::Button> ChallengeButton;

  void Initialize(std::string UserID, std::string UserNameText, bool IsSent,
                  Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> page, int LevelCount, int StarCount,
                  int ImageIndex, std::string Country, std::string State, std::string City, int PageIndex);
  void SetButtonState();

  FIELDS(UserNameText, LevelCountText, StarCountText, CountryText, Status, UserImage, CountryImage, CountryImageParent,
         ChallengeButton)
  REQUIRED()
};

}  // namespace ZARN_QOX
