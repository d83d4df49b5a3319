/*
 * Turns a level's numbers into objects on a board fitted to the screen. InitializeGrid measures
 * the screen once, on creation, and the cell size and origin it stores place whatever is drawn
 * later, even after the camera has moved nearer. DrawGrid copies a template for each non-zero
 * cell, enters it in the manager's layers, joins entrances to exits and switches to magnets
 * through four waiting lists, and finally lets the manager apply gravity.
 */
#include "minigames/box-eyes/ScreenGrid.h"

#include <algorithm>
#include <cstdlib>

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Line.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Pointer.h"
#include "minigames/box-eyes/Box.h"
#include "minigames/box-eyes/Manager.h"
#include "platform/Device.h"

COMPONENT(QM_Common::EyesBlade::ScreenGrid)

namespace QM_Common::EyesBlade {

using engine::Vector2;

namespace {

// Templates of what belongs together in pairs; any other value is the number of its template.
enum Template { Entrance = 18, Exit = 19, Magnet = 20, MagnetSwitch = 21 };

// Only values from 100 up or from -100 down come here: 150 is an Entrance, -150 an Exit, 200 a
// Magnet and -200 a MagnetSwitch.
Template PairedBy(int value) {
  if (std::abs(value) >= 200) return value > 0 ? Magnet : MagnetSwitch;
  return value > 0 ? Entrance : Exit;
}

// The first partner is the one nearest to the top, then to the left.
void Pair(List<Ref<Box>>& seekers, Ref<Box> Box::*found, List<Ref<Box>>& partners) {
  // The sign is ignored, so an entrance of 103 finds the exit of -103. Only the seeker gets a
  // reference, and it is null when no partner exists.
  for (const Ref<Box>& seeker : seekers) {
    const int partner =
        partners.IndexWhere([&](const Ref<Box>& other) { return std::abs(other->code) == std::abs(seeker->code); });
    (*seeker).*found = partner < 0 ? Ref<Box>() : partners[partner];
  }
  // The next level must not find these boxes, which Manager::Clear destroys.
  seekers.Clear();
  partners.Clear();
}

}  // namespace

bool ScreenGrid::isTablet() const { return engine::Pointer::screen.Length() / platform::Device::dotsPerInch > 9; }

// So much smaller than their cells are the templates drawn, whose pictures are that much larger.
float ScreenGrid::Shrink() const {
  if (!isTablet()) return 0.493f;
  const Vector2 screen = engine::Pointer::screen;
  return engine::Nearly(screen.x, 2388) && engine::Nearly(screen.y, 1668) ? 0.49f : 0.455f;
}

void ScreenGrid::InitializeGrid() {
  bottomLeft = manager->cam->ScreenToWorld({}).Flat();
  topRight = manager->cam->ScreenToWorld(engine::Pointer::screen).Flat();
  const Vector2 screen = topRight - bottomLeft;
  // Cells are square and fit both ways: for a view of 16 by 9 and a coverage of 0.6, min(9.6, 9) /
  // 12 gives 0.75.
  cellWidth = cellHeight = std::min(screen.x * screenCoverage, screen.y) / std::max(GameData::rows, GameData::cols);
  xStart = bottomLeft.x + (isTablet() ? leftPaddingForTablet : leftpadingForMobile);
}

Vector2 ScreenGrid::GetCellCenter(int row, int column) const {
  return {xStart + cellWidth * (static_cast<float>(column) + 0.5f),
          topRight.y - cellHeight * (static_cast<float>(row) + 0.5f)};
}

void ScreenGrid::DrawGrid() {
  for (int row = 0; row < GameData::rows; ++row)
    for (int col = 0; col < GameData::cols; ++col)
      if (const int value = manager->levelMat[row][col]) Fill(row, col, value);
  // A partner can lie in any cell, so pairing waits until the board is full. Gravity comes last
  // because it may destroy boxes at once.
  assignValuesOnTele();
  assigValuesOnMagnet();
  if (ShowGrid) SpawnLines();
  manager->ApplyGravity();
}

Box& ScreenGrid::Place(const Object& original, Vector2 at, Vector2 scale) {
  Object& made = Object::Copy(original, &Owner());
  made.SetPosition(at);
  made.SetLocalScale({scale.x, scale.y, 1});
  Box& box = *made.Get<Box>();
  box.manager = manager;
  box.grid = this;
  made.Activate(true);
  return box;
}

void ScreenGrid::Fill(int row, int col, int value) {
  const bool isPaired = std::abs(value) >= 100;
  // A negative value above -100 becomes 0 and takes the first template, while 5 takes number 5.
  const int kind = isPaired ? PairedBy(value) : std::max(value, 0);
  const Ref<Object> original = manager->levelObjects.IsIndex(kind) ? manager->levelObjects[kind] : nullptr;
  if (!original || !original->Get<Box>())
    return engine::Log::Error("there is no template for " + engine::ToText(value));
  Box& box = Place(*original, GetCellCenter(row, col), {cellWidth - Shrink(), cellHeight - Shrink()});
  if (isPaired) {
    // Pair compares codes, so the level's value replaces the template's own. The box's flags, not
    // the sign, then choose the list.
    box.code = value;
    const bool isMagnetic = std::abs(value) >= 200;
    (isMagnetic ? box.isMagnet ? MagnetBox : magnetSwitchBox : box.isFrom ? fromboxes : toboxes).Add(&box);
  }
  if (box.isProps)
    manager->setPropsOnMatrix(box, row, col);
  else
    manager->setValuesDataOnMatrix(box, row, col);
  manager->TotalBoxes.Add(&box);
}

void ScreenGrid::assignValuesOnTele() { Pair(fromboxes, &Box::toBox, toboxes); }
void ScreenGrid::assigValuesOnMagnet() { Pair(magnetSwitchBox, &Box::MagnetBox, MagnetBox); }

void ScreenGrid::SpawnLines() {
  // One line more than there are rows closes the far edge: 13 for 12.
  for (int row = 0; row <= GameData::rows; ++row) {
    const float y = topRight.y - cellHeight * static_cast<float>(row);
    SpawnLine({xStart, y}, {xStart + GameData::cols * cellWidth, y});
  }
  for (int col = 0; col <= GameData::cols; ++col) {
    const float x = xStart + cellWidth * static_cast<float>(col);
    SpawnLine({x, bottomLeft.y}, {x, topRight.y});
  }
}
void ScreenGrid::SpawnLine(Vector2 from, Vector2 to) {
  auto& line = Object::Make("Line", &Owner()).Add<engine::Line>();
  line.SetPoints({from, to});
  line.SetWidth(lineWidth);
  line.SetColor(lineColor);
}

}  // namespace QM_Common::EyesBlade
