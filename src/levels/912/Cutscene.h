#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_912 {

class LevelManager_912;

// Stands beside the animator that plays Klara's last sky.
class Cutscene : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_912> levelManager;

  void PlayDialog(int id);
  void IntroSkip();
  void EndInvoke();

  FIELDS(baseCutsceneManager, levelManager)
  OPERATIONS(PlayDialog, IntroSkip, EndInvoke)
};

}  // namespace QM_Common::QM_Level_912
