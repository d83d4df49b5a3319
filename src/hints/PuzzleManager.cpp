/*
 * Hosts a puzzle from its opening to its reward, with hints, fresh starts, running out of moves
 * and a race against the clock. A win comes in with or without a celebration, and both ways end in
 * OnPuzzleCompleted, which closes the puzzle and pays. Panels stop the puzzle while they are shown
 * and continue it when they close. isWon, IsSkipped and GiveRewardForChallenge carry the outcome
 * from one step to the next. A second, plainer host mainly turns clicks into events, without
 * level, reward or move handling.
 */
#include "hints/PuzzleManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "hints/Hosts.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMGameManager.h"
#include "level/SceneFacts.h"
#include "platform/Device.h"
#include "state/BaseQMCommonClass.h"
#include "state/UtilityClass.h"

COMPONENT(QM_Common::PuzzleManager)
COMPONENT(QM_Common::PuzzleManagerVarient)

namespace QM_Common {

namespace Utility = UTF::UtilityClass;

void PuzzleManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  const auto bind = [this](const Ref<engine::Button>& button, void (PuzzleManager::*answer)()) {
    Hosts::Bind(this, button, answer);
  };
  bind(CloseHintButton, &PuzzleManager::PuzzleCloseHintPanel);
  bind(FreeHintButton, &PuzzleManager::PuzzleFreeHint);
  bind(ResetPuzzleButton, &PuzzleManager::PuzzleReset);
  if (ClosePuzzleButton) ClosePuzzleButton->click.Add(this, [this] { PuzzleClose(false); });
  bind(HardModeButton, &PuzzleManager::PuzzleHardMode);
  bind(OutOfMovesResetButton, &PuzzleManager::PuzzleOutOfMovesReset);
  bind(ChallengeDeclineButton, &PuzzleManager::OnPuzzleChallengeDecline);

  OnPuzzleCompleted.Add(this, &PuzzleManager::EndCompleted);
  OnPlayPuzzleCompletionAnimation.Add(this, &PuzzleManager::PlayCongratsAnimationInPuzzleCompletedState);
  OnPuzzleOutOfMoves.Add(this, &PuzzleManager::PuzzleOutOfMoves);
  OnPuzzleChallengeShowPanel.Add(this, &PuzzleManager::PuzzleChallengeShowPanel);

  for (const auto& button : {CloseHintButton, FreeHintButton, PaidHintButton, SkipButton, ResetPuzzleButton,
                             ClosePuzzleButton, EasyModeButton, MediumModeButton, HardModeButton, WalkthroughButton,
                             OutOfMovesSkipButton, OutOfMovesResetButton, OutOfMovesBuyWithHintButton,
                             OutOfMovesBuyWithAdsButton, ChallengeAcceptButton, ChallengeDeclineButton})
    bind(button, &PuzzleManager::PlayAudio);

  // No advert is on offer: the other three ways out stand in one row.
  if (OutOfMovesBuyWithAdsButton) OutOfMovesBuyWithAdsButton->Owner().Activate(false);
  // The places are -400, 0 and 400. x moves on for a missing button as well, so the others keep
  // their places and a gap is left.
  float x = -400;
  for (const auto& button : {OutOfMovesBuyWithHintButton, OutOfMovesResetButton, OutOfMovesSkipButton}) {
    if (button) button->Owner().SetLocalPosition({x, -37, 0});
    x += 400;
  }
}
void PuzzleManager::OnDestroyed() { ListenToPages(false); }

void PuzzleManager::PlayAudio() { PlaySound(AudioManager, 0); }
void PuzzleManager::ListenToPages(bool on) {
  QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager);
  if (!game) return;
  Hosts::Listen(this, game->OnPuzzleContinue, &PuzzleManager::PuzzleContinue, on);
  Hosts::Listen(this, game->OnPuzzleStop, &PuzzleManager::PuzzleStop, on);
}

// Opening and closing

void PuzzleManager::PuzzleOpen() {
  // A player can leave and return during the 4 s celebration. The first win is still to be
  // reported then, so isWon stays true and a second win before that is ignored.
  if (!IsCallWaiting(&PuzzleManager::OnCompleteShowAfterAnimation)) isWon = false;
  OnPuzzleOpened.Raise();
  Hosts::Show({PuzzleGameObject, PuzzleCamera, PuzzleCanvas}, true);
  BaseLevelManager->ChangeBGAudioVolume(true);
  BaseLevelManager->HideHintGameObject();
  Hosts::Show({FullBlockCanvas}, false);
  ListenToPages(true);
  Utility::AnalyticsPuzzleOpened(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}

void PuzzleManager::PuzzleClose(bool IsCompleted) {
  // An accepted challenge is reported 1 s after the win, apart from the normal reward in
  // PuzzleCompleted.
  if (IsCompleted && GiveRewardForChallenge) CallLater(&PuzzleManager::OnPuzzleChallengeCompleted, 1);
  OnPuzzleReset.Raise();
  OnPuzzleClosed.Raise();
  Hosts::Show({PuzzleGameObject, PuzzleCamera, PuzzleCanvas}, false);
  BaseLevelManager->ChangeBGAudioVolume(false);
  if (IsCompleted) {
    Hosts::SolveHint(BaseLevelManager, HintUniqueID);
    RemoveAllListeners();
  }
  ListenToPages(false);
  if (IsCompleted)
    Utility::AnalyticsPuzzleCompleted(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
  else
    Utility::AnalyticsPuzzleClosed(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}

// The buttons are dead afterwards, but for what the scene itself has put on them.
void PuzzleManager::RemoveAllListeners() {
  for (const auto& button :
       {CloseHintButton, FreeHintButton, PaidHintButton, SkipButton, ResetPuzzleButton, ClosePuzzleButton})
    if (button) button->click.RemoveAll();
}

// Winning: once for each time that it was opened

void PuzzleManager::PlayCongratsAnimationInPuzzleCompletedState() {
  // isWon is set before the celebration, so a second report during the 4 s is ignored, and
  // PuzzleOutOfMoves and PuzzleSkip see that the puzzle is already won.
  if (std::exchange(isWon, true)) return;
  // A skipped puzzle completes at once, without the celebration.
  if (IsSkipped) return OnPuzzleCompleted.Raise();
  Hosts::Show({PuzzleCompletionAnimation}, true);
  CallLater(&PuzzleManager::OnCompleteShowAfterAnimation, Hosts::celebrationSeconds);
}
void PuzzleManager::OnCompleteShowAfterAnimation() {
  Hosts::Show({PuzzleCompletionAnimation}, false);
  OnPuzzleCompleted.Raise();
}
// The way without a celebration. It shares isWon with the other way, so whichever reports first is
// the one that counts.
void PuzzleManager::ReportCompleted() {
  if (!std::exchange(isWon, true)) OnPuzzleCompleted.Raise();
}
void PuzzleManager::EndCompleted() {
  PuzzleClose(true);
  PuzzleCompleted();
}
void PuzzleManager::PuzzleCompleted() {
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::PUZZLE_COMPLETE_REWARD_VALUE);
}

void PuzzleManager::PuzzleSkip() {
  // During the celebration the win is already on its way; a skip would turn it into one without a
  // reward.
  if (isWon) return;
  // Both flags are set before the event is raised, because the puzzle may finish itself while it
  // is handled: IsSkipped then leaves out the celebration, and PuzzleClose reads
  // GiveRewardForChallenge.
  IsSkipped = true;
  GiveRewardForChallenge = false;
  OnPuzzleSkipped.Raise();
  RemoveAllListeners();
  Hosts::Show({FullBlockCanvas}, true);
  Hosts::Show({OutOfMovesPanel}, false);
}

// Help

void PuzzleManager::PuzzleFreeHint() {
  PuzzleStop();
  OnPuzzleFreeHint.Raise();
  Hosts::Show({HintCanvasGameObject, FreeHintPanel}, true);
}
void PuzzleManager::PuzzlePaidHint() {
  PuzzleStop();
  OnPuzzleHint.Raise();
  Hosts::Show({HintCanvasGameObject, PaidHintPanel}, true);
}
void PuzzleManager::PuzzleCloseHintPanel() {
  // Both panels are closed, whichever was open, so one button serves the free and the paid hint.
  PuzzleContinue();
  Hosts::Show({HintCanvasGameObject, PaidHintPanel, FreeHintPanel}, false);
}
void PuzzleManager::PuzzleWalkthrough() { platform::Device::OpenAddress(PuzzleWalkthroughLink); }

// Beginning again

void PuzzleManager::Restart(const SceneEvent& how) {
  how.Raise();
  Hosts::Show({FullBlockCanvas}, true);
  CallLater(&PuzzleManager::HidePuzzleBlockCanvas, Hosts::resetSeconds);
}
void PuzzleManager::HidePuzzleBlockCanvas() {
  // A skip made during those 1.5 s has put up its own block, and a waiting call must not take it
  // away.
  if (!IsSkipped) Hosts::Show({FullBlockCanvas}, false);
}
void PuzzleManager::PuzzleReset() { Restart(OnPuzzleReset); }
void PuzzleManager::PuzzleEasyMode() { Restart(OnPuzzleEasyMode); }
void PuzzleManager::PuzzleMediumMode() { Restart(OnPuzzleMediumMode); }
void PuzzleManager::PuzzleHardMode() { Restart(OnPuzzleHardMode); }

// Moves

void PuzzleManager::PuzzleOutOfMoves() {
  if (isWon) return;  // with the last one
  PuzzleStop();
  Hosts::Show({OutOfMovesPanel}, true);
}
void PuzzleManager::PuzzleOutOfMovesReset() {
  // The reset puts up the block at 0 s, the panel closes and the puzzle continues at 0.5 s, and
  // the block goes at 1.5 s. Touches stay held back for 1 s after the panel has gone.
  PuzzleReset();
  CallLater(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
}
void PuzzleManager::PuzzleOutOfMovesUseHint() {
  OnPuzzleOutOfMovesUseHint.Raise();
  CallLater(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
  Utility::AnalyticsPuzzleMovesBuyMovesUseCoins(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::PuzzleOutOfMovesWatchAd() {
  OnPuzzleOutOfMovesWatchAd.Raise();
  CallLater(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
  Utility::AnalyticsPuzzleMovesBuyMovesWatchAD(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::ClosePuzzleOutOfMoves() {
  // Reset, coins and advert end here. PuzzleSkip hides the panel itself and does not continue the
  // puzzle.
  PuzzleContinue();
  Hosts::Show({OutOfMovesPanel}, false);
}

// The race against the clock

void PuzzleManager::PuzzleChallengeShowPanel() {
  Hosts::Show({ChallengePuzzlePanel}, true);
  PuzzleStop();
}
void PuzzleManager::OnPuzzleChallengeAccept() {
  OnPuzzleChallengeAccepted.Raise();
  CallLater(&PuzzleManager::ClosePuzzleChallengePanel, 0.05f);
  // From here on a win is also reported as a completed challenge, through PuzzleClose; a skip
  // takes this back.
  GiveRewardForChallenge = true;
  Utility::AnalyticsPuzzleTimerChallengeAccepted(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::OnPuzzleChallengeDecline() {
  OnPuzzleChallengeDeclined.Raise();
  CallLater(&PuzzleManager::ClosePuzzleChallengePanel, 0.5f);
  Utility::AnalyticsPuzzleTimerChallengeDecline(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
// Counterpart of PuzzleChallengeShowPanel, reached from both answers: 0.05 s after accepting and
// 0.5 s after declining. Without it the puzzle would remain stopped.
void PuzzleManager::ClosePuzzleChallengePanel() {
  Hosts::Show({ChallengePuzzlePanel}, false);
  PuzzleContinue();
}
void PuzzleManager::OnPuzzleChallengeCompleted() {
  // The game manager is looked up when the call runs, 1 s after the win, and without one nothing
  // is reported.
  if (QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager)) game->OnPuzzleChallengeCompleted();
}

// The plain host

void PuzzleManagerVarient::OnFirstFrame() {
  // The two clicks are passed on as events and nothing more: resetting and skipping are left to
  // whoever listens.
  if (PuzzleResetButton) PuzzleResetButton->click.Add(this, [this] { OnPuzzleReset.Raise(); });
  if (PuzzleSkipButton) PuzzleSkipButton->click.Add(this, [this] { OnPuzzleSkip.Raise(); });
  Hosts::Bind(this, FreeHintButton, &PuzzleManagerVarient::openFreeHint);
  Hosts::Bind(this, PaidHintButton, &PuzzleManagerVarient::openPaidHint);
  Hosts::Bind(this, PuzzleHintCloseButton, &PuzzleManagerVarient::PuzzleHintClose);
  Hosts::Bind(this, WalkThroughButton, &PuzzleManagerVarient::openWalkThrough);
}
void PuzzleManagerVarient::openFreeHint() {
  Hosts::Show({PuzzleHintParent, FreeHint}, true);
  OnPuzzleStop.Raise();
}
void PuzzleManagerVarient::openPaidHint() {
  Hosts::Show({PuzzleHintParent, PaidHint}, true);
  OnPuzzleStop.Raise();
}
void PuzzleManagerVarient::PuzzleHintClose() {
  Hosts::Show({PaidHint, FreeHint, PuzzleHintParent}, false);
  OnPuzzleContinue.Raise();
}
void PuzzleManagerVarient::openWalkThrough() { platform::Device::OpenAddress(walkThrougLink); }
void PuzzleManagerVarient::OnPuzzleCompleted() { engine::Log::Info("Puzzle completed"); }

// Rules for scenes

void PuzzleManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeOpened(*this, "PuzzleOpen");
  facts.MustBeHint("HintUniqueID", HintUniqueID);
  // PuzzleSkip leaves FullBlockCanvas up and counts on a listener to finish the puzzle; with
  // nobody listening the level would stay covered.
  facts.MustBeBound("OnPuzzleSkipped", OnPuzzleSkipped, "a skip would block the level");
  facts.MustBeBound("OnPuzzleReset", OnPuzzleReset, "the puzzle never begins again");
  facts.MustBeBound("OnPuzzleCompleted", OnPuzzleCompleted, "the story does not go on");
}

}  // namespace QM_Common
