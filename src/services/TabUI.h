#pragma once
#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// The tabs of the page with other games: recommended ones, popular ones, new ones.
class TabUI : public engine::Component {
 public:
  int currentState = 0;  // the tab that is seen
  List<Ref<Object>> tabs;
  Ref<engine::Button> recommendedGamesBtn, TrendingGamesBtn, NewRelease;
  Ref<engine::Text> recommendedGamesText, TrendingGamesText, newReleaseText;

  void ChangeToRecommendedGames() { Choose(0); }
  void ChangeToTrendingGames() { Choose(1); }
  void ChangeToNewRelease() { Choose(2); }
  void ChangeUI(int index);

  void OnFirstFrame() override;

  FIELDS(currentState, tabs, recommendedGamesBtn, TrendingGamesBtn, NewRelease, recommendedGamesText, TrendingGamesText,
         newReleaseText)

 private:
  void Choose(int index);
};

}  // namespace ZARN_QOX
