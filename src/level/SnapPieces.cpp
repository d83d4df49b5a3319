// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/SnapPieces.h"

#include "engine/Class.h"

COMPONENT(QM_Common::PointSlot)
COMPONENT(QM_Common::MovablePiece)
COMPONENT(QM_Common::MoveToFreePoint)

namespace QM_Common {

void MovablePiece::OnFirstFrame() {}
void MovablePiece::OnPressed(const engine::PointerEvent& /*event*/) {}
void MovablePiece::OnFrame() {}
void MovablePiece::OnDisabled() {}
void MoveToFreePoint::OnFirstFrame() {}
void MoveToFreePoint::OnFrame() {}

}  // namespace QM_Common
