/*
 * Lets an animation start dialogue, skip it and complete the level. The dialogue manager is a
 * reference of its own, while the derived class supplies the level through Script().
 */
#include "levels/LastScene.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/LevelScript.h"

COMPONENT(QM_Common::LastScene)

namespace QM_Common {

void LastScene::PlayDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }
void LastScene::IntroSkip() {
  Script().BaseLevelManager->AddCustomStringToSaveData("IntroSceneOff");
  baseCutsceneManager->SkipDialogIntheConversation();
}
void LastScene::EndInvoke() { Script().LevelCompleted(); }

}  // namespace QM_Common
