#include "menu/LanguageSlot.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::LanguageSlot)

namespace ZARN_QOX {

void LanguageSlot::MakeItActive() {}
void LanguageSlot::MakeItDeActive() {}

}  // namespace ZARN_QOX
