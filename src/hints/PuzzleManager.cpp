// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/PuzzleManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::PuzzleManager)
COMPONENT(QM_Common::PuzzleManagerVarient)

namespace QM_Common {

void PuzzleManager::PuzzleOpen() {}
void PuzzleManager::PuzzleClose(bool /*IsCompleted*/) {}
void PuzzleManager::PuzzleSkip() {}
void PuzzleManager::PuzzleFreeHint() {}
void PuzzleManager::PuzzlePaidHint() {}
void PuzzleManager::PuzzleCloseHintPanel() {}
void PuzzleManager::PuzzleReset() {}
void PuzzleManager::PuzzleEasyMode() {}
void PuzzleManager::PuzzleMediumMode() {}
void PuzzleManager::PuzzleHardMode() {}
void PuzzleManager::PuzzleWalkthrough() {}
void PuzzleManager::PuzzleOutOfMoves() {}
void PuzzleManager::PuzzleOutOfMovesReset() {}
void PuzzleManager::PuzzleOutOfMovesUseHint() {}
void PuzzleManager::PuzzleOutOfMovesWatchAd() {}
void PuzzleManager::ClosePuzzleOutOfMoves() {}
void PuzzleManager::PuzzleChallengeShowPanel() {}
void PuzzleManager::OnPuzzleChallengeAccept() {}
void PuzzleManager::OnPuzzleChallengeDecline() {}
void PuzzleManager::ClosePuzzleChallengePanel() {}
void PuzzleManager::OnPuzzleChallengeCompleted() {}
void PuzzleManager::PlayCongratsAnimationInPuzzleCompletedState() {}
void PuzzleManager::PuzzleCompleted() {}
void PuzzleManager::RemoveAllListeners() {}
void PuzzleManager::HidePuzzleBlockCanvas() {}
void PuzzleManager::PlayAudio() {}
void PuzzleManager::OnFirstFrame() {}
void PuzzleManager::OnDestroyed() {}
void PuzzleManagerVarient::openFreeHint() {}
void PuzzleManagerVarient::openPaidHint() {}
void PuzzleManagerVarient::PuzzleHintClose() {}
void PuzzleManagerVarient::openWalkThrough() {}
void PuzzleManagerVarient::OnPuzzleCompleted() {}
void PuzzleManagerVarient::OnFirstFrame() {}

}  // namespace QM_Common
