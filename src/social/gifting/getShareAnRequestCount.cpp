#include "social/getShareAnRequestCount.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::getShareAnRequestCount)

namespace ZARN_QOX {

void getShareAnRequestCount::notificationListener() {}
void getShareAnRequestCount::getData() {}

}  // namespace ZARN_QOX
