#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_908 {

class LevelManager_908;

// Stands beside the ending, whose clip calls it. The analyser speaks through it too.
class CutsceneClipPlay : public engine::Component {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_908> levelManager_908;

  void PlayDialoug(int id);
  void CutSceneSkip();
  void GameEnd();

  FIELDS(baseCutsceneManager, levelManager_908)
  OPERATIONS(PlayDialoug, CutSceneSkip, GameEnd)
};

}  // namespace QM_Common::QM_Level_908
