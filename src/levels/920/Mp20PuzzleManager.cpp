/*
 * Ends the lamp board once no tile needs a cable. Restart gives the tiles their first numbers back
 * and takes the cables away; Skip hides the tiles and shows the joined board instead.
 */
#include "levels/920/Mp20PuzzleManager.h"

#include "engine/Class.h"
#include "levels/920/BoxTile.h"
#include "levels/920/LineManager.h"

COMPONENT(QM_Common::QM_Level_920::Mp20PuzzleManager)

namespace QM_Common::QM_Level_920 {

void Mp20PuzzleManager::WinCheck() {
  if (boxTiles.IndexWhere([](const Ref<BoxTile>& tile) { return tile->LineCount != 0; }) < 0) Win();
}
void Mp20PuzzleManager::Win() { End(puzzleManager, {"afterPuzzle", 0.5f}); }

void Mp20PuzzleManager::Restart() {
  for (const Ref<BoxTile>& tile : boxTiles) tile->Restart();
  lineManager->ResetLines();
  pulled->SetPoints({});
  // Without this, End would do nothing the next time.
  BeginAgain();
}

void Mp20PuzzleManager::Skip() {
  for (const Ref<BoxTile>& tile : boxTiles) tile->Owner().Activate(false);
  lineManager->ResetLines();
  skip->Activate(true);
  Win();
}

}  // namespace QM_Common::QM_Level_920
