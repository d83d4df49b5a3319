#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/Names.h"

namespace QM_Common {

ENUM(SolvingButton, Nothing, Increment, Decrement)

// The symbols of one wheel; exactly one is shown.
struct EachNumbers {
  int winIndex = 0, currentIndex = 0;
  List<Ref<Object>> objectsToChange;

  void ShowFirstObject();
  void ChangeObjectUp();
  void ChangeObjectDown();
  void SetToCorrectObject();
  bool CheckCorrect() const { return currentIndex == winIndex; }

  FIELDS(winIndex, objectsToChange)

 private:
  void Show(int index);
};

// A wheel with its two buttons.
struct ClickingButton {
  Ref<engine::Button> upButton, downButton;
  SolvingButton upButtonType = SolvingButton::Increment, downButtonType = SolvingButton::Decrement;
  EachNumbers thisObjects;
  bool canClick = false;
  bool isAnimating = false;

  void OnButtonClick(SolvingButton buttonType);

  FIELDS(upButton, downButton, upButtonType, downButtonType, thisObjects, canClick)
  OPTIONAL(upButton, downButton)
};

// A lock with wheels: it refuses until its clues have been read, and opens at the right symbols.
class BaseNumberSolving : public engine::Component {
 public:
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  std::string SaveCompleteString;  // its story marker
  List<ClickingButton> ObjButtons;
  std::string Code;  // the digits that open it; empty: each wheel has its winIndex
  std::string SolvingName;
  std::string KeyClueNotViewed, KeyLockButtonPress;  // captions: no clue yet, wrong symbols
  Ref<engine::Button> LockButton;
  Ref<Object> LockImage, UnlockImage;
  Ref<engine::Button> AutoSolveButton;
  Ref<Object> SideHint;
  Ref<SolvingManager> SideSolvingManager;  // its host
  List<bool> NumberOfClues;                // true: read
  int HintUniqueID = -1;
  bool IsAllCluesViewed = false, IsSideHintViewed = false, IsCompleted = false;
  Ref<QM_Common::AudioManager> AudioManager;  // 0 wheel, 1 lock button, 2 it opens
  SceneEvent OnClueViewed, OnSideClueViewed, OnCompleted;

  void ClueViewed(int index);
  void ShowSideHintClue();
  bool CheckShowLock() const;  // every wheel is right
  void CheckWin();
  void AutoSolveSolving();
  void SetCanClick(bool value);

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnClick(const engine::PointerEvent& event) override;

  void Check(engine::Report& report) const;

  FIELDS(BaseLevelManager, SaveCompleteString, ObjButtons, Code, SolvingName, KeyClueNotViewed, KeyLockButtonPress,
         LockButton, LockImage, UnlockImage, AutoSolveButton, SideHint, SideSolvingManager, NumberOfClues, HintUniqueID,
         IsAllCluesViewed, IsSideHintViewed, IsCompleted, AudioManager, OnClueViewed, OnSideClueViewed, OnCompleted)
  OPTIONAL(BaseLevelManager, LockButton, LockImage, UnlockImage, AutoSolveButton, SideHint, SideSolvingManager,
           AudioManager)
  OPERATIONS(ClueViewed, ShowSideHintClue, CheckWin, AutoSolveSolving, SetCanClick)

 private:
  void ReadCode();
  void PressWheel(Shared<ClickingButton> wheel, bool up);
  void PressLock();
  void PressAutoSolve();
  void Touch();  // what every press on the lock does
  void Open();
};

}  // namespace QM_Common
