/*
 * Brings a mini-game's bundle onto the disk if it isn't there, checks it and opens the scene
 * inside. DownloadAndLoadAssetBundle gets the file, then LoadAssetBundleAndScene reads it; both
 * build its path from assetBundleName and UtilityData::dailyPuzzleState, so neither may change in
 * between. The screen is turned only once the file exists, and a failure after that turns it back
 * and offers another try.
 */
#include "content/LoadingPage.h"

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Resources.h"
#include "engine/Web.h"
#include "engine/Zip.h"
#include "state/DataManager.h"
#include "state/UtilityData.h"

// A mini-game that is one file of its own. It stands upright, and so does the overlay while the game's scene is read.
namespace ZARN_QOX {

namespace Files = engine::Files;
namespace UtilityData = UTF::UtilityData;
using engine::Log::Error;
using engine::Log::Info;

namespace {

// Orientation and loading overlay change together, and the flag in UtilityData tells the rest of
// the game which way is in force. Stand(false) undoes Stand(true).
void Stand(bool upright) {
  UtilityData::SetPortrait = upright;
  if (upright) {
    DataManager::Instance->SetPortrait();
    DataManager::Instance->EnableMiniGameLoading();
  } else {
    DataManager::Instance->SetLandscape();
    DataManager::Instance->DisbleMiniGameLoading();
  }
}

}  // namespace

void LoadingPage::LoadCustomEarnedCoinsGame() {
  // Stays false during the download and becomes true when the scene starts to load.
  isLoadingAddressable = false;
  Start(LoadCustomMiniGame(UtilityData::miniGameSceneName));
}

engine::Routine LoadingPage::LoadCustomMiniGame(std::string LevelName) {
  co_await DownloadAndLoadAssetBundle(LevelName);
}

engine::Routine LoadingPage::DownloadAndLoadAssetBundle(std::string sceneName) {
  LoadingPageGameObject->Activate(true);
  ShowRetry(false);
  DataManager& manager = *DataManager::Instance;
  const std::string name = assetBundleName + engine::ToText(UtilityData::dailyPuzzleState),
                    path = "CustomGames/" + name;
  while (manager.downloadingBundles.contains(name)) co_await engine::NextFrame();
  // The wait above lets a running download of the same bundle end first, so its file is found here
  // and not fetched a second time.
  if (!Files::Exists(path)) {
    if (!engine::Web::IsReachable()) {
      ShowRetry(true);
      Info("No internet connection available.");
      co_return;
    }
    const std::string primary = UtilityData::customLoadMiniGameAlternative + name;
    Info("prim" + primary);
    // Started on the manager, with the page held as a Ref that is tested before use, because the
    // page can be gone when the download ends.
    co_await manager.Start(manager.DownloadAssetBundle(primary, UtilityData::customLoadMiniGameZARN + name,
                                                       UtilityData::dailyPuzzleState, path,
                                                       [page = Ref(this)](bool hasCome) {
                                                         if (hasCome) return;
                                                         Error("Failed to download AssetBundle.");
                                                         if (page) page->ShowRetry(true);
                                                       }));
  }
  // The callback only reports a failure and passes nothing back to this routine, so the file
  // itself tells whether the download worked.
  if (!Files::Exists(path)) {
    Error("AssetBundle file not found even after download.");
    co_return;
  }
  Stand(true);
  co_await LoadAssetBundleAndScene(sceneName);
}

// What is broken is thrown away, so that the next try fetches it anew.
engine::Routine LoadingPage::LoadAssetBundleAndScene(std::string sceneName) {
  const std::string path = "CustomGames/" + assetBundleName + engine::ToText(UtilityData::dailyPuzzleState);
  // Holds its own copy of the path and a Ref to the page, since it is also called from the load's
  // handler. File and orientation are put right even without a page; only the retry needs one.
  const auto giveUp = [path, page = Ref(this)](const std::string& why) {
    Error(why);
    Files::Delete(path);
    Stand(false);
    if (!page) return;
    page->isLoadingAddressable = false;
    page->ShowRetry(true);
  };
  // The archive is checked before it is opened; a damaged one gives nullptr and takes the same way
  // out as one that fails to open.
  const engine::Resources::Bundle bundle = engine::Zip::IsWhole(path) ? engine::Resources::Open(path) : nullptr;
  if (!bundle) {
    giveUp("Failed to load AssetBundle!");
    co_return;
  }
  Info("AssetBundle Loaded Successfully!");
  // The scene has to lie in the bundle under its own name, otherwise the load below would have
  // nothing to open.
  if (!bundle->Has("scenes/" + sceneName + ".json")) {
    giveUp("No scenes found in AssetBundle!");
    co_return;
  }
  Info("Loading scene: " + sceneName);
  isLoadingAddressable = true;
  load = engine::Scenes::Load(sceneName);
  // Registered under the DataManager, and SceneLoaded needs no page, so success can be handled
  // after the page has gone.
  load.OnDone().Add(DataManager::Instance.Get(), [giveUp, sceneName](bool isThere) {
    if (isThere)
      SceneLoaded();
    else
      giveUp("Failed to load scene: " + sceneName);
  });
  // Waiting here also keeps the local bundle pointer alive while the scene is being read.
  co_await load;  // the scene holds its bundle from here on
}

// Closing both panels sets the time scale to 1 and lets sounds run, so the mini-game doesn't start
// frozen if it was opened from a panel.
void LoadingPage::SceneLoaded() {
  Info("Scene has fully loaded!");
  DataManager::Instance->DisbleMiniGameLoading();
  DataManager::Instance->CloseGamePause();
  DataManager::Instance->CloseGamePauseCongratulations();
}

}  // namespace ZARN_QOX
