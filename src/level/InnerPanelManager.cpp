// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InnerPanelManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::InnerPanelManager)
COMPONENT(QM_Common::NewInnerPanelManager)

namespace QM_Common {

// BaseLevelManager asks for this in OnCreated, after linking, and for LoadInnerShotSaveData in
// OnEnabled, after showing the saved room.
void InnerPanelManager::SetUpInnerPanelManager() {}
void InnerPanelManager::LoadInnerShotSaveData() {}
// Gives an empty Shared for every id, so test the result before using it. The search by name below
// answers in the same way.
Shared<QM_Common::InnerPanels> InnerPanelManager::FindInnerPanel(int /*uniqueID*/) const { return {}; }
Shared<QM_Common::InnerPanels> InnerPanelManager::FindInnerPanel(std::string_view /*name*/) const { return {}; }
void InnerPanelManager::OnInnerPanelButtonClicked(Shared<QM_Common::InnerPanels> /*innerPanel*/) {}
void InnerPanelManager::OpenClickedInnerPanel() {}
void InnerPanelManager::CloseOpenedInnerPanel() {}
void InnerPanelManager::OpenNewInnerPanel(int /*innerPanelUniqueID*/) {}
// A float as second argument comes here and a bool goes to the next overload, so write the delay
// as 0.5f.
void InnerPanelManager::OpenNewInnerPanel(int /*innerPanelUniqueID*/, float /*delayTime*/) {}
void InnerPanelManager::OpenNewInnerPanel(int /*innerPanelUniqueID*/, bool /*CanUseAnim*/) {}
void InnerPanelManager::OpenNewInnerPanel(int /*innerPanelUniqueID*/, float /*delayTime*/, bool /*CanUseAnim*/) {}
// ChangeToBG calls this one with false, while DoNextOnComplete passes a float and so reaches the
// overload with a delay.
void InnerPanelManager::CloseCurrentInnerPanel(bool /*CanUseAnim*/) {}
void InnerPanelManager::CloseCurrentInnerPanel() {}
void InnerPanelManager::CloseCurrentInnerPanel(float /*delayTime*/) {}
void InnerPanelManager::OnInnerPanelProcessed(int /*innerPanelUniqueID*/, bool /*CallOnNext*/) {}
void InnerPanelManager::OnInnerPanelCompleted(int /*innerPanelUniqueID*/) {}
// Virtual in the base, so a call through an InnerPanelManager reference arrives here when the
// object is of this class.
void NewInnerPanelManager::OnInnerPanelButtonClicked(Shared<QM_Common::InnerPanels> /*innerPanel*/) {}
void NewInnerPanelManager::OpenClickedInnerPanel() {}
void NewInnerPanelManager::CloseOpenedInnerPanel() {}
void NewInnerPanelManager::FindZSandActive(int /*uniqueID*/) {}

}  // namespace QM_Common
