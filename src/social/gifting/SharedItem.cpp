#include "social/gifting/SharedItem.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::SharedItem)

namespace ZARN_QOX {

void SharedItem::Claim() {}

}  // namespace ZARN_QOX
