/*
 * Fetches content ahead of play along two paths. One gets the content that levels share, tries the
 * second server after a failure and then goes on to the level; its steps hand Fetch a record with
 * server, key, part of the bar, end callback and follow-up. The other checks the catalogue,
 * updates it if something newer is listed, and then downloads and opens a scene. The handles of
 * the second path are kept in page members, where the home button can release them.
 */
#include <algorithm>

#include "content/AddressableBundleName.h"
#include "content/LoadingPage.h"
#include "engine/Animator.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "platform/ContentCatalogue.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"

// No page starts these: they are there for one that wants the newest catalogue, or what all levels share, beforehand.
namespace ZARN_QOX {

using AddressableBundleName::commonKey;
using engine::ToText;
using engine::Log::Error;
using engine::Log::Info;
using platform::ContentDownload;
namespace Catalogue = platform::ContentCatalogue;
namespace UtilityClass = UTF::UtilityClass;

engine::Routine LoadingPage::CheckQMCommonFile() {
  // The null follow-up means that a success ends here; a failure is carried on by
  // SaveCommonDownload.
  co_await Fetch({DataManager::ChangeAddressableCommonLoadMethod, false, commonKey, 15, 30,
                  [page = Ref(this)](const ContentDownload& end) {
                    if (page) page->SaveCommonDownload(end);
                  },
                  nullptr});
}
void LoadingPage::SaveCommonDownload(const ContentDownload& handle) {
  if (!handle.HasSucceeded()) GoOnWith(CheckQMCommonFileDownloadAgain());
}
// The level has a retry of its own, so it is opened in any case.
engine::Routine LoadingPage::CheckQMCommonFileDownloadAgain() {
  co_await Fetch({DataManager::ChangeAddressableCommonLoadMethod, true, commonKey, 15, 30,
                  [](const ContentDownload&) {}, &LoadingPage::OpenLevelAfterCommonFile});
}
// The key handed in is not used, since the level's own is built from LevelNumber, which must be
// set by then.
engine::Routine LoadingPage::OpenLevelAfterCommonFile(std::string /*key*/) {
  co_await DownloadAgainCommonFileFailed(UtilityClass::GetQMAddressableKeyForLevel(LevelNumber));
}
engine::Routine LoadingPage::DownloadAgainCommonFileFailed(std::string LevelName) {
  // This part of the bar, 30 to 80, continues where the shared content stopped. CurrentLevel is
  // read when the download ends, not when it is asked for.
  co_await Fetch({DataManager::ChangeAddressableLoadMethod, false, LevelName, 30, 80,
                  [page = Ref(this)](const ContentDownload& end) {
                    SaveDownloadFolderName(end, DataManager::Instance->gameData.CurrentLevel, page);
                  },
                  &LoadingPage::OpenLevel});
}

void LoadingPage::CheckForUpdates() {
  LoadingPageGameObject->Activate(true);
  checkHandle = Catalogue::CheckForUpdates();
  // The answer may come after the page has gone, so the callback holds a Ref and tests it.
  checkHandle->Then([page = Ref(this)](const ContentDownload& end) {
    if (page) page->OnCheckCompleted(end);
  });
}
void LoadingPage::OnCheckCompleted(const ContentDownload& handle) {
  const std::string key = UtilityClass::GetQMAddressableKeyForLevel(1);
  // A failed check counts as nothing new, and the download goes ahead with the catalogue at hand.
  const bool isOld = handle.HasSucceeded() && !handle.catalogues.IsEmpty();
  Info(isOld ? "update is available" : "direct load");
  Start(isOld ? downloadUpdateDependencies(key) : downloadDependencies(key));
}
engine::Routine LoadingPage::downloadUpdateDependencies(std::string key) {
  updateHandle = Catalogue::Update();
  co_await platform::EndOf(updateHandle);
  if (updateHandle->HasSucceeded())
    Start(downloadDependencies(key));
  else
    Error("Failed to update assets: " + updateHandle->error);
}
engine::Routine LoadingPage::downloadDependencies(std::string key) {
  const auto size = Catalogue::Size({key});
  co_await platform::EndOf(size);
  DataManager::ChangeAddressableLoadMethod(false);
  // With a size of zero the fetch is skipped and the scene is opened straight away.
  if (size->bytes > 0) {
    const auto download = Catalogue::Fetch(key);
    while (!download->IsDone()) {
      const int percent = Remap(download->Fraction(), 0, 90);
      // The cast keeps the division from being done in whole numbers, where 45 / 100 would be 0
      // instead of 0.45.
      ShowProgress(percent, static_cast<float>(percent) / 100);
      co_await engine::NextFrame();
    }
    co_await engine::NextFrame();
  }
  // The folder is noted before the scene is asked for, because a scene that has come may take this
  // page with it.
  DataManager::Instance->AddDeleteFolderData(DataManager::Instance->gameData.CurrentLevel, Catalogue::FolderOf(key));
  loadSceneHandle = Catalogue::LoadScene(key, false);
  // Nothing of the page is captured, so the outcome can be logged after it has gone.
  loadSceneHandle->Then([](const ContentDownload& end) {
    if (end.HasSucceeded())
      Info("Scene loaded successfully!");
    else
      Error("Failed to load the scene: " + end.error);
  });
  while (!loadSceneHandle->IsDone()) {
    ShowProgress(engine::FloorToInt(loadSceneHandle->Fraction() * 100), loadSceneHandle->Fraction());
    co_await engine::NextFrame();
  }
}

void LoadingPage::OnClearCacheComplete(const ContentDownload& handle) {
  Info(handle.HasSucceeded() ? "Dependency cache cleared successfully: True"
                             : "Error clearing dependency cache: " + handle.error);
  // The level is opened again whether or not the clearing succeeded.
  RemoveOldCacheFile();
}

bool LoadingPage::DoesKeyExist(const std::string& keyToCheck) {
  const std::vector<std::string> folders = engine::Files::FoldersIn(Catalogue::cacheFolder);
  return std::any_of(folders.begin(), folders.end(), [&](const std::string& name) {
    // The search covers the whole path, so a key may include the cache folder's name too. Without
    // folders the answer is false.
    return (engine::Files::Folder() + "/" + Catalogue::cacheFolder + "/" + name).find(keyToCheck) != name.npos;
  });
}

void LoadingPage::MoveProgressBar(int currentFrame, Ref<engine::Animator> animator, std::string clipName,
                                  float frameRate, float clipLength) {
  // Turns a frame number into a fraction of the clip: frame 45 at 30 frames a second is 1.5
  // seconds, which is 0.75 of a clip of 2 seconds. Play holds results above 1 at the end.
  animator->Play(clipName, static_cast<float>(currentFrame) / frameRate / clipLength);
}

void LoadingPage::SaveDownloadTextFolderName(int level) {
  // The newest folder is taken for the level's, so this has to run before another download adds
  // one.
  const std::string folder = RecentAddedFiles(Catalogue::cacheFolder);
  QM_Common::BaseQMCommonClass::ShowDebugText("NEW TEXT FOLDER ADDED " + ToText(level) + " " + folder, "#FF0000", 0);
  DataManager::Instance->AddTextFolderName(level, folder);
}

}  // namespace ZARN_QOX
