#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_Workshop {

// The story of the workshop: the steps that its scene calls, and how the level looks again after them.
class LevelManager_Workshop : public engine::Component {
 public:
  static constexpr int Order = 500;  // when every manager has its record back

  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<QM_Common::BaseCutsceneManager> BaseCutsceneManager;
  Ref<QM_Common::BaseNumberSolving> Lock;

  void ClueSeen();
  void WellPart();    // crank or bucket is on the well
  void WaterDrawn();  // the last task
  void Ending();

  void OnEnabled() override;
  void OnFirstFrame() override;

  FIELDS(BaseLevelManager, BaseCutsceneManager, Lock)
  OPERATIONS(ClueSeen, WellPart, WaterDrawn, Ending)
};

}  // namespace QM_Common::QM_Level_Workshop
