#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common::QM_Level_905_puzzle {

class Scroll;

// The curtain of the cinema: columns of tiles that pull each other up and down. When they are let go, each target must
// lie on the tile of its name.
class MP05PuzzleManager : public Board {
 public:
  bool CanPlay = true;
  Ref<Object> winPoints;  // its children are the targets
  engine::LayerMask tileMask;
  List<Ref<Scroll>> scrolls;
  Ref<AudioManager> audiomanager;  // 0 a column is dragged
  Ref<PuzzleManager> puzzleManager;

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  FIELDS(CanPlay, winPoints, tileMask, scrolls, audiomanager, puzzleManager)
  OPTIONAL(audiomanager)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void winner() { End(puzzleManager, {"puzzle"}); }
};

}  // namespace QM_Common::QM_Level_905_puzzle
