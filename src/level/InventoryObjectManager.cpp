// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/InventoryObjectManager.h"

#include "engine/Class.h"

// Supplies linkable definitions for two inventory managers and names both classes to the engine
// through COMPONENT. Each void method has an empty body, so collecting, moving, adding, removing
// or loading leaves the manager and its arguments as they were. The two lookups hand back
// default-constructed handles, whatever ids they are given. No method calls another or shares
// state with it, so no order of calls matters here.
COMPONENT(QM_Common::InventoryObjectManager)
COMPONENT(QM_Common::NewInventoryObjectManager)

namespace QM_Common {

void InventoryObjectManager::SetUpInventoryObjectManager() {}
void InventoryObjectManager::LoadInventoryObjectSaveData() {}
void InventoryObjectManager::CollectInventoryObject(int /*inventoryID*/, int /*collectableID*/) {}
void InventoryObjectManager::CollectInventoryObject(Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {
}
void InventoryObjectManager::MoveInventoryObjectToSlot(int /*inventoryID*/, int /*collectableID*/) {}
void InventoryObjectManager::MoveInventoryObjectToSlot(
    Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {}
void InventoryObjectManager::AddInventoryObjectToSlot(int /*inventoryID*/, int /*collectableID*/) {}
void InventoryObjectManager::AddInventoryObjectToSlot(
    Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {}
void InventoryObjectManager::RemoveInventoryObject(int /*inventoryID*/) {}
// A bool as second argument matches this overload exactly, while an int there stands for a
// collectable's id in the three-argument form. Keep the types apart at the call: both ids and
// flags convert to each other silently.
void InventoryObjectManager::RemoveInventoryObject(int /*inventoryID*/, bool /*CanMove*/) {}
void InventoryObjectManager::RemoveInventoryObject(int /*inventoryID*/, int /*collectableID*/, bool /*CanMove*/) {}
void InventoryObjectManager::RemoveInventoryObject(Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/,
                                                   bool /*CanMove*/) {}
// The braces build an empty Shared, so a caller has to test the result before reaching through it.
Shared<InventoryObjects> InventoryObjectManager::FindInventoryObject(int /*UniqueID*/) const { return {}; }
// Both ids are plain int, so swapping them still compiles; the object's id comes first, the
// collectable's second.
Shared<InventoryObjectCollectable> InventoryObjectManager::FindInventoryObjectCollectable(
    int /*InventoryObjectUniqueID*/, int /*CollectableUniqueID*/) const {
  return {};
}
void InventoryObjectManager::OnClickInventoryItemInSlot(Shared<InventoryObjects> /*inventoryObject*/) {}
void InventoryObjectManager::OnInventoryItemHeld(Shared<InventoryObjects> /*inventoryObject*/) {}
void InventoryObjectManager::OnInventoryItemReleased() {}
void InventoryObjectManager::OnInventoryItemAddedToSlot() {}
void InventoryObjectManager::OnInventoryItemRemovedFromSlot() {}
void InventoryObjectManager::OnCollectableDropped(Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {}
void InventoryObjectManager::OnCollectableUsed(Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {}
// Has a body of its own and doesn't forward to the method of the same name in
// InventoryObjectManager.
void NewInventoryObjectManager::CollectInventoryObject(
    Shared<InventoryObjectCollectable> /*inventoryObjectCollectable*/) {}

}  // namespace QM_Common
