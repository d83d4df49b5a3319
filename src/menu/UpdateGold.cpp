#include "menu/UpdateGold.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::UpdateGold)

namespace ZARN_QOX {

void UpdateGold::UpdateGoldValue() {}

}  // namespace ZARN_QOX
