#pragma once
#include <functional>
#include <string>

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

  int LevelNumber = 0;  // global number of the level to download
  engine::RoutineHandle LoadingPageCoroutine;
  bool isLoadingAddressable = false;  // a downloaded scene is being started: too late for the home button
  bool isProcessing = false;          // a download runs: the connection is watched
  Shared<platform::ContentDownload> checkHandle, loadSceneHandle, updateHandle;
  Shared<platform::ContentDownload> checkPuzzleHandle, loadPuzzleSceneHandle, updatePuzzleHandle;
  // The scene of the last download; the next one releases it, whichever overlay starts it.
  static Shared<platform::ContentDownload> loadSceneHandleAddressable, loadSceneHandlePuzzleAddressable;

  // The player's current level, built in or downloaded.
  void Open(int level);
  // Opens what the kind names (UtilityData::LOADPUZZLEID and its like); the callers have stored which one.
  void showLoadingPage(int id);
  void LoadCreditPage();
  void LoadOfflineLevel();
  void RefreshFunction();
  void unLoadCurrentLoadingScene();
  void LoadingPage_Completed(const platform::ContentDownload& handle);
  void UpdateProgress(int id, float progress);

  // A level from the content servers, texts first; one retry on the second server: content/LoadingPage.Level.cpp
  void LoadAddressableScene();
  engine::Routine CheckCatalogs(std::string LevelName);
  engine::Routine DownloadAndLoadAssetBundle(std::string primaryBundleURL, std::string fallbackBundleURL,
                                             std::string fileName, std::string languageCode,
                                             std::function<void(bool)> callback);
  // The ends of a download and of a scene load are heard also when the page has gone.
  static void SaveDownloadFolderName(const platform::ContentDownload& handle, int level, Ref<LoadingPage> page);
  static void SaveAlternateDownloadFolderName(const platform::ContentDownload& handle, int level,
                                              Ref<LoadingPage> page);
  engine::Routine DownloadAgain();
  static void LevelLoadingPage_Completed(const platform::ContentDownload& handle, Ref<LoadingPage> page);
  static void AsyncDownloadNextLevel();
  static std::string RecentAddedFiles(std::string parentDirectory);  // the newest folder in it

  // The same level again, as it lies on the servers now: content/LoadingPage.Reload.cpp
  void MainLoadScene();
  bool isDeleted(const std::string& xmlText);
  void DeleteFiles(int level);
  void RemoveOldCacheFile();
  engine::Routine LoadScene(std::string assetReference);

  // What all levels share, and updates of the catalogue: content/LoadingPage.Updates.cpp
  engine::Routine CheckQMCommonFile();
  void SaveCommonDownload(const platform::ContentDownload& handle);
  engine::Routine CheckQMCommonFileDownloadAgain();
  engine::Routine DownloadAgainCommonFileFailed(std::string LevelName);
  void CheckForUpdates();
  void OnCheckCompleted(const platform::ContentDownload& handle);
  engine::Routine downloadUpdateDependencies(std::string key);
  engine::Routine downloadDependencies(std::string key);
  void OnClearCacheComplete(const platform::ContentDownload& handle);
  bool DoesKeyExist(const std::string& keyToCheck);
  void MoveProgressBar(int currentFrame, Ref<engine::Animator> animator, std::string clipName, float frameRate,
                       float clipLength);
  void SaveDownloadTextFolderName(int level);

  // A mini-game out of the catalogue, over the scene that is open: content/LoadingPage.MiniGame.cpp
  void LoadPuzzleAddressableScene();
  void AddressablesManagerPuzzzle_Completed(const platform::ContentDownload& handle);
  engine::Routine CheckCatalogsPuzzle(std::string LevelName);
  void SaveEarnedCoinsPuzzleDownload(const platform::ContentDownload& handle);
  engine::Routine PuzzleLinkChangeLoadAgain();
  static void ReleaseloadedScene();
  void LoadAddressablePuzzleScene();
  void AddressablesManager_Puzzles_Completed(const platform::ContentDownload& handle);
  void CheckForPuzzlesUpdates();
  void OnCheckPuzzleCompleted(const platform::ContentDownload& handle);
  engine::Routine UpdateAndLoadPuzzleScene(std::string assetReference);
  engine::Routine LoadPuzzleScene(std::string assetReference);

  // A mini-game that is one file of its own and stands upright: content/LoadingPage.CustomGame.cpp
  void LoadCustomEarnedCoinsGame();
  engine::Routine LoadCustomMiniGame(std::string LevelName);
  engine::Routine DownloadAndLoadAssetBundle(std::string sceneName);
  engine::Routine LoadAssetBundleAndScene(std::string sceneName);
  static void SceneLoaded();

  void OnCreated() override;
  void OnEnabled() override;
  void OnFrame() override;
  void OnDisabled() override;

  FIELDS(homeBtn, refreshBtn, loadingBarAnimator, LoadingPageGameObject, progressText, wifi, DownloadMbSize,
         DownloadMbSizeMover, progressBarFill, assetBundleName, LevelNumber)
  OPTIONAL(loadingBarAnimator, DownloadMbSize, DownloadMbSizeMover)
  OPERATIONS(showLoadingPage, LoadCreditPage, LoadOfflineLevel, RefreshFunction, unLoadCurrentLoadingScene,
             MainLoadScene, RemoveOldCacheFile, CheckForUpdates, LoadAddressablePuzzleScene)

 private:
  void ShowIntertitialAds();
  engine::Routine LoadBuiltIn(std::string name, bool isLevel);
  static void DownloadNextLevelAfterOnline();
  // How one download through the overlay differs from the others.
  struct Wanted {
    void (*chooseServer)(bool isSecond);
    bool isSecond;
    std::string key;
    int from, to;  // its part of the bar, in percent
    std::function<void(const platform::ContentDownload&)> ended;
    engine::Routine (LoadingPage::*next)(std::string key);  // what follows, if anything
  };
  engine::Routine Fetch(Wanted wanted);
  engine::Routine OpenLevel(std::string key);
  engine::Routine FetchMiniGame(std::string key, bool isSecond);
  engine::Routine OpenMiniGame(std::string key);
  engine::Routine OpenLevelAfterCommonFile(std::string key);
  engine::Routine ShowOpening(Shared<platform::ContentDownload> scene);
  engine::Routine ShowLoad(Shared<platform::ContentDownload> scene, int megabytes);
  void GoOnWith(engine::Routine routine);  // in place of the one in LoadingPageCoroutine
  void StayWithoutNetwork();
  static void LeaveFetchingList(int level);
  static int Remap(float fraction, int from, int to);
  void ShowRetry(bool shown);
  void ShowProgress(float fraction);
  void ShowProgress(int percent, float filled);

  engine::SceneLoad load;  // of a built-in scene
  float pause = 0;         // before a mini-game is asked for again
};

}  // namespace ZARN_QOX
