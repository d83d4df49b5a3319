/*
 * Declares the clockwork solved when each wheel lies on the dial and the arm tips together touch
 * twelve different numbers. PinHandler calls WinCheck after a drop; Restart and Skip are passed on
 * to the wheels.
 */
#include "levels/903/MP03PuzzleManager.h"

#include <set>

#include "engine/Class.h"
#include "levels/903/PinHandler.h"

COMPONENT(Canvora::Level3::MP03PuzzleManager)

namespace Canvora::Level3 {

void MP03PuzzleManager::WinCheck() {
  // The set counts a name once: if two of twelve tips lie on the same number, it holds at most 11
  // names and the puzzle goes on.
  std::set<std::string> touched;
  for (const Ref<PinHandler>& pin : pinHandlers) {
    if (!pin->InDropPoint) return;
    for (const Ref<Object>& point : pin->Owner().Children()) {
      const engine::Collider* number = engine::Collider::At(point->Position().Flat(), NumberMask.Bits());
      if (!number) return;
      touched.insert(number->Owner().Name());
    }
  }
  if (touched.size() == 12) End(puzz, {"afterpuzz"});
}

void MP03PuzzleManager::Restart() {
  for (const Ref<PinHandler>& pin : pinHandlers) pin->Restart();
  BeginAgain();
}

void MP03PuzzleManager::Skip() {
  for (const Ref<PinHandler>& pin : pinHandlers) pin->Skip();
  End(puzz, {.marker = "afterpuzz", .celebrated = false});
}

}  // namespace Canvora::Level3
