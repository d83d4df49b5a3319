/*
 * Fills one leaderboard row with a player's name, picture, score and flag.
 */
#include "menu/MinigameLeaderboardData.h"

#include "engine/Class.h"
#include "engine/Picture.h"
#include "engine/Text.h"

COMPONENT(ZARN_QOX::MinigameLeaderboardData)

namespace ZARN_QOX {

void MinigameLeaderboardData::UpdateValues(std::string playername, std::string playerProfile, std::string playerScore,
                                           std::string playerCountry) {
  // None of the four parts is checked, so a row must have all of them set.
  playerNameText->Write(std::move(playername));
  playerProfileImage->Show(std::move(playerProfile));
  playerScoreText->Write(std::move(playerScore));
  playerCountryImage->Show(std::move(playerCountry));
}

}  // namespace ZARN_QOX
