#pragma once
#include "engine/Component.h"
#include "social/Names.h"

namespace ZARN_QOX {

// A player in the list of ranks.
class QMUserRankProfile : public engine::Component {
 public:
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  int ProfileImageIndex = 0;
  std::string PlayerUserName, PlayerID, PlayerUserID;
  int PlayerStarCount = 0, PlayerLevelCount = 0, PlayerRank = 0;
  std::string PlayerCountry, PlayerState, PlayerCity;

  Ref<engine::Picture> ProfileImage, CupImage, CountryImage;
  Ref<engine::Text> ProfileNameText, ProfileStarCountText, ProfileLevelCountText, ProfileRankText,
      ProfileCountryStateCityText;
  Ref<engine::Button> ProfileButton;
  Ref<Object> CountryImageParent;

  void InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, int ProfileImageIndex,
                             std::string PlayerUserName, std::string PlayerID, std::string PlayerUserID,
                             int PlayerStarCount, int PlayerLevelCount, int PlayerRank, std::string PlayerCountry,
                             std::string PlayerState, std::string PlayerCity, int PageIndex);
  void SetCountryImage();
  void OpenOtherUserProfilePage();

  FIELDS(ProfileImage, CupImage, CountryImage, ProfileNameText, ProfileStarCountText, ProfileLevelCountText,
         ProfileRankText, ProfileCountryStateCityText, ProfileButton, CountryImageParent)
  REQUIRED()
};

}  // namespace ZARN_QOX
