#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_914 {

class LevelManager_914;

// Stands beside the animators that play the level's two cutscenes.
class Cutscene : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_914> levelManager;

  void introEnd();
  void outroEnd();
  void playDialog(int id);

  FIELDS(baseCutsceneManager, levelManager)
  OPERATIONS(introEnd, outroEnd, playDialog)
};

}  // namespace QM_Common::QM_Level_914
