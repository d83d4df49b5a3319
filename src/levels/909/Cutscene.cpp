#include "levels/909/Cutscene.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/909/LevelManager_909.h"

COMPONENT(QM_Common::QM_Level_909::Cutscene)

namespace QM_Common::QM_Level_909 {

void Cutscene::PlayDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }
void Cutscene::IntroSkip() {
  levelManager_909->BaseLevelManager->AddCustomStringToSaveData("IntroSceneOff");
  baseCutsceneManager->SkipDialogIntheConversation();
}
void Cutscene::EndInvoke() { levelManager_909->LevelCompleted(); }

}  // namespace QM_Common::QM_Level_909
