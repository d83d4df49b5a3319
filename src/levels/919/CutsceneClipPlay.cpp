/*
 * Passes the calls of animation clips on to the cutscene and level managers. Switch saves a marker
 * and shows or hides a canvas, and LevelManager_919_ reads that marker in Replay to bring the
 * canvas back.
 */
#include "levels/919/CutsceneClipPlay.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"

COMPONENT(QM_Common::QM_Level_919::CutsceneClipPlay)

namespace QM_Common::QM_Level_919 {

void CutsceneClipPlay::PlayDialoug(int ID) {
  if (ID == 0) baseCutsceneManager->CurrentCount = 0;
  baseCutsceneManager->PlayDialogInTheCutscene(ID);
}
void CutsceneClipPlay::Switch(const char* marker, int cutscene, bool on) {
  baseLevelManager->AddCustomStringToSaveData(marker);
  baseCutsceneManager->CutsceneBlockCanvas[cutscene]->Activate(on);
}
void CutsceneClipPlay::EndCutscene() { End->Activate(true); }
void CutsceneClipPlay::GameEndFun() { baseCutsceneManager->GameEndFunc(); }

}  // namespace QM_Common::QM_Level_919
