#pragma once
#include <string>

#include "state/LevelData.h"

namespace ZARN_QOX {

// Where a level's walkthrough can be watched.
struct WalkthroughLink {
  // level: counted from 1 in its chapter. Empty when there is no video.
  static std::string GetLink(int level, EnumLevelCategory category);
  static std::string OfMiniGame(int game, int level);  // counted from 1
};

}  // namespace ZARN_QOX
