#include "menu/MinigameLeaderboardData.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MinigameLeaderboardData)

namespace ZARN_QOX {

void MinigameLeaderboardData::UpdateValues(std::string, std::string, std::string, std::string) {}

}  // namespace ZARN_QOX
