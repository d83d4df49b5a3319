/*
 * Shows one friend on the level challenge page and passes presses on to that page. Initialize
 * supplies both the page and the friend, so it has to run before a press can be handled. The three
 * state setters all go through SetState, which keeps the sent flag, the button and the caption in
 * step.
 */
#include "social/challenges/ChallengeLevelFriendsItem.h"

#include "engine/Class.h"
#include "social/PersonView.h"
#include "social/QMUserProfileManager.h"
#include "social/challenges/ChallengeFriendsMainMenu.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChallengeLevelFriendsItem)

namespace ZARN_QOX {

void ChallengeLevelFriendsItem::OnCreated() {
  QM_Common::Bind(this, ChallengeButton, &ChallengeLevelFriendsItem::SendChallenge);
  QM_Common::Bind(this, FriendUserProfileButton, &ChallengeLevelFriendsItem::OpenOtherUserProfilePage);
}

void ChallengeLevelFriendsItem::Initialize(Ref<ZARN_QOX::ChallengeFriendsMainMenu> challengefriendsmainmenu,
                                           FriendRow who, int PageIndex) {
  ChallengeFriendsMainMenu = std::move(challengefriendsmainmenu);
  player = std::move(who);
  const PersonView view{UserImage, UserNameText, StarCountText, LevelCountText, {}, CountryImageParent};
  // The flag is set only when the view reports true for this row and page.
  if (view.Show(player, PageIndex)) SetCountryImage();
}
void ChallengeLevelFriendsItem::SetCountryImage() { QMWorldFlags::Show(CountryImage, player.PlayerCountry); }

void ChallengeLevelFriendsItem::SetInActiveState() { SetState(false, false); }
void ChallengeLevelFriendsItem::SetChallengeState() { SetState(false, true); }
void ChallengeLevelFriendsItem::SetSentState() { SetState(true, false); }
// Inactive is (false, false), open to a challenge (false, true) and sent (true, false). The first
// two share the caption QM_C_Challenge and differ only in whether the button reacts.
void ChallengeLevelFriendsItem::SetState(bool isSent, bool isClickable) {
  IsSent = isSent;
  QM_Common::SetClickable(ChallengeButton, isClickable);
  QM_Common::Write(Status, LocalizationManager::Localize(isSent ? "QM_C_Sent" : "QM_C_Challenge"));
}

void ChallengeLevelFriendsItem::SendChallenge() {
  // The row does not mark itself as sent; that takes a call of SetSentState.
  if (!IsSent) ChallengeFriendsMainMenu->AddNewChallenge(player.PlayerID);
}
void ChallengeLevelFriendsItem::OpenOtherUserProfilePage() {
  if (ChallengeFriendsMainMenu && ChallengeFriendsMainMenu->QMUserProfileManager && !player.PlayerID.empty())
    ChallengeFriendsMainMenu->QMUserProfileManager->ShowOtherUserProfilePage(player);
}

}  // namespace ZARN_QOX
