#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_906 {

class HexTile;

// The light barrier: a comb of tiles. Those that are taken out let others sink, until the red ones cover all targets.
class Mp6PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  int MovingCount = 0;           // tiles on their way
  List<Ref<Object>> winPointes;  // the targets; shown after a skip
  List<Ref<HexTile>> ClickTile;  // taken out and not yet paired
  List<Ref<Object>> SkipHideTiles;
  Event<> ResetAction, SkipAction;
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 a tile is taken out

  void FallCheck();
  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  FIELDS(CanPlay, winPointes, puzzleManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Win();
};

}  // namespace QM_Common::QM_Level_906
