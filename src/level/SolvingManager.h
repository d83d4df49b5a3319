/*
 * Declares the component that hosts one riddle and the one that holds the pictures helping with
 * riddles. The riddle's side refers to its buttons and panels, and tells the scene about its
 * progress through a row of events. The hint side picks a picture by index and has a phone of its
 * own for scanned clues. The two meet in numbers: the riddle keeps the indexes of its free and
 * paid hint panels, and the hint methods take an index.
 */
#pragma once
#include "engine/Component.h"
#include "level/MainContainerLevelManager.h"

namespace QM_Common {

// Hosts a riddle that lies in the scene itself: a lock, a panel. It sits on the riddle's root and decides at every
// opening whether its buttons show.
class SolvingManager : public engine::Component {
 public:
  // Stays at -1 until the scene gives the riddle a number.
  int SolvingUniqueID = -1;
  // Member and type share a name, so the type must be qualified; the plain name means the member
  // inside this class.
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  ValueCountButton SolvingHintText, SolvingSkipText;
  Ref<engine::Button> FreeHintButton, PaidHintButton, SkipButton, ResetSolvingButton;
  Ref<Object> SolvingButtonPanel, SolvingSideHint, FullBlockCanvas;
  Ref<Object> SolvingCompletionAnimation;
  // -1 is no valid place in a list, so it can stand for a riddle without such a panel.
  int FreeHintPanelIndex = -1, PaidHintPanelIndex = -1;
  Ref<QM_Common::AudioManager> AudioManager;
  // These are listed in FIELDS as well, next to the references, so an event added here belongs
  // there too.
  SceneEvent OnSolvingOpened, OnSolvingSkipped, OnSolvingSideHint, OnSolvingPaidHint, OnSolvingFreeHint, OnSolvingReset,
      OnSolvingCompleted, OnSolvingCompletionAnimation, OnSolvingStop, OnSolvingContinue;
  bool CanShowSolvingCanvas = false;
  // Unlike CanShowSolvingCanvas this is not among the FIELDS; it starts as false with each new
  // object.
  bool IsSkipped = false;

  void SolvingSkip();
  void SolvingContinue();
  void SolvingStop();
  void SolvingFreeHint();
  void SolvingPaidHint();
  void ShowSolvingPaidHint();
  void ShowSolvingSideHint();
  void SolvingCloseHintPanel();
  void SolvingReset();
  void HideSolvingBlockCanvas();
  void ShowSolvingCanvas();
  void HideSolvingCanvas();
  void SolvingCompletionAnimationOn();
  void SolvingAfterAnimationCompletion();
  void SolvingCompleted();
  // Changes the flag and nothing else: a canvas that is open or closed at this moment stays so.
  void SetCanShowSolvingCanvas(bool value) { CanShowSolvingCanvas = value; }
  void PlayAudio();
  // For riddles that report without code
  void ReportCompletionAnimation() { OnSolvingCompletionAnimation.Raise(); }
  void ReportCompleted();
  void Check(engine::Report& report) const;

  void OnCreated() override;
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

  // Names in OPTIONAL must also stand here. The two count buttons, SolvingHintText and
  // SolvingSkipText, are in this list but not among the optional ones.
  FIELDS(SolvingUniqueID, BaseLevelManager, SolvingHintText, SolvingSkipText, FreeHintButton, PaidHintButton,
         SkipButton, ResetSolvingButton, SolvingButtonPanel, SolvingSideHint, FullBlockCanvas,
         SolvingCompletionAnimation, FreeHintPanelIndex, PaidHintPanelIndex, AudioManager, OnSolvingOpened,
         OnSolvingSkipped, OnSolvingSideHint, OnSolvingPaidHint, OnSolvingFreeHint, OnSolvingReset, OnSolvingCompleted,
         OnSolvingCompletionAnimation, OnSolvingStop, OnSolvingContinue, CanShowSolvingCanvas)
  OPTIONAL(BaseLevelManager, FreeHintButton, PaidHintButton, SkipButton, ResetSolvingButton, SolvingButtonPanel,
           SolvingSideHint, FullBlockCanvas, SolvingCompletionAnimation, AudioManager)
  OPERATIONS(SetCanShowSolvingCanvas, ShowSolvingCanvas, HideSolvingCanvas, SolvingReset, ReportCompletionAnimation,
             ReportCompleted)

 private:
  void ListenToPages(bool on);
  void ShowHintPanel(int index);
  bool isSolved = false;  // since it was opened
};

// The phone on which a clue is scanned.
struct PhoneSolvingClue {
  // The three references are optional, the list of clues is not.
  Ref<Object> Canvas;
  Ref<engine::Animator> animator;  // "Phone Up", "Phone Down"
  Ref<engine::Picture> ClueImage;
  List<std::string> SolvingClues;
  FIELDS(Canvas, animator, ClueImage, SolvingClues)
  OPTIONAL(Canvas, animator, ClueImage)
};

// The pictures that help with the level's riddles.
class SolvingHintPanelManager : public engine::Component {
 public:
  Ref<Object> SolvingHintCanvas;
  Ref<engine::Button> CloseButton;
  List<Ref<Object>> SolvingHints;
  // Left out of FIELDS, so code has to subscribe to it.
  Event<> OnCloseSolving;
  // The struct is qualified for the same reason as the managers: the member takes over its name.
  QM_Common::PhoneSolvingClue PhoneSolvingClue;
  Ref<QM_Common::AudioManager> AudioManager;  // 0 close, 1 phone

  void ShowSolvingHints(int index);
  void HideAllSolvingHints();
  void OnClickCloseSolvingButton();
  void ShowSolvingClueScanning(int SpriteIndex, bool canShow);

  void OnFirstFrame() override;

  FIELDS(SolvingHintCanvas, CloseButton, SolvingHints, PhoneSolvingClue, AudioManager)
  OPTIONAL(AudioManager)
  OPERATIONS(ShowSolvingHints, HideAllSolvingHints, OnClickCloseSolvingButton, ShowSolvingClueScanning)

 private:
  // A routine, so the scan can stretch over several frames while its caller goes on.
  engine::Routine ScanClue();
};

}  // namespace QM_Common
