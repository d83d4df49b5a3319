/*
 * Finds the button on its own object in the first frame and binds its press to hiding Overlay, so
 * the scene has to name only the overlay.
 */
#include "menu/BlackButton.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "level/SceneParts.h"

COMPONENT(ZARN_QOX::BlackButton)

namespace ZARN_QOX {

void BlackButton::OnFirstFrame() {
  blackBtn = Owner().Get<engine::Button>();
  QM_Common::Bind(this, blackBtn, &BlackButton::diableBlackBtn);
}

void BlackButton::diableBlackBtn() { QM_Common::SetShown(Overlay, false); }

}  // namespace ZARN_QOX
