#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_909 {

class LevelManager_909;

// Stands beside the animator that plays how Mara finds Emil.
class Cutscene : public engine::Component {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_909> levelManager_909;

  void PlayDialog(int id);
  void IntroSkip();  // ends what is being said
  void EndInvoke();

  FIELDS(baseCutsceneManager, levelManager_909)
  OPERATIONS(PlayDialog, IntroSkip, EndInvoke)
};

}  // namespace QM_Common::QM_Level_909
