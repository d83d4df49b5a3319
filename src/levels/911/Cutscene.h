#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_911 {

class LevelManager_911;

// Stands beside the animator that plays how the way from the station goes on.
class Cutscene : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_911> levelManager;

  void playDialogInCutscene(int id);
  void outroEnd();

  FIELDS(baseCutsceneManager, levelManager)
  OPERATIONS(playDialogInCutscene, outroEnd)
};

}  // namespace QM_Common::QM_Level_911
