#include "menu/MinigameLeaderboard.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MinigameLeaderboard)

namespace ZARN_QOX {

void MinigameLeaderboard::AddScoreWithMetadata(std::string, int) {}
void MinigameLeaderboard::LoadAndSeparateLeaderboard(std::string) {}
std::optional<MinigameLeaderboard::ScoreMetadata> MinigameLeaderboard::GetScoreMetadata(std::string) { return {}; }
void MinigameLeaderboard::OnSubmitScoreButton() {}
void MinigameLeaderboard::Load() {}

}  // namespace ZARN_QOX
