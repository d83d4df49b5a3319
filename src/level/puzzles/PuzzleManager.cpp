/*
 * Hosts a puzzle from opening to result: it stops the puzzle under pages, offers hints, more moves
 * and a timed challenge, and closes it. A win told by OnPlayPuzzleCompletionAnimation is
 * celebrated for 4 seconds and then raised as OnPuzzleCompleted; a skip goes without the
 * celebration. Both meet in EndCompleted, which closes the puzzle and pays. isWon makes a win
 * count once per opening, IsSkipped withholds the coins, and GiveRewardForChallenge tells
 * PuzzleClose about a race won in time. PuzzleManagerVarient is a simpler host that shows hint
 * pages, opens a walkthrough and raises events.
 */
#include "level/puzzles/PuzzleManager.h"

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Schedule.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SceneFacts.h"
#include "level/hud/QMGameManager.h"
#include "level/puzzles/Hosts.h"
#include "platform/Device.h"
#include "state/BaseQMCommonClass.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(QM_Common::PuzzleManager)
COMPONENT(QM_Common::PuzzleManagerVarient)

namespace QM_Common {

namespace Utility = UTF::UtilityClass;

void PuzzleManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  Bind(this, CloseHintButton, &PuzzleManager::PuzzleCloseHintPanel);
  Bind(this, FreeHintButton, &PuzzleManager::PuzzleFreeHint);
  Bind(this, ResetPuzzleButton, &PuzzleManager::PuzzleReset);
  // Goes through Leave and not straight to PuzzleClose, so that a win in the last move still
  // counts.
  Bind(this, ClosePuzzleButton, &PuzzleManager::Leave);
  Bind(this, HardModeButton, &PuzzleManager::PuzzleHardMode);
  Bind(this, OutOfMovesResetButton, &PuzzleManager::PuzzleOutOfMovesReset);
  Bind(this, ChallengeDeclineButton, &PuzzleManager::OnPuzzleChallengeDecline);

  OnPuzzleCompleted.Add(this, &PuzzleManager::EndCompleted);
  OnPlayPuzzleCompletionAnimation.Add(this, &PuzzleManager::PlayCongratsAnimationInPuzzleCompletedState);
  OnPuzzleOutOfMoves.Add(this, &PuzzleManager::PuzzleOutOfMoves);
  OnPuzzleChallengeShowPanel.Add(this, &PuzzleManager::PuzzleChallengeShowPanel);

  for (const auto& button : {CloseHintButton, FreeHintButton, PaidHintButton, SkipButton, ResetPuzzleButton,
                             ClosePuzzleButton, EasyModeButton, MediumModeButton, HardModeButton, WalkthroughButton,
                             OutOfMovesSkipButton, OutOfMovesResetButton, OutOfMovesBuyWithHintButton,
                             OutOfMovesBuyWithAdsButton, ChallengeAcceptButton, ChallengeDeclineButton})
    Bind(this, button, &PuzzleManager::PlayAudio);

  // No advert is on offer: the other three ways out stand in one row.
  SetShown(OutOfMovesBuyWithAdsButton, false);
  // Gives x of -400, 0 and 400; x moves on for a missing button too, so the others keep their
  // places.
  float x = -400;
  for (const auto& button : {OutOfMovesBuyWithHintButton, OutOfMovesResetButton, OutOfMovesSkipButton}) {
    if (button) button->Owner().SetLocalPosition({x, -37, 0});
    x += 400;
  }
}
// The game manager's events would otherwise keep a destroyed host as their listener.
void PuzzleManager::OnDestroyed() { ListenToPages(false); }

void PuzzleManager::PlayAudio() { PlaySound(AudioManager, 0); }
void PuzzleManager::ListenToPages(bool on) {
  QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager);
  if (!game) return;
  Hosts::Listen(this, game->OnPuzzleContinue, &PuzzleManager::PuzzleContinue, on);
  Hosts::Listen(this, game->OnPuzzleStop, &PuzzleManager::PuzzleStop, on);
  Hosts::Listen(this, game->OnHome, &PuzzleManager::OnQuit, on);
}

// Opening and closing

void PuzzleManager::PuzzleOpen() {
  // A win whose celebration is still waiting stays a win when the puzzle is opened again; clearing
  // isWon then would let it be celebrated and counted twice.
  if (!IsCallWaiting(&PuzzleManager::OnCompleteShowAfterAnimation)) isWon = false;
  OnPuzzleOpened.Raise();
  SetShown({PuzzleGameObject, PuzzleCamera, PuzzleCanvas}, true);
  QMAudioManager::Play(&QMAudioManager::InnerPanelOpenSound);
  BaseLevelManager->ChangeBGAudioVolume(true);
  BaseLevelManager->HideHintGameObject();
  SetShown(FullBlockCanvas, false);
  ListenToPages(true);
  Utility::AnalyticsPuzzleOpened(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}

// The last move counts, however soon the player leaves. Then nobody waits for the praise.
void PuzzleManager::Leave() {
  // Comes first, because settling the last move can itself bring the win and leave a celebration
  // waiting for the lines below.
  engine::Schedule::Settle(*PuzzleGameObject);
  if (IsCallWaiting(&PuzzleManager::OnCompleteShowAfterAnimation)) {
    // Cancelled before it is called by hand, or it would raise OnPuzzleCompleted a second time
    // when its 4 seconds are over.
    CancelCalls(&PuzzleManager::OnCompleteShowAfterAnimation);
    OnCompleteShowAfterAnimation();
  }
  // After a win EndCompleted has already closed the puzzle as completed; closing it again with
  // false would report it as abandoned too.
  if (!isWon) PuzzleClose(false);
}

void PuzzleManager::OnQuit() {
  if (PuzzleGameObject) engine::Schedule::Settle(*PuzzleGameObject);
}

void PuzzleManager::PuzzleClose(bool IsCompleted) {
  // The flag is set by accepting a challenge and cleared by a timeout or a skip; the game manager
  // hears of the won race a second later.
  if (IsCompleted && GiveRewardForChallenge) CallLater(&PuzzleManager::OnPuzzleChallengeCompleted, 1);
  OnPuzzleReset.Raise();
  OnPuzzleClosed.Raise();
  SetShown({PuzzleGameObject, PuzzleCamera, PuzzleCanvas}, false);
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
  // From here on the puzzle counts as won, so through the 4 seconds of praise a skip is ignored
  // and running out of moves opens no panel.
  if (std::exchange(isWon, true)) return;
  // Raised at once; EndCompleted then calls off the report that PuzzleSkip may have waiting.
  if (IsSkipped) return OnPuzzleCompleted.Raise();
  SetShown(PuzzleCompletionAnimation, true);
  CallLater(&PuzzleManager::OnCompleteShowAfterAnimation, Hosts::celebrationSeconds);
}
void PuzzleManager::OnCompleteShowAfterAnimation() {
  SetShown(PuzzleCompletionAnimation, false);
  OnPuzzleCompleted.Raise();
}
void PuzzleManager::ReportCompleted() {
  // Does nothing once a win is marked, so the late report of a skip can't complete a puzzle that
  // has finished by itself.
  if (!std::exchange(isWon, true)) OnPuzzleCompleted.Raise();
}
void PuzzleManager::EndCompleted() {
  // PuzzleOpen clears isWon, so a report left over from a skip could otherwise pass for a new win
  // after the next opening.
  CancelCalls(&PuzzleManager::ReportCompleted);
  isWon = true;  // also when the puzzle has told it without its host
  PuzzleClose(true);
  PuzzleCompleted();
}
void PuzzleManager::PuzzleCompleted() {
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::PUZZLE_COMPLETE_REWARD_VALUE);
}

void PuzzleManager::PuzzleSkip() {
  if (isWon) return;
  // Both flags are set before the raise, since the puzzle may finish inside it: the celebration,
  // the coins and the challenge's reward depend on them.
  IsSkipped = true;
  GiveRewardForChallenge = false;
  OnPuzzleSkipped.Raise();
  // A puzzle that ends within the raise needs no timer; one that ends after 2 seconds cancels it,
  // and one that never ends is completed by it after 5.
  if (!isWon) CallLater(&PuzzleManager::ReportCompleted, Hosts::skipSeconds);
  RemoveAllListeners();
  SetShown(FullBlockCanvas, true);
  SetShown(OutOfMovesPanel, false);
}

// Help

void PuzzleManager::PuzzleFreeHint() {
  PuzzleStop();
  OnPuzzleFreeHint.Raise();
  SetShown({HintCanvasGameObject, FreeHintPanel}, true);
}
void PuzzleManager::PuzzlePaidHint() {
  PuzzleStop();
  OnPuzzleHint.Raise();
  SetShown({HintCanvasGameObject, PaidHintPanel}, true);
}
void PuzzleManager::PuzzleCloseHintPanel() {
  PuzzleContinue();
  SetShown({HintCanvasGameObject, PaidHintPanel, FreeHintPanel}, false);
}
void PuzzleManager::PuzzleWalkthrough() { platform::Device::OpenAddress(PuzzleWalkthroughLink); }

// Beginning again

void PuzzleManager::Restart(const SceneEvent& how) {
  how.Raise();
  SetShown(FullBlockCanvas, true);
  CallLater(&PuzzleManager::HidePuzzleBlockCanvas, Hosts::resetSeconds);
}
void PuzzleManager::HidePuzzleBlockCanvas() {
  // After a reset at 0 s and a skip at 1 s, the reset's call at 1.5 s comes while the skip needs
  // the block, so it leaves it up.
  if (!IsSkipped) SetShown(FullBlockCanvas, false);
}
void PuzzleManager::PuzzleReset() { Restart(OnPuzzleReset); }
void PuzzleManager::PuzzleEasyMode() { Restart(OnPuzzleEasyMode); }
void PuzzleManager::PuzzleMediumMode() { Restart(OnPuzzleMediumMode); }
void PuzzleManager::PuzzleHardMode() { Restart(OnPuzzleHardMode); }

// An offer leaves a little later than it is answered; until then nobody answers, or pays, a second time.
void PuzzleManager::CloseAnswered(void (PuzzleManager::*close)(), float seconds) {
  SetShown(FullBlockCanvas, true);
  CallLater(close, seconds);
  CallLater(&PuzzleManager::HidePuzzleBlockCanvas, seconds);
}

// Moves

void PuzzleManager::PuzzleOutOfMoves() {
  if (isWon) return;  // with the last one
  PuzzleStop();
  SetShown(OutOfMovesPanel, true);
}
void PuzzleManager::PuzzleOutOfMovesReset() {
  PuzzleReset();
  // The panel goes after 0.5 s, while the block that PuzzleReset puts up lasts 1.5 s and so
  // outlives it by a second.
  CallLater(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
}
void PuzzleManager::PuzzleOutOfMovesUseHint() {
  OnPuzzleOutOfMovesUseHint.Raise();
  CloseAnswered(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
  Utility::AnalyticsPuzzleMovesBuyMovesUseCoins(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::PuzzleOutOfMovesWatchAd() {
  OnPuzzleOutOfMovesWatchAd.Raise();
  CloseAnswered(&PuzzleManager::ClosePuzzleOutOfMoves, 0.5f);
  Utility::AnalyticsPuzzleMovesBuyMovesWatchAD(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::ClosePuzzleOutOfMoves() {
  PuzzleContinue();
  SetShown(OutOfMovesPanel, false);
}

// The race against the clock

void PuzzleManager::PuzzleChallengeShowPanel() {
  SetShown(ChallengePuzzlePanel, true);
  PuzzleStop();
}
void PuzzleManager::OnPuzzleChallengeAccept() {
  // PuzzleChallengeScript starts its clock inside this raise, so the race already runs while the
  // panel stands for another 0.05 s.
  OnPuzzleChallengeAccepted.Raise();
  CloseAnswered(&PuzzleManager::ClosePuzzleChallengePanel, 0.05f);
  GiveRewardForChallenge = true;
  Utility::AnalyticsPuzzleTimerChallengeAccepted(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::OnPuzzleChallengeDecline() {
  OnPuzzleChallengeDeclined.Raise();
  CloseAnswered(&PuzzleManager::ClosePuzzleChallengePanel, 0.5f);
  Utility::AnalyticsPuzzleTimerChallengeDecline(BaseLevelManager->CurrentLevelName, PuzzleUniqueID);
}
void PuzzleManager::ClosePuzzleChallengePanel() {
  SetShown(ChallengePuzzlePanel, false);
  PuzzleContinue();
}
void PuzzleManager::OnPuzzleChallengeCompleted() {
  if (QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager)) game->OnPuzzleChallengeCompleted();
}

// The plain host

void PuzzleManagerVarient::OnFirstFrame() {
  // Reset and skip are passed straight on as events here, with no block, no delay and no record of
  // a win, unlike in PuzzleManager.
  Bind(this, PuzzleResetButton, [this] { OnPuzzleReset.Raise(); });
  Bind(this, PuzzleSkipButton, [this] { OnPuzzleSkip.Raise(); });
  Bind(this, FreeHintButton, &PuzzleManagerVarient::openFreeHint);
  Bind(this, PaidHintButton, &PuzzleManagerVarient::openPaidHint);
  Bind(this, PuzzleHintCloseButton, &PuzzleManagerVarient::PuzzleHintClose);
  Bind(this, WalkThroughButton, &PuzzleManagerVarient::openWalkThrough);
}
void PuzzleManagerVarient::openFreeHint() {
  SetShown({PuzzleHintParent, FreeHint}, true);
  OnPuzzleStop.Raise();
}
void PuzzleManagerVarient::openPaidHint() {
  SetShown({PuzzleHintParent, PaidHint}, true);
  OnPuzzleStop.Raise();
}
void PuzzleManagerVarient::PuzzleHintClose() {
  // Hides both hint pages, whichever was open, so one close button serves the two.
  SetShown({PaidHint, FreeHint, PuzzleHintParent}, false);
  OnPuzzleContinue.Raise();
}
void PuzzleManagerVarient::openWalkThrough() { platform::Device::OpenAddress(walkThrougLink); }
void PuzzleManagerVarient::OnPuzzleCompleted() { engine::Log::Info("Puzzle completed"); }

// Rules for scenes

void PuzzleManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeOpened(*this, "PuzzleOpen");
  facts.MustBeHint("HintUniqueID", HintUniqueID);
  facts.MustBeBound("OnPuzzleSkipped", OnPuzzleSkipped, "a skip would block the level");
  facts.MustBeBound("OnPuzzleReset", OnPuzzleReset, "the puzzle never begins again");
  facts.MustBeBound("OnPuzzleCompleted", OnPuzzleCompleted, "the story does not go on");
  facts.MustGoWith(*this, "FullBlockCanvas", FullBlockCanvas);
}

}  // namespace QM_Common
