#pragma once
#include <optional>

#include "engine/Component.h"
#include "platform/ScoreService.h"

namespace ZARN_QOX {

// The best players of a mini-game, with their pictures and countries.
class MinigameLeaderboard : public engine::Component {
 public:
  static inline Ref<MinigameLeaderboard> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  struct ScoreMetadata {
    int playerAvatar = 0;
    std::string country;

    FIELDS(playerAvatar, country)
  };

  List<platform::ScoreService::Entry> top3Players, remainingPlayers;

  void AddScoreWithMetadata(std::string leaderboardId, int score);
  void LoadAndSeparateLeaderboard(std::string leaderboardId);
  static std::optional<ScoreMetadata> GetScoreMetadata(const std::string& metadata);  // none when it is unreadable
  void OnSubmitScoreButton();
  void Load();

  OPERATIONS(OnSubmitScoreButton, Load)
};

}  // namespace ZARN_QOX
