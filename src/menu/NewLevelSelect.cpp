/*
 * Draws one level on the path from its state and stars, with the sprites of the path's manager.
 */
#include "menu/NewLevelSelect.h"

#include "content/AddressableDownloadProgress.h"
#include "engine/Class.h"
#include "menu/LevelLaunch.h"
#include "menu/NewLevelSelectionManager.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::NewLevelSelect)

using QM_Common::SetShown;

namespace ZARN_QOX {

LevelLaunch NewLevelSelect::Launch() const { return {.checksAchievements = false}; }

void NewLevelSelect::NewUpdateLevels() {
  // The qualified name means the type; the bare one is the member that hides it.
  const ZARN_QOX::NewLevelSelectionManager& path = *NewLevelSelectionManager;
  ShowLook({path.unlockStateSprite, path.completedLevelSprite, path.currentlyPlayingSprite, path.resumeStateSprite,
            path.defaultSprite});
  StarState(star);
  LockState(IsLocked());
  PortalState(IsNext());  // a lantern at the door
}
void NewLevelSelect::PortalState(bool on) { SetShown(CurrentLevelAnim, on); }
void NewLevelSelect::StarState(int stars) {
  // With 2 stars, pictures 0 and 1 go on and the rest off, so a lower count also clears earlier
  // stars.
  for (int i = 0; i < Stars.Count(); ++i) Stars[i]->Activate(i < stars);
}
void NewLevelSelect::SetDownloader() {
  if (downloadProgress) downloadProgress->SetCurrentLevelNumber(level);
}

}  // namespace ZARN_QOX
