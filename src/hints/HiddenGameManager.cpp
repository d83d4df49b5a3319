// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/HiddenGameManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::HiddenGameManager)
COMPONENT(QM_Common::HiddenGameClickBlocker)

namespace QM_Common {

void HiddenGameManager::HiddenGameOpen() {}
void HiddenGameManager::HiddenGameClose() {}
void HiddenGameManager::OnClickBackButton() {}
void HiddenGameManager::OnClickSkipButton() {}
void HiddenGameManager::OnHiddenObjectCollected(int /*index*/) {}
void HiddenGameManager::OnHiddenObjectSplitCollected(int /*index*/) {}
void HiddenGameManager::HiddenGameSkip() {}
void HiddenGameManager::CheckAllHiddenGameObjectCollected() {}
void HiddenGameManager::ShowAllObjectMoveAnimation() {}
void HiddenGameManager::ShowDirectCollect() {}
void HiddenGameManager::OnHiddenGameCompleted() {}
void HiddenGameManager::HiddenGameReset() {}
void HiddenGameManager::LoadOnObjectCollected(int /*index*/) {}
void HiddenGameManager::LoadOnSplitObjectCollected(int /*index*/, int /*splitIndex*/) {}
void HiddenGameManager::RevertQMScrollRectScale() {}
void HiddenGameManager::HideHintGameObject() {}
void HiddenGameManager::OnEnabled() {}
void HiddenGameManager::OnFirstFrame() {}
void HiddenGameManager::OnDisabled() {}
void HiddenGameClickBlocker::CanTryAgain() {}
void HiddenGameClickBlocker::OnEnabled() {}
void HiddenGameClickBlocker::OnPressed(const engine::PointerEvent& /*event*/) {}
void HiddenGameClickBlocker::OnClick(const engine::PointerEvent& /*event*/) {}
engine::Routine HiddenGameClickBlocker::Penalty() { co_return; }

}  // namespace QM_Common
