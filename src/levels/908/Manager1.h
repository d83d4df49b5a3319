#pragma once
#include "levels/Board.h"
#include "levels/PickTwo.h"

namespace QM_Common::QM_Level_908 {

class SwapPos;

// The top of the writing desk: its inlays lie on each other's places. Two of the same shape can be exchanged.
class Manager1 : public Board {
 public:
  float swapDuration = 0.4f;
  bool canPlay = false;
  List<Ref<SwapPos>> totalPos;
  Ref<Object> mainObject;  // all of them
  Ref<PuzzleManager> puzzleManager;
  std::string SaveData;      // its story marker
  Ref<AudioManager> audios;  // 0 picked, 1 exchanged

  void Pick(SwapPos& piece);
  void Skip();
  void Reset();
  void CanPlay(bool value) { canPlay = value; }

  FIELDS(swapDuration, canPlay, totalPos, mainObject, puzzleManager, SaveData, audios)
  OPTIONAL(audios)
  OPERATIONS(Skip, Reset, CanPlay)

 private:
  void SwappingSmall();
  void WinChecker();
  void PuzzleComplete();
  PickTwo picked;
};

}  // namespace QM_Common::QM_Level_908
