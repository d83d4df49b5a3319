// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/MiniGameManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::MiniGameManager)

namespace QM_Common {

void MiniGameManager::MiniGameOpen() {}
void MiniGameManager::MiniGameClose(bool /*IsCompleted*/) {}
void MiniGameManager::MiniGameFreeHint() {}
void MiniGameManager::MiniGamePaidHint() {}
void MiniGameManager::MiniGameCloseHintPanel() {}
void MiniGameManager::MiniGameStop() {}
void MiniGameManager::MiniGameContinue() {}
void MiniGameManager::MiniGameSkip() {}
void MiniGameManager::MiniGameReset() {}
void MiniGameManager::MiniGameLosePanelOpened() {}
void MiniGameManager::MiniGameLosePanelClosed() {}
void MiniGameManager::MiniGameBuyObject() {}
void MiniGameManager::MiniGameOutOfMovesUseHint() {}
void MiniGameManager::MiniGameOutOfMovesWatchAd() {}
void MiniGameManager::MiniGameCompleted() {}
void MiniGameManager::RemoveAllListeners() {}
void MiniGameManager::PlayAudio() {}
void MiniGameManager::OnFirstFrame() {}
void MiniGameManager::OnDestroyed() {}

}  // namespace QM_Common
