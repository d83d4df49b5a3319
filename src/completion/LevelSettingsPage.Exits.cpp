/*
 * The ways out arrive at Ask as member pointers: it runs them through Leave at once, or keeps one
 * in way while ResetQuestion is on screen, until Leave is called. GoHome, ResetLevel and
 * ReloadAssets set isLeaving, and from then on Ask and the ways that check it do nothing. The
 * store, the rating and the support page open without a question. The last functions serve testing
 * and stand apart from this.
 */
#include "completion/LevelSettingsPage.h"
#include "completion/GameManager.h"
#include "completion/ScoreRows.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Scenes.h"
#include "engine/Task.h"
#include "level/BaseLevelManager.h"
#include "level/SaveManager.h"
#include "level/hud/CurrentActiveChallenge.h"
#include "level/story/TaskManager.h"
#include "pages/PopUpPage.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/LocalizeText.h"
#include "state/SceneParts.h"
#include "state/ScoresResponse.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

// The ways out of a level's pause page.

using namespace UTF;

namespace ZARN_QOX {

namespace {

const GameData& Player() { return DataManager::Instance->gameData; }
int NumberInChapter() { return UtilityClass::GetCurrentLevelNumberFromCategory(Player()); }
int Progress() { return static_cast<int>(QM_Common::SaveManager::LevelData.currentLevelProgress); }

}  // namespace

void LevelSettingsPage::Ask(Way out) {
  if (isLeaving) return;
  // Noted before the test, since Leave runs whatever way holds.
  way = out;
  const bool isInChallenge = CurrentActiveChallenge::IsInChallenge;
  // In a challenge each way asks, outside one only a reset does: from a normal level, home leaves
  // at once. Without a ResetQuestion in the scene nothing asks.
  if (!ResetQuestion || (!isInChallenge && way != &LevelSettingsPage::ResetLevel)) return Leave();
  ResetQuestion->Activate(true);
  if (auto* const text = ResetQuestion->GetInChildren<LocalizeText>(true))
    text->LocalizationKey(isInChallenge ? "QM_Hub_QuitChallenge" : "QM_Pause_Reset");
}
void LevelSettingsPage::Leave() { (this->*way)(); }

void LevelSettingsPage::GoToLevelsPage() {
  if (isLeaving) return;
  UtilityData::mainMenuId = 1;  // home opens on the level path
  UtilityClass::AnalyticsLevelExitToLevelsEvent(Player().CurrentLevelCategory, NumberInChapter(), Progress());
  // isLeaving is still unset at this point, because GoHome would otherwise return at its own check
  // and not load the menu.
  GoHome();
}
void LevelSettingsPage::GoHome() {
  if (isLeaving) return;
  isLeaving = true;
  GameManager->OnHome();
  UtilityClass::AnalyticsLevelExitToHomeEvent(Player().CurrentLevelCategory, NumberInChapter(), Progress());
  engine::Scenes::Load(UtilityData::newMainMenu);
}

void LevelSettingsPage::OpenStorePage() {
  if (isLeaving) return;
  CloseSettingsPage();
  GameManager->OpenStorePage(UtilityData::StorePageID);
}
void LevelSettingsPage::RateUs() {
  UtilityClass::AnalyticsRateUs();
  platform::Device::OpenAddress(UtilityData::rateUsUrl);
}
void LevelSettingsPage::Support() { GameManager->PopUpPage->ShowPopup(static_cast<int>(POPUPID::COMMUNITYPAGE)); }

void LevelSettingsPage::ResetLevel() {
  if (isLeaving) return;
  isLeaving = true;
  GameManager->ResetCurrentLevel();
  DataManager::Instance->ResetFirstTaskShown(Player().CurrentLevel);
}

// Throws away what was downloaded of the level, and fetches it anew.
void LevelSettingsPage::ReloadAssets() {
  if (isLeaving) return;
  // Tested before isLeaving is set, so the page still works once the notice has been shown.
  if (!UtilityClass::IsConnectedToInternet()) return QM_Common::SetShown(OfflineNotice, true);
  isLeaving = true;
  GameManager->OnHome();  // the level keeps what was played, also its time
  engine::Scenes::Load("ReloadAssets");
  UtilityClass::DeleteLocalizationFiles(Player().CurrentLevel);
}

// For whoever makes the game

void LevelSettingsPage::LevelSkip() {
  // Set first, so that the page at the level's end finds it and reports a randomly drawn time
  // instead of the best one.
  UtilityData::LEVEL_SKIPED = 1;
  baseLevelManager->Debug_CompleteLevel();
}
void LevelSettingsPage::CompleteTask() {
  taskManager->Debug_ShowCompletedTask();
  Owner().Activate(false);
}

void LevelSettingsPage::Load() {
  if (!ScoreRows::BoardOfLevel().empty()) LogTenthPlayer();
}
// Static and without use of members, so the request may outlast the page.
engine::Task<> LevelSettingsPage::LogTenthPlayer() {
  const std::string board = ScoreRows::BoardOfLevel();
  engine::Log::Info(board);
  const Shared<ScoresResponse> page = co_await DataManager::Instance->GetScoresPlayers(board);
  if (!page) co_return;
  // The tenth has index 9: nine results stop here, ten go on.
  if (page->Results.Count() <= 9) {
    engine::Log::Info("Less than 10 players available in the leaderboard.");
    co_return;
  }
  const PlayerData& tenth = page->Results[9];
  engine::Log::Info("10th Player: " + tenth.PlayerName + ", Score: " + engine::ToText(static_cast<long>(tenth.Score)));
}

}  // namespace ZARN_QOX
