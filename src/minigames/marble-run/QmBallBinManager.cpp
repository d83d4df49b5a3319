/*
 * Shows the saved stage at the start and later the one that follows. SaveNextStage only stores the
 * progress, while ChangeStage stores it and shows the stage too.
 */
#include "minigames/marble-run/QmBallBinManager.h"

#include "engine/Class.h"
#include "minigames/marble-run/Manager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Extra_3::QmBallBinManager)

namespace QM_Common::QM_Extra_3 {

void QmBallBinManager::OnFirstFrame() { Show(earnedCoinsPuzzleManager->GetLevelBelow(stages.Count())); }

void QmBallBinManager::Show(int stage) {
  stageIndex = stage;
  // Lost tries count for one stage; StageReset does not come through here, so they survive a
  // retry.
  resetCount = 0;
  Write(levelText, stageIndex + 1);
  ShowOnly(stages, stageIndex);
}

void QmBallBinManager::ChangeStage() { Show(SaveNextStage()); }
int QmBallBinManager::SaveNextStage() { return earnedCoinsPuzzleManager->SaveLevelAfter(stageIndex, stages.Count()); }

void QmBallBinManager::StageReset() { stageManagers[stageIndex]->stageReset(); }

}  // namespace QM_Common::QM_Extra_3
