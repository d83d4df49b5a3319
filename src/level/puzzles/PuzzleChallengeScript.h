/*
 * Declares the move counter and the clock of a puzzle, with the scene fields they start from and
 * the operations a scene can call on them.
 */
#pragma once
#include "engine/Component.h"
#include "engine/Tween.h"
#include "level/Names.h"

namespace QM_Common {

// Counts a puzzle's moves, and offers a race against the clock for coins.
class PuzzleChallengeScript : public engine::Component {
 public:
  Ref<QM_Common::PuzzleManager> PuzzleManager;
  bool ShowTimerChallengePage = false;  // at the first opening
  bool IsTimerChallengeAccepted = false;
  // CurrentMove is set by the scene itself, and the first frame shows it as it is; TotalMoves
  // counts only in OutOfMovesReset.
  int TotalMoves = 0, CurrentMove = 0;
  Ref<engine::Text> MoveText, TimerText;
  Ref<Object> TimeOutText, Clock;
  engine::Tween ClockVisualEffect;
  Ref<QM_Common::AudioManager> AudioManager;
  // In seconds; accepting the challenge copies TotalTime into CurrentTime, which OnFrame then
  // counts down.
  float TotalTime = 0, CurrentTime = 0;
  bool IsAnimating = false;

  void OnMoveUsed();
  void AddExtraMoves(int moveCount);
  void OutOfMovesReset();
  void OnPuzzleTimerChallengeAccepted();

  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(PuzzleManager, ShowTimerChallengePage, TotalMoves, CurrentMove, MoveText, TimerText, TimeOutText, Clock,
         AudioManager, TotalTime)
  OPTIONAL(MoveText, TimerText, TimeOutText, Clock, AudioManager)
  OPERATIONS(OnMoveUsed, AddExtraMoves, OutOfMovesReset, OnPuzzleTimerChallengeAccepted)

 private:
  void ShowMoves();
  void ShowTime();
  void Hurry();
  void StopClock();
  int hours = 0, minutes = 0, seconds = 0;  // as last shown
};

}  // namespace QM_Common
