#pragma once
#include "minigames/shooters/4/BallManager.h"

namespace QM_Common::QM_Extra_4 {

// Leads from level to level, and remembers the one that was reached. After the last one comes the first.
class LevelManager : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;

  List<Level> levels;
  int levelIndex = 0;
  Ref<engine::Text> currentLevelNumText;
  Ref<EarnedCoinsPuzzleManager> earnedPuzzleManager;
  Ref<BallManager> ballManager;

  void LoadNextLevel();
  void StageReset() { ballManager->RestartBalls(); }
  engine::Routine SkipBalls();  // on to the next level, without pay

  void OnFirstFrame() override;

  FIELDS(levels, currentLevelNumText, earnedPuzzleManager, ballManager)
  OPERATIONS(LoadNextLevel, StageReset, SkipBalls)

 private:
  void Play();
};

}  // namespace QM_Common::QM_Extra_4
