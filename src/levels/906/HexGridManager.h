#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common::QM_Level_906 {

class Mp6PuzzleManager;

// A cell of the comb.
struct GridPoint {
  int x = 0, y = 0;  // column from the left, row from above
  friend bool operator==(const GridPoint&, const GridPoint&) = default;
  FIELDS(x, y)
};

// Lays the comb of the light barrier, and lets its tiles fall and slide. Even columns lie half a tile lower.
class HexGridManager : public engine::Component {
 public:
  int width = 6, height = 7;
  float hexWidth = 1, hexHeight = 0.866f;
  float scale = 1;
  Ref<Mp6PuzzleManager> manager;
  List<GridPoint> redPoint;
  std::string redSprite, GreenSprite;  // of a red tile, and after a skip
  Ref<Object> tilePrefab;

  engine::Vector3 CalculateHexPosition(int x, int y) const;
  Ref<Object>& At(int x, int y) { return grid[x * height + y]; }  // none in an empty cell
  void RemoveTile(int x, int y);
  void FallTilesStart(int x, int y);
  void Collapse();
  void MoveTile(int fromX, int fromY, int toX, int toY);

  void OnFirstFrame() override;

  FIELDS(width, height, hexWidth, hexHeight, scale, manager, redPoint, redSprite, GreenSprite, tilePrefab)

 private:
  void GenerateGrid();
  engine::Routine FallTiles(int col, int fromY);
  List<Ref<Object>> grid;
};

}  // namespace QM_Common::QM_Level_906
