#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_916 {

class Gem;
class NodePoint;

// The star gate: gems move from node to node, one of them with a train behind it, until each rests in its own setting.
class MP16PuzzleManager : public Board {
 public:
  Ref<PuzzleManager> puzzleManager;
  Ref<AudioManager> audioManager;  // 1 a gem moves
  bool CanPlay = true;
  int MoveCount = 0;  // gems on their way
  Ref<Object> winf;   // the gate shines
  List<Ref<Gem>> gems;
  Ref<engine::Camera> puzzleCam;

  bool IsEmpty(const NodePoint& node) const;
  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  FIELDS(puzzleManager, audioManager, CanPlay, winf, gems, puzzleCam)
  OPTIONAL(audioManager, winf)
  OPERATIONS(Restart, Skip, SetCanPlay)

 private:
  void Win();
};

}  // namespace QM_Common::QM_Level_916
