// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/BaseNumberSolving.h"

#include "engine/Class.h"

COMPONENT(QM_Common::BaseNumberSolving)

namespace QM_Common {

void EachNumbers::ShowFirstObject() {}
void EachNumbers::ChangeObjectUp() {}
void EachNumbers::ChangeObjectDown() {}
void EachNumbers::SetToCorrectObject() {}
// The parameter's name stands in a comment so that the signature stays readable without a warning
// about an unused parameter.
void ClickingButton::OnButtonClick(SolvingButton /*buttonType*/) {}
void BaseNumberSolving::ClueViewed(int /*index*/) {}
void BaseNumberSolving::ShowSideHintClue() {}
// The empty braces make a bool of value false, so a caller always takes the branch for no lock.
bool BaseNumberSolving::CheckShowLock() const { return {}; }
void BaseNumberSolving::CheckWin() {}
void BaseNumberSolving::AutoSolveSolving() {}
void BaseNumberSolving::SetCanClick(bool /*value*/) {}
void BaseNumberSolving::OnCreated() {}
void BaseNumberSolving::OnEnabled() {}
void BaseNumberSolving::OnFirstFrame() {}
void BaseNumberSolving::OnClick(const engine::PointerEvent& /*event*/) {}

}  // namespace QM_Common
