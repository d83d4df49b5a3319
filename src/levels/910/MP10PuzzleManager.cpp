/*
 * Ends the pipe board once all tiles pass IsPlaced: each finished turn calls WinCheck, which
 * returns at the first tile that fails, while Skip sets the tiles upright and goes straight to
 * Win.
 */
#include "levels/910/MP10PuzzleManager.h"

#include "engine/Class.h"
#include "levels/910/Tile.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_910::puzzle::MP10PuzzleManager)

namespace QM_Common::QM_Level_910::puzzle {

void MP10PuzzleManager::WinCheck() {
  for (const Ref<Tile>& tile : tiles)
    if (!tile->IsPlaced()) return;
  CanPlay = false;
  Win();
}
void MP10PuzzleManager::Win() {
  SetShown(winf, true);
  End(puzzleManager, {"puzzlecompleted", 1});
}

void MP10PuzzleManager::Restart() {
  // Tile::Restart kills a running turn, so the flag is cleared here rather than left to that
  // turn's end.
  IsMoveing = false;
  for (const Ref<Tile>& tile : tiles) tile->Restart();
  SetShown(winf, false);
  BeginAgain();
}

void MP10PuzzleManager::Skip() {
  for (const Ref<Tile>& tile : tiles) tile->Skip();
  Win();
}

}  // namespace QM_Common::QM_Level_910::puzzle
