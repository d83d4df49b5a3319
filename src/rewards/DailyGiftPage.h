#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// A gift for each day.
class DailyGiftPage : public engine::Component {
 public:
  void ShowDailyGift();

  OPERATIONS(ShowDailyGift)
};

}  // namespace ZARN_QOX
