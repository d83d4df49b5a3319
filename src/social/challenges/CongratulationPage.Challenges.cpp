#include "completion/CongratulationPage.h"
#include "pages/OnlineGate.h"
#include "social/challenges/ChallengeFriendsCongratulationsPage.h"
#include "state/DataManager.h"

// The way from the end of a level to the friends whom the player may challenge there.
namespace ZARN_QOX {

void CongratulationPage::CheckOpenChallengeFriendsListPanel() {
  WhenOnline(this, [this] { OpenChallengeFriendsListPanel(true); });
}
void CongratulationPage::OpenChallengeFriendsListPanel(bool status) {
  if (!status) return DataManager::Instance->InternetSlowPopUp.Raise();
  if (ChallengeFriendsCongratulationsPage) ChallengeFriendsCongratulationsPage->OpenChallengeFriendsList();
}

}  // namespace ZARN_QOX
