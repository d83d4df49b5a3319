/*
 * Listens to the number of gifts and requests for the player and shows it on a badge. A total of 3
 * shows the badge with 3; zero or no known player hides it.
 */
#include "social/gifting/ShareAnRequestSum.h"

#include "engine/Class.h"
#include "state/DataManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::ShareAnRequestSum)

namespace ZARN_QOX {

void ShareAnRequestSum::notificationListener() {
  const std::string& player = DataManager::Instance->userData.PlayerID;
  if (player.empty()) return QM_Common::SetShown(NotificationParent, false);
  SM.ListenToSharesAndRequestsCount(this, player, [this](int total) {
    QM_Common::SetShown(NotificationParent, total > 0);
    if (total > 0) QM_Common::Write(NotificationText, total);
  });
}

}  // namespace ZARN_QOX
