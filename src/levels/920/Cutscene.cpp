/*
 * Forwards calls from the cutscenes: a dialogue to the cutscene manager, the end of each to the
 * level manager, where the last one completes the level.
 */
#include "levels/920/Cutscene.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/920/LevelManager_920.h"

COMPONENT(QM_Common::QM_Level_920::Cutscene)

namespace QM_Common::QM_Level_920 {

void Cutscene::playDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }
void Cutscene::introEnd() { levelManager->introEnd(); }
void Cutscene::midEnd() { levelManager->midEnd(); }
void Cutscene::outroEnd() { levelManager->LevelCompleted(); }

}  // namespace QM_Common::QM_Level_920
