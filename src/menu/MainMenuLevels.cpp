/*
 * Leads from the main menu into a chapter and shows how many levels are completed. OnFirstFrame
 * writes the counts, binds the buttons and joins OnUIUpdate, which OnDestroyed leaves again. Two
 * roads lead into a chapter: OpenQMLevelSelectionPage shows the level page directly, while
 * NewOpenQMLevelSelectionPage goes through mainMenuUpdated and its story. Both store the chapter
 * in CurrentLevelCategory before anything opens.
 */
#include "menu/MainMenuLevels.h"

#include <algorithm>

#include "content/LoadingPage.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/ScrollView.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "menu/MainMenuUpdated.h"
#include "pages/PopUpPage.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::MainMenuLevels)

using namespace UTF;

namespace ZARN_QOX {

namespace {

std::string Completed(EnumLevelCategory chapter) {
  return engine::ToText(UtilityClass::GetTotalNoOfLevelCompleted(chapter, DataManager::Instance->levelData));
}

void GreetNewPlayer() {
  // std::exchange reads the flag and clears it in one step, so the save below happens once and
  // later calls from UpdateUI return here.
  if (!std::exchange(DataManager::Instance->gameData.chapterNewPlayer, false)) return;
  DataManager::Instance->SaveGameData();
}

}  // namespace

void MainMenuLevels::OnFirstFrame() {
  if (QM39Type.OpenQMLevelPageButton)
    QM39Type.OpenQMLevelPageButton->click.Add(this, [this] { NewOpenQMLevelSelectionPage(0, QM39); });
  // Written once by hand, so the numbers are there before the first update arrives.
  LoadQMData();
  DataManager::Instance->OnUIUpdate.Add(this, &MainMenuLevels::UpdateUI);
  CheckOpenLevelSelection();
  StartFuncRecommoned();
  EarlyAccessStart();
  if (CreditsButton) CreditsButton->click.Add(this, &MainMenuLevels::LoadCreditPage);
  GreetNewPlayer();
  UpdateCompletedLevels();
}

void MainMenuLevels::OnDestroyed() {
  // The subscription refers to this object and has to end with it. The manager may already be gone
  // by then, hence the check.
  if (DataManager::Instance) DataManager::Instance->OnUIUpdate.Remove(this, &MainMenuLevels::UpdateUI);
}

// Into a chapter

void MainMenuLevels::OpenQMLevelSelectionPage(int, EnumLevelCategory levelCategory) {
  OpenQMLevelSelectionPageForPlay(levelCategory);
  ShowCreditsPageButton(levelCategory);
}
void MainMenuLevels::OpenQMLevelSelectionPageForPlay(EnumLevelCategory levelCategory) {
  // Set before the page is switched on, so that whatever wakes with it finds the right chapter.
  DataManager::Instance->gameData.CurrentLevelCategory = levelCategory;
  LevelSelectionPage->Activate(true);
}
void MainMenuLevels::NewOpenQMLevelSelectionPage(int, EnumLevelCategory levelCategory) {
  GameData& player = DataManager::Instance->gameData;
  player.MiniGameIndex = -1;
  // Both fields hold the new chapter before mainMenuUpdated is called.
  player.CurrentLevelCategory = player.TempCurrentLevelCategory = levelCategory;
  mainMenuUpdated->SetCategory();
  mainMenuUpdated->OpenStoryTelling();
  ShowCreditsPageButton(levelCategory);
}
void MainMenuLevels::CheckOpenLevelSelection() {
  // With mainMenuId at 1 the menu goes straight on to the levels of the chapter in the player's
  // record, without the story.
  if (UtilityData::mainMenuId == 1) OpenQMLevelSelectionPage(0, DataManager::Instance->gameData.CurrentLevelCategory);
}
void MainMenuLevels::ShowCreditsPageButton(EnumLevelCategory) {
  // Hides the whole object that carries the button, whichever chapter is passed.
  if (CreditsButton) CreditsButton->Owner().Activate(false);
}

void MainMenuLevels::EarlyAccessStart() {
  // The chapter is copied into the handler, so a press does not depend on the list entry later on.
  for (const EarlyAccess& card : earlyAccesses)
    card.EarlyAccessBtn->click.Add(this, [this, chapter = card.category] { NewOpenQMLevelSelectionPage(0, chapter); });
}
void MainMenuLevels::CommingSoonListener() {
  for (const CommingSoon& card : commingSoons)
    card.CommingSoonBtn->click.Add(this, [this, chapter = card.category] { NewOpenQMLevelSelectionPage(0, chapter); });
}
void MainMenuLevels::ShowComingSoonPopUp() { PopUpPage->ShowPopup(int(POPUPID::COMING_SOON_PANEL)); }

// How far the chapters are

void MainMenuLevels::UpdateUI() {
  LoadQMData();
  GreetNewPlayer();
  UpdateCompletedLevels();
}
void MainMenuLevels::LoadQMData() {
  // The two texts are checked one by one, so either can be left out.
  if (QM39Type.CompletedQMLevel) QM39Type.CompletedQMLevel->Write(Completed(QM39));
  if (QM39Type.TotalQMLevel)
    QM39Type.TotalQMLevel->Write(
        engine::ToText(UtilityClass::GetTotalNoOfLevels(QM39, DataManager::Instance->levelData)));
}
void MainMenuLevels::UpdateCompletedLevels() {
  // There is no check here as there is for QM39Type, so each card needs its text.
  for (const EarlyAccess& card : earlyAccesses) card.EarlyAccessText->Write(Completed(card.category));
}

// Two chapters that are recommended once

void MainMenuLevels::StartFuncRecommoned() {
  if (RecommendedBtn1) RecommendedBtn1->click.Add(this, &MainMenuLevels::RecommendedOne);
  if (RecommendedBtn2) RecommendedBtn2->click.Add(this, &MainMenuLevels::RecommendedTwo);
  if (RecommendedBackBtn) RecommendedBackBtn->click.Add(this, &MainMenuLevels::DisableRecommendedPopUp);
}
void MainMenuLevels::RecommendedOne() {
  // The pop-up closes first, then the level page opens directly, without the story.
  DisableRecommendedPopUp();
  OpenQMLevelSelectionPage(0, QM8);
}
void MainMenuLevels::RecommendedTwo() {
  DisableRecommendedPopUp();
  OpenQMLevelSelectionPage(0, QM6);
}
void MainMenuLevels::DisableRecommendedPopUp() {
  if (RecommendedPopUp) RecommendedPopUp->Activate(false);
}
void MainMenuLevels::EnableRecommendedPopUp() {
  // Cleared and saved before the pop-up is shown, so that CheckPopUp does not bring it up a second
  // time.
  DataManager::Instance->gameData.OneTimeRecommendedPopUp = false;
  DataManager::Instance->SaveGameData();
  if (RecommendedPopUp) RecommendedPopUp->Activate(true);
}
void MainMenuLevels::CheckPopUp() {
  if (DataManager::Instance->gameData.OneTimeRecommendedPopUp) EnableRecommendedPopUp();
}

// The credits stay loaded, and open themselves from then on.
void MainMenuLevels::LoadCreditPage() {
  if (DataManager::Instance->IsCreditPageActivated)
    DataManager::Instance->ActivateCreditPage.Raise();
  else
    loadingPage->LoadCreditPage();
}

// The list of chapters

int MainMenuLevels::GetIndex(Ref<engine::Button> button) { return button->Owner().Index(); }
// Gives the button's place among its siblings from 0 to 1: index 2 of 5 children is 2 / 4 = 0.5.
// The divisor is the count less 1, so the parent needs at least two children.
float MainMenuLevels::GetScrollRectPosition(Ref<engine::Button> button) {
  return float(GetIndex(button)) / float(button->Owner().Parent()->ChildCount() - 1);
}
void MainMenuLevels::MoveScrollViewHorizontally(float position) {
  // It is the vertical position that moves, held between 0 and 1 whatever the caller passes.
  LevelChaptersScrollRect->SetVerticalPosition(std::clamp(position, 0.0f, 1.0f));
}
engine::Routine MainMenuLevels::SmoothScrollToTop() { return ScrollTo(1, 0.5f); }
// Moves the list from where it stands to `place`, one step a frame, over the given time.
engine::Routine MainMenuLevels::ScrollTo(float place, float seconds) {
  const float start = LevelChaptersScrollRect->NormalisedPosition().y;
  for (float elapsed = 0; elapsed < seconds;) {
    // Time is added before the step is worked out, so the last fraction can pass 1: 0.52 of 0.5
    // seconds gives 1.04.
    elapsed += engine::Time::Delta();
    MoveScrollViewHorizontally(engine::Blend(start, place, elapsed / seconds));
    co_await engine::NextFrame();
  }
  // Lands exactly on the goal however long the last frame was. With seconds at 0 the loop is
  // skipped and this is the whole move.
  MoveScrollViewHorizontally(place);
}

}  // namespace ZARN_QOX
