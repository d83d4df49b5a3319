#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_910 {

class LevelManager_910;

// Whom the clips of the first and the last minute call.
class Cutscene_clip_manager : public engine::Component {
 public:
  Ref<BaseCutsceneManager> CutsceneManager;
  Ref<BaseLevelManager> baseLevelManager;
  Ref<LevelManager_910> levelManager_910;

  void PlayDialogueInTheCutscne(int ID);
  void starting_cutsceneEnded();
  void play_BG_dialogue();  // the compartment's door has fallen shut
  void showtask();
  void GameEnd();

  void OnCreated() override;

  FIELDS(CutsceneManager, baseLevelManager, levelManager_910)
  OPTIONAL(baseLevelManager)
  OPERATIONS(PlayDialogueInTheCutscne, starting_cutsceneEnded, play_BG_dialogue, showtask, GameEnd)
};

}  // namespace QM_Common::QM_Level_910
