/*
 * Holds the workshop's story steps and brings their results back when the level is opened again.
 * Replay goes through the markers and calls the same steps that the scene calls, or sets the
 * result directly.
 */
#include "levels/workshop/LevelManager_Workshop.h"

#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/story/BaseCutsceneManager.h"
#include "level/story/TaskManager.h"

COMPONENT(QM_Common::QM_Level_Workshop::LevelManager_Workshop)

namespace QM_Common::QM_Level_Workshop {

void LevelManager_Workshop::ClueSeen() {
  // The phone keeps the card when it is seen for the first time.
  if (!SaveManager::LevelData.customSave.Has("clueSeen"))
    BaseLevelManager->SolvingHintPanelManager->ShowSolvingClueScanning(0, true);
  Lock->ClueViewed(0);
  // Marked only after the check above, which looks for the same marker.
  Mark("clueSeen");
}
void LevelManager_Workshop::WellPart() {
  // Step 2 needs both others, whichever comes first: after one alone, only the marker is written.
  if (Done(4, 0) && Done(4, 1)) CanClick(4, 2);
  Mark("wellPart");
}
void LevelManager_Workshop::WaterDrawn() { TaskDone(1); }
void LevelManager_Workshop::Ending() { BaseCutsceneManager->TurnonCutsceneBlockCanvas(1); }

// The lock and the door's step write their own markers.
void LevelManager_Workshop::Replay() {
  if (Has("clueSeen")) ClueSeen();
  if (Has("lockOpen")) CanPlay(2, 0);
  if (Has("doorOpen")) TaskDone(0, 1);
  if (Has("wellPart")) WellPart();
  // While a task is still not shown, the water counts as a finished task; once all are shown, the
  // ending comes up.
  if (Has("water")) BaseLevelManager->TaskManager->IsTaskShown.Has(false) ? WaterDrawn() : Ending();
}

LevelScript::Needs LevelManager_Workshop::WhatItNeeds() const {
  // These steps are the ones named in WellPart and Replay; a change there belongs here, too.
  return {.writes = {"clueSeen", "wellPart"}, .steps = {{2, 0}, {4, 0}, {4, 1}, {4, 2}}};
}

}  // namespace QM_Common::QM_Level_Workshop
