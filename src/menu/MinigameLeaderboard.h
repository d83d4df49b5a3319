/*
 * Declares the component that keeps a board's best players in two lists and shows them as rows of
 * one. Loading fills the lists, and the row callbacks read them whenever the list asks.
 */
#pragma once
#include <optional>

#include "engine/Component.h"
#include "engine/Names.h"
#include "pages/Names.h"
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

  ::List<platform::ScoreService::Entry> top3Players, remainingPlayers;
  // The member hides the list template of the same name, which is why the type above is written
  // ::List.
  Ref<engine::LongList> List;
  // Fixed beforehand and independent of how many players were loaded.
  int Count = 100;  // rows

  void AddScoreWithMetadata(std::string leaderboardId, int score);
  void LoadAndSeparateLeaderboard(std::string leaderboardId);
  static std::optional<ScoreMetadata> GetScoreMetadata(const std::string& metadata);  // none when it is unreadable
  void OnSubmitScoreButton();
  void Load();

  void OnFirstFrame() override;
  // Public because the fetching task, a free function, calls it once the lists are filled.
  void ShowRows();
  void OnFillItem(int index, Object& row);
  float OnHeightItem(int index) const;
  void AssignPlayerUIData(MinigameLeaderboardData& row, std::string playerCountry, int playerImage, int index);

  FIELDS(List, Count)
  REQUIRED()
  OPERATIONS(OnSubmitScoreButton, Load)

 private:
  const platform::ScoreService::Entry* PlayerAt(int index) const;  // null behind the last one
};

}  // namespace ZARN_QOX
