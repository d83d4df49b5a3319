/*
 * Runs a lock made of symbol wheels. ClueViewed frees the wheels once all clues are seen, the
 * buttons turn them, and PressLock or AutoSolveSolving leads to CheckWin. A right setting marks
 * the lock completed, saves that and blocks the screen for a second until Open tells the listeners
 * and clears the parts away. IsAllCluesViewed and IsCompleted decide what can be pressed, and
 * OnEnabled derives the whole look from them at each opening.
 */
#include "level/puzzles/BaseNumberSolving.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Text.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SaveManager.h"
#include "level/SceneFacts.h"
#include "level/hints/BaseHintManager.h"
#include "level/puzzles/SolvingManager.h"
#include "level/story/AlphaTextManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::BaseNumberSolving)

namespace QM_Common {

// A wheel

void EachNumbers::Show(int index) {
  currentIndex = index;
  ShowOnly(objectsToChange, index);
}
void EachNumbers::ShowFirstObject() { Show(0); }
// The wheel wraps round: with ten symbols, up from 9 gives 0 and down from 0 gives 9.
void EachNumbers::ChangeObjectUp() { Show(currentIndex + 1 < objectsToChange.Count() ? currentIndex + 1 : 0); }
void EachNumbers::ChangeObjectDown() { Show(currentIndex > 0 ? currentIndex - 1 : objectsToChange.Count() - 1); }
void EachNumbers::SetToCorrectObject() { Show(winIndex); }

void ClickingButton::OnButtonClick(SolvingButton buttonType) {
  if (!canClick) return;
  if (buttonType == SolvingButton::Increment)
    thisObjects.ChangeObjectUp();
  else
    thisObjects.ChangeObjectDown();
}

// The lock. It also answers before it was created: its close-up may still be closed.

void BaseNumberSolving::OnCreated() {
  FindLevel(BaseLevelManager);
  // An AudioManager on the same object serves when the scene names none.
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  ReadCode();
}

// The wheels show digits in their order; the side hint writes what opens the lock.
void BaseNumberSolving::ReadCode() {
  if (Code.empty()) return;
  std::string spaced;
  // With the code 407 the wheels get winIndex 4, 0 and 7, and the hint reads "4 0 7". The shorter
  // of code and wheels sets the end. An empty code leaves winIndex as the scene has it.
  for (int i = 0; i < ObjButtons.Count() && i < static_cast<int>(Code.size()); ++i) {
    ObjButtons[i].thisObjects.winIndex = Code[i] - '0';
    spaced += (i ? " " : "") + Code.substr(i, 1);
  }
  if (const auto written = SideHint ? SideHint->GetInChildren<engine::Text>(true) : nullptr) written->Write(spaced);
}

// At every opening. Whether it is open stands in the level's record; the level's script brings back the clues.
void BaseNumberSolving::OnEnabled() {
  // Must come before the wheels are set: a solved lock shows its solution, while an unsolved one
  // goes back to the first symbols and forgets a half-made setting.
  if (!SaveCompleteString.empty() && SaveManager::LevelData.customSave.Has(SaveCompleteString)) IsCompleted = true;
  for (ClickingButton& wheel : ObjButtons)
    if (IsCompleted)
      wheel.thisObjects.SetToCorrectObject();
    else
      wheel.thisObjects.ShowFirstObject();
  const bool canBeSolved = IsAllCluesViewed && !IsCompleted;
  if (canBeSolved || IsCompleted) SetCanClick(canBeSolved);  // else each wheel as the scene has it
  if (canBeSolved) {
    if (SideSolvingManager) SideSolvingManager->CanShowSolvingCanvas = true;
    SetShown(LockButton, true);
    SetShown(LockImage, true);
    SetShown(UnlockImage, false);
  }
  SetShown(SideHint, canBeSolved && IsSideHintViewed);
  SetShown(AutoSolveButton, canBeSolved && IsSideHintViewed);
}

void BaseNumberSolving::OnDisabled() {
  if (SideSolvingManager) SideSolvingManager->CanShowSolvingCanvas = false;
}

void BaseNumberSolving::OnFirstFrame() {
  Bind(this, LockButton, &BaseNumberSolving::PressLock);
  Bind(this, AutoSolveButton, &BaseNumberSolving::PressAutoSolve);
  for (int i = 0; i < ObjButtons.Count(); ++i) {
    // The callbacks keep a share of the wheel, so it stays valid for as long as they are bound.
    const Shared<ClickingButton> wheel = ObjButtons.Share(i);
    Bind(this, wheel->upButton, [this, wheel] { PressWheel(wheel, true); });
    Bind(this, wheel->downButton, [this, wheel] { PressWheel(wheel, false); });
  }
}

void BaseNumberSolving::PressWheel(Shared<ClickingButton> wheel, bool up) {
  wheel->OnButtonClick(up ? wheel->upButtonType : wheel->downButtonType);
  Touch();
  // This holds back the shake alone; the wheel has already turned, so quick presses all count.
  if (wheel->isAnimating) return;
  wheel->isAnimating = true;
  engine::Tweens::ShakeTurn((up ? wheel->upButton : wheel->downButton)->Owner(), 0.5f, {5, 5, 5}).Then(this, [wheel] {
    wheel->isAnimating = false;
  });
}

void BaseNumberSolving::PressAutoSolve() {
  Touch();
  AutoSolveSolving();
}

void BaseNumberSolving::Touch() {
  // Before all clues are seen, a press gives the message instead of the sound.
  if (IsAllCluesViewed) PlaySound(AudioManager, 0);
  BaseLevelManager->HideHintGameObject();
  if (!IsAllCluesViewed) BaseLevelManager->ShowAlphaText(KeyClueNotViewed);
}

void BaseNumberSolving::PressLock() {
  PlaySound(AudioManager, 1);
  if (!IsAllCluesViewed || IsCompleted)
    BaseLevelManager->ShowAlphaText(KeyClueNotViewed);
  else
    CheckWin();
}

void BaseNumberSolving::OnClick(const engine::PointerEvent& /*event*/) {
  if (!IsAllCluesViewed) BaseLevelManager->ShowAlphaText(KeyClueNotViewed);
}

void BaseNumberSolving::ClueViewed(int index) {
  // An index without a clue is ignored, so a lock with an empty list is not freed this way.
  if (!NumberOfClues.IsIndex(index)) return;
  NumberOfClues[index] = true;
  // With three clues marked true, false, true, viewing index 1 leaves no false and frees the
  // wheels.
  if (NumberOfClues.Has(false)) return;
  IsAllCluesViewed = true;
  SetCanClick(true);
  OnClueViewed.Raise();
}

void BaseNumberSolving::ShowSideHintClue() {
  IsSideHintViewed = true;
  SetShown(SideHint, !IsCompleted);
  SetShown(AutoSolveButton, !IsCompleted);
  OnSideClueViewed.Raise();
}

// The wheels of an open lock stay where they are.
void BaseNumberSolving::SetCanClick(bool value) {
  // IsCompleted overrules the caller, so a clue viewed late cannot free a solved lock.
  for (ClickingButton& wheel : ObjButtons) wheel.canClick = value && !IsCompleted;
}

bool BaseNumberSolving::CheckShowLock() const {
  // Looks for the first wrong wheel; a negative result means there is none.
  return ObjButtons.IndexWhere([](const ClickingButton& wheel) { return !wheel.thisObjects.CheckCorrect(); }) < 0;
}

void BaseNumberSolving::AutoSolveSolving() {
  if (IsCompleted) return;
  // Read again because this may be called before OnCreated has set winIndex from the code.
  ReadCode();
  for (ClickingButton& wheel : ObjButtons) wheel.thisObjects.SetToCorrectObject();
  // Goes through the same check as a press on the lock, so both ways of solving end alike.
  CheckWin();
}

void BaseNumberSolving::CheckWin() {
  if (IsCompleted) return;
  if (!CheckShowLock()) {
    QMAudioManager::Play(&QMAudioManager::LockedSound);
    return BaseLevelManager->ShowAlphaText(KeyLockButtonPress);
  }
  // Set at once, not in Open, so that another press during the second's wait does not run the
  // ending twice.
  IsCompleted = true;
  BaseLevelManager->DropAlphaText();
  PlaySound(AudioManager, 2);
  BaseLevelManager->SetFullScreenCanvasState(true);
  SetCanClick(false);
  if (LockButton) LockButton->click.RemoveAll();
  SetShown(LockImage, false);
  SetShown(UnlockImage, true);
  // A HintUniqueID of -1 means that no hint is tied to this lock.
  if (HintUniqueID != -1 && BaseLevelManager->BaseHintManager)
    BaseLevelManager->BaseHintManager->OnHintObjectSolved(HintUniqueID);
  if (!SaveCompleteString.empty()) BaseLevelManager->AddCustomStringToSaveData(SaveCompleteString);
  CallLater(&BaseNumberSolving::Open, 1);  // also when its close-up closes: the pointer is blocked until then
}

void BaseNumberSolving::Open() {
  // Lifts the block before the listeners run, so that one of them may set it again.
  BaseLevelManager->SetFullScreenCanvasState(false);
  OnCompleted.Raise();
  if (SideSolvingManager) SideSolvingManager->ReportCompleted();
  SetShown(LockButton, false);
  SetShown(LockImage, false);
  SetShown(UnlockImage, false);
  SetShown(SideHint, false);
  SetShown(AutoSolveButton, false);
}

// Rules for scene files

void BaseNumberSolving::Check(engine::Report& report) const {
  SceneFacts(*this, report).MustBeHint("HintUniqueID", HintUniqueID);
  // A code must have exactly one digit per wheel: for four wheels "0417" passes, "417" and "04a7"
  // are reported.
  if (!Code.empty() &&
      (static_cast<int>(Code.size()) != ObjButtons.Count() || Code.find_first_not_of("0123456789") != Code.npos))
    report.Problem("Code", "must have a digit for each of " + engine::ToText(ObjButtons.Count()) + " wheels");
  // Checks the winIndex stored in the scene, which counts when no code replaces it.
  for (int i = 0; i < ObjButtons.Count(); ++i)
    if (const EachNumbers& wheel = ObjButtons[i].thisObjects; !wheel.objectsToChange.IsIndex(wheel.winIndex))
      report.Problem(SceneFacts::Item("ObjButtons", i), "no symbol opens it: " + engine::ToText(wheel.winIndex));
}

}  // namespace QM_Common
