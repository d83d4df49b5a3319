#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {
class BaseCutsceneManager;
}

namespace QM_Common::QM_Level_916 {

class LevelManager_916;

// Stands beside the animator that plays how the miner lets Mara and Tom out.
class Cutscene : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  Ref<BaseCutsceneManager> baseCutsceneManager;
  Ref<LevelManager_916> levelManager_710;

  void PlayDialog(int id);
  void IntroSkip();  // ends what is being said
  void EndInvoke();

  FIELDS(baseCutsceneManager, levelManager_710)
  OPERATIONS(PlayDialog, IntroSkip, EndInvoke)
};

}  // namespace QM_Common::QM_Level_916
