#include "menu/ShareButton.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ShareButton)

namespace ZARN_QOX {

void ShareButton::ShareText() {}

}  // namespace ZARN_QOX
