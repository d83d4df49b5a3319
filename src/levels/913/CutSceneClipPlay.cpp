/*
 * Passes the calls of the ending's clip on to the cutscene manager: spoken lines, the blocking
 * canvas and the end of the game.
 */
#include "levels/913/CutSceneClipPlay.h"

#include "engine/Class.h"
#include "engine/Object.h"
#include "level/story/BaseCutsceneManager.h"

COMPONENT(QM_Common::QM_Level_913::CutSceneClipPlay)

namespace QM_Common::QM_Level_913 {

void CutSceneClipPlay::PlayDialougeID(int ID) {
  constexpr int firstLines[] = {0, 1, 2, 8};
  if (ID >= 0 && ID <= 3) baseCutsceneManager->CurrentCount = firstLines[ID];
  baseCutsceneManager->PlayDialogInTheCutscene(ID);
}
void CutSceneClipPlay::EndCutSceneStart() { baseCutsceneManager->CutsceneBlockCanvas[0]->Activate(true); }
void CutSceneClipPlay::GameEndFun() {
  // The skip button goes first, so it is no longer shown when the game's end begins.
  Skip->Activate(false);
  baseCutsceneManager->GameEndFunc();
}

}  // namespace QM_Common::QM_Level_913
