#pragma once
#include <utility>

#include "state/UtilityData.h"

namespace ZARN_QOX {

// An advert that is still loading comes only to who waits in a store. So a page that asks for one counts as a store,
// until it closes.
class AdvertWait {
 public:
  void Begin() {
    if (!std::exchange(UTF::UtilityData::storePageOpen, true)) isOn = true;
  }
  void End() {
    if (std::exchange(isOn, false)) UTF::UtilityData::storePageOpen = false;
  }

 private:
  bool isOn = false;
};

}  // namespace ZARN_QOX
