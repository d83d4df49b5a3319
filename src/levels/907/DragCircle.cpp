/*
 * Sounds and turns its ring on a tap, unless MustWait holds the tap back.
 */
#include "levels/907/DragCircle.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "levels/907/PointScript.h"
#include "levels/907/PuzManagerScripts.h"

COMPONENT(VANTORI::LEVEL6::Puzzle1::DragCircle)

namespace VANTORI::LEVEL6::Puzzle1 {

void DragCircle::Down() {
  if (puzManager->MustWait(puzManager->isRotating, [this] { Down(); })) return;
  PlaySound(audio, 0);
  // 45 degrees is one place on a ring of eight points.
  puzManager->Turn(*this, 45);
}

}  // namespace VANTORI::LEVEL6::Puzzle1
