#pragma once
#include "engine/Object.h"

namespace QM_Common::EyesBlade {

class Box;
class Manager;

// Fits the board to the screen and fills it with the objects of a level.
class ScreenGrid : public engine::Component {
 public:
  static constexpr bool onlyFullName = true;
  static constexpr int Order = -100;  // the game builds its first level when it starts

  engine::Color lineColor{0, 0, 0, 1};
  float lineWidth = 0;
  float leftPaddingForTablet = 0, leftpadingForMobile = 0;  // from the screen's edge to the board
  float screenCoverage = 0;  // the largest part of the screen's width that the board may take
  Ref<Manager> manager;
  float cellWidth = 0, cellHeight = 0;
  engine::Vector2 bottomLeft, topRight;  // the corners of the screen
  float xStart = 0;
  bool ShowGrid = false;  // draws lines between the cells, for who arranges levels
  List<Ref<Box>> fromboxes, toboxes, MagnetBox, magnetSwitchBox;  // that still look for their partners

  void InitializeGrid();
  void DrawGrid();
  engine::Vector2 GetCellCenter(int row, int column) const;
  // Puts a template's copy there; the level tells its code where two of a kind belong together.
  Box& Place(const Object& original, engine::Vector2 at, engine::Vector2 scale);

  void OnCreated() override { InitializeGrid(); }

  FIELDS(lineColor, lineWidth, leftPaddingForTablet, leftpadingForMobile, screenCoverage, manager, ShowGrid)

 private:
  bool isTablet() const;
  float Shrink() const;
  void Fill(int row, int col, int value);
  void assignValuesOnTele();
  void assigValuesOnMagnet();
  void SpawnLines();
  void SpawnLine(engine::Vector2 from, engine::Vector2 to);
};

}  // namespace QM_Common::EyesBlade
