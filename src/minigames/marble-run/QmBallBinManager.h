#pragma once
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "minigames/hub/EarnedCoinsPuzzleManager.h"

namespace QM_Common::QM_Extra_3 {

class Manager;

// Leads from stage to stage, and remembers the one that was reached. After the last one comes the first.
class QmBallBinManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Ref<Object>> stages;  // only the current one is shown
  List<Ref<Manager>> stageManagers;
  int stageIndex = 0;
  int resetCount = 0;  // lost tries at this stage; each makes the stars fewer
  Ref<engine::Text> levelText;
  Ref<engine::Text> timerText;                // seconds until the next marble
  Ref<QM_Common::AudioManager> audioManager;  // 0 a marble comes, 1 a gate turns, 2 a marble is in its bucket
  Ref<EarnedCoinsPuzzleManager> earnedCoinsPuzzleManager;

  void ChangeStage();
  int SaveNextStage();
  void StageReset();
  bool IsLastStage() const { return stageIndex == stages.Count() - 1; }

  void OnFirstFrame() override;

  FIELDS(stages, stageManagers, stageIndex, resetCount, levelText, timerText, audioManager, earnedCoinsPuzzleManager)
  OPERATIONS(ChangeStage, StageReset)

 private:
  void Show(int stage);
};

}  // namespace QM_Common::QM_Extra_3
