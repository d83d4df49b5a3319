#pragma once
#include <deque>

#include "engine/Component.h"
#include "level/bag/InventoryObjects.h"

namespace QM_Common {

// What the player can hold in this level: collects pieces one after another, takes them away again, counts their uses
// and brings the bar back.
class InventoryObjectManager : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  Ref<QM_Common::InventoryManager> InventoryManager;
  List<InventoryObjects> InventoryObject;
  QM_Common::CollectableItemFrame CollectableItemFrame;
  Ref<AudioManager> InventoryObjectsAudioManager;
  // These last until their queue has run empty.
  bool CanShowCollectedItemFrame = true, CanMoveItemToSlot = true, CanMoveSlot = true;
  bool IsCollecting = false, IsRemoving = false;
  Shared<InventoryObjectCollectable> SelectedInventoryObjectCollectable, RemovedInventoryObjectCollectable;
  Shared<InventoryObjects> SelectedInventoryObject, RemovedInventoryObject;
  std::deque<Shared<InventoryObjectCollectable>> CollectableObjectQueue, RemoveObjectQueue;

  void SetUpInventoryObjectManager();
  void LoadInventoryObjectSaveData();

  void HideTaken() const;  // whatever else has shown it again
  void CollectInventoryObject(int inventoryID, int collectableID);
  virtual void CollectInventoryObject();  // the next one that waits
  // Without the frame; Add also without the flight.
  void MoveInventoryObjectToSlot(int inventoryID, int collectableID);
  void MoveInventoryObjectToSlot(Shared<InventoryObjectCollectable> inventoryObjectCollectable);
  void AddInventoryObjectToSlot(int inventoryID, int collectableID);
  void AddInventoryObjectToSlot(Shared<InventoryObjectCollectable> inventoryObjectCollectable);
  void RemoveInventoryObject(int inventoryID);  // the first one held of that kind
  void RemoveInventoryObject(int inventoryID, bool CanMove);
  void RemoveInventoryObject(int inventoryID, int collectableID, bool CanMove);
  void RemoveInventoryObject(Shared<InventoryObjectCollectable> inventoryObjectCollectable, bool CanMove);

  Shared<InventoryObjects> FindInventoryObject(int UniqueID) const;
  Shared<InventoryObjectCollectable> FindInventoryObjectCollectable(int InventoryObjectUniqueID,
                                                                    int CollectableUniqueID) const;

  void OnClickInventoryItemInSlot(Shared<InventoryObjects> inventoryObject);
  void OnInventoryItemHeld(Shared<InventoryObjects> inventoryObject);
  void OnInventoryItemReleased();
  void OnInventoryItemAddedToSlot();
  void OnInventoryItemRemovedFromSlot();
  void OnCollectableDropped(Shared<InventoryObjectCollectable> inventoryObjectCollectable);
  void OnCollectableUsed(Shared<InventoryObjectCollectable> inventoryObjectCollectable);

  // Pieces that a close-up or panel counts, by the field that names it.
  int PiecesIn(int InventoryObjectCollectable::*view, int id) const;
  void Check(engine::Report& report) const;

  FIELDS(BaseLevelManager, InventoryManager, InventoryObject, CollectableItemFrame, InventoryObjectsAudioManager)
  OPTIONAL(BaseLevelManager, InventoryObjectsAudioManager)
  OPERATIONS(CollectInventoryObject, MoveInventoryObjectToSlot, AddInventoryObjectToSlot, RemoveInventoryObject)

 protected:
  virtual void ShowCollected(const Shared<InventoryObjectCollectable>& piece);

 private:
  bool IsTaken(const Shared<InventoryObjectCollectable>& piece) const;  // collected, or on its way
  void Collect(const Shared<InventoryObjectCollectable>& piece);
  void SaveCollected(const Shared<InventoryObjectCollectable>& piece);
  void TellItsView(const InventoryObjectCollectable& piece, bool callOnNext);
  engine::Routine ShowCollectedItemFrame(Shared<InventoryObjectCollectable> piece);
  void Block(bool value);
  void RemoveNext();

  int onTheirWay = 0;  // into the bar: the piece that is collected, and used ones that come back
};

// The same with pieces that fly out of the room: one that lies there comes to the middle of the screen first.
class NewInventoryObjectManager : public InventoryObjectManager {
 protected:
  void ShowCollected(const Shared<InventoryObjectCollectable>& piece) override;
};

}  // namespace QM_Common
