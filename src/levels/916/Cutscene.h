#pragma once
#include "levels/LastScene.h"

namespace QM_Common::QM_Level_916 {

class LevelManager_916;

// How the miner lets Mara and Tom out.
class Cutscene : public LastScene {
 public:
  static constexpr bool onlyFullName = true;

  Ref<LevelManager_916> levelManager_710;

  FIELDS(levelManager_710)

 private:
  LevelScript& Script() const override;
};

}  // namespace QM_Common::QM_Level_916
