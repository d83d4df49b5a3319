/*
 * Hides an overlay when its backdrop is clicked, except for a click whose press came right after
 * the backdrop appeared.
 */
#include "pages/BlackButton.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Time.h"
#include "state/SceneParts.h"

COMPONENT(ZARN_QOX::BlackButton)

namespace ZARN_QOX {

constexpr double doublePress = 0.4;  // seconds

void BlackButton::OnFirstFrame() {
  blackBtn = Owner().Get<engine::Button>();
  QM_Common::Bind(this, blackBtn, [this] {
    // The exchange clears the mark, so only one click is swallowed.
    if (!std::exchange(opens, false)) diableBlackBtn();
  });
}

void BlackButton::OnEnabled() { shownAt = engine::Time::Real(); }
// Shown at 10.0, a press at 10.3 is ignored and one at 10.5 closes.
void BlackButton::OnPressed(const engine::PointerEvent&) { opens = engine::Time::Real() - shownAt < doublePress; }

void BlackButton::diableBlackBtn() { QM_Common::SetShown(Overlay, false); }

}  // namespace ZARN_QOX
