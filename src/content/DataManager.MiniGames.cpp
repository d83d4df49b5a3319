/*
 * Fetches mini-games in two ways: as files in the CustomGames folder, through FetchGame, and as
 * catalogue content by key, through DownloadSingleMiniGameWithRetry. Both report progress and
 * results through the same events, so listeners need not know which way was taken. The set
 * downloadingBundles and the map activeDownloads hold what is under way. Small switches for screen
 * orientation and the loading display stand at the end.
 */
#include "state/DataManager.h"

#include <stdexcept>

#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "platform/ContentCatalogue.h"
#include "platform/Device.h"
#include "platform/FetchFile.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

namespace ZARN_QOX {

namespace Files = engine::Files;
namespace UtilityData = UTF::UtilityData;
using engine::Log::Error;
using engine::Log::Info;

namespace {

constexpr const char* customGames = "CustomGames";

// The file of a mini-game, from the first address that has a good one. Its progress goes to all who show it.
engine::Task<bool> FetchGame(std::vector<std::string> addresses, std::string path, int gameIndex) {
  const bool hasCome = co_await platform::FetchFile(
      {.addresses = std::move(addresses),
       .path = path,
       .isGood = platform::IsBundle,
       .failed = [path](int, const std::string& error) { Error("Download failed: " + path + ": " + error); },
       .progress =
           [gameIndex](float share) {
             // The instance is looked up at each report and not captured, since a download may
             // outlast it.
             if (DataManager::Instance) DataManager::Instance->MiniGamesProgressUpdater.Raise(gameIndex, share);
           }});
  if (hasCome) Info("AssetBundle downloaded successfully!");
  co_return hasCome;
}

}  // namespace

void DataManager::DeleteCustomGamesFolder() {
  const std::string folder = Files::Folder() + "/" + customGames;
  // A missing folder is no failure: the method returns normally, and CheckVersionUpdate can mark
  // the step as done. A failed deletion throws, which keeps that mark from being set.
  if (!Files::Exists(customGames)) return engine::Log::Warning("Folder does not exist: " + folder);
  if (!Files::Delete(customGames)) throw std::runtime_error("old mini-games stay until the next start");
  Info("Deleted folder: " + folder);
}

void DataManager::DownloadCustomGamesAssetBundle(std::string bundleName, int gameIndex) {
  // The name becomes part of the save path and of both addresses, so one that is not plain is
  // turned away before anything is recorded.
  if (!Files::IsPlainName(bundleName)) return Error("'" + bundleName + "' is no name for a mini-game");
  // The insertion both tests and records: it reports false if the name is already there, and the
  // second request ends here.
  if (!downloadingBundles.insert(bundleName).second) return Info("Download already in progress for " + bundleName);
  Info("Download " + engine::ToText(gameIndex));
  // The alternate address is tried first, the ZARN address is the backup.
  Start(DownloadAssetBundle(UtilityData::customLoadMiniGameAlternative + bundleName,
                            UtilityData::customLoadMiniGameZARN + bundleName, gameIndex,
                            customGames + ("/" + bundleName), [this, bundleName](bool hasCome) {
                              // The name is erased after a failure too, or this mini-game could
                              // not be requested again.
                              downloadingBundles.erase(bundleName);
                              if (!hasCome) Error("Failed to download AssetBundle: " + bundleName);
                            }));
}

// The texts are taken by value, because the coroutine still needs them after the caller has
// returned.
engine::Routine DataManager::DownloadAssetBundle(std::string primaryUrl, std::string backupUrl, int gameIndex,
                                                 std::string savePath, std::function<void(bool)> callback) {
  const bool hasCome = co_await FetchGame({primaryUrl, backupUrl}, savePath, gameIndex);
  // The callback comes before the events, so listeners already find the name erased and may ask
  // for the same bundle again.
  callback(hasCome);
  MiniGamesDownloadStatusChecker.Raise();
  DownloadCompleted.Raise(gameIndex, hasCome);
}

engine::Routine DataManager::TryDownloadAssetBundle(std::string url, std::string tempPath, int gameIndex,
                                                    std::function<void(bool)> callback) {
  // One address without a backup. The result goes only to the callback, though FetchGame still
  // reports progress.
  callback(co_await FetchGame({url}, tempPath, gameIndex));
}

void DataManager::DownloadSpecificLevel(int level) {
  if (!IsDownloading(level)) Start(DownloadSingleMiniGameWithRetry(level));
}

// Once from each server.
engine::Routine DataManager::DownloadSingleMiniGameWithRetry(int level) {
  const std::string key = UTF::UtilityClass::GetTheAddressableKeyForMiniGame(level);
  for (const bool useOtherServer : {false, true}) {
    // The rule has to be set before Fetch, as it applies to downloads that begin after it. False
    // stands for the alternate server, true for the ZARN server.
    ChangeAddressableEarndedCoinsLoadMethod(useOtherServer);
    const auto download = activeDownloads[level] = platform::ContentCatalogue::Fetch(key);
    while (!download->IsDone()) {
      MiniGamesProgressUpdater.Raise(level, download->Share());
      co_await engine::NextFrame();
    }
    // Raised after each try: if the first server fails and the second succeeds, listeners get
    // false and then true for the same level.
    DownloadCompleted.Raise(level, download->HasSucceeded());
    if (download->HasSucceeded()) break;
  }
  MiniGamesDownloadStatusChecker.Raise();
  // Taking the entry out of the map and releasing it go together, so nothing is released here if
  // the entry has already gone.
  if (const auto download = activeDownloads.extract(level)) download.mapped()->Release();
}

void DataManager::SetPortrait() { platform::Device::SetLandscape(false); }
void DataManager::SetLandscape() { platform::Device::SetLandscape(true); }
void DataManager::EnableMiniGameLoading() {
  if (MiniGameLoading) MiniGameLoading->Activate(true);
}
void DataManager::DisbleMiniGameLoading() {
  if (MiniGameLoading) MiniGameLoading->Activate(false);
}

}  // namespace ZARN_QOX
