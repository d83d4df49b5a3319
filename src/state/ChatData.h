#pragma once
#include "engine/Type.h"

namespace ZARN_QOX {

// The friends whom the player has written to lately, by their ids.
struct ChatData {
  List<std::string> RecentFriends;
  FIELDS(RecentFriends)
};

}  // namespace ZARN_QOX
