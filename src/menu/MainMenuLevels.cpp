#include "menu/MainMenuLevels.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::MainMenuLevels)

namespace ZARN_QOX {

void MainMenuLevels::OpenQMLevelSelectionPage(int, EnumLevelCategory) {}
void MainMenuLevels::OpenQMLevelSelectionPageForPlay(EnumLevelCategory) {}
void MainMenuLevels::NewOpenQMLevelSelectionPage(int, EnumLevelCategory) {}
void MainMenuLevels::ShowCreditsPageButton(EnumLevelCategory) {}
void MainMenuLevels::LoadQMData() {}
void MainMenuLevels::UpdateCompletedLevels() {}
void MainMenuLevels::UpdateUI() {}
void MainMenuLevels::CheckOpenLevelSelection() {}
void MainMenuLevels::StartFuncRecommoned() {}
void MainMenuLevels::RecommendedOne() {}
void MainMenuLevels::RecommendedTwo() {}
void MainMenuLevels::DisableRecommendedPopUp() {}
void MainMenuLevels::EnableRecommendedPopUp() {}
void MainMenuLevels::CheckPopUp() {}
void MainMenuLevels::EarlyAccessStart() {}
void MainMenuLevels::CommingSoonListener() {}
void MainMenuLevels::ShowComingSoonPopUp() {}
void MainMenuLevels::LoadCreditPage() {}
int MainMenuLevels::GetIndex(Ref<engine::Button>) { return {}; }
float MainMenuLevels::GetScrollRectPosition(Ref<engine::Button>) { return {}; }
void MainMenuLevels::MoveScrollViewHorizontally(float) {}
engine::Routine MainMenuLevels::SmoothScrollToTop() { co_return; }

}  // namespace ZARN_QOX
