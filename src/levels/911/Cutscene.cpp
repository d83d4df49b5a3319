/*
 * Passes calls on: a dialogue's id goes to the cutscene manager, and the outro's end completes the
 * level through the level manager.
 */
#include "levels/911/Cutscene.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/911/LevelManager_911.h"

COMPONENT(QM_Common::QM_Level_911::Cutscene)

namespace QM_Common::QM_Level_911 {

void Cutscene::playDialogInCutscene(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }
void Cutscene::outroEnd() { levelManager->LevelCompleted(); }

}  // namespace QM_Common::QM_Level_911
