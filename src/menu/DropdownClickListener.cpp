#include "menu/DropdownClickListener.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::DropdownClickListener)

namespace ZARN_QOX {

void DropdownClickListener::UIChangesDropDownSort() {}
void DropdownClickListener::UpdateDropdownOption(int) {}
void DropdownClickListener::OnDropdownClicked() {}

}  // namespace ZARN_QOX
