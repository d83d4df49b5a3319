#pragma once
#include "levels/LastScene.h"

namespace QM_Common::QM_Level_918 {

class LevelManager_918;

// How the toymaker shows Mara and Tom the way.
class Cutscene : public LastScene {
 public:
  static constexpr bool onlyFullName = true;

  Ref<LevelManager_918> levelManager_710;

  FIELDS(levelManager_710)

 private:
  LevelScript& Script() const override;
};

}  // namespace QM_Common::QM_Level_918
