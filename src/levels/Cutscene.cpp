/*
 * Passes what an animation's clips call on to the dialogue manager and to the level. On the way it
 * hides the intro's pictures and writes markers to the save data, until the last call completes
 * the level. Both managers have to be found before a clip calls.
 */
#include "levels/Cutscene.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Scenes.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"
#include "levels/LevelScript.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::cutscene)

namespace QM_Common {

void cutscene::OnCreated() {
  // One missing reference is enough for both to be looked up again, so one that was set is
  // replaced too.
  if (!levelManager || !cutsceneManager) SetupBaseLevelManager();
}
void cutscene::SetupBaseLevelManager() {
  cutsceneManager = engine::Scenes::Find<BaseCutsceneManager>();
  levelManager = engine::Scenes::Find<LevelScript>();
  if (levelManager)
    engine::Log::Info("levelManager assigned successfully from the scene.");
  else
    engine::Log::Warning("LevelManager not found in the scene!");
}

void cutscene::PlayDialogue(int ID) { cutsceneManager->PlayDialogInTheCutsceneNew(ID); }
void cutscene::PlayDialogueAlongCutscene(int ID) { cutsceneManager->PlayDialogueNew(ID); }

void cutscene::Mark(const std::string& marker) { levelManager->BaseLevelManager->AddCustomStringToSaveData(marker); }
void cutscene::StartPlayDialogue() {
  SetShown(firstHalf, false);
  Mark("ChapterText");
}
void cutscene::StartCutsceneEnd() {
  // The marker is saved before the task is shown, so the intro already counts as played by then.
  Mark("FirstCutsceneplayed");
  SetShown(firstHalf, false);
  SetShown(panel, false);
  levelManager->BaseLevelManager->TaskManager->JustShowTask();
}
void cutscene::EndCutsceneEnd() { levelManager->LevelCompleted(); }

}  // namespace QM_Common
