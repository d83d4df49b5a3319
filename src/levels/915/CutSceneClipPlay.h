/*
 * Declares the component through which cutscene clips start dialogues and report that the opening
 * or the ending is over.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_915 {

class LevelManager_915;

// Stands beside the opening and the ending, whose clips call it.
class CutSceneClipPlay : public engine::Component {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<BaseLevelManager> baseLevelManager;
  Ref<LevelManager_915> levelManager_915;

  void Dialougplay(int ID);
  void StartCutsceneEnded();
  void GameEnd();

  FIELDS(baseCutsceneManager, baseLevelManager, levelManager_915)
  OPTIONAL(levelManager_915)
  OPERATIONS(Dialougplay, StartCutsceneEnded, GameEnd)

 private:
  // Not among the OPERATIONS, since it runs as the delayed second half of StartCutsceneEnded.
  void ShowTask();
};

}  // namespace QM_Common::QM_Level_915
