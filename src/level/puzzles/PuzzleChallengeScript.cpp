/*
 * Keeps a count of moves and a clock for one puzzle and lets its PuzzleManager know when either
 * runs out. Moves go down through OnMoveUsed, which raises OnPuzzleOutOfMoves at zero, and can be
 * topped up or reset. The clock runs in OnFrame only from the manager's OnPuzzleChallengeAccepted
 * until the time is over, which takes the challenge's reward away, or until the completion
 * animation begins.
 */
#include "level/puzzles/PuzzleChallengeScript.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/puzzles/PuzzleManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"

COMPONENT(QM_Common::PuzzleChallengeScript)

namespace QM_Common {

namespace {
constexpr float hurryFrom = 30;  // seconds left
constexpr float clockSize = 0.35f, clockLargeSize = 0.45f;
}  // namespace

void PuzzleChallengeScript::OnFirstFrame() {
  ShowMoves();
  PuzzleManager->OnPuzzleChallengeAccepted.Add(this, &PuzzleChallengeScript::OnPuzzleTimerChallengeAccepted);
  // Who has solved it in time has won, however long that is celebrated.
  PuzzleManager->OnPlayPuzzleCompletionAnimation.Add(this, &PuzzleChallengeScript::StopClock);
  if (ShowTimerChallengePage) CallLater([this] { PuzzleManager->OnPuzzleChallengeShowPanel.Raise(); }, 0.5f);
}

// Moves

void PuzzleChallengeScript::ShowMoves() {
  if (MoveText) MoveText->Write(engine::ToText(CurrentMove));
}
void PuzzleChallengeScript::OnMoveUsed() {
  --CurrentMove;
  ShowMoves();
  // Raised on reaching exactly 0: from 1 the next move raises it, and a further move to -1 would
  // not raise it again.
  if (CurrentMove == 0) PuzzleManager->OnPuzzleOutOfMoves.Raise();
}
void PuzzleChallengeScript::AddExtraMoves(int moveCount) {
  CurrentMove += moveCount;
  ShowMoves();
  if (PuzzleManager)
    UTF::UtilityClass::AnalyticsPuzzleMovesBuyMoves(PuzzleManager->BaseLevelManager->CurrentLevelName,
                                                    PuzzleManager->PuzzleUniqueID, moveCount);
}
void PuzzleChallengeScript::OutOfMovesReset() {
  CurrentMove = TotalMoves;
  ShowMoves();
}

// The clock

void PuzzleChallengeScript::OnPuzzleTimerChallengeAccepted() {
  IsTimerChallengeAccepted = true;
  CurrentTime = TotalTime;
}

void PuzzleChallengeScript::OnFrame() {
  if (!IsTimerChallengeAccepted) return;
  CurrentTime -= engine::Time::Delta();
  // StopClock clears the accepted flag, so this branch runs once for each race; PuzzleClose later
  // reads the cleared GiveRewardForChallenge.
  if (CurrentTime <= 0) {
    SetShown(TimeOutText, true);
    StopClock();
    PuzzleManager->GiveRewardForChallenge = false;
    return;
  }
  ShowTime();
  if (CurrentTime <= hurryFrom) Hurry();
}

void PuzzleChallengeScript::ShowTime() {
  // The cast drops the fraction: 30.9 seconds left are shown as 30, while Hurry still waits for
  // 30.0.
  const engine::TimeSpan left{static_cast<int>(CurrentTime)};
  hours = left.Hours();
  minutes = left.Minutes();
  seconds = left.Seconds();
  if (TimerText) TimerText->Write(UTF::UtilityClass::FormatTimer(left));
}

void PuzzleChallengeScript::Hurry() {
  // OnFrame calls this in every frame of the last 30 seconds; the exchange lets only the first
  // call start the endless pulse and the sound.
  if (std::exchange(IsAnimating, true)) return;
  if (Clock)
    ClockVisualEffect = engine::Sequence(*this)
                            .Append(engine::Tweens::Scale(*Clock, clockLargeSize, 0.25f))
                            .Append(engine::Tweens::Scale(*Clock, clockSize, 0.25f))
                            .Repeat(-1)
                            .Handle();
  PlaySound(AudioManager, 0);
}
void PuzzleChallengeScript::StopClock() {
  IsTimerChallengeAccepted = false;
  ClockVisualEffect.Kill();
  if (Clock && IsAnimating) Clock->SetLocalScale(clockLargeSize);
  if (AudioManager) AudioManager->StopPlayingAudio();
}

}  // namespace QM_Common
