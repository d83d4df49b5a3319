#include "rewards/StorePage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::StorePage)

namespace ZARN_QOX {

void StorePage::OpenStorePage() {}
void StorePage::OpenStorePage(int) {}
void StorePage::OpenConvertPage() {}

}  // namespace ZARN_QOX
