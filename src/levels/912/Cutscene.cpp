#include "levels/912/Cutscene.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/SceneParts.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/912/LevelManager_912.h"

COMPONENT(QM_Common::QM_Level_912::Cutscene)

namespace QM_Common::QM_Level_912 {

void Cutscene::PlayDialog(int id) {
  baseCutsceneManager->PlayDialogInTheCutsceneNew(id);
  SetShown(baseCutsceneManager->SkipButton, true);
}
void Cutscene::IntroSkip() {
  levelManager->BaseLevelManager->AddCustomStringToSaveData("IntroSceneOff");
  baseCutsceneManager->SkipDialogIntheConversation();
}
void Cutscene::EndInvoke() { levelManager->LevelCompleted(); }

}  // namespace QM_Common::QM_Level_912
