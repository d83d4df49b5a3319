#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "engine/Scenes.h"

namespace platform {
class ContentDownload;
}

namespace ZARN_QOX {

// The overlay with the bar through which every level, the credits and the mini-games are opened. Each scene that opens
// something has its own; the scene that comes takes its place.
class LoadingPage : public engine::Component {
 public:
  Ref<engine::Button> homeBtn, refreshBtn;
  Ref<engine::Animator> loadingBarAnimator;
  Ref<Object> LoadingPageGameObject;  // all that is shown and hidden
  Ref<engine::Text> progressText;
  Ref<Object> wifi;  // no connection
  Ref<engine::Text> DownloadMbSize, DownloadMbSizeMover;
  Ref<engine::Picture> progressBarFill;
  std::string assetBundleName = "earnedcoins_p";

  int LevelNumber = 0;  // global number of the level to download, set before showLoadingPage
  engine::RoutineHandle LoadingPageCoroutine;
  bool isLoadingAddressable = false;  // a downloaded scene is being started: too late for the home button
  bool isProcessing = false;          // a download runs: the connection is watched
  Shared<platform::ContentDownload> checkHandle, loadSceneHandle, updateHandle;
  Shared<platform::ContentDownload> checkPuzzleHandle, loadPuzzleSceneHandle, updatePuzzleHandle;
  // The scene of the last download; the next one releases it, whichever overlay starts it.
  static Shared<platform::ContentDownload> loadSceneHandleAddressable, loadSceneHandlePuzzleAddressable;

  // Opens what the kind names (UtilityData::LOADPUZZLEID and its like); the callers have stored which one.
  void showLoadingPage(int id);
  void LoadCreditPage();
  void LoadOfflineLevel();
  void RefreshFunction();
  void unLoadCurrentLoadingScene();
  void LoadingPage_Completed(engine::SceneLoad handle);
  void UpdateProgress(int id, float progress);

  void LoadAddressableScene();        // a level from the content servers
  void LoadPuzzleAddressableScene();  // the daily puzzle
  void LoadCustomEarnedCoinsGame();   // a mini-game
  static void AsyncDownloadNextLevel();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

  FIELDS(homeBtn, refreshBtn, loadingBarAnimator, LoadingPageGameObject, progressText, wifi, DownloadMbSize,
         DownloadMbSizeMover, progressBarFill, assetBundleName, LevelNumber)
  OPTIONAL(loadingBarAnimator, DownloadMbSize, DownloadMbSizeMover)
  OPERATIONS(showLoadingPage, LoadCreditPage, LoadOfflineLevel, RefreshFunction, unLoadCurrentLoadingScene)

 private:
  void ShowIntertitialAds();
  engine::Routine LoadBuiltIn(std::string name, bool isLevel);
  static void DownloadNextLevelAfterOnline();
  void ShowRetry(bool shown);
  void ShowProgress(float fraction);
  void SayNotAvailable(std::string_view what);

  engine::SceneLoad load;  // of a built-in scene
};

}  // namespace ZARN_QOX
