#include "levels/916/Cutscene.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/916/LevelManager_916.h"

COMPONENT(QM_Common::QM_Level_916::Cutscene)

namespace QM_Common::QM_Level_916 {

void Cutscene::PlayDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }
void Cutscene::IntroSkip() {
  levelManager_710->BaseLevelManager->AddCustomStringToSaveData("IntroSceneOff");
  baseCutsceneManager->SkipDialogIntheConversation();
}
void Cutscene::EndInvoke() { levelManager_710->LevelCompleted(); }

}  // namespace QM_Common::QM_Level_916
