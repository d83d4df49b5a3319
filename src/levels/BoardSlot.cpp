/*
 * Hands a click on a slot, with the slot itself, to its board.
 */
#include "levels/BoardSlot.h"

#include "engine/Class.h"
#include "levels/SlotBoard.h"

COMPONENT(QM_Common::BoardSlot)

namespace QM_Common {

void BoardSlot::OnClick(const engine::PointerEvent&) { puzzle_Manger->ONclick(*this); }

}  // namespace QM_Common
