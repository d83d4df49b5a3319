#include "rewards/DailyGiftPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::DailyGiftPage)

namespace ZARN_QOX {

void DailyGiftPage::ShowDailyGift() {}

}  // namespace ZARN_QOX
