/*
 * Presses the owner's button when a drag ends without a click before it.
 */
#include "levels/PulledButton.h"

#include "engine/Button.h"
#include "engine/Class.h"

COMPONENT(QM_Common::PulledButton)

namespace QM_Common {

void PulledButton::OnDragEnd(const engine::PointerEvent&) {
  if (!isClicked) Owner().Get<engine::Button>()->Press();
}

}  // namespace QM_Common
