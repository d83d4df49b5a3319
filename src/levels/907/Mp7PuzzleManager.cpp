/*
 * Ends the chart puzzle when no piece is out of place, and resets or solves all pieces at once.
 */
#include "levels/907/Mp7PuzzleManager.h"

#include "engine/Class.h"
#include "levels/907/MapTile.h"

COMPONENT(Canvora::Level7::Mp7PuzzleManager)

namespace Canvora::Level7 {

void Mp7PuzzleManager::WinCheck() {
  // A negative index means that no misplaced piece was found.
  if (mapTiles.IndexWhere([](const Ref<MapTile>& tile) { return !tile->IsPlaced(); }) < 0) End(puzz, {"afterpuz"});
}

void Mp7PuzzleManager::Restart() {
  for (const Ref<MapTile>& tile : mapTiles) tile->Restart();
  BeginAgain();
}

void Mp7PuzzleManager::Skip() {
  for (const Ref<MapTile>& tile : mapTiles) tile->Skip();
  End(puzz, {.marker = "afterpuz", .celebrated = false});
}

}  // namespace Canvora::Level7
