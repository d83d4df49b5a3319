/*
 * Shows or hides the tick by switching its whole object on or off.
 */
#include "menu/LanguageSlot.h"

#include "engine/Class.h"
#include "engine/Object.h"

COMPONENT(ZARN_QOX::LanguageSlot)

namespace ZARN_QOX {

void LanguageSlot::MakeItActive() { tick->Activate(true); }
void LanguageSlot::MakeItDeActive() { tick->Activate(false); }

}  // namespace ZARN_QOX
