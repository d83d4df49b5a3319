// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseHiddenObjectManager.h"

#include "engine/Class.h"

// Registers the hidden object manager as a component whose methods have empty bodies, so adding,
// removing or clicking an object leaves the list on screen and the bag unchanged.
COMPONENT(QM_Common::BaseHiddenObjectManager)

namespace QM_Common {

void BaseHiddenObjectManager::AddAllHiddenObjectToUI() {}
void BaseHiddenObjectManager::AddHiddenObjectToUI(int /*index*/) {}
void BaseHiddenObjectManager::RemoveHiddenObjectFromUI(int /*index*/) {}
void BaseHiddenObjectManager::RemoveAllHiddenObjectFromUI() {}
// Takes the object itself, whereas the methods for a single list entry take an index.
void BaseHiddenObjectManager::OnClickHiddenObject(Shared<QM_Common::HiddenObjects> /*hiddenObject*/) {}
void BaseHiddenObjectManager::OnBagProcessStarted() {}
void BaseHiddenObjectManager::OnBagProcessCompleted() {}
void BaseHiddenObjectManager::OnCreated() {}
void BaseHiddenObjectManager::OnDestroyed() {}

}  // namespace QM_Common
