#include "social/ShareAnRequestSum.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::ShareAnRequestSum)

namespace ZARN_QOX {

void ShareAnRequestSum::notificationListener() {}

}  // namespace ZARN_QOX
