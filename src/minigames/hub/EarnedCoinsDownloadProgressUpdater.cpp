/*
 * Shows a download's bar on one card: progress for gameIndex turns it on and fills it, completion
 * turns it off, and events for other games are ignored.
 */
#include "minigames/hub/EarnedCoinsDownloadProgressUpdater.h"

#include "engine/Class.h"
#include "engine/Picture.h"

COMPONENT(ZARN_QOX::EarnedCoinsDownloadProgressUpdater)

namespace ZARN_QOX {

void EarnedCoinsDownloadProgressUpdater::OnEnabled() {
  events.Join(&DataManager::MiniGamesProgressUpdater, this, &EarnedCoinsDownloadProgressUpdater::UpdateProgress);
  events.Join(&DataManager::DownloadCompleted, this, &EarnedCoinsDownloadProgressUpdater::DownloadCompleted);
}

void EarnedCoinsDownloadProgressUpdater::UpdateProgress(int id, float progress) {
  if (id != gameIndex) return;
  gameObj->Activate(true);
  progressImg->SetFilled(progress);
}
// The second value isn't looked at: the bar goes whether it is true or false.
void EarnedCoinsDownloadProgressUpdater::DownloadCompleted(int gameId, bool) {
  if (gameId == gameIndex) gameObj->Activate(false);
}

}  // namespace ZARN_QOX
