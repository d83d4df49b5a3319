/*
 * Passes a tap on a sign to PuzManagerScripts, which slides it if a point beside it is empty, and
 * puts the sign on its point when asked.
 */
#include "levels/907/SymbolMovement.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "level/AudioManager.h"
#include "levels/907/PointScript.h"
#include "levels/907/PuzManagerScripts.h"

COMPONENT(VANTORI::LEVEL6::Puzzle1::SymbolMovement)

namespace VANTORI::LEVEL6::Puzzle1 {

void SymbolMovement::OnPressed(const engine::PointerEvent& event) {
  // The event is captured by value, since the reference may not outlast this call.
  if (puzManager->MustWait(puzManager->isRotating, [this, event] { OnPressed(event); })) return;
  puzManager->Mover(*this);
  PlaySound(audio, 1);
}

void SymbolMovement::GoToPoint() { Owner().SetPosition(currentNodePos->Owner().Position()); }

}  // namespace VANTORI::LEVEL6::Puzzle1
