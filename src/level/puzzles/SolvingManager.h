/*
 * Declares the host of a riddle that is solved in place, without a screen of its own. The riddle
 * reports through events or the two report methods, and the host turns this into celebration,
 * reward and cleared buttons. Whether its buttons show is decided from outside by a flag that is
 * read when the object is enabled, so the flag must be set before that.
 */
#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "level/hud/ValueCountButton.h"

namespace QM_Common {

// Hosts a riddle that lies in the scene itself: a lock, a panel. It sits on the riddle's root and decides at every
// opening whether its buttons show.
class SolvingManager : public engine::Component {
 public:
  int SolvingUniqueID = -1;
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  ValueCountButton SolvingHintText, SolvingSkipText;
  Ref<engine::Button> FreeHintButton, PaidHintButton, SkipButton, ResetSolvingButton;
  Ref<Object> SolvingButtonPanel, SolvingSideHint, FullBlockCanvas;
  Ref<Object> SolvingCompletionAnimation;
  // The default of -1 is no valid index and stands for no picture.
  int FreeHintPanelIndex = -1, PaidHintPanelIndex = -1;
  Ref<QM_Common::AudioManager> AudioManager;
  SceneEvent OnSolvingOpened, OnSolvingSkipped, OnSolvingSideHint, OnSolvingPaidHint, OnSolvingFreeHint, OnSolvingReset,
      OnSolvingCompleted, OnSolvingCompletionAnimation, OnSolvingStop, OnSolvingContinue;
  // Listed in FIELDS, unlike IsSkipped below, so a scene can choose its starting value. Completion
  // sets it back to false.
  bool CanShowSolvingCanvas = false;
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
  // Only stores the value. Buttons already on the screen stay as they are until the object is
  // enabled again or one of the canvas methods is called.
  void SetCanShowSolvingCanvas(bool value) { CanShowSolvingCanvas = value; }
  void PlayAudio();
  // For riddles that report without code
  void ReportCompletionAnimation() { OnSolvingCompletionAnimation.Raise(); }
  // Ends the riddle at once, without the celebration that ReportCompletionAnimation starts. Use it
  // where the riddle has shown its own ending.
  void ReportCompleted();
  // Turns false as soon as the riddle is solved, so already while the celebration plays.
  bool IsOpen() const;
  void Settle() const;  // the last move counts, however soon the player leaves
  void Check(engine::Report& report) const;

  void OnCreated() override;
  // Also serves as the handler for the game's OnHome while the buttons show.
  void OnQuit() override { Settle(); }
  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDestroyed() override;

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
  void ComeUp();
  void ListenToPages(bool on);
  void ShowHintPanel(int index);
  bool isSolved = false;  // since its last reset
};

}  // namespace QM_Common
