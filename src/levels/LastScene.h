#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

class BaseCutsceneManager;
class LevelScript;

// Stands beside the animator that plays the last scene of a level, and ends the level with it.
class LastScene : public engine::Component {
 public:
  Ref<BaseCutsceneManager> baseCutsceneManager;

  virtual void PlayDialog(int id);
  void IntroSkip();  // ends what is being said
  void EndInvoke();

  FIELDS(baseCutsceneManager)
  OPERATIONS(PlayDialog, IntroSkip, EndInvoke)

 private:
  virtual LevelScript& Script() const = 0;
};

}  // namespace QM_Common
