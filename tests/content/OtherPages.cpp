/*
 * Stands in for other pages of the game: its operations call DataManager, UtilityData and the
 * scenes as those pages would, and its public fields keep the results for tests to read. OnEnabled
 * signs up for download news, so news sent before that is not noted, while OnFrame keeps the clock
 * and the orientation. The remaining answers come through callbacks handed over with a request.
 */
#include "tests/content/OtherPages.h"

#include "content/LoadingPage.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Scenes.h"
#include "engine/Time.h"
#include "platform/Device.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/UtilityData.h"

COMPONENT(OtherPages)

using ZARN_QOX::DataManager;
namespace UtilityData = UTF::UtilityData;

void OtherPages::OnEnabled() {
  DataManager& player = *DataManager::Instance;
  player.DownloadCompleted.Add(this, [this](int game, bool hasCome) {
    heard += engine::ToText(game) + (hasCome ? " has come, " : " has failed, ");
  });
  // The game's number is ignored, so with two downloads under way share holds whichever value was
  // reported last.
  player.MiniGamesProgressUpdater.Add(this, [this](int, float value) { share = value; });
}
void OtherPages::OnFrame() {
  time += engine::Time::Delta();
  stands = !platform::Device::IsLandscape();
}

void OtherPages::OpenMiniGame(int number) {
  UtilityData::dailyPuzzleState = number;
  UtilityData::InMinigame = true;
  UtilityData::miniGameSceneName = "EarnedCoins_P13_Init";
  // The page id is stored before SaveGameData, so the saved data names the same page that is shown
  // next.
  DataManager::Instance->gameData.loadingPageId = UtilityData::LOADEARNEDCOINSCUSTOMGAME;
  DataManager::Instance->SaveGameData();
  engine::Scenes::Find<ZARN_QOX::LoadingPage>(true)->showLoadingPage(UtilityData::LOADEARNEDCOINSCUSTOMGAME);
}
void OtherPages::LeaveMiniGame() {
  UtilityData::SetPortrait = false;
  DataManager::Instance->SetLandscape();
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}

void OtherPages::FetchMiniGame(int number) { DataManager::Instance->DownloadSpecificLevel(number); }
void OtherPages::FetchUprightGame(int number) {
  // For 15 this asks for the bundle "earnedcoins_p15".
  DataManager::Instance->DownloadCustomGamesAssetBundle("earnedcoins_p" + engine::ToText(number), number);
}

void OtherPages::Recommend() { DataManager::Instance->CallIfGamePaused(); }
void OtherPages::ShowNextGame() {
  DataManager& player = *DataManager::Instance;
  player.UpdateDownloadedFullPromotionImage(player.GamePauseFullPromotionImg, this, [](bool isShown) {
    // The turn passes to the next game once the picture is shown; after a failure the same game
    // stays current.
    if (isShown) DataManager::Instance->UpdatePromotionGeneral();
  });
}

void OtherPages::ShowPoster() {
  DataManager::Instance->LoadSavedImage("poster.png", "local:promotion/poster.png", this,
                                        [this](const std::string&) { ++posters; });
}

void OtherPages::Speak(int language) {
  DataManager::Instance->LoadLocalizationFromResources(engine::ToText(language));
  ZARN_QOX::LocalizationManager::Language("of the test");
}
