// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/BaseHiddenGameHintManager.h"

#include "engine/Class.h"

// Gives the hint manager's methods empty bodies, so that calling them changes nothing and shows
// nothing. Arguments are ignored, and no method here calls another or keeps any state between
// calls.
COMPONENT(QM_Common::BaseHiddenGameHintManager)

namespace QM_Common {

void BaseHiddenGameHintManager::ShowHint() {}
void BaseHiddenGameHintManager::OnShowHintTypeDirectCollect(Hint /*currentHint*/) {}
void BaseHiddenGameHintManager::OnShowHintTypeCustom(Hint /*currentHint*/) {}
void BaseHiddenGameHintManager::OnClickHintButton() {}
// Answers a value-initialised Hint whatever has been shown or added before, so a caller can't
// learn from it which hint is next.
BaseHiddenGameHintManager::Hint BaseHiddenGameHintManager::GetCurrentHintInOrder() const { return {}; }
void BaseHiddenGameHintManager::ShowPopUpHint(Hint /*next*/) {}
void BaseHiddenGameHintManager::OnHint() {}
void BaseHiddenGameHintManager::DisplayHintAt(engine::Vector3 /*position*/) {}
void BaseHiddenGameHintManager::DisplayHandHint(Hint /*currentHint*/) {}
// The id is not looked up: every number gets the same value-initialised Hint.
BaseHiddenGameHintManager::Hint BaseHiddenGameHintManager::GetHintClueObject(int /*id*/) const { return {}; }
void BaseHiddenGameHintManager::OnHintObjectClicked(Hint /*hint*/) {}
void BaseHiddenGameHintManager::AddShownHints(int /*hintID*/) {}
void BaseHiddenGameHintManager::ShowHintGameObject() {}
void BaseHiddenGameHintManager::HideHintGameObject() {}
void BaseHiddenGameHintManager::ShowHandGameObject() {}
void BaseHiddenGameHintManager::HideHandGameObject() {}
// Neither this nor OnFirstFrame sets anything up, so fields keep the values they were constructed
// with.
void BaseHiddenGameHintManager::OnCreated() {}
void BaseHiddenGameHintManager::OnFirstFrame() {}

}  // namespace QM_Common
