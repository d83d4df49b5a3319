/*
 * Reports the board once no piece is left unplaced. Solve locks it and shows the full board;
 * Restart undoes both and sends the pieces home.
 */
#include "levels/CellBoard.h"

#include "engine/Class.h"
#include "levels/CellPiece.h"

COMPONENT(QM_Common::CellBoard)

namespace QM_Common {

void CellBoard::WinCheck() {
  if (dragables.IndexWhere([](const Ref<CellPiece>& piece) { return !piece->IsPlaced; }) < 0) Solve();
}
void CellBoard::Solve() {
  CanPlay = false;
  skipObj->Activate(true);
  Report();
}

void CellBoard::Restart() {
  CanPlay = true;
  skipObj->Activate(false);
  for (const Ref<CellPiece>& piece : dragables) piece->Restart();
  BeginAgain();
}
void CellBoard::Skip() {
  for (const Ref<CellPiece>& piece : dragables) {
    // Restart frees the cells the piece had taken, but also activates it, so hiding it has to come
    // after.
    piece->Restart();
    piece->Owner().Activate(false);
  }
  Solve();
}

}  // namespace QM_Common
