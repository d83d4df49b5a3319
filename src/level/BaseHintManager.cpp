// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseHintManager.h"

#include "engine/Class.h"

// Registers the hint manager as a component and defines its interface with bodies that do nothing.
// Requests to show, complete or record a hint return at once, and lookups return a default value.
// The interface is ordered by where the player is, in a zoom shot, an inner panel or the room, and
// within each by the kind of the next hint.
COMPONENT(QM_Common::BaseHintManager)

namespace QM_Common {

void BaseHintManager::OnHint() {}
void BaseHintManager::LoadFromSaveData() {}
void BaseHintManager::OnCloseButtonClicked() {}
void BaseHintManager::ShowHint() {}
void BaseHintManager::ShowZoomShotHint() {}
// First of seven handlers, one for each kind of hint. The same seven kinds come back for the inner
// panel and for the room, so a new kind needs a handler in all three groups.
void BaseHintManager::ZoomShotHintTypeBG(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeZoomShot(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeInventory(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeInnerPanel(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeDirectCollect(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeSolving(Hint /*next*/) {}
void BaseHintManager::ZoomShotHintTypeCustom(Hint /*next*/) {}
void BaseHintManager::ShowInnerPanelHint() {}
void BaseHintManager::InnerPanelHintTypeBG(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeZoomShot(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeInventory(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeInnerPanel(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeDirectCollect(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeSolving(Hint /*next*/) {}
void BaseHintManager::InnerPanelHintTypeCustom(Hint /*next*/) {}
void BaseHintManager::ShowBGHint() {}
// The room's group is named OnShowHintType and not after the room, but covers the same kinds in
// the same order.
void BaseHintManager::OnShowHintTypeBG(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeZoomShot(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeInventory(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeInnerPanel(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeDirectCollect(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeSolving(Hint /*current*/) {}
void BaseHintManager::OnShowHintTypeCustom(Hint /*current*/) {}
void BaseHintManager::OnObjectHintCompleted(Hint /*hintClueObject*/) {}
// This and the next two take a hint's number, while OnObjectHintCompleted takes the hint itself;
// GetHintClueObject is the method that leads from a number to a hint.
void BaseHintManager::OnHintObjectAnimation(int /*hintUniqueID*/) {}
void BaseHintManager::OnHintObjectInnerPanel(int /*hintUniqueID*/) {}
void BaseHintManager::OnHintObjectSolved(int /*hintUniqueID*/) {}
void BaseHintManager::ShowAutoRedirectHint(Hint /*next*/) {}
void BaseHintManager::ShowAutoCustomRedirectHint(Hint /*next*/) {}
void BaseHintManager::ShowNewHint(Hint /*next*/) {}
void BaseHintManager::OnClickHintButton() {}
void BaseHintManager::ShowPopUpHint(Hint /*next*/) {}
// A separate overload and not a default argument, so a change to one form does not reach the
// other.
void BaseHintManager::ShowPopUpHint(Hint /*next*/, bool /*value*/) {}
// The return type needs the class name in front because it stands before the method's own scope
// begins; parameters can say Hint alone. The braces yield a default-made Hint.
BaseHintManager::Hint BaseHintManager::GetCurrentHintInOrder() { return {}; }
BaseHintManager::Hint BaseHintManager::GetCurrentHintInOrder(int /*BGIndex*/) { return {}; }
// The braces give false, so a caller that branches on the result takes the path for an unchanged
// room.
bool BaseHintManager::ChangeBGIfNeeded(Hint /*currentHintClue*/) { return {}; }
void BaseHintManager::OnHintObjectClicked(Hint /*hintClueObject*/) {}
void BaseHintManager::ShowZoomShotCloseButton() {}
void BaseHintManager::ShowInnerPanelCloseButton() {}
BaseHintManager::Hint BaseHintManager::GetHintClueObject(int /*id*/) const { return {}; }
void BaseHintManager::CompleteGivenHints(int /*hintID*/) {}
void BaseHintManager::AddCompletedHints(int /*hintID*/) {}
void BaseHintManager::AddShownHints(int /*hintID*/) {}
// Takes a position in the order, whereas the next method takes a hint's ID; both are plain ints,
// so the compiler will not notice a mix-up.
void BaseHintManager::AddHintInterCustomHintHints(int /*orderIndex*/, int /*stage*/) {}
void BaseHintManager::AddSolvinCustomHintHints(int /*hintID*/, int /*stage*/) {}
void BaseHintManager::LoadSolvingCustomHintHints() {}
void BaseHintManager::DisplayHintAt(engine::Vector3 /*position*/) {}
void BaseHintManager::DisplayHandHint(Hint /*current*/) {}
void BaseHintManager::ShowHintGameObject() {}
void BaseHintManager::HideHintGameObject() {}
void BaseHintManager::ShowHandGameObject() {}
void BaseHintManager::HideHandGameObject() {}
void BaseHintManager::OnCreated() {}
void BaseHintManager::OnFirstFrame() {}

}  // namespace QM_Common
