#include "social/challenges/ChallengeFriendsItem.h"

#include "engine/Class.h"
#include "social/PersonView.h"
#include "social/challenges/ChallengeFriendsCongratulationsPage.h"
#include "social/profiles/QMWorldFlags.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ChallengeFriendsItem)

namespace ZARN_QOX {

void ChallengeFriendsItem::OnCreated() { QM_Common::Bind(this, ChallengeButton, &ChallengeFriendsItem::SendChallenge); }

void ChallengeFriendsItem::Initialize(Ref<ZARN_QOX::ChallengeFriendsCongratulationsPage> page, FriendRow who,
                                      bool isSent, int PageIndex) {
  ChallengeFriendsCongratulationsPage = std::move(page);
  player = std::move(who);
  IsSent = isSent;
  const PersonView view{UserImage, UserNameText, StarCountText, LevelCountText, CountryText, CountryImageParent};
  if (view.Show(player, PageIndex)) QMWorldFlags::Show(CountryImage, player.PlayerCountry);
  SetButtonState();
}
void ChallengeFriendsItem::SetButtonState() {
  QM_Common::SetClickable(ChallengeButton, !IsSent);
  QM_Common::Write(Status, LocalizationManager::Localize(IsSent ? "QM_C_Sent" : "QM_C_Challenge"));
}
void ChallengeFriendsItem::SendChallenge() { ChallengeFriendsCongratulationsPage->Challenge(player.PlayerID); }

}  // namespace ZARN_QOX
