/*
 * Builds a comb of tiles and keeps track of which tile lies in which cell. After two removals the
 * tiles above each gap fall straight down, and a frame later loose ones slide to a lower
 * neighbour. The grid changes at once while the tiles glide after it, so later steps read cells
 * and not positions on screen.
 */
#include "levels/906/HexGridManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Sprite.h"
#include "levels/906/HexTile.h"
#include "levels/906/Mp6PuzzleManager.h"

COMPONENT(QM_Common::QM_Level_906::HexGridManager)

namespace QM_Common::QM_Level_906 {

void HexGridManager::OnFirstFrame() { GenerateGrid(); }

void HexGridManager::GenerateGrid() {
  // The fields themselves are scaled, so running this a second time would scale them twice.
  hexWidth *= scale;
  hexHeight *= scale;
  grid = List<Ref<Object>>::Sized(width * height);
  for (int col = 0; col < width; ++col)
    for (int row = 0; row < height; ++row) {
      Object& object = Object::Copy(*tilePrefab, &Owner());
      object.SetName("Tile_" + engine::ToText(col) + "_" + engine::ToText(row));
      object.SetPosition(CalculateHexPosition(col, row));
      object.Activate(true);
      At(col, row) = object;
      auto& tile = object.Add<HexTile>();
      tile.x = col;
      tile.y = row;
      tile.gridManager = this;
      tile.manager = manager;
      // Init saves the cell and position as the start and signs up with the manager, so all of
      // these must be set before it.
      tile.Init();
      if (redPoint.Has({col, row})) {
        object.Get<engine::Sprite>()->Show(redSprite);
        tile.IsClickable = false;
      }
      if (row < 2 || (row == 2 && (col == 1 || col == 9))) manager->SkipHideTiles.Add(object);
    }
}

engine::Vector3 HexGridManager::CalculateHexPosition(int x, int y) const {
  // With the default sizes, cell (0, 0) lies 0.433 below the origin, while (1, 0) lies level with
  // it and 0.75 to the right.
  const float lower = x % 2 == 0 ? 0.5f : 0;
  return Owner().Position() +
         engine::Vector3(hexWidth * 0.75f * static_cast<float>(x), -hexHeight * (static_cast<float>(y) + lower));
}

void HexGridManager::RemoveTile(int x, int y) {
  Ref<Object>& tile = At(x, y);
  // The tile is hidden and not destroyed, because HexTile::Restart shows it again.
  if (tile) tile->Activate(false);
  tile = nullptr;
}

void HexGridManager::FallTilesStart(int x, int y) { Start(FallTiles(x, y)); }

engine::Routine HexGridManager::FallTiles(int col, int fromY) {
  // Going upwards lets lower tiles make room first: with a gap at row 4, the tile of row 3 drops
  // to 4, then that of row 2 to 3.
  for (int row = fromY - 1; row >= 0; --row) {
    if (!At(col, row)) continue;
    int below = row + 1;
    while (below < height && !At(col, below)) ++below;
    // The search stops at the first full cell or the floor, so the tile lands one above. If it
    // cannot fall, that is its own cell.
    MoveTile(col, row, col, below - 1);
  }
  // Collapse looks at the whole comb, so it waits until FallCheck has started the fall of the
  // other column too.
  co_await engine::NextFrame();
  Collapse();
}

// To the lower right, or else to the lower left. One that goes to the right is met again.
void HexGridManager::Collapse() {
  for (int col = 0; col < width; ++col)
    for (int row = 0; row < height; ++row) {
      // Both lower neighbours share one row: from (2, 3) they are (3, 4) and (1, 4), from (3, 3)
      // they are (4, 3) and (2, 3).
      const int lower = col % 2 == 0 ? row + 1 : row;
      if (!At(col, row) || lower >= height) continue;
      if (col + 1 < width && !At(col + 1, lower))
        MoveTile(col, row, col + 1, lower);
      else if (col > 0 && !At(col - 1, lower))
        MoveTile(col, row, col - 1, lower);
    }
}

void HexGridManager::MoveTile(int fromX, int fromY, int toX, int toY) {
  // The old cell is emptied before the new one is filled; the other way round, a move onto its own
  // cell would lose the tile.
  const Ref<Object> object = std::exchange(At(fromX, fromY), nullptr);
  At(toX, toY) = object;
  auto& tile = *object->Get<HexTile>();
  tile.x = toX;
  tile.y = toY;
  tile.MoveToPosition(CalculateHexPosition(toX, toY));
}

}  // namespace QM_Common::QM_Level_906
