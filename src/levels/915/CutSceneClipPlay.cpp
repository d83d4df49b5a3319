/*
 * Links the cutscene clips to dialogue, tasks and the end of the game. When the opening ends, its
 * canvas goes at once, and half a second later the save data gets its marker and the task appears.
 */
#include "levels/915/CutSceneClipPlay.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/915/LevelManager_915.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_915::CutSceneClipPlay)

namespace QM_Common::QM_Level_915 {

void CutSceneClipPlay::Dialougplay(int ID) {
  // Only 0 and 1 move the count; with another ID the dialogue is still requested, but CurrentCount
  // stays as it was.
  if (ID == 0 || ID == 1) baseCutsceneManager->CurrentCount = ID;
  baseCutsceneManager->PlayDialogInTheCutscene(ID);
}
void CutSceneClipPlay::StartCutsceneEnded() {
  SetShown(baseCutsceneManager->CutsceneBlockCanvas[0], false);
  CallLater(&CutSceneClipPlay::ShowTask, 0.5f);
}
void CutSceneClipPlay::ShowTask() {
  baseLevelManager->AddCustomStringToSaveData("starting_cutscene_Played");  // whoever left before sees it again
  baseLevelManager->TaskManager->JustShowTask();
}
void CutSceneClipPlay::GameEnd() { baseCutsceneManager->GameEndFunc(); }

}  // namespace QM_Common::QM_Level_915
