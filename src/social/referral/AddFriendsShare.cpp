#include "social/referral/AddFriendsShare.h"

#include "engine/Class.h"
#include "social/referral/Invitation.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AddFriendsShare)

namespace ZARN_QOX {

void AddFriendsShare::OnFirstFrame() { QM_Common::Bind(this, shareButton, &AddFriendsShare::ShareText); }

void AddFriendsShare::ShareText() { ShareLink(); }
void AddFriendsShare::ShareLink() {
  // Nobody can become a friend of a player without an id, which comes with the network.
  if (Invitation::PlayerToken().empty()) return DataManager::Instance->NoInternetPopUp.Raise();
  Invitation::Send("QM_Share_Milestone", "QM_C_Mail_Join", OurLink());
}
std::string AddFriendsShare::OurLink() { return UTF::UtilityData::AddFriendsLink + Invitation::PlayerToken(); }

}  // namespace ZARN_QOX
