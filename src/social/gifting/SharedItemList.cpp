#include "social/gifting/SharedItemList.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::SharedItemList)

namespace ZARN_QOX {

void SharedItemList::RefreshList() {}

}  // namespace ZARN_QOX
