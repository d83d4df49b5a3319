#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_911 {

class PC_MP_11;
class Tile_MP_11;

// The board of the signal box: an engine is sent over all its fields, over each of them once.
class Manager_MP_11 : public Board {
 public:
  bool CanPlay = true;
  bool IsMoveing = false;
  engine::LayerMask tileMask;
  List<Ref<Tile_MP_11>> totalTile;
  Ref<PC_MP_11> totalPC;
  Ref<Object> winPos;  // where the way ends
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 0 the engine is sent on

  void WinChecker();
  void Reset();
  void Skip();
  void CCanplay(bool state) { CanPlay = state; }

  FIELDS(CanPlay, tileMask, totalTile, totalPC, winPos, puzzleManager, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Reset, Skip, CCanplay)

 private:
  void Win();
};

}  // namespace QM_Common::QM_Level_911
