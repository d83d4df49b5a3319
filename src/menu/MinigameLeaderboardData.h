#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// One player in the list of a mini-game's best.
class MinigameLeaderboardData : public engine::Component {
 public:
  Ref<engine::Text> playerNameText;
  Ref<engine::Picture> playerProfileImage;
  Ref<engine::Text> playerScoreText;
  Ref<engine::Picture> playerCountryImage;

  void UpdateValues(std::string playername, std::string playerProfile, std::string playerScore,
                    std::string playerCountry);

  FIELDS(playerNameText, playerProfileImage, playerScoreText, playerCountryImage)
};

}  // namespace ZARN_QOX
