/*
 * Gives the hints of a level short calls to show, select and chain them by id. When a hint is
 * completed, the rows of AnyOrder decide what is selected next and whether a view is finished. The
 * functions that return bool say whether they have dealt with the request, so a level can try them
 * in turn and stop at the first true.
 */
#include "levels/LevelHints.h"

#include <algorithm>

#include "engine/Button.h"
#include "engine/Class.h"
#include "level/BaseLevelManager.h"
#include "level/bag/InventoryObjectManager.h"
#include "level/hud/MainContainerLevelManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/SolvingHintPanelManager.h"
#include "level/puzzles/SolvingManager.h"

COMPONENT(QM_Common::LevelHints)

namespace QM_Common {

void LevelHints::OnShowHintTypeSolving(Hint current) {
  const MainContainerLevelManager* hud = BaseLevelManager->MainContainerLevelManager.Get();
  if (!hud || current->SolvingHintID < 0) return;
  // The first riddle whose button panel is active counts as the open one, and the rest are not
  // looked at.
  for (const Ref<SolvingManager>& riddle : hud->SolvingManagers)
    if (riddle->SolvingButtonPanel && riddle->SolvingButtonPanel->IsActive()) return riddle->ShowSolvingPaidHint();
}

void LevelHints::OnObjectHintCompleted(Hint hint) {
  for (const HintsInAnyOrder& some : AnyOrder) {
    if (!some.Hints.Has(hint->UniqueID)) continue;
    Select(some.Opener);
    // With opener 4 and hints 5 and 6, completing 5 selects 4 again. Once both are completed and
    // EndsView is set, 4 is completed too. Its id must belong to a known hint, as SelectedHint is
    // used right away.
    if (!some.EndsView || some.Hints.IndexWhere([this](int id) { return !Done(id); }) >= 0) continue;
    SelectedHint->IsClose = true;
    CompleteGivenHints(some.Opener);
  }
}

bool LevelHints::Done(std::initializer_list<int> hints) const {
  // An unknown id counts as not done, while an empty list counts as done.
  return std::ranges::all_of(hints, [this](int id) {
    const Hint hint = GetHintClueObject(id);
    return hint && hint->IsCompleted;
  });
}

void LevelHints::Show(int hint) { ShowPopUpHint(GetHintClueObject(hint)); }
void LevelHints::Redirect(int hint) { ShowPopUpHint(GetHintClueObject(hint), true); }
void LevelHints::Stay(int hint) { ShowPopUpHint(GetHintClueObject(hint), false); }

bool LevelHints::ShowFirst(std::initializer_list<int> hints) {
  const auto open = std::ranges::find_if(hints, [this](int hint) { return !Done(hint); });
  if (open != hints.end()) Show(*open);
  return open != hints.end();
}
bool LevelHints::RedirectFirst(std::initializer_list<int> hints) {
  const auto open = std::ranges::find_if(hints, [this](int hint) { return !Done(hint); });
  if (open != hints.end()) Redirect(*open);
  return open != hints.end();
}

bool LevelHints::TakeFirst(std::initializer_list<Way> ways) {
  for (const Way& way : ways) {
    // The order of the ways decides. Here(5, 3).After({1}) is passed over until 1 is done, then
    // shows 3 for as long as 5 is open.
    if (Done(way.open) || !std::ranges::all_of(way.after, [this](int hint) { return Done(hint); })) continue;
    if (way.isElsewhere)
      Redirect(way.hint);
    else
      Show(way.hint);
    return true;
  }
  return false;
}

int LevelHints::Selected() const { return SelectedHint ? SelectedHint->UniqueID : -1; }
void LevelHints::Select(int hint) { SelectedHint = GetHintClueObject(hint); }
void LevelHints::Next(int hint, int next) {
  if (const Hint found = GetHintClueObject(hint)) found->NextHintID = next;
}
int LevelHints::Room() const { return BaseLevelManager->CurrentBGIndex; }
LevelHints::Hint LevelHints::Current() {
  const Hint current = GetCurrentHintInOrder();
  // HintIndex keeps its old value when no hint is next.
  if (current) HintIndex = current->UniqueID;
  return current;
}

bool LevelHints::LockHint(const Ref<BaseNumberSolving>& lock, Hint next, bool onlyWhileLocked) {
  if (!lock->IsAllCluesViewed) return false;
  // With onlyWhileLocked, a lock that is already completed leads on to the next hint instead of to
  // its button. So does a lock without a button.
  if (lock->CheckShowLock() && !(onlyWhileLocked && lock->IsCompleted) && lock->LockButton) {
    IsShowingHint = true;
    DisplayHintAt(lock->LockButton->Owner().Position(), &lock->LockButton->Owner());
  } else {
    ShowPopUpHint(next);
  }
  return true;
}

bool LevelHints::RiddleHint(const Ref<SolvingManager>& riddle, Hint next) {
  if (riddle->CanShowSolvingCanvas) ShowPopUpHint(next);
  return riddle->CanShowSolvingCanvas;
}

void LevelHints::Solution(const Ref<SolvingManager>& riddle, const std::string& marker) {
  riddle->ShowSolvingPaidHint();
  BaseLevelManager->AddCustomStringToSaveData(marker);
}

void LevelHints::SideHint(int panel, const std::string& marker) {
  if (BaseLevelManager->SolvingHintPanelManager) BaseLevelManager->SolvingHintPanelManager->ShowSolvingHints(panel);
  BaseLevelManager->AddCustomStringToSaveData(marker);
}

bool LevelHints::HasAll(int item) const {
  const auto kind = BaseLevelManager->InventoryObjectManager->FindInventoryObject(item);
  // An unknown item gives false, but a known one without pieces gives true, since none is left to
  // collect.
  return kind && kind->Collectables.IndexWhere([](const auto& piece) { return !piece.IsCollected; }) < 0;
}

}  // namespace QM_Common
