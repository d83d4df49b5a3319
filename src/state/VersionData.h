#pragma once
#include "engine/Type.h"

namespace ZARN_QOX {

// Which one-time clean-ups of downloaded files have been done on this device.
struct VersionData {
  bool IsCurrentVersion236 = false, IsCurrentVersionEarnedCoins6 = false, IsCurrentFullpromotion = false;
  FIELDS(IsCurrentVersion236, IsCurrentVersionEarnedCoins6, IsCurrentFullpromotion)
};

}  // namespace ZARN_QOX
