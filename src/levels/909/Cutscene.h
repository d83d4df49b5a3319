#pragma once
#include "levels/LastScene.h"

namespace QM_Common::QM_Level_909 {

class LevelManager_909;

// How Mara finds Emil.
class Cutscene : public LastScene {
 public:
  Ref<LevelManager_909> levelManager_909;

  FIELDS(levelManager_909)

 private:
  LevelScript& Script() const override;
};

}  // namespace QM_Common::QM_Level_909
