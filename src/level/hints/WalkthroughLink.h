#pragma once
#include <string>

#include "state/LevelData.h"

namespace QM_Common {

// Where a level's walkthrough can be watched.
struct WalkthroughLink {
  // level: counted from 1 in its chapter. Empty when there is no video.
  static std::string GetLink(int level, ZARN_QOX::EnumLevelCategory category);
};

}  // namespace QM_Common
