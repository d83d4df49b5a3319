/*
 * Moves signs between the points of two rings and ends the puzzle when they lie where their names
 * belong. Mover slides one sign, Turn carries a whole ring; both set isRotating, change
 * currentNodePos at once and let a tween bring the signs after it. WinCheakerScripts runs when the
 * tween is done and takes the next tap's lock away. Points keep no record of their sign, so On
 * searches the signs.
 */
#include "levels/907/PuzManagerScripts.h"

#include <numbers>
#include <utility>

#include "engine/Class.h"
#include "levels/907/DragCircle.h"
#include "levels/907/PointScript.h"
#include "levels/907/SymbolMovement.h"

COMPONENT(VANTORI::LEVEL6::Puzzle1::PuzManagerScripts)

namespace VANTORI::LEVEL6::Puzzle1 {

namespace {

constexpr float slideSpeed = 5;   // world units a second
constexpr float turnSpeed = 200;  // degrees a second

}  // namespace

Ref<SymbolMovement> PuzManagerScripts::On(const PointScript& point) const {
  const int index = symbolMovementScripts.IndexWhere(
      [&](const Ref<SymbolMovement>& symbol) { return symbol->currentNodePos == &point; });
  return index < 0 ? nullptr : symbolMovementScripts[index];
}

void PuzManagerScripts::Mover(SymbolMovement& symbol) {
  const List<Ref<PointScript>>& beside = symbol.currentNodePos->Neibours;
  const int empty = beside.IndexWhere([this](const Ref<PointScript>& point) { return !On(*point); });
  if (empty < 0) return;
  isRotating = true;
  // Booked before the sign arrives: from here on its old point counts as empty.
  symbol.currentNodePos = beside[empty];
  const engine::Vector3 target = beside[empty]->Owner().Position();
  // The time follows from the distance, so the pace stays equal: 2.5 units take half a second.
  const float seconds = (target - symbol.Owner().Position()).Length() / slideSpeed;
  move = engine::Tweens::Move(symbol.Owner(), target, seconds)
             .With(engine::Ease::Linear)
             .Then(this, &PuzManagerScripts::WinCheakerScripts);
}

// The angle must match the distance between two points, such as 45 for eight of them, or the signs
// would jump when GoToPoint places them at the end.
void PuzManagerScripts::Turn(const DragCircle& ring, float degrees) {
  isRotating = true;
  // Signs stay upright; each takes the place of the next one on its ring.
  const List<Ref<PointScript>>& points = ring.thisCirclePoints;
  // All signs are gathered before one is moved. Otherwise On would find a sign just moved to the
  // next point and carry it again.
  std::vector<std::pair<Ref<SymbolMovement>, engine::Vector2>> carried;
  const engine::Vector2 middle = ring.Owner().Position().Flat();
  for (const Ref<PointScript>& point : points)
    if (const Ref<SymbolMovement> symbol = On(*point))
      carried.emplace_back(symbol, point->Owner().Position().Flat() - middle);
  for (const auto& [symbol, from] : carried) {
    // On a ring of eight, the sign at place 7 goes to (7 + 1) % 8 = 0.
    const int place = points.IndexOf(symbol->currentNodePos);
    symbol->currentNodePos = points[(place + 1) % points.Count()];
  }
  move =
      engine::Tweens::Value(
          *this, 0, degrees, degrees / turnSpeed,
          [carried, middle](float angle) {
            // Each step turns the offset from the start, not the last position, so rounding does
            // not add up. At 90 degrees (1, 0) becomes (0, 1), against the clock.
            const float turn = angle * std::numbers::pi_v<float> / 180, c = std::cos(turn), s = std::sin(turn);
            for (const auto& [symbol, from] : carried)
              symbol->Owner().SetPosition(middle + engine::Vector2{from.x * c - from.y * s, from.x * s + from.y * c});
          })
          .With(engine::Ease::Linear)
          .Then(this, &PuzManagerScripts::WinCheakerScripts);
}

void PuzManagerScripts::WinCheakerScripts() {
  isRotating = false;
  // Puts the signs exactly on their points, whatever rounding the tween left.
  for (const Ref<SymbolMovement>& symbol : symbolMovementScripts) symbol->GoToPoint();
  for (int i = 1; i < allPoints.Count(); ++i) {
    const Ref<SymbolMovement> symbol = On(*allPoints[i]);
    if (!symbol || symbol->Owner().Name() != allPoints[i]->Owner().Name()) return;
  }
  End(sol1, {"aftersolv2"});
}

void PuzManagerScripts::ResetPuzzle() {
  // The tween goes first, or it would keep moving signs that were just put back.
  move.Kill();
  isRotating = false;
  for (const Ref<SymbolMovement>& symbol : symbolMovementScripts) {
    symbol->currentNodePos = symbol->stNode;
    symbol->GoToPoint();
  }
  BeginAgain();
}

void PuzManagerScripts::SkipPuzzle() { End(sol1, {.marker = "aftersolv2", .celebrated = false}); }

}  // namespace VANTORI::LEVEL6::Puzzle1
