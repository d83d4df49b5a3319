#include "menu/CreditsPage.h"

#include "engine/Animator.h"
#include "engine/Class.h"

COMPONENT(ZARN_QOX::CreditsPage)

namespace ZARN_QOX {

void CreditsPage::OnPressed(const engine::PointerEvent&) { Roll(0); }
void CreditsPage::OnReleased(const engine::PointerEvent&) { Roll(1); }
// A second finger may close the page while the first one holds it.
void CreditsPage::OnDisabled() { Roll(1); }

void CreditsPage::Roll(float speed) {
  if (animator) animator->SetSpeed(speed);
}

}  // namespace ZARN_QOX
