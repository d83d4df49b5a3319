#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_907 {

class LevelManager_907;

// Stands beside the animator that plays the level's intro and its three clues.
class Cutscence_controller : public engine::Component {
 public:
  Ref<BaseCutsceneManager> cutsceneManager;
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<LevelManager_907> level;
  Ref<Object> cutscences;                 // what they are shown on
  Ref<Object> skip, skip1, skip2, skip3;  // of the intro, hair, footprint, letter
  Ref<Object> startcan;                   // the intro
  Ref<TaskManager> task;

  void PlayDialogue(int ID);
  void HideIntro();
  void intro();      // it has ended
  void cutscence();  // a clue has been shown
  void LevelEnd();

  void OnCreated() override;

  FIELDS(cutsceneManager, BaseLevelManager, level, cutscences, skip, skip1, skip2, skip3, startcan, task)
  OPTIONAL(BaseLevelManager, task)
  OPERATIONS(PlayDialogue, intro, cutscence, LevelEnd)
};

}  // namespace QM_Common::QM_Level_907
