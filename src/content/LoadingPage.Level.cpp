/*
 * Opens a level in a fixed order: its texts, its content, its scene, and then the next level is
 * fetched ahead. CheckCatalogs runs the first steps and hands over to Fetch, which ends in
 * OpenLevel. If the first server fails, DownloadAgain repeats the fetch with the second, and only
 * when that fails too is the player asked to retry. The saved lists of levels being fetched and
 * already fetched are kept in step by the download handlers, which work without a page too.
 */
#include "content/LoadingPage.h"
#include "content/AddressableBundleName.h"
#include "content/AddressableDownloadManager.h"
#include "content/TextBundle.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/ContentCatalogue.h"
#include "platform/FetchFile.h"
#include "state/BaseQMCommonClass.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

using engine::ToText;
using engine::Log::Error;
using engine::Log::Info;
using platform::ContentDownload;
namespace Catalogue = platform::ContentCatalogue;
namespace Files = engine::Files;
namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

namespace {

void ShowDebugText(const std::string& text) { QM_Common::BaseQMCommonClass::ShowDebugText(text, "#FF0000", 0); }

GameData& Record() { return DataManager::Instance->gameData; }

// Adds the level's texts to the dictionaries without emptying them, so the common texts stay
// available beside them.
bool TakeTexts(const std::string& file, const std::string& sheet, const std::string& languageCode) {
  const std::optional<LocalizationScriptableObject> sheets = ReadTextBundle(file, sheet);
  if (!sheets) return false;
  const std::optional<TextMap> texts = sheets->GetLanguageData(languageCode);
  if (!texts) {
    Error("No data found for language code: " + languageCode);
    Files::Delete(file);  // a later one may have it
    return false;
  }
  LocalizationManager::MergeDictionaries(*texts);
  Info("Localization data loaded. Dictionary count: " + ToText(texts->Count()));
  return true;
}

// Moves the level from the list of running downloads to that of finished ones and stores its
// folder, so that later code can find the level's files.
void NoteFetched(int level) {
  const std::string folder = Catalogue::FolderOf(UtilityClass::GetQMAddressableKeyForLevel(level));
  Info("FOLDER NAME : " + folder);
  ShowDebugText("NEW LEVEL FOLDER ADDED " + ToText(level) + " " + folder);
  Record().DownloadingQMLevels.Remove(level);
  Record().DownloadedQMLevels.AddOnce(level);
  DataManager::Instance->AddLevelFolderName(level, folder);
}

}  // namespace

// One that is still being fetched ahead stays in the list.
void LoadingPage::LeaveFetchingList(int level) {
  // Without a manager nothing is being fetched ahead, so the level is taken off the list.
  const AddressableDownloadManager* ahead = AddressableDownloadManager::Instance.Get();
  if (!ahead || !ahead->QMDownloadLevelHandles.contains(level)) Record().DownloadingQMLevels.Remove(level);
}

void LoadingPage::LoadAddressableScene() {
  LoadingPageCoroutine.Stop();
  ShowProgress(0);
  // The key is worked out only when the catalogue is ready, from the LevelNumber of that moment,
  // and a page that has gone meanwhile starts nothing.
  Catalogue::Initialise()->Then([page = Ref(this)](const ContentDownload&) {
    if (page) page->GoOnWith(page->CheckCatalogs(UtilityClass::GetQMAddressableKeyForLevel(page->LevelNumber)));
  });
}

engine::Routine LoadingPage::CheckCatalogs(std::string LevelName) {
  // Kept by value for the download's handler, because CurrentLevel may have moved on by the time
  // it runs.
  const int level = Record().CurrentLevel;
  // Being offline is no obstacle if the texts are already stored; the level may then open from
  // what is on the device.
  if (!Files::Exists(UtilityClass::LocalizationFile(level)) && !engine::Web::IsReachable())
    co_return StayWithoutNetwork();
  Info(Files::Folder() + "/" + Catalogue::cacheFolder + "load");
  bool hasTexts = false;
  // The callback writes to a local variable by reference. That holds because this routine waits
  // until the load has ended, and the load calls back before it does.
  co_await DownloadAndLoadAssetBundle(UtilityData::LocalizationLevelFilePathPrimary + ToText(level),
                                      UtilityData::LocalizationLevelFilePathAlternative + ToText(level),
                                      UtilityData::LOCALIZATION_FILE_NAME + ToText(level),
                                      ToText(Record().currentLanguage), [&hasTexts](bool have) { hasTexts = have; });
  // A level isn't opened without its texts, so the content isn't even asked for.
  if (!hasTexts) {
    Error("Failed to load AssetBundle.");
    co_return StayWithoutNetwork();
  }
  Info("AssetBundle loaded successfully, proceeding...");
  // The false selects the first server, and the download fills the bar from 0 to 80; ShowOpening
  // adds the rest.
  co_await Fetch({DataManager::ChangeAddressableLoadMethod, false, LevelName, 0, 80,
                  [level, page = Ref(this)](const ContentDownload& end) { SaveDownloadFolderName(end, level, page); },
                  &LoadingPage::OpenLevel});
}

engine::Routine LoadingPage::DownloadAndLoadAssetBundle(std::string primaryBundleURL, std::string fallbackBundleURL,
                                                        std::string fileName, std::string languageCode,
                                                        std::function<void(bool)> callback) {
  // The shorter path is relative to the game's folder and is used for the file itself; the full
  // one is only for the log.
  const std::string file = UtilityData::LOCALIZATION_FOLDER + ("/" + fileName), path = Files::Folder() + "/" + file;
  Info("TQ : Local File Localization Path : " + path);
  // Looks at the current level rather than at fileName, so the two must mean the same level, as
  // they do in CheckCatalogs.
  if (AddressableDownloadManager::HasTexts(Record().CurrentLevel)) {
    Info("AssetBundle already exists locally. Loading from local file...");
  } else {
    const bool hasCome = co_await platform::FetchFile(
        {.addresses = {primaryBundleURL, fallbackBundleURL},
         .path = file,
         .isGood = platform::IsBundle,
         .failed =
             [](int address, const std::string& error) {
               // Addresses count from 0, so only a failure of address 0 is followed by another
               // attempt.
               const bool isFirst = address == 0;
               Error((isFirst ? "Failed to download AssetBundle from primary URL: "
                              : "Failed to download AssetBundle from fallback URL as well: ") +
                     error);
               if (isFirst) Info("Attempting to download from fallback URL...");
             },
         .progress = {},
         .most = platform::WantedFile::ofText});
    // The callback is called once on every way out: here with false, below with the result of
    // reading the file.
    if (!hasCome) co_return callback(false);
    Info("AssetBundle saved successfully to: " + path);
  }
  // A stored file and a fresh one are both read here, so even a file that was already there can
  // end in false.
  callback(TakeTexts(file, "Localization_Level_" + ToText(Record().CurrentLevel), languageCode));
}

// Takes the page as a Ref instead of using members, so a finished download is recorded even when
// the page has been closed.
void LoadingPage::SaveDownloadFolderName(const ContentDownload& handle, int level, Ref<LoadingPage> page) {
  if (handle.HasSucceeded()) {
    NoteFetched(level);
    UtilityClass::AnalyticsLoadZARNServer();
    if (auto* const ahead = AddressableDownloadManager::Instance.Get()) ahead->OnQMLevelDownloadCompleted.Raise(level);
    return;
  }
  ShowDebugText("TQ : FILE NOT FOUND");
  // With a page the level stays in the list, since the second server is tried at once; without one
  // nobody goes on, and it is taken off.
  if (page)
    page->GoOnWith(page->DownloadAgain());
  else
    LeaveFetchingList(level);
}

engine::Routine LoadingPage::DownloadAgain() {
  // The true selects the second server. The bar goes on from 30 and again ends at 80.
  co_await Fetch({DataManager::ChangeAddressableLoadMethod, true,
                  UtilityClass::GetQMAddressableKeyForLevel(LevelNumber), 30, 80,
                  [page = Ref(this)](const ContentDownload& end) {
                    SaveAlternateDownloadFolderName(end, Record().CurrentLevel, page);
                  },
                  &LoadingPage::OpenLevel});
}

void LoadingPage::SaveAlternateDownloadFolderName(const ContentDownload& handle, int level, Ref<LoadingPage> page) {
  if (handle.HasSucceeded()) {
    NoteFetched(level);
    return UtilityClass::AnalyticsLoadCloudServer();
  }
  LeaveFetchingList(level);
  // Fetch would otherwise carry on to OpenLevel with content that never came.
  if (page) page->LoadingPageCoroutine.Stop();
  // The failed handle is passed on, so that logging, resetting the flags and showing the retry
  // button happen in one place.
  LevelLoadingPage_Completed(handle, page);
}

engine::Routine LoadingPage::OpenLevel(std::string key) {
  isLoadingAddressable = true;
  if (loadSceneHandleAddressable) loadSceneHandleAddressable->Release();
  // Goes back to the first server, as DownloadAgain may have switched to the second.
  DataManager::ChangeAddressableLoadMethod(false);  // a damaged one is fetched anew
  loadSceneHandleAddressable = Catalogue::LoadScene(key, false);
  // The scene takes the page's place, so the handler can't count on the page and holds a Ref.
  loadSceneHandleAddressable->Then(
      [page = Ref(this)](const ContentDownload& end) { LevelLoadingPage_Completed(end, page); });
  co_await ShowOpening(loadSceneHandleAddressable);
}

void LoadingPage::LevelLoadingPage_Completed(const ContentDownload& handle, Ref<LoadingPage> page) {
  if (handle.HasSucceeded()) {
    // Comes before the look at the page: the next level is fetched ahead whether or not the page
    // still exists.
    AsyncDownloadNextLevel();
    if (page) page->LoadingPageGameObject->Activate(false);
    return;
  }
  Info("Failed to load the addressable scene: " + handle.error);
  if (!page) return;
  // Both flags are cleared so that the page counts as idle and the retry can begin afresh.
  page->isLoadingAddressable = page->isProcessing = false;
  page->ShowRetry(true);
}

void LoadingPage::AsyncDownloadNextLevel() {
  // The category counts from 0 and chapters from 1.
  const int chapter = Record().CurrentLevelCategory + 1, next = Record().CurrentLevel + 1;
  const auto [first, last] = UtilityClass::GetChapterStartEndIndex(chapter);
  // Stays within the chapter. If it runs from 11 to 20, level 15 fetches 16, while level 20 would
  // need 21 and fetches nothing; a next level of 11 or less isn't in line with this chapter
  // either.
  if (next <= first || next > last || UtilityClass::IsLevelStillToCome(next)) return;
  if (auto* const ahead = AddressableDownloadManager::Instance.Get())
    ahead->OnStartDownloadQMLevel(chapter, next, false);
}

// What all levels share is no level.
std::string LoadingPage::RecentAddedFiles(std::string parentDirectory) {
  // The answer depends on the order in which FoldersIn lists the folders: the last one left is
  // taken, or an empty text if none is.
  std::vector<std::string> folders = Files::FoldersIn(parentDirectory);
  std::erase(folders, Catalogue::FolderOf(AddressableBundleName::commonKey));
  return folders.empty() ? "" : folders.back();
}

}  // namespace ZARN_QOX
