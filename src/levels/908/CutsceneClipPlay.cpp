/*
 * Passes dialogue, skip and end-of-game calls on to the dialogue manager and the level manager.
 */
#include "levels/908/CutsceneClipPlay.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/908/LevelManager_908.h"

COMPONENT(QM_Common::QM_Level_908::CutsceneClipPlay)

namespace QM_Common::QM_Level_908 {

void CutsceneClipPlay::PlayDialoug(int id) {
  if (id == 1 && levelManager_908->IsDraged) return;  // the power is back
  // CurrentCount follows ids 0 to 3 and is set before the dialogue starts; id 4 would play and
  // leave it as it was.
  if (id >= 0 && id <= 3) baseCutsceneManager->CurrentCount = id;
  baseCutsceneManager->PlayDialog(id);
}
void CutsceneClipPlay::CutSceneSkip() { levelManager_908->CutsceneEnded(); }
void CutsceneClipPlay::GameEnd() { baseCutsceneManager->GameEndFunc(); }

}  // namespace QM_Common::QM_Level_908
