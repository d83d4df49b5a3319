/*
 * Fills one row of a ranking list from a RankRow and opens that player's profile when the row is
 * pressed. The details apart from the rank go through PersonView as a FriendRow, while the rank,
 * its cup and the flag are handled here. OnCreated binds the button, but a press does nothing
 * until InitFriendUserProfile has supplied a manager and a player with an id.
 */
#include "social/profiles/QMUserRankProfile.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "social/PersonView.h"
#include "social/QMUserProfileManager.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::QMUserRankProfile)

using QM_Common::Write;

namespace ZARN_QOX {

// The values are matched by position, so their order has to follow FriendRow's.
static FriendRow WithoutRank(const RankRow& row) {
  return {row.PlayerID,         row.PlayerUserName, row.PlayerAvatar, row.PlayerUserID, row.PlayerStarCount,
          row.PlayerLevelCount, row.PlayerCountry,  row.PlayerState,  row.PlayerCity};
}

void QMUserRankProfile::OnCreated() {
  QM_Common::Bind(this, ProfileButton, &QMUserRankProfile::OpenOtherUserProfilePage);
}

void QMUserRankProfile::InitFriendUserProfile(Ref<ZARN_QOX::QMUserProfileManager> manager, RankRow who, int PageIndex) {
  QMUserProfileManager = std::move(manager);
  player = std::move(who);
  const bool hasFlag =
      PersonView{
          ProfileImage,      ProfileNameText, ProfileStarCountText, ProfileLevelCountText, ProfileCountryStateCityText,
          CountryImageParent}
          .Show(WithoutRank(player), PageIndex);
  if (hasFlag) SetCountryImage();
  // The first three have a cup in place of their number.
  const List<std::string>& cups = QMUserProfileManager->UserRankTop3Sprite;
  // Ranks count from 1 and the list from 0: rank 1 shows cups[0], while with three cups rank 4
  // asks for index 3, finds none and keeps its "#4".
  const bool hasCup = cups.IsIndex(player.PlayerRank - 1);
  Write(ProfileRankText, "#" + engine::ToText(player.PlayerRank));
  if (ProfileRankText) ProfileRankText->Owner().Activate(!hasCup);
  if (CupImage) CupImage->Owner().Activate(hasCup);
  if (CupImage && hasCup) CupImage->Show(cups[player.PlayerRank - 1]);
}
void QMUserRankProfile::SetCountryImage() { QMWorldFlags::Show(CountryImage, player.PlayerCountry); }
void QMUserRankProfile::OpenOtherUserProfilePage() {
  if (QMUserProfileManager && !player.PlayerID.empty())
    QMUserProfileManager->ShowOtherUserProfilePage(WithoutRank(player));
}

}  // namespace ZARN_QOX
