/*
 * Fits the shared last scene to this level by adding its manager and its own way to start a
 * dialog.
 */
#pragma once
#include "levels/LastScene.h"

namespace QM_Common::QM_Level_912 {

class LevelManager_912;

// Klara's last sky.
class Cutscene : public LastScene {
 public:
  static constexpr bool onlyFullName = true;

  Ref<LevelManager_912> levelManager;

  void PlayDialog(int id) override;

  FIELDS(levelManager)

 private:
  LevelScript& Script() const override;
};

}  // namespace QM_Common::QM_Level_912
