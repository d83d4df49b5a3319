#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_910::puzzle {

class Tile;

// The air pipe of the train's brake lies in pieces. Each press turns one of them, until all stand upright.
class MP10PuzzleManager : public Board {
 public:
  bool CanPlay = true, IsMoveing = false;
  Ref<Object> winf;  // shown when the pipe is whole
  List<Ref<Tile>> tiles;
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a piece turns

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  FIELDS(CanPlay, IsMoveing, winf, tiles, puzzleManager, audioManager)
  OPTIONAL(winf, audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Win();
};

}  // namespace QM_Common::QM_Level_910::puzzle
