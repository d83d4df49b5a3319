/*
 * Runs the loading overlay: an id decides how a scene is opened, built-in scenes are loaded here,
 * and downloaded ones are passed on to the methods for them. For levels and puzzles the id is
 * saved first, and the retry button later reads it to start the same kind again. The home button
 * stops the routines, releases the handles and returns to the menu, unless a downloaded scene is
 * already being started. While enabled, the page holds a shared loading flag and listens for
 * mini-game progress.
 */
#include "content/LoadingPage.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "engine/Web.h"
#include "engine/Widgets.h"
#include "platform/ContentCatalogue.h"
#include "state/DataManager.h"
#include "state/LocalizeText.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::LoadingPage)

namespace ZARN_QOX {

using namespace UTF;

Shared<platform::ContentDownload> LoadingPage::loadSceneHandleAddressable;
Shared<platform::ContentDownload> LoadingPage::loadSceneHandlePuzzleAddressable;

namespace {
// Gives the live record by reference, so a change counts at once but is kept only after Save. The
// DataManager must exist.
GameData& Record() { return DataManager::Instance->gameData; }
void Save() { DataManager::Instance->SaveGameData(); }
}  // namespace

void LoadingPage::OnCreated() {
  if (homeBtn) homeBtn->click.Add(this, &LoadingPage::unLoadCurrentLoadingScene);
  if (refreshBtn) refreshBtn->click.Add(this, &LoadingPage::RefreshFunction);
}

void LoadingPage::OnEnabled() {
  UtilityData::isLoading = true;
  DataManager::Instance->MiniGamesProgressUpdater.Add(this, &LoadingPage::UpdateProgress);
}

void LoadingPage::OnDisabled() {
  // The instance is tested because it may already be gone when the page is switched off.
  if (DataManager::Instance) DataManager::Instance->MiniGamesProgressUpdater.Remove(this, &LoadingPage::UpdateProgress);
  ShowRetry(false);
  UtilityData::isLoading = false;
}

void LoadingPage::Open(int level) {
  // The built-in path names its scene from CurrentLevel and not from this number, so the caller
  // must have set both alike.
  LevelNumber = level;
  showLoadingPage(UtilityData::offlineLevels.Has(level) ? UtilityData::LOADLEVELOFFLINEID
                                                        : UtilityData::LOADLEVELONLINEID);
}

void LoadingPage::showLoadingPage(int id) {
  LoadingPageGameObject->Activate(true);
  // Cleared so that the home button works again during the new load.
  isLoadingAddressable = false;
  switch (id) {
    case UtilityData::LOADLEVELOFFLINEID:
      if (!Record().firstTimeNoAds) {
        Record().firstTimeNoAds = 1;
        Save();
      }
      ShowIntertitialAds();
      Record().loadingPageId = id;
      Save();
      LoadOfflineLevel();
      engine::Log::Info("OFFLINE ID");
      break;
    case UtilityData::LOADLEVELONLINEID:
      ShowIntertitialAds();
      Record().loadingPageId = id;
      Save();
      LoadAddressableScene();
      break;
    case UtilityData::LOADPUZZLEID:
      Record().loadingPageId = id;
      Save();
      LoadPuzzleAddressableScene();
      UtilityClass::AnalyticsDailyPuzzle();
      break;
    // This id is not stored here, so RefreshFunction depends on the caller having stored it.
    case UtilityData::LOADEARNEDCOINSCUSTOMGAME:
      LoadCustomEarnedCoinsGame();
      break;
  }
}

// No advert is shown while a level loads; only the first entry is noted.
void LoadingPage::ShowIntertitialAds() {
  if (Record().PlayerEnteredLevelOne) return;
  Record().PlayerEnteredLevelOne = 1;
  Save();
}

void LoadingPage::LoadOfflineLevel() {
  Start(LoadBuiltIn(UtilityData::sceneName + engine::ToText(Record().CurrentLevel), true));
}

void LoadingPage::LoadCreditPage() {
  LoadingPageGameObject->Activate(true);
  Start(LoadBuiltIn("Credits", false));
}

engine::Routine LoadingPage::LoadBuiltIn(std::string name, bool isLevel) {
  LoadingPageGameObject->Activate(true);
  ShowRetry(false);
  // The overlay stays a second so that it can be read; its bar runs meanwhile, as the scene itself comes at once.
  constexpr float whileItStays = 0.8f;
  // Adds up frame times until one second is reached: after 0.5 seconds the bar stands at 0.5 *
  // 0.8, or 40 percent.
  for (float seconds = 0; seconds < 1; seconds += engine::Time::Delta()) {
    ShowProgress(seconds * whileItStays);
    co_await engine::NextFrame();
  }
  load = isLevel ? engine::Scenes::Load(name) : engine::Scenes::Add(name);
  // This overlay may be gone when a level has come: what follows then must not lean on it.
  load.OnDone().Add(DataManager::Instance.Get(), [name, isLevel, page = Ref<LoadingPage>(this)](bool isThere) {
    engine::Log::Info((isThere ? "Scene loaded successfully: " : "Failed to load scene: ") + name);
    // The next level is fetched only once this one has come, so the two loads don't run side by
    // side.
    if (isLevel && isThere) DownloadNextLevelAfterOnline();
    // Hidden after a failure as well, or the overlay would stay in front for good.
    if (page) page->LoadingPageGameObject->Activate(false);
  });
  while (!load.IsDone()) {
    // The maximum keeps the bar from falling back below the 80 percent already shown. A load
    // progress of 0.45 gives 0.5 and still shows 80, while 0.81 gives 90 and 0.9 gives 100.
    ShowProgress(std::max(whileItStays, load.Progress() / 0.9f));
    co_await engine::NextFrame();
  }
}

void LoadingPage::DownloadNextLevelAfterOnline() {
  // The emptiness test guards the index. Of the built-in levels just the first in the list starts
  // a download.
  if (!UtilityData::offlineLevels.IsEmpty() && Record().CurrentLevel == UtilityData::offlineLevels[0])
    AsyncDownloadNextLevel();
}

void LoadingPage::LoadingPage_Completed(const platform::ContentDownload& handle) {
  // A load that failed is done too, so the overlay is hidden in either case.
  if (handle.IsDone() && LoadingPageGameObject) LoadingPageGameObject->Activate(false);
}

void LoadingPage::ShowProgress(float fraction) {
  // Held to 0 to 1 before both outputs are made: 1.2 shows 100%, and 0.456 shows 46% with the bar
  // filled to 0.456.
  fraction = engine::Clamp01(fraction);
  ShowProgress(engine::RoundToInt(fraction * 100), fraction);
}
void LoadingPage::ShowProgress(int percent, float filled) {
  if (progressText) progressText->Write(engine::ToText(percent) + "%");
  if (progressBarFill) progressBarFill->SetFilled(filled);
}

void LoadingPage::ShowRetry(bool shown) {
  if (refreshBtn) refreshBtn->Owner().Activate(shown);
  if (!wifi) return;
  wifi->Activate(shown);
  // It is not always the network: a server may be down, or the disk full.
  if (auto* const reason = shown ? wifi->GetInChildren<LocalizeText>() : nullptr)
    reason->LocalizationKey(engine::Web::IsReachable() ? "QM_Common_NotLoaded" : "QM_Common_NoInternet");
}

void LoadingPage::OnFrame() {
  // The visible retry button keeps this from firing on every frame; RefreshFunction hides it, and
  // the watch begins again.
  if (!isProcessing || refreshBtn->Owner().IsActive() || engine::Web::IsReachable()) return;
  ShowRetry(true);
  engine::Log::Info("Internet connection lost.");
}

void LoadingPage::RefreshFunction() {
  // Without a connection the press does nothing and the button stays for another try.
  if (!UtilityClass::IsConnectedToInternet()) return;
  refreshBtn->Owner().Activate(false);
  isLoadingAddressable = false;
  // A built-in level has no case here, so nothing is started for it.
  switch (Record().loadingPageId) {
    case UtilityData::LOADLEVELONLINEID:
      LoadAddressableScene();
      break;
    case UtilityData::LOADPUZZLEID:
      LoadPuzzleAddressableScene();
      break;
    case UtilityData::LOADEARNEDCOINSCUSTOMGAME:
      LoadCustomEarnedCoinsGame();
      break;
  }
}

void LoadingPage::unLoadCurrentLoadingScene() {
  // Once a downloaded scene is being started, leaving would load the menu on top of it.
  if (isLoadingAddressable) return;
  engine::Log::Info("home");
  // Routines stop before the handles are released, so that none goes on to use a released one.
  StopRoutines();
  load.Cancel();
  LeaveFetchingList(Record().CurrentLevel);
  // Asked before the release below, while the handles can still tell their state.
  for (const auto& scene : {loadSceneHandle, loadPuzzleSceneHandle})
    if (scene && scene->IsValid() && !scene->IsDone()) engine::Log::Info("Scene loading canceled");
  for (const auto& operation :
       {DataManager::downloadDependenciesAddressables, loadSceneHandleAddressable, checkHandle, loadSceneHandle,
        updateHandle, checkPuzzleHandle, loadPuzzleSceneHandle, updatePuzzleHandle})
    if (operation) operation->Release();
  engine::Scenes::Load(UtilityData::newMainMenuSceneName);
}

void LoadingPage::UpdateProgress(int id, float progress) {
  if (!UtilityData::InMinigame || id != UtilityData::dailyPuzzleState) return;
  // Rounds to two decimals: 0.45678 becomes 4568 and then 45.68.
  const float percent = static_cast<float>(engine::RoundToInt(progress * 10000)) / 100;
  if (progressText) progressText->Write(engine::ToText(percent) + " %");
  if (progressBarFill) progressBarFill->SetFilled(progress);
}

}  // namespace ZARN_QOX
