#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_920 {

class LevelManager_920;

// Stands beside the animators that play the level's three cutscenes.
class Cutscene : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_920> levelManager;

  void playDialog(int id);
  void introEnd();
  void midEnd();
  void outroEnd();

  FIELDS(baseCutsceneManager, levelManager)
  OPERATIONS(playDialog, introEnd, midEnd, outroEnd)
};

}  // namespace QM_Common::QM_Level_920
