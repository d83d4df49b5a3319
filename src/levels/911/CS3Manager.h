#pragma once
#include "levels/Board.h"

namespace QM_Common::QM_Level_911 {

// The clockwork of the station: it goes again when both hands stand where they stood when it stopped.
class CS3Manager : public Board {
 public:
  Ref<SolvingManager> solvingManager;
  Ref<engine::Collider> smallhandWin, bighandWin;  // where the hands' tips belong
  Ref<engine::Collider> smallhand, bighand;        // the tips
  bool canPlay = true;                             // not once it goes
  Ref<AudioManager> audioManager;                  // 3 the hand is taken hold of

  void CheckWinCondition();
  void Win();
  void WinAnim();

  FIELDS(solvingManager, smallhandWin, bighandWin, smallhand, bighand, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Win, WinAnim)
};

}  // namespace QM_Common::QM_Level_911
