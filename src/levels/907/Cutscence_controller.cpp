/*
 * Takes the calls that mark the end of the intro, of a clue and of the level, and passes them on.
 * Ending the intro or a clue hides what was shown; then the task appears, or LevelManager_907
 * checks its clues.
 */
#include "levels/907/Cutscence_controller.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/907/LevelManager_907.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_907::Cutscence_controller)

namespace QM_Common::QM_Level_907 {

void Cutscence_controller::OnCreated() {
  FindLevel(BaseLevelManager);
  // A task set in the scene is kept. Otherwise it is read from the level manager, so FindLevel has
  // to run before this.
  if (!task) task = BaseLevelManager->TaskManager;
}

// Both stretches of the intro have one line.
void Cutscence_controller::PlayDialogue(int ID) {
  if (ID == 0 || ID == 1) cutsceneManager->CurrentCount = ID;
  cutsceneManager->PlayDialogInTheCutscene(ID);
}

void Cutscence_controller::HideIntro() {
  for (const Ref<Object>& object : {cutscences, startcan, skip}) object->Activate(false);
}
void Cutscence_controller::intro() {
  HideIntro();
  task->JustShowTask();
  BaseLevelManager->AddCustomStringToSaveData("intro");
}

void Cutscence_controller::cutscence() {
  HideIntro();
  for (const Ref<Object>& object : {skip1, skip2, skip3}) object->Activate(false);
  level->ShowTask1Completed();
}

void Cutscence_controller::LevelEnd() {
  BaseLevelManager->OnLevelCompleted.Raise();
  BaseLevelManager->AddCustomStringToSaveData("End");
}

}  // namespace QM_Common::QM_Level_907
