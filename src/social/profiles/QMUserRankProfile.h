/*
 * Declares the row that shows one ranked player: InitFriendUserProfile hands it a manager and the
 * data, and its button leads on to that player's profile.
 */
#pragma once
#include "engine/Component.h"
#include "social/Names.h"
#include "social/webservice/Rows.h"

namespace ZARN_QOX {

// A player in the list of ranks.
class QMUserRankProfile : public engine::Component {
 public:
  // Comes from InitFriendUserProfile and not from FIELDS.
  Ref<ZARN_QOX::QMUserProfileManager> QMUserProfileManager;
  // Kept after the row is filled, since the flag and the later press on the button read it.
  RankRow player;

  Ref<engine::Picture> ProfileImage, CupImage, CountryImage;
  Ref<engine::Text> ProfileNameText, ProfileStarCountText, ProfileLevelCountText, ProfileRankText,
      ProfileCountryStateCityText;
  Ref<engine::Button> ProfileButton;
  Ref<Object> CountryImageParent;

  void OnCreated() override;
  void InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, RankRow player, int PageIndex);
  void SetCountryImage();
  void OpenOtherUserProfilePage();

  FIELDS(ProfileImage, CupImage, CountryImage, ProfileNameText, ProfileStarCountText, ProfileLevelCountText,
         ProfileRankText, ProfileCountryStateCityText, ProfileButton, CountryImageParent)
  REQUIRED()
};

}  // namespace ZARN_QOX
