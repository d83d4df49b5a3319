#pragma once
#include "engine/Tween.h"
#include "levels/Board.h"

namespace VANTORI::LEVEL6::Puzzle1 {

class DragCircle;
class PointScript;
class SymbolMovement;

// The door of the music cabinet: two rings that cross. A ring turns with the signs that lie on it, and one beside the
// empty point slides into it, until each lies on the point of its name.
class PuzManagerScripts : public QM_Common::Board {
 public:
  List<Ref<PointScript>> allPoints;  // the first is empty in the end
  List<Ref<SymbolMovement>> symbolMovementScripts;
  bool isRotating = false;  // taps wait
  Ref<QM_Common::SolvingManager> sol1;

  Ref<SymbolMovement> On(const PointScript& point) const;  // none on the empty one
  void Mover(SymbolMovement& symbol);                      // into the empty point, when that lies beside it
  void Turn(const DragCircle& ring, float degrees);
  void SkipPuzzle();
  void ResetPuzzle();
  void Stop() { isRotating = true; }
  void Continue() { isRotating = move.IsRunning(); }

  FIELDS(allPoints, symbolMovementScripts, sol1)
  OPERATIONS(SkipPuzzle, ResetPuzzle, Stop, Continue)

 private:
  void WinCheakerScripts();
  engine::Tween move;
};

}  // namespace VANTORI::LEVEL6::Puzzle1
