/*
 * Drives the hint button of a hunt. A click picks the first hint not yet completed, charges for it
 * if needed, stores its ID in HintIndex and shows it according to its type: a pointer at the
 * object, or a hand gliding to the target. The steps meet in OnHint, which finds the hint again
 * through HintIndex, so that value has to be set first.
 */
#include "level/hunts/BaseHiddenGameHintManager.h"

#include "engine/Button.h"
#include "engine/Camera.h"
#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hints/Hints.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/hud/QMGameManager.h"
#include "level/hunts/HiddenGameManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::BaseHiddenGameHintManager)

namespace QM_Common {

void BaseHiddenGameHintManager::OnCreated() {
  FindLevel(BaseLevelManager);
  SaveManager::LoadHiddenGameHintData(BaseLevelManager->GetFolderName());
}
void BaseHiddenGameHintManager::OnFirstFrame() {
  HintButton->click.Add(this, [this] {
    PlaySound(AudioManager, 0);
    OnClickHintButton();
  });
  for (int i = 0; i < HintClueObjects.Count(); ++i) {
    // Each handler holds its own shared hint, so it doesn't depend on the loop index after the
    // loop has ended.
    const Hint hint = HintClueObjects.Share(i);
    Bind(this, hint->Button, [this, hint] { OnHintObjectClicked(hint); });
  }
}

void BaseHiddenGameHintManager::OnClickHintButton() {
  // Reads and clears the flag in one step, so an older pointer is gone before the next hint is
  // chosen; OnHint sets the flag again.
  if (std::exchange(IsShowingHint, false)) HideHintGameObject();
  ShowHint();
}
void BaseHiddenGameHintManager::ShowHint() {
  // Once every hint is completed the search yields nothing, and the click costs and shows nothing.
  if (const Hint next = GetCurrentHintInOrder()) ShowPopUpHint(next);
}
BaseHiddenGameHintManager::Hint BaseHiddenGameHintManager::GetCurrentHintInOrder() const {
  return HintClueObjects.Find([](const QM_Common::HintClueObjects& hint) { return !hint.IsCompleted; });
}

void BaseHiddenGameHintManager::ShowPopUpHint(Hint next) {
  if (!next) return;
  // A completed hint is swapped for the next open one by starting over. GetCurrentHintInOrder
  // never returns a completed hint, so its choice doesn't take this branch again.
  if (next->IsCompleted) return OnClickHintButton();
  // Holds the hint's UniqueID, not its position in the list.
  HintIndex = next->UniqueID;
  const MainContainerLevelManager* hud = BaseLevelManager->MainContainerLevelManager.Get();
  // Free hints and those marked as shown cost nothing. Without a HUD or game manager the charge is
  // skipped, yet the hint still appears.
  if (!next->IsFreeHint && !next->IsShown && hud && hud->GameManager) {
    hud->GameManager->OnHintUsed();
    hud->GameManager->OnCoinUsed(BaseQMCommonClass::LEVEL_HIDDEN_GAME_HINT_GOLD_COIN_COUNT);
  }
  OnHint();
}

void BaseHiddenGameHintManager::OnHint() {
  IsShowingHint = true;
  const Hint current = GetHintClueObject(HintIndex);
  if (!current) return;
  const auto isInView = [&] {
    const engine::Vector2 at = HiddenGameCamera->WorldToView(Hints::MiddleOf(current->Button));
    // The middle 60 percent of the view counts as visible: a button at (0.5, 0.9) is too close to
    // the edge, one at (0.5, 0.7) is fine.
    return at.x > 0.2f && at.x < 0.8f && at.y > 0.2f && at.y < 0.8f;
  };
  // Custom hints reset the zoom wherever the button is, since the hand also travels to a second
  // place.
  if (HiddenGameManager->HasBGPinchZoom && (current->HintType == HintType::Custom || (current->Button && !isInView())))
    HiddenGameManager->RevertQMScrollRectScale();
  if (current->HintType == HintType::DirectCollect) OnShowHintTypeDirectCollect(current);
  if (current->HintType == HintType::Custom) OnShowHintTypeCustom(current);
}
void BaseHiddenGameHintManager::OnShowHintTypeDirectCollect(Hint current) {
  if (current->Button) DisplayHintAt(Hints::MiddleOf(current->Button));
}
void BaseHiddenGameHintManager::OnShowHintTypeCustom(Hint current) { DisplayHandHint(current); }

void BaseHiddenGameHintManager::DisplayHintAt(engine::Vector3 position) {
  ++pointed;
  ShowHintGameObject();
  HintGameObject->SetPosition(position);
}
void BaseHiddenGameHintManager::DisplayHandHint(Hint current) {
  // DirectCollectID serves as index into FinalPos; with three targets, 3 is out of range and no
  // hand appears.
  if (!current->Button || !FinalPos.IsIndex(current->DirectCollectID)) return;
  // Ends an earlier glide, so that two don't move the same hand.
  glide.Stop();
  glide = Start(GlideToPlace(current));
}
engine::Routine BaseHiddenGameHintManager::GlideToPlace(Hint current) {
  const int own = pointed;
  co_await Hints::Glide(*this, HandGameObject, Hints::MiddleOf(current->Button),
                        FinalPos[current->DirectCollectID]->Position(), HandGlideDuration);
  // Suppose pointed was 4 at the start and DisplayHintAt raised it to 5 during the glide: the
  // numbers differ, and the newer pointer stays.
  if (own == pointed) HideHintGameObject();
}

BaseHiddenGameHintManager::Hint BaseHiddenGameHintManager::GetHintClueObject(int id) const {
  return Hints::Find(HintClueObjects, id);
}
void BaseHiddenGameHintManager::OnHintObjectClicked(Hint hint) {
  HideHintGameObject();
  // Only the last object of a group completes that group; clicks on the others merely hide the
  // pointer.
  if (hint->IsLast) Hints::CompleteGroup(HintClueObjects, *hint);
}

void BaseHiddenGameHintManager::AddShownHints(int hintID) {
  // Entries are nested, first by level name and then by the hunt's ID. Both are taken by
  // reference, so the added ID lands in the data that is saved below.
  auto& hunts = EntryOf(SaveManager::LevelHiddenGameHintData.JSONShownHint, BaseLevelManager->CurrentLevelName);
  EntryOf(hunts.listValues, HiddenGameManager->HiddenGameUniqueID).values.Add(hintID);  // each time
  SaveManager::SaveHiddenGameHintData(BaseLevelManager->GetFolderName());
}

void BaseHiddenGameHintManager::ShowHintGameObject() { HintGameObject->Activate(true); }
void BaseHiddenGameHintManager::HideHintGameObject() { HintGameObject->Activate(false); }
void BaseHiddenGameHintManager::ShowHandGameObject() { HandGameObject->Activate(true); }
void BaseHiddenGameHintManager::HideHandGameObject() { HandGameObject->Activate(false); }

}  // namespace QM_Common
