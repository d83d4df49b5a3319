#include "social/gifting/RequestItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RequestItem)

namespace ZARN_QOX {

void RequestItem::selectuser() {}
void RequestItem::decline() {}

}  // namespace ZARN_QOX
