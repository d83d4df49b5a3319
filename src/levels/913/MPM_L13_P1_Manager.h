#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_913 {

class MPM_L13_P1_MonsterIndex;

// The windows of the ghost train. An arrow pushes a whole row or column of monsters on by one window, and the last one
// comes in again at the other end, until each row has its own kind.
class MPM_L13_P1_Manager : public Board {
 public:
  List<Ref<MPM_L13_P1_MonsterIndex>> monsters;     // as they begin, by the window in which they stand
  List<Ref<MPM_L13_P1_MonsterIndex>> winMonsters;  // as they may stand in the end
  List<Ref<Object>> points;                        // the windows; each holds one monster
  bool IsMoving = false, CanPlay = true;
  Ref<Object> WinPanel;
  Ref<PuzzleManager> puzzleManager;
  std::string SaveData;      // the marker for the story
  Ref<AudioManager> audios;  // 0 an arrow is pressed

  void Begin(engine::Tween shift);
  void CheckWin();
  void ResetPuzzle();
  void SkipPuzzle();
  void StopPlay() { CanPlay = false; }
  void ContinuePlay() { CanPlay = true; }
  void CanPlayState(bool State) { CanPlay = State; }

  void OnEnabled() override { ResetPuzzle(); }

  FIELDS(monsters, winMonsters, points, IsMoving, CanPlay, WinPanel, puzzleManager, SaveData, audios)
  OPTIONAL(audios)
  OPERATIONS(ResetPuzzle, SkipPuzzle, StopPlay, ContinuePlay, CanPlayState)

 private:
  void Stop();
  void PuzzleCompletion();
  engine::Tween running;  // of one row or column
};

}  // namespace QM_Common::QM_Level_913
