/*
 * Passes the calls of the cutscene animators on: the ends of intro and outro to the level's story,
 * spoken lines to the cutscene manager.
 */
#include "levels/914/Cutscene.h"

#include "engine/Class.h"
#include "level/story/BaseCutsceneManager.h"
#include "levels/914/LevelManager_914.h"

COMPONENT(QM_Common::QM_Level_914::Cutscene)

namespace QM_Common::QM_Level_914 {

void Cutscene::introEnd() { levelManager->introEnd(); }
void Cutscene::outroEnd() { levelManager->LevelCompleted(); }
void Cutscene::playDialog(int id) { baseCutsceneManager->PlayDialogInTheCutsceneNew(id); }

}  // namespace QM_Common::QM_Level_914
