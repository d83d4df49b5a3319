/*
 * Switches between three tabs and keeps the visible one in currentState; the buttons are wired at
 * the first frame, which then opens tab 2.
 */
#include "services/TabUI.h"

#include "engine/Class.h"
#include "engine/Widgets.h"

COMPONENT(ZARN_QOX::TabUI)

namespace ZARN_QOX {

void TabUI::OnFirstFrame() {
  recommendedGamesBtn->click.Add(this, &TabUI::ChangeToRecommendedGames);
  TrendingGamesBtn->click.Add(this, &TabUI::ChangeToTrendingGames);
  NewRelease->click.Add(this, &TabUI::ChangeToNewRelease);
  ChangeToNewRelease();
}

void TabUI::ChangeUI(int index) {
  // Off before on: choosing tab 2 while 2 is open must leave it visible.
  tabs[currentState]->Activate(false);
  tabs[index]->Activate(true);
  currentState = index;
}

void TabUI::Choose(int index) {
  ChangeUI(index);
  // The order must match the indexes that the ChangeTo methods pass.
  const Ref<engine::Text> labels[] = {recommendedGamesText, TrendingGamesText, newReleaseText};
  for (int i = 0; i < 3; ++i) labels[i]->SetColor(i == index ? engine::Color{0, 1, 0, 1} : engine::Color{1, 1, 1, 1});
}

}  // namespace ZARN_QOX
