/*
 * Watches over the board: the engine reports an arrival to WinChecker, Skip fills the tiles
 * itself, and both end in Win, which closes the board through CanPlay before the puzzle ends.
 */
#include "levels/911/Manager_MP_11.h"

#include "engine/Class.h"
#include "levels/911/PC_MP_11.h"
#include "levels/911/Tile_MP_11.h"

COMPONENT(QM_Common::QM_Level_911::Manager_MP_11)

namespace QM_Common::QM_Level_911 {

void Manager_MP_11::WinChecker() {
  if (totalTile.IndexWhere([](const Ref<Tile_MP_11>& tile) { return !tile->isFilled; }) < 0) Win();
}
void Manager_MP_11::Win() {
  CanPlay = false;
  End(puzzleManager, {"AfterPuzzle", 0.5f});
}

void Manager_MP_11::Reset() {
  for (const Ref<Tile_MP_11>& tile : totalTile) tile->Restart();
  // Comes after the tiles, because it fills the start tile that the loop may just have emptied.
  totalPC->Restart();
  CanPlay = true;
  IsMoveing = false;
  BeginAgain();
}

void Manager_MP_11::Skip() {
  for (const Ref<Tile_MP_11>& tile : totalTile) tile->Fill(true);
  totalPC->Put(*winPos);
  Win();
}

}  // namespace QM_Common::QM_Level_911
