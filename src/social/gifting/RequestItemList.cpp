#include "social/gifting/RequestItemList.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RequestItemList)

namespace ZARN_QOX {

void RequestItemList::RefreshList() {}

}  // namespace ZARN_QOX
