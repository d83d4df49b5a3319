/*
 * Declares two hosts that stand between a puzzle's board and the level around it. Both hold their
 * buttons and panels as fields and pass what happens on through scene events, so a board can be
 * wired to them without code of its own. In the larger host a board answers through
 * ReportCompletionAnimation or ReportCompleted, while stop and continue go out as plain events.
 * What has happened so far in a puzzle is kept in a few flags beside the fields: IsSkipped,
 * GiveRewardForChallenge and isWon. The smaller host offers the same kind of buttons, with fewer
 * events and no such flags.
 */
#pragma once
#include "engine/Component.h"
#include "level/hud/ValueCountButton.h"

namespace QM_Common {

// Hosts a full-screen puzzle: opens it, stops it under pages, sells help and moves, plays its end, and hands the result
// to the story once.
class PuzzleManager : public engine::Component {
 public:
  int PuzzleUniqueID = -1;
  // The type needs its namespace here, because the member has the same name and would hide the
  // type inside the class.
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  int HintUniqueID = -1;
  Ref<engine::Text> CoinText;
  ValueCountButton PuzzleHintText, PuzzleSkipText, PuzzleVideoText;
  Ref<engine::Button> CoinButton, CloseHintButton, FreeHintButton, PaidHintButton, SkipButton, ResetPuzzleButton,
      ClosePuzzleButton, EasyModeButton, MediumModeButton, HardModeButton, WalkthroughButton, OutOfMovesSkipButton,
      OutOfMovesResetButton, OutOfMovesBuyWithHintButton, OutOfMovesBuyWithAdsButton, ChallengeAcceptButton,
      ChallengeDeclineButton;
  // The first three, the camera, the puzzle and its canvas, are missing from OPTIONAL below, so a
  // scene has to set them. The panels and the two objects after them may be left empty.
  Ref<Object> PuzzleCamera, PuzzleGameObject, PuzzleCanvas, HintCanvasGameObject, FreeHintPanel, PaidHintPanel,
      OutOfMovesPanel, ChallengePuzzlePanel, FullBlockCanvas, PuzzleCompletionAnimation;
  Ref<QM_Common::AudioManager> AudioManager;
  std::string PuzzleWalkthroughLink;
  SceneEvent OnPuzzleOpened, OnPuzzleSkipped, OnPuzzleHint, OnPuzzleFreeHint, OnPuzzleClosed, OnPuzzleReset,
      OnPuzzleCompleted, OnPlayPuzzleCompletionAnimation, OnPuzzleEasyMode, OnPuzzleMediumMode, OnPuzzleHardMode,
      OnPuzzleOutOfMoves, OnPuzzleOutOfMovesUseHint, OnPuzzleOutOfMovesWatchAd, OnPuzzleChallengeShowPanel,
      OnPuzzleChallengeAccepted, OnPuzzleChallengeDeclined, OnPuzzleStop, OnPuzzleContinue;
  // Run-time state, like the flag below it: neither is listed in FIELDS.
  bool IsSkipped = false;
  bool GiveRewardForChallenge = false;

  void PuzzleOpen();
  // Takes the outcome as a parameter, so it can't be handed to CloseAnswered, which wants a method
  // without arguments.
  void PuzzleClose(bool IsCompleted);
  void PuzzleSkip();
  void PuzzleFreeHint();
  void PuzzlePaidHint();
  void PuzzleCloseHintPanel();
  // Changes nothing in the host itself. A board that has to freeze under a page must listen to
  // this event, and to its counterpart below to go on.
  void PuzzleStop() { OnPuzzleStop.Raise(); }
  void PuzzleContinue() { OnPuzzleContinue.Raise(); }
  void PuzzleReset();
  void PuzzleEasyMode();
  void PuzzleMediumMode();
  void PuzzleHardMode();
  void PuzzleWalkthrough();
  void PuzzleOutOfMoves();
  void PuzzleOutOfMovesReset();
  void PuzzleOutOfMovesUseHint();
  void PuzzleOutOfMovesWatchAd();
  void ClosePuzzleOutOfMoves();
  void PuzzleChallengeShowPanel();
  void OnPuzzleChallengeAccept();
  void OnPuzzleChallengeDecline();
  void ClosePuzzleChallengePanel();
  void OnPuzzleChallengeCompleted();
  void PlayCongratsAnimationInPuzzleCompletedState();
  void PuzzleCompleted();
  void RemoveAllListeners();
  void HidePuzzleBlockCanvas();
  void PlayAudio();
  // For boards that report without code
  void ReportCompletionAnimation() { OnPlayPuzzleCompletionAnimation.Raise(); }
  // Unlike the two one-line methods that only raise an event, this has a body of its own, so call
  // it instead of raising OnPuzzleCompleted by hand.
  void ReportCompleted();
  void Check(engine::Report& report) const;

  void OnFirstFrame() override;
  void OnDestroyed() override;
  void OnQuit() override;

  // A field that is added to the class must be named here as well to be known by name, and in
  // OPTIONAL too if a scene may leave it empty.
  FIELDS(PuzzleUniqueID, BaseLevelManager, HintUniqueID, CoinText, PuzzleHintText, PuzzleSkipText, PuzzleVideoText,
         CoinButton, CloseHintButton, FreeHintButton, PaidHintButton, SkipButton, ResetPuzzleButton, ClosePuzzleButton,
         EasyModeButton, MediumModeButton, HardModeButton, WalkthroughButton, OutOfMovesSkipButton,
         OutOfMovesResetButton, OutOfMovesBuyWithHintButton, OutOfMovesBuyWithAdsButton, ChallengeAcceptButton,
         ChallengeDeclineButton, PuzzleCamera, PuzzleGameObject, PuzzleCanvas, HintCanvasGameObject, FreeHintPanel,
         PaidHintPanel, OutOfMovesPanel, ChallengePuzzlePanel, FullBlockCanvas, PuzzleCompletionAnimation, AudioManager,
         PuzzleWalkthroughLink, OnPuzzleOpened, OnPuzzleSkipped, OnPuzzleHint, OnPuzzleFreeHint, OnPuzzleClosed,
         OnPuzzleReset, OnPuzzleCompleted, OnPlayPuzzleCompletionAnimation, OnPuzzleEasyMode, OnPuzzleMediumMode,
         OnPuzzleHardMode, OnPuzzleOutOfMoves, OnPuzzleOutOfMovesUseHint, OnPuzzleOutOfMovesWatchAd,
         OnPuzzleChallengeShowPanel, OnPuzzleChallengeAccepted, OnPuzzleChallengeDeclined, OnPuzzleStop,
         OnPuzzleContinue)
  OPTIONAL(BaseLevelManager, CoinText, CoinButton, CloseHintButton, FreeHintButton, PaidHintButton, SkipButton,
           ResetPuzzleButton, ClosePuzzleButton, EasyModeButton, MediumModeButton, HardModeButton, WalkthroughButton,
           OutOfMovesSkipButton, OutOfMovesResetButton, OutOfMovesBuyWithHintButton, OutOfMovesBuyWithAdsButton,
           ChallengeAcceptButton, ChallengeDeclineButton, HintCanvasGameObject, FreeHintPanel, PaidHintPanel,
           OutOfMovesPanel, ChallengePuzzlePanel, FullBlockCanvas, PuzzleCompletionAnimation, AudioManager)
  OPERATIONS(PuzzleOpen, PuzzleClose, PuzzleReset, PuzzleSkip, PuzzleStop, PuzzleContinue, ReportCompletionAnimation,
             ReportCompleted)

 private:
  // The flag says whether to listen or to let go, so one list of handlers can serve both ways.
  void ListenToPages(bool on);
  void Leave();
  // The event is passed by reference, so give it one of the host's own events and not a temporary
  // if it is to be used after the call.
  void Restart(const SceneEvent& how);
  // Fits closing methods without arguments, such as ClosePuzzleOutOfMoves and
  // ClosePuzzleChallengePanel. The seconds are given by the caller, so each panel can have its own
  // delay.
  void CloseAnswered(void (PuzzleManager::*close)(), float seconds);
  void OnCompleteShowAfterAnimation();
  void EndCompleted();
  // Private, so a board can't mark itself as won. It has to report, and the host decides.
  bool isWon = false;  // since it was opened
};

// A host without paid help, for puzzles that only need buttons.
class PuzzleManagerVarient : public engine::Component {
 public:
  // Every reference in this host is listed in OPTIONAL, so code that uses one must expect it to be
  // empty.
  Ref<engine::Button> PuzzleResetButton, PuzzleSkipButton, FreeHintButton, PaidHintButton, PuzzleHintCloseButton,
      WalkThroughButton, BackButton;
  Ref<engine::Text> PaidHitCountText, WalkThroughCountText;
  std::string walkThrougLink;
  Ref<Object> FreeHint, PaidHint, PuzzleHintParent;
  SceneEvent OnPuzzleReset, OnPuzzleSkip, OnPuzzleStop, OnPuzzleContinue;

  void openFreeHint();
  void openPaidHint();
  void PuzzleHintClose();
  void openWalkThrough();
  void PuzzleContinue() { OnPuzzleContinue.Raise(); }
  // A method here, although it is named like an event. Boards call it as an operation, and there
  // is nothing to subscribe to.
  void OnPuzzleCompleted();

  void OnFirstFrame() override;

  FIELDS(PuzzleResetButton, PuzzleSkipButton, FreeHintButton, PaidHintButton, PuzzleHintCloseButton, WalkThroughButton,
         BackButton, PaidHitCountText, WalkThroughCountText, walkThrougLink, FreeHint, PaidHint, PuzzleHintParent,
         OnPuzzleReset, OnPuzzleSkip, OnPuzzleStop, OnPuzzleContinue)
  OPTIONAL(PuzzleResetButton, PuzzleSkipButton, FreeHintButton, PaidHintButton, PuzzleHintCloseButton,
           WalkThroughButton, BackButton, PaidHitCountText, WalkThroughCountText, FreeHint, PaidHint, PuzzleHintParent)
  OPERATIONS(openFreeHint, openPaidHint, PuzzleHintClose, openWalkThrough, PuzzleContinue, OnPuzzleCompleted)
};

}  // namespace QM_Common
