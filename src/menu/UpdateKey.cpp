#include "menu/UpdateKey.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::UpdateKey)

namespace ZARN_QOX {

void UpdateKey::UpdateKeyValue() {}

}  // namespace ZARN_QOX
