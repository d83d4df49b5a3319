#pragma once
#include "engine/Collider.h"
#include "levels/Board.h"

namespace QM_Common {

class CellPiece;

// A board of cells that is filled with pieces of several cells each. Levels derive their own from it.
class CellBoard : public Board {
 public:
  bool CanPlay = true;
  engine::LayerMask DropMask;  // of the cells; one that is taken is switched off
  List<Ref<CellPiece>> dragables;
  Ref<Object> skipObj;             // the full board; after a skip it takes the place of the pieces
  Ref<AudioManager> audioManager;  // 0 lifted, 1 laid down

  void WinCheck();
  void Restart();
  void Skip();
  void SetCanPlay(bool state) { CanPlay = state; }

  void OnDisabled() override { Restart(); }

  FIELDS(CanPlay, DropMask, dragables, skipObj, audioManager)
  OPTIONAL(audioManager)
  OPERATIONS(Restart, Skip, SetCanPlay)

  struct Manner {
    bool liftsAgain;  // what lies on the board
    float glideBack;  // of what fits nowhere, in seconds
  };
  const Manner& manner;

 protected:
  explicit CellBoard(const Manner& manner) : manner(manner) {}

 private:
  void Solve();
  virtual void Report() = 0;  // to its host
};

}  // namespace QM_Common
