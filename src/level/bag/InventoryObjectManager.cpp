/*
 * Runs two queues, one through which pieces come into the player's bar and one through which they
 * leave it, and keeps the saved level data in step. A click or a script call saves a piece and
 * queues it; when its turn comes it is shown and sent to its slot, and OnInventoryItemAddedToSlot
 * then starts the next one. Removals take the same course, continued by
 * OnInventoryItemRemovedFromSlot. IsCollecting and IsRemoving hold back the queues while something
 * is under way. SetUpInventoryObjectManager has to run before LoadInventoryObjectSaveData, which
 * fills the slots and items created there.
 */
#include "level/bag/InventoryObjectManager.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Report.h"
#include "engine/Tween.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/bag/InventoryItem.h"
#include "level/bag/InventoryManager.h"
#include "level/bag/InventorySlot.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/ProgressManager.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"

COMPONENT(QM_Common::InventoryObjectManager)
COMPONENT(QM_Common::NewInventoryObjectManager)

namespace QM_Common {

using Kind = Shared<InventoryObjects>;
using Piece = Shared<InventoryObjectCollectable>;

// Start

void InventoryObjectManager::SetUpInventoryObjectManager() {
  if (!InventoryManager) InventoryManager = BaseLevelManager->InventoryManager;
  for (int i = 0; i < InventoryObject.Count(); ++i) {
    const Kind kind = InventoryObject.Share(i);
    // The slot has to exist before the loop below, which hands it to each item.
    kind->InventorySlot = InventoryManager->InstantiateInventorySlot(kind);
    for (int j = 0; j < kind->Collectables.Count(); ++j) {
      const Piece piece = kind->Collectables.Share(j);
      // A piece knows its kind only by this id; FindInventoryObject leads back from it when the
      // piece is collected, used or removed.
      piece->InventoryObjectUniqueID = kind->UniqueID;
      // A piece without a text or picture of its own takes those of its kind, before an item is
      // made from it.
      if (piece->LocalizationText.empty()) piece->LocalizationText = kind->LocalizationText;
      if (piece->Sprite.empty()) piece->Sprite = kind->Sprite;
      if (piece->TriggerButton)
        piece->TriggerButton->click.Add(this, [this, piece] {
          // Also while another finger drags an item: the click has told the story and the hints that it is taken.
          if (!piece->CanClick || IsTaken(piece)) return;
          // Only a click updates the progress here; pieces that scripts collect by id go straight
          // to Collect.
          if (BaseLevelManager->ProgressManager) BaseLevelManager->ProgressManager->SetProgressPercent();
          Collect(piece);
        });
      piece->InventoryItem = InventoryManager->InstantiateInventoryItem(piece, kind->InventorySlot);
      piece->OnCollectableDropped.Add(this, &InventoryObjectManager::OnCollectableDropped);
      piece->OnCollectableUsed.Add(this, &InventoryObjectManager::OnCollectableUsed);
      // A piece that starts out collected is entered in the save, so that loading puts it into the
      // bar like one collected earlier.
      if (piece->IsCollected) SaveCollected(piece);
    }
    kind->OnItemClicked.Add(this, &InventoryObjectManager::OnClickInventoryItemInSlot);
    kind->OnInventoryItemAddedToSlot.Add(this, &InventoryObjectManager::OnInventoryItemAddedToSlot);
    kind->OnInventoryItemHeld.Add(this, &InventoryObjectManager::OnInventoryItemHeld);
    kind->OnInventoryItemReleased.Add(this, &InventoryObjectManager::OnInventoryItemReleased);
  }
}

void InventoryObjectManager::LoadInventoryObjectSaveData() {
  // A copy, so that the lists walked here stay as they are even if a call below changes the live
  // data.
  const LevelData saved = SaveManager::LevelData;
  // The uses come back first, because the loop over collected pieces decides by ObjectLifeTime
  // which of them still belong in the bar.
  for (const JSONIntKeyJSONListValue& entry : saved.JSONCollectableObjectLifeTime)
    for (const JSONIntKeyIntValue& uses : entry.listValues)
      if (const Piece piece = FindInventoryObjectCollectable(entry.key, uses.key)) piece->ObjectLifeTime = uses.value;
  // True if the save has an entry for the uses of this piece; OnCollectableDropped makes one at
  // the first use.
  const auto wasUsed = [&](int kind, int piece) {
    const int index =
        saved.JSONCollectableObjectLifeTime.IndexWhere([=](const auto& entry) { return entry.key == kind; });
    return index >= 0 && saved.JSONCollectableObjectLifeTime[index].listValues.IndexWhere(
                             [=](const auto& p) { return p.key == piece; }) >= 0;
  };
  for (const JSONIntKeyListValue& entry : saved.JSONCollectedInventoryID) {
    const Kind kind = FindInventoryObject(entry.key);
    if (!kind) continue;
    for (int id : entry.values) {
      const Piece piece = FindInventoryObjectCollectable(entry.key, id);
      if (!piece) continue;
      piece->IsCollected = true;
      piece->SetInventoryObjectState(false);
      if (piece->IsChangeVisual) piece->InteractionState.SetInteractionState();
      TellItsView(*piece, false);
      ++kind->CurrentCount;
      // A spent piece counts as collected but stays out of the bar. With one use that was made,
      // the save holds 0 and the piece is skipped; with two uses and one made, it holds 1 and the
      // piece goes in.
      if (piece->ObjectLifeTime < 1 && wasUsed(entry.key, id)) continue;
      kind->InventorySlot->AddInventoryItemToQueue(piece->InventoryItem);
      piece->InventoryItem->SetItemPosition(kind->InventorySlot->Owner(), false);
    }
    // A kind whose collected pieces are all spent gets no place in the bar.
    if (kind->InventorySlot->CurrentCount > 0) InventoryManager->LoadInventoryManagerSavedData(kind->InventorySlot);
    // Set without raising OnAllCollected, which is raised only when the last piece is collected in
    // play.
    kind->IsAllCollected = kind->CurrentCount == kind->TotalCount;
  }
}

// Collecting, one piece after another

bool InventoryObjectManager::IsTaken(const Piece& piece) const {
  // IsCollected is set only when a piece's turn comes, so the queue has to be searched too. While
  // OnCollected is raised the piece has left the queue and isn't marked yet; then only the
  // selected piece tells that it is taken.
  return piece->IsCollected || piece == SelectedInventoryObjectCollectable ||
         std::find(CollectableObjectQueue.begin(), CollectableObjectQueue.end(), piece) != CollectableObjectQueue.end();
}

// Saved before it is queued, so a piece that still waits its turn isn't lost if the level is left.
void InventoryObjectManager::Collect(const Piece& piece) {
  SaveCollected(piece);
  CollectableObjectQueue.push_back(piece);
  CollectInventoryObject();
}

void InventoryObjectManager::SaveCollected(const Piece& piece) {
  // The level is saved only if the id was new to the list; a piece that starts out collected
  // passes here at every set-up.
  if (EntryOf(SaveManager::LevelData.JSONCollectedInventoryID, piece->InventoryObjectUniqueID)
          .values.AddOnce(piece->UniqueID))
    BaseLevelManager->Save();
}
// Pieces that wait in the queue aren't hidden by this, since they aren't marked as collected yet.
void InventoryObjectManager::HideTaken() const {
  for (const InventoryObjects& kind : InventoryObject)
    for (const InventoryObjectCollectable& piece : kind.Collectables)
      if (piece.IsCollected) piece.SetInventoryObjectState(false);
}

// Called for each new piece and again after each arrival. It does nothing while a piece is under
// way, so the queue moves on one at a time.
void InventoryObjectManager::CollectInventoryObject() {
  if (IsCollecting) return;
  if (CollectableObjectQueue.empty()) {
    // The flags apply to the whole run of waiting pieces and go back to normal only here.
    CanShowCollectedItemFrame = CanMoveItemToSlot = true;
    return;
  }
  Block(true);
  // Set before OnCollected is raised: a handler that collects another piece then only adds it to
  // the queue.
  IsCollecting = true;
  ++onTheirWay;
  const Piece piece = SelectedInventoryObjectCollectable = CollectableObjectQueue.front();
  CollectableObjectQueue.pop_front();
  piece->OnCollected.Raise();
  piece->SetInventoryObjectState(false);
  piece->IsCollected = true;
  const Kind kind = SelectedInventoryObject = FindInventoryObject(piece->InventoryObjectUniqueID);
  if (piece->IsChangeVisual) piece->InteractionState.SetInteractionState();
  // The slot takes its place in the bar before the item is sent to it.
  InventoryManager->SetInventorySlotInUI(kind->InventorySlot, CanMoveItemToSlot);
  // Pieces restored from the save count too: with a TotalCount of 3 and two loaded, the next one
  // makes it 3 and raises OnAllCollected.
  if (++kind->CurrentCount == kind->TotalCount) {
    kind->IsAllCollected = true;
    kind->OnAllCollected.Raise();
  }
  TellItsView(*piece, true);
  ShowCollected(piece);
}

// An index of -1 means no such view. A piece that names both a close-up and a panel is reported to
// the close-up alone.
void InventoryObjectManager::TellItsView(const InventoryObjectCollectable& piece, bool callOnNext) {
  if (piece.ZoomShotIndex != -1)
    BaseLevelManager->ZoomShotManager->OnZoomShotProcessed(piece.ZoomShotIndex, callOnNext);
  else if (piece.InnerPanelIndex != -1)
    BaseLevelManager->InnerPanelManager->OnInnerPanelProcessed(piece.InnerPanelIndex, callOnNext);
}

void InventoryObjectManager::ShowCollected(const Piece& piece) { Start(ShowCollectedItemFrame(piece)); }

// The piece is taken by value because the routine goes on after its caller has returned; a
// reference could be dangling after the pause.
engine::Routine InventoryObjectManager::ShowCollectedItemFrame(Piece piece) {
  if (CanShowCollectedItemFrame) {
    PlaySound(&QMAudioManager::PlayInventoryObjectClickSound, InventoryObjectsAudioManager, 1);
    CollectableItemFrame.ShowCollectedItemFrame(true, piece->Sprite, piece->LocalizationText);
    CollectableItemFrame.SetItemSpriteScale();
    co_await engine::Seconds(1);
  }
  CollectableItemFrame.SetCollectedFrameState(false);
  // Nothing here starts the next piece. The queue goes on only when the kind raises
  // OnInventoryItemAddedToSlot.
  if (CanMoveItemToSlot) {
    PlaySound(&QMAudioManager::PlayInventoryObjectMoveSound, InventoryObjectsAudioManager, 0);
    InventoryManager->MoveInventoryItemToSlot(piece->InventoryItem);
  } else {
    InventoryManager->AddInventoryItemToSlot(piece->InventoryItem);
  }
}

// Hints are off for as long as the inventory canvas state is on, so the two are switched together.
void InventoryObjectManager::Block(bool value) {
  BaseLevelManager->SetInventoryCanvasState(value);
  BaseLevelManager->SetCanShowHint(!value);
}

void InventoryObjectManager::OnInventoryItemAddedToSlot() {
  // With one piece being collected and a used one coming back the count is 2. The first arrival
  // leaves 1 and returns here; the second leaves 0 and frees the queue.
  if (--onTheirWay > 0) return;
  SelectedInventoryObjectCollectable = nullptr;
  SelectedInventoryObject = nullptr;
  // Has to be cleared before CollectInventoryObject below, which would otherwise return at once.
  IsCollecting = false;
  Block(false);
  CollectInventoryObject();
}

// Removing

void InventoryObjectManager::RemoveNext() {
  // One removal at a time; a call during another leaves the piece in the queue for later.
  if (IsRemoving) return;
  if (RemoveObjectQueue.empty()) {
    CanMoveSlot = true;
    return;
  }
  Block(true);
  IsRemoving = true;
  const Piece piece = RemovedInventoryObjectCollectable = RemoveObjectQueue.front();
  RemoveObjectQueue.pop_front();
  RemovedInventoryObject = FindInventoryObject(piece->InventoryObjectUniqueID);
  piece->ObjectLifeTime = 1;  // a removal spends all that is left
  // The queue now rests until OnInventoryItemRemovedFromSlot is called.
  InventoryManager->OnInventoryItemRemoved(RemovedInventoryObject->InventorySlot, piece->InventoryItem, CanMoveSlot);
}

void InventoryObjectManager::OnInventoryItemRemovedFromSlot() {
  RemovedInventoryObjectCollectable = nullptr;
  RemovedInventoryObject = nullptr;
  // Cleared before RemoveNext, which does nothing while it is set.
  IsRemoving = false;
  Block(false);
  RemoveNext();
}

// Uses

void InventoryObjectManager::OnCollectableDropped(Piece piece) {
  // Counted down first, so the save holds the uses that are left. A piece with two uses stores 1,
  // then 0, and loading takes that 0 as spent.
  --piece->ObjectLifeTime;
  auto& kind = EntryOf(SaveManager::LevelData.JSONCollectableObjectLifeTime, piece->InventoryObjectUniqueID);
  EntryOf(kind.listValues, piece->UniqueID).value = piece->ObjectLifeTime;
  BaseLevelManager->Save();
}

// Sends a used piece back to its slot. It bypasses the queue but sets IsCollecting and counts in
// onTheirWay, so waiting pieces start only after it has arrived.
void InventoryObjectManager::OnCollectableUsed(Piece piece) {
  if (!IsCollecting) CanShowCollectedItemFrame = false;  // else that of the piece that is being collected
  Block(true);
  IsCollecting = true;
  ++onTheirWay;
  SelectedInventoryObject = FindInventoryObject(piece->InventoryObjectUniqueID);
  InventoryManager->SetInventorySlotInUI(SelectedInventoryObject->InventorySlot, CanMoveItemToSlot);
  InventoryManager->MoveInventoryItemToSlot(piece->InventoryItem);
}

// For level scripts and scenes

void InventoryObjectManager::CollectInventoryObject(int inventoryID, int collectableID) {
  // Unknown ids and pieces already taken are passed over. CanClick isn't asked, so scripts can
  // collect what the player can't click.
  if (const Piece piece = FindInventoryObjectCollectable(inventoryID, collectableID); piece && !IsTaken(piece))
    Collect(piece);
}
void InventoryObjectManager::MoveInventoryObjectToSlot(int inventoryID, int collectableID) {
  MoveInventoryObjectToSlot(FindInventoryObjectCollectable(inventoryID, collectableID));
}
void InventoryObjectManager::MoveInventoryObjectToSlot(Piece piece) {
  // Tested before the flag is touched: a repeated call for a taken piece mustn't switch off the
  // frame for others.
  if (!piece || IsTaken(piece)) return;
  CanShowCollectedItemFrame = false;
  Collect(piece);
}
void InventoryObjectManager::AddInventoryObjectToSlot(int inventoryID, int collectableID) {
  AddInventoryObjectToSlot(FindInventoryObjectCollectable(inventoryID, collectableID));
}
void InventoryObjectManager::AddInventoryObjectToSlot(Piece piece) {
  if (!piece || IsTaken(piece)) return;
  // The flags have to be set before Collect, which may begin to show the piece at once.
  CanShowCollectedItemFrame = CanMoveItemToSlot = false;
  Collect(piece);
}

void InventoryObjectManager::RemoveInventoryObject(int inventoryID) { RemoveInventoryObject(inventoryID, false); }
void InventoryObjectManager::RemoveInventoryObject(int inventoryID, bool CanMove) {
  const Kind kind = FindInventoryObject(inventoryID);
  // Nothing to remove if the kind is unknown or its slot is empty; front() needs a queue that
  // isn't empty.
  if (!kind || kind->InventorySlot->InventoryItemQueue.empty()) return;
  RemoveInventoryObject(kind->InventorySlot->InventoryItemQueue.front()->InventoryObjectCollectable, CanMove);
}
void InventoryObjectManager::RemoveInventoryObject(int inventoryID, int collectableID, bool CanMove) {
  RemoveInventoryObject(FindInventoryObjectCollectable(inventoryID, collectableID), CanMove);
}
void InventoryObjectManager::RemoveInventoryObject(Piece piece, bool CanMove) {
  const Kind kind = piece ? FindInventoryObject(piece->InventoryObjectUniqueID) : Kind();
  // A piece that isn't in its slot, because it was never collected or has already gone, is
  // ignored.
  if (!kind || !kind->InventorySlot->IsHeld(piece->InventoryItem)) return;
  if (std::find(RemoveObjectQueue.begin(), RemoveObjectQueue.end(), piece) != RemoveObjectQueue.end()) return;
  // One flag serves all removals that wait, so the latest call decides for those still in the
  // queue.
  CanMoveSlot = CanMove;
  RemoveObjectQueue.push_back(piece);
  RemoveNext();
}

Kind InventoryObjectManager::FindInventoryObject(int UniqueID) const {
  return InventoryObject.Find([UniqueID](const InventoryObjects& kind) { return kind.UniqueID == UniqueID; });
}
// Piece ids are looked up within their kind only, so two kinds may both have a piece 1. The result
// is null if either id is unknown.
Piece InventoryObjectManager::FindInventoryObjectCollectable(int kindID, int pieceID) const {
  const Kind kind = FindInventoryObject(kindID);
  return kind ? kind->Collectables.Find(
                    [pieceID](const InventoryObjectCollectable& piece) { return piece.UniqueID == pieceID; })
              : Piece();
}

void InventoryObjectManager::OnClickInventoryItemInSlot(Kind kind) {
  if (kind->HasInnerPanel) BaseLevelManager->InnerPanelManager->OpenNewInnerPanel(kind->InnerPanelIDToOpen);
}
void InventoryObjectManager::OnInventoryItemHeld(Kind kind) {
  BaseLevelManager->ShowAlphaTextHeld(kind->LocalizationText);
}
void InventoryObjectManager::OnInventoryItemReleased() { BaseLevelManager->HideAlphaText(); }

// What lies in a room comes to the middle of the screen before its frame is shown.
void NewInventoryObjectManager::ShowCollected(const Piece& piece) {
  // Without a button there is no position to start from, and without the frame there is nothing to
  // fly, so the base class takes over.
  if (!piece->FromBG || !CanShowCollectedItemFrame || !piece->TriggerButton)
    return InventoryObjectManager::ShowCollected(piece);
  PlaySound(&QMAudioManager::PlayInventoryObjectMoveSound, InventoryObjectsAudioManager, 0);
  CollectableItemFrame.ShowCollectedItemFrame(true, piece->Sprite, piece->LocalizationText);
  CollectableItemFrame.SetItemSpriteScale();
  Object& picture = CollectableItemFrame.collectedItemImage->Owner();
  // The local position is copied as it stands. The picture starts on the button only if the
  // parents of both have the same origin, scale and rotation.
  picture.SetLocalPosition(piece->TriggerButton->Owner().LocalPosition());
  // The flight takes half a second. The base class then shows the frame for its full second, so
  // such a piece sets off for the bar after about 1.5 seconds.
  engine::Tweens::Move(picture, {}, 0.5f)
      .With(engine::Ease::Linear)
      .Then(this, [this, piece, image = Ref<Object>(picture)] {
        image->SetLocalPosition({});
        InventoryObjectManager::ShowCollected(piece);
      });
}

// Rules for scene files

int InventoryObjectManager::PiecesIn(int InventoryObjectCollectable::*view, int id) const {
  // The caller picks the field: with &InventoryObjectCollectable::ZoomShotIndex and 4 it counts
  // the pieces of close-up 4. Each match adds 1, across all kinds.
  int count = 0;
  for (const InventoryObjects& kind : InventoryObject)
    for (const InventoryObjectCollectable& piece : kind.Collectables) count += piece.*view == id;
  return count;
}

void InventoryObjectManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeUnique("InventoryObject", InventoryObject);
  constexpr std::string_view whenTaken = "the click of its button";
  // Levels that have hints have them for everything that is to be taken.
  const auto* hints = facts.Find<BaseHintManager>();
  // Without a hint manager, or with an empty list of hints, every button passes.
  const auto isHinted = [&](const Ref<engine::Button>& button) {
    return !hints || hints->HintClueObjects.IsEmpty() ||
           hints->HintClueObjects.IndexWhere([&](const auto& hint) { return hint.Button == button; }) >= 0;
  };
  for (int i = 0; i < InventoryObject.Count(); ++i) {
    const InventoryObjects& kind = InventoryObject[i];
    const std::string at = SceneFacts::Item("InventoryObject", i);
    facts.MustBeUnique(at + ".Collectables", kind.Collectables);
    // Completion is tested for equality with TotalCount: with 4 set and three pieces listed, the
    // count would stop at 3 and OnAllCollected would never be raised.
    facts.MustCount(at + ".TotalCount", kind.TotalCount, kind.Collectables.Count());
    facts.MustNotMark(at + ".OnAllCollected", kind.OnAllCollected, whenTaken);
    if (kind.HasInnerPanel) facts.MustOpenPanel(at + ".InnerPanelIDToOpen", kind.InnerPanelIDToOpen);
    for (int j = 0; j < kind.Collectables.Count(); ++j) {
      const InventoryObjectCollectable& piece = kind.Collectables[j];
      const std::string field = SceneFacts::Item(at + ".Collectables", j);
      // Only pieces the player can click need a hint; those that scripts hand out are left alone.
      if (piece.CanClick && piece.TriggerButton && !isHinted(piece.TriggerButton))
        report.Problem(field, "no hint leads to " + piece.TriggerButton->Owner().Path());
      if (piece.ObjectLifeTime < 1) report.Problem(field + ".ObjectLifeTime", "is the number of its uses, at least 1");
      facts.MustNotMark(field + ".OnCollected", piece.OnCollected, whenTaken);
      const auto* closeUps = facts.Find<ZoomShotManager>();
      // A scene without a close-up manager is reported as well, as the index then leads nowhere.
      if (piece.ZoomShotIndex != -1 && !(closeUps && closeUps->FindZoomShot(piece.ZoomShotIndex)))
        report.Problem(field + ".ZoomShotIndex", "there is no close-up " + engine::ToText(piece.ZoomShotIndex));
      const auto* panels = facts.Find<InnerPanelManager>();
      if (piece.InnerPanelIndex != -1 && !(panels && panels->FindInnerPanel(piece.InnerPanelIndex)))
        report.Problem(field + ".InnerPanelIndex", "there is no panel " + engine::ToText(piece.InnerPanelIndex));
    }
  }
  for (const SceneFacts::Call& call : facts.CallsOf(*this)) {
    // Calls without numbers name no item by id, so there is nothing to look up.
    if (call.numbers.empty()) continue;
    const int kind = call.Number(0), piece = call.Number(1);
    // With two numbers, such as 3 and 2, piece 2 has to exist in kind 3; with one, only the kind
    // is looked for.
    if (piece != SceneFacts::noNumber ? !FindInventoryObjectCollectable(kind, piece) : !FindInventoryObject(kind))
      facts.Problem(call, "there is no such item");
    else if (call.operation == "RemoveInventoryObject")
      facts.MustBeRemovable(call, kind);
  }
}

}  // namespace QM_Common
