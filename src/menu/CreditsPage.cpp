#include "menu/CreditsPage.h"

#include "engine/Animator.h"
#include "engine/Class.h"

COMPONENT(ZARN_QOX::CreditsPage)

namespace ZARN_QOX {

void CreditsPage::OnPressed(const engine::PointerEvent&) { animator->SetSpeed(0); }
void CreditsPage::OnReleased(const engine::PointerEvent&) { animator->SetSpeed(1); }
// A second finger may close the page while the first one holds it.
void CreditsPage::OnDisabled() { animator->SetSpeed(1); }

}  // namespace ZARN_QOX
