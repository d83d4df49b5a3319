/*
 * Passes calls on to the dialogue, the tasks and the end of the game. When the opening ends, it is
 * recorded, its canvases and skip button are hidden, and the next dialogue follows one second
 * later.
 */
#include "levels/910/Cutscene_clip_manager.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/910/LevelManager_910.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_910::Cutscene_clip_manager)

namespace QM_Common::QM_Level_910 {

// The field is optional, so the level is looked up here, before the methods below use it.
void Cutscene_clip_manager::OnCreated() { FindLevel(baseLevelManager); }

void Cutscene_clip_manager::PlayDialogueInTheCutscne(int ID) { CutsceneManager->PlayDialogInTheCutsceneNew(ID); }
void Cutscene_clip_manager::starting_cutsceneEnded() {
  baseLevelManager->AddCustomStringToSaveData("starting_cutscene_Played");
  SetShown(CutsceneManager->CutsceneBlockCanvas[0], false);
  SetShown(levelManager_910->skipbutton, false);
  SetShown(levelManager_910->startEndCanvas, false);
  CallLater(&Cutscene_clip_manager::play_BG_dialogue, 1);
}
void Cutscene_clip_manager::play_BG_dialogue() {
  // A marker of its own: whoever leaves during the second before it has only the first one.
  baseLevelManager->AddCustomStringToSaveData("BGStartingText");
  CutsceneManager->PlayDialogueNew(2);
}
void Cutscene_clip_manager::showtask() { baseLevelManager->TaskManager->JustShowTask(); }
void Cutscene_clip_manager::GameEnd() { CutsceneManager->GameEndFunc(); }

}  // namespace QM_Common::QM_Level_910
