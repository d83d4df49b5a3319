/*
 * Fetches level bundles and the one they share through a content catalogue, records what has come
 * in the player's GameData and tells listeners by events. A chapter request starts a routine that
 * gets the common file and then takes the levels one by one; a level request does the same for a
 * single level. Both kinds keep a level's routine in QMDownloadLevelHandles, so a level has one at
 * a time, and the loss of its entry tells a waiting chapter that it has ended. A failed fetch is
 * tried once more with the alternative link before it counts as failed.
 */
#include "content/AddressableDownloadManager.h"

#include <utility>

#include "content/AddressableBundleName.h"
#include "engine/Class.h"
#include "engine/Files.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/ContentCatalogue.h"
#include "platform/FetchFile.h"
#include "state/DataManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AddressableDownloadManager)

namespace ZARN_QOX {

using AddressableBundleName::commonKey;
using engine::ToText;
using platform::ContentDownload;
using platform::ContentCatalogue::Handle;
namespace Catalogue = platform::ContentCatalogue;
namespace UtilityClass = UTF::UtilityClass;
namespace UtilityData = UTF::UtilityData;

namespace {

using Type = AddressableDownloadManager::CurrentDownloadType;

constexpr int chapters = 51;
constexpr const char* commonFailed = "QM Common File Download Failed";
constexpr const char* levelFailed = "QM Level Download Failed";

void Say(const std::string& text) { engine::Log::Info("TQ : " + text); }
// "903 LevelOnly", "903 Again LevelOnly"
std::string NameOf(Type type, bool isAgain) {
  return std::string(isAgain ? " Again " : " ") + (type == Type::FullChapter ? "FullChapter" : "LevelOnly");
}
std::string NameOf(const AddressableDownloadManager::LevelDownload& level) {
  return ToText(level.levelIndex) + NameOf(level.currentDownloadType, level.useAltLinkLevel);
}

// Whether a level's files are there.
bool IsKept(int level) {
  return engine::Files::Exists(Catalogue::cacheFolder + ("/" + AddressableBundleName::BundleName(level)));
}

// The entry leaves the map before the routine is stopped, so whoever looks the number up from then
// on finds nothing running. A number without an entry is passed over.
void Stop(std::map<int, engine::RoutineHandle>& routines, int number) {
  if (auto routine = routines.extract(number)) routine.mapped().Stop();
}

}  // namespace

void AddressableDownloadManager::OnFirstFrame() {
  // GetQMPaths reads DataManager, and the chapters that go on below are looked up in QMKeyPaths,
  // so these steps must keep their order.
  DataManager = ZARN_QOX::DataManager::Instance;
  for (int chapter = 1; chapter <= chapters; ++chapter) QMKeyPaths[chapter] = GetQMPaths(chapter);
  GameData& player = DataManager->gameData;
  // Single levels are not taken up again after a restart. A mark left over from the last run would
  // make DeleteQMLevel refuse a level as still downloading.
  player.DownloadingQMLevels.Clear();
  // The game may have ended between the end of a level's files and that of their mark.
  for (const int level : List<int>(player.DownloadedQMLevels))
    if (!IsKept(level)) player.DownloadedQMLevels.Remove(level);
  // A chapter whose fetch was cut off by the end of the program goes on; it comes by its levels again. Without a
  // network it waits for a start that has one.
  if (UtilityClass::IsConnectedToInternet())
    for (int chapter : player.DownloadingQMChapters)
      if (!QMChapterLevelCount.contains(chapter)) OnStartDownloadQMChapter(chapter);
  OnQMChapterDownloadCompleted.Add(this, &AddressableDownloadManager::OnDownloadCompletedNotification);
  OnQMChapterDownloadFailed.Add(this, &AddressableDownloadManager::OnDownloadFailedNotification);
}

void AddressableDownloadManager::OnDestroyed() {
  OnQMChapterDownloadCompleted.Remove(this, &AddressableDownloadManager::OnDownloadCompletedNotification);
  OnQMChapterDownloadFailed.Remove(this, &AddressableDownloadManager::OnDownloadFailedNotification);
}

std::map<int, std::string> AddressableDownloadManager::GetQMPaths(int chapter) {
  std::map<int, std::string> paths;
  const auto [first, last] = UtilityClass::GetChapterStartEndIndex(chapter);
  for (int level = first; level <= last; ++level)
    if (!DataManager->CheckIsLevelAddedChallenge(level))
      paths[level] = UtilityClass::GetQMAddressableKeyForLevel(level);
  return paths;
}

// Requests

void AddressableDownloadManager::OnStartDownloadQMChapter(int chapterIndex) {
  if (QMChapterLevelCount.contains(chapterIndex)) return Say("Chapter Already Downloading: " + ToText(chapterIndex));
  if (!QMKeyPaths.contains(chapterIndex)) return Say("Chapter Index Not Found In QMKeyPaths: " + ToText(chapterIndex));
  Say("Downloading QM Chapter: " + ToText(chapterIndex));
  // An entry here, even with a count of 0, is the sign that the chapter is being fetched. It turns
  // away a second request and any deletion until the chapter completes, fails or is cancelled.
  QMChapterLevelCount[chapterIndex] = 0;
  DataManager->gameData.DownloadingQMChapters.AddOnce(chapterIndex);
  QMDownloadChapterHandles[chapterIndex] = Start(OnDownloadFullChapter(chapterIndex, false, false));
  DataManager->SaveGameData();
  OnQMChapterDownloadStarted.Raise(chapterIndex);
}

void AddressableDownloadManager::OnStartDownloadQMLevel(int chapterIndex, int levelIndex, bool bLog) {
  const auto chapter = QMKeyPaths.find(chapterIndex);
  if (chapter == QMKeyPaths.end() || !chapter->second.contains(levelIndex)) return;
  Say("Downloading QM Level: " + ToText(levelIndex) + " " + ToText(chapterIndex));
  DataManager->gameData.DownloadingQMLevels.AddOnce(levelIndex);
  DataManager->SaveGameData();
  // When the level has a routine already, for instance one that a chapter started, that one is
  // left to finish and bLog has no effect. The started event goes out all the same.
  if (!QMDownloadLevelHandles.contains(levelIndex))
    QMDownloadLevelHandles[levelIndex] = Start(OnDownloadOnlyLevel(chapterIndex, levelIndex, false, false, bLog));
  OnQMLevelDownloadStarted.Raise(levelIndex);
}

// The level that is on its way still comes.
void AddressableDownloadManager::CancelQMChapter(int chapterIndex) {
  FailChapter(chapterIndex, commonFailed);
  DataManager->SaveGameData();  // or it would begin again with the next start
}

void AddressableDownloadManager::DeleteQMChapter(int chapterIndex) {
  const std::string chapter = ToText(chapterIndex);
  if (QMChapterLevelCount.contains(chapterIndex)) return Say("Chapter is still downloading: " + chapter);
  if (!QMKeyPaths.contains(chapterIndex))
    return engine::Log::Error("TQ : Chapter index not found in QMKeyPaths: " + chapter);
  GameData& player = DataManager->gameData;
  if (!player.DownloadedQMChapters.Remove(chapterIndex)) return Say("Chapter not downloaded: " + chapter);
  Say("Deleting QM Chapter " + chapter);
  for (const auto& [level, key] : QMKeyPaths[chapterIndex]) {
    DataManager->DeleteFiles(level);
    if (player.DownloadedQMLevels.Remove(level)) DataManager->SaveGameData();
    // This event goes out for removals as well, and here even for levels of the chapter that were
    // not downloaded. To listeners it means that the level's state may have changed, not that its
    // files have come.
    OnQMLevelDownloadCompleted.Raise(level);
  }
  DataManager->SaveGameData();
  OnQMChapterDownloadCompleted.Raise(chapterIndex);
  Say("Deleted QM Chapter " + chapter);
  UtilityClass::AnalyticsChapterBundleDelete(chapterIndex);
}

void AddressableDownloadManager::DeleteQMLevel(int chapterIndex, int level) {
  const std::string chapter = ToText(chapterIndex), number = ToText(level);
  GameData& player = DataManager->gameData;
  if (QMChapterLevelCount.contains(chapterIndex)) {
    // One that was finished meanwhile has lost its files already.
    if (!IsKept(level) && player.DownloadedQMLevels.Remove(level)) {
      OnQMLevelDownloadCompleted.Raise(level);
      DataManager->SaveGameData();
    }
    return Say("Chapter is still downloading: " + chapter);
  }
  if (!QMKeyPaths.contains(chapterIndex))
    return engine::Log::Error("TQ : Chapter index not found in QMKeyPaths: " + chapter);
  if (!player.DownloadedQMLevels.Has(level)) return Say("Level not downloaded: " + number);
  // A level can be in both lists: when it is asked for again, it stays marked as downloaded until
  // OnDownloadQMLevel learns that there are bytes to fetch. This second test keeps its files from
  // being deleted in that time.
  if (player.DownloadingQMLevels.Has(level)) return Say("Level is still downloading: " + number);
  Say("Deleting QM Level " + number);
  DataManager->DeleteFiles(level);
  player.DownloadedQMLevels.Remove(level);
  OnQMLevelDownloadCompleted.Raise(level);
  DataManager->SaveGameData();
  Say("Deleted QM Level " + number);
  UtilityClass::AnalyticsLevelBundleDelete(level);
}

// How they are carried out

// One level after another. A level that is already being fetched is waited for, and counts whoever fetched it.
engine::Routine AddressableDownloadManager::OnDownloadFullChapter(int chapterIndex, bool useAltLinkCommon,
                                                                  bool useAltLinkLevel) {
  // If this fetch fails, OnQMCommonFileDownloadComplete stops the present routine and either
  // starts a new one with the alternative link or fails the chapter, so the lines below are not
  // reached with a failed common file.
  co_await Start(OnDownloadQMCommonFile(chapterIndex, -1, useAltLinkCommon, Type::FullChapter));
  std::map<int, std::string> paths = QMKeyPaths[chapterIndex];
  std::erase_if(paths, [](const auto& path) { return UtilityClass::IsLevelStillToCome(path.first); });
  if (paths.empty()) {
    FailChapter(chapterIndex, levelFailed);
    co_return;
  }
  List<std::string> keys;
  for (const auto& [level, key] : paths) keys.Add(key);
  DataManager->ChangeAddressableLoadMethod(useAltLinkLevel);
  const Handle size = Catalogue::Size(keys);
  co_await platform::EndOf(size);
  // Settled before the first level is fetched, as afterwards the answer would be lost. A chapter
  // that was here in full still completes, but is not reported as a download.
  const bool wasHere = size->HasSucceeded() && size->bytes == 0;

  // Whole percents, rounded down: 20 levels get 5 each and reach 100, while 30 levels get 3 each
  // and end at 90. The end of the chapter is told by its own event, not by the percentage.
  const int eachLevelPercent = 100 / keys.Count();
  int count = 0;
  for (const auto& [level, key] : paths) {
    ++count;
    if (!QMDownloadLevelHandles.contains(level))
      QMDownloadLevelHandles[level] =
          Start(OnDownloadQMLevel({chapterIndex, level, key, false, Type::FullChapter, count, eachLevelPercent, true}));
    while (QMDownloadLevelHandles.contains(level)) co_await engine::RealSeconds(0.1f);  // also while the game pauses
    // The level's handle goes away after success and after failure alike, so only the list of
    // downloaded levels tells which it was. One failed level ends the chapter; those that came
    // before it keep their marks.
    if (!DataManager->gameData.DownloadedQMLevels.Has(level)) {
      FailChapter(chapterIndex, levelFailed);
      co_return;
    }
    QMChapterLevelCount[chapterIndex] = count;
  }
  CompleteChapter(chapterIndex, !wasHere);
}

engine::Routine AddressableDownloadManager::OnDownloadOnlyLevel(int chapterIndex, int levelIndex, bool useAltLinkCommon,
                                                                bool useAltLinkLevel, bool bLog) {
  co_await Start(OnDownloadQMCommonFile(chapterIndex, levelIndex, useAltLinkCommon, Type::LevelOnly));
  co_await OnDownloadQMLevel(
      {chapterIndex, levelIndex, QMKeyPaths[chapterIndex][levelIndex], useAltLinkLevel, Type::LevelOnly, 0, 0, bLog});
}

engine::Routine AddressableDownloadManager::OnDownloadQMCommonFile(int chapterIndex, int levelIndex, bool useAltLink,
                                                                   CurrentDownloadType currentDownloadType) {
  Say("Started Downloading QM Common File" + NameOf(currentDownloadType, useAltLink));
  const Handle size = Catalogue::Size({commonKey});
  co_await platform::EndOf(size);
  if (size->HasSucceeded() && size->bytes == 0) Say("QM Common File Already Downloaded");
  // No bytes to fetch ends this step both when the file is here and when the query failed with 0.
  // The second case is not treated as a failure: the caller goes on, and the level's own query
  // decides.
  if (size->bytes == 0) co_return;
  DataManager->ChangeAddressableCommonLoadMethod(useAltLink);
  const bool isChapter = currentDownloadType == Type::FullChapter;
  co_await Fetch(
      commonKey,
      [=, self = Ref(this)](const ContentDownload& handle) {
        if (self)
          self->OnQMCommonFileDownloadComplete(handle, chapterIndex, levelIndex, useAltLink, currentDownloadType);
      },
      [=, this](int percent) {
        // The common file fills 0 to 5 percent of a chapter's progress, or 0 to 15 of a level's.
        // Half of it gives 2.5, rounded to 2, for a chapter and 7.5, rounded to 8, for a level.
        if (isChapter)
          OnQMChapterDownloadProgress.Raise(chapterIndex, RemapToInteger(percent, 0, 100, 0, 5));
        else
          OnQMLevelDownloadProgress.Raise(levelIndex, RemapToInteger(percent, 0, 100, 0, 15));
      });
}

void AddressableDownloadManager::OnQMCommonFileDownloadComplete(const ContentDownload& handle, int chapterIndex,
                                                                int levelIndex, bool useAltLink,
                                                                CurrentDownloadType currentDownloadType) {
  const std::string which = "QM Common File" + NameOf(currentDownloadType, useAltLink);
  if (handle.HasSucceeded()) return Say("Successfully Downloaded " + which);
  Say("Failed To Download " + which);
  const bool isChapter = currentDownloadType == Type::FullChapter;
  auto& routines = isChapter ? QMDownloadChapterHandles : QMDownloadLevelHandles;
  const int number = isChapter ? chapterIndex : levelIndex;
  if (!routines.contains(number)) return;  // cancelled meanwhile
  if (useAltLink) return isChapter ? FailChapter(number, commonFailed) : FailLevel(number, commonFailed);
  // Stopped before its entry is overwritten; otherwise the old routine could go on to the levels
  // beside the new one.
  routines[number].Stop();
  routines[number] = Start(isChapter ? OnDownloadFullChapter(chapterIndex, true, false)
                                     : OnDownloadOnlyLevel(chapterIndex, levelIndex, true, false, false));
}

engine::Routine AddressableDownloadManager::OnDownloadQMLevel(LevelDownload download) {
  const int level = download.levelIndex;
  // On its second try, they have just come.
  if (!download.useAltLinkLevel || !engine::Files::Exists(UtilityClass::LocalizationFile(level)))
    co_await Start(DownloadQMLocalizationFile(level));
  Say("Start Downloading Level " + NameOf(download));
  DataManager->gameData.DownloadingQMLevels.AddOnce(level);
  OnQMLevelDownloadStarted.Raise(level);
  const Handle size = Catalogue::Size({download.qmPath});
  co_await platform::EndOf(size);
  if (size->bytes == 0) {  // all is here, or nobody knows
    if (size->HasSucceeded()) {
      Say("Level " + ToText(level) + NameOf(download.currentDownloadType, false) + " Already Downloaded");
      download.bLog = false;
    }
    // The size query stands in for a fetch here. Its success counts as the level having come, and
    // its failure leads to a second try just as a failed fetch does.
    OnQMLevelDownloadComplete(*size, download);
    co_return;
  }
  DataManager->gameData.DownloadedQMLevels.Remove(level);  // what lies there is out of date
  // The server is chosen through DataManager and not passed with the request. Other routines may
  // have chosen differently while this one waited, so the choice is made again right before the
  // fetch.
  DataManager->ChangeAddressableLoadMethod(download.useAltLinkLevel);
  co_await Fetch(
      download.qmPath,
      [=, self = Ref(this)](const ContentDownload& handle) {
        if (self) self->OnQMLevelDownloadComplete(handle, download);
      },
      [=, this](int percent) {
        // The second level of a chapter with 5 percent for each fills 5 to 10: when half of it has
        // come, the chapter stands at 7.5, rounded to 8.
        const int part = download.eachLevelPercent, end = download.count * part;
        if (download.currentDownloadType == Type::FullChapter)
          OnQMChapterDownloadProgress.Raise(download.chapterIndex, RemapToInteger(percent, 0, 100, end - part, end));
        OnQMLevelDownloadProgress.Raise(level, percent);
      });
}

void AddressableDownloadManager::OnQMLevelDownloadComplete(const ContentDownload& handle, LevelDownload download) {
  const int level = download.levelIndex;
  if (handle.HasSucceeded()) {
    Say("Successfully Downloaded QM Level " + NameOf(download));
    // The mark must be set by the time the handle is erased below, because a waiting chapter then
    // takes a missing mark for a failure.
    DataManager->gameData.DownloadedQMLevels.AddOnce(level);
    DataManager->gameData.DownloadingQMLevels.Remove(level);
    DataManager->AddLevelFolderName(level, AddressableBundleName::BundleName(level));
    QMDownloadLevelHandles.erase(level);
    OnQMLevelDownloadCompleted.Raise(level);
    if (download.currentDownloadType == Type::LevelOnly && download.bLog)
      UtilityClass::AnalyticsLevelBundleDownload(level);
    return;
  }
  Say("Failed To Download Level " + NameOf(download));
  // The exchange gives back the old flag and sets it in one step: the first failure finds false
  // and goes on to the alternative link, the second finds true and ends in FailLevel.
  if (std::exchange(download.useAltLinkLevel, true)) return FailLevel(level, levelFailed);
  const auto routine = QMDownloadLevelHandles.find(level);
  if (routine == QMDownloadLevelHandles.end()) return;
  routine->second.Stop();
  // Only the level is tried again, not the common file. The new routine takes over the same entry,
  // so a chapter that waits for the level goes on waiting.
  routine->second = Start(OnDownloadQMLevel(download));
}

// From the server that was chosen right before.
engine::Routine AddressableDownloadManager::Fetch(std::string key, std::function<void(const ContentDownload&)> ended,
                                                  std::function<void(int percent)> tell) {
  const Handle download = Catalogue::Fetch(key);
  download->Then(ended);
  while (!download->IsDone()) {
    // Only the stretch from 0.9 to 0.99 of the fraction counts as progress: up to 0.9 it tells 0
    // percent, at 0.945 about 50, and from 0.99 on 100.
    tell(RemapToInteger(download->Fraction(), 0.9f, 0.99f, 0, 100));
    co_await engine::NextFrame();
  }
  download->Release();
}

// A level that has to be fetched may say what an earlier one didn't.
bool AddressableDownloadManager::HasTexts(int level) {
  // Without a network, a file that is there will do, since no other could be fetched. With one, it
  // counts only if the level itself has no bytes left to fetch.
  return engine::Files::Exists(UtilityClass::LocalizationFile(level)) &&
         (!engine::Web::IsReachable() ||
          Catalogue::Size({UtilityClass::GetQMAddressableKeyForLevel(level)})->bytes == 0);
}

engine::Routine AddressableDownloadManager::DownloadQMLocalizationFile(int levelNumber) {
  const std::string file = UtilityClass::LocalizationFile(levelNumber), number = ToText(levelNumber);
  const std::string path = engine::Files::Folder() + "/" + file;
  Say("Local File Localization Path : " + path);
  if (HasTexts(levelNumber)) {
    Say("Localization AssetBundle already exists locally.");
    co_return;
  }
  // When neither address gives a good file, only the texts are missing: OnDownloadQMLevel is not
  // told and fetches the level all the same.
  const bool hasCome = co_await platform::FetchFile(
      {.addresses = {UtilityData::LocalizationLevelFilePathPrimary + number,
                     UtilityData::LocalizationLevelFilePathAlternative + number},
       .path = file,
       .isGood = platform::IsBundle,
       .failed =
           [](int address, const std::string& error) {
             const char* const where = address == 0 ? "primary URL: " : "fallback URL as well: ";
             engine::Log::Error(std::string("TQ : Failed to download Localization AssetBundle from ") + where + error);
           },
       .progress = {},
       .most = platform::WantedFile::ofText});
  if (hasCome)
    Say("Localization AssetBundle saved successfully to: " + path);
  else
    engine::Files::Delete(file);  // an earlier level's: this one would speak in keys
}

// How they end

void AddressableDownloadManager::CompleteChapter(int chapter, bool bLog) {
  Say("Successfully Downloaded All QM Levels in " + ToText(chapter) + " FullChapter");
  QMDownloadChapterHandles.erase(chapter);
  DataManager->gameData.DownloadedQMChapters.AddOnce(chapter);
  DataManager->gameData.DownloadingQMChapters.Remove(chapter);
  DataManager->SaveGameData();
  // Erased before the event, so that a listener who asks at once to delete the chapter is not told
  // that it is still downloading.
  QMChapterLevelCount.erase(chapter);
  OnQMChapterDownloadCompleted.Raise(chapter);
  if (bLog) UtilityClass::AnalyticsChapterBundleDownload(chapter);
}

void AddressableDownloadManager::FailChapter(int chapter, const std::string& reason) {
  // The levels' own routines are left alone, and the changed record is not saved here;
  // CancelQMChapter does that itself.
  DataManager->gameData.DownloadingQMChapters.Remove(chapter);
  Stop(QMDownloadChapterHandles, chapter);
  QMChapterLevelCount.erase(chapter);
  OnQMChapterDownloadFailed.Raise(chapter, reason);
}

void AddressableDownloadManager::FailLevel(int level, const std::string& reason) {
  // Taking the entry away also ends the wait of a chapter for this level. The chapter finds no
  // mark of a finished download and fails in turn.
  Stop(QMDownloadLevelHandles, level);
  DataManager->gameData.DownloadingQMLevels.Remove(level);
  OnQMLevelDownloadFailed.Raise(level, reason);
}

int AddressableDownloadManager::RemapToInteger(float value, float fromMin, float fromMax, int toMin, int toMax) {
  // Values outside the range are held at its ends, and an empty range gives toMin instead of a
  // division by zero. For example, 25 between 0 and 100 lies at 0.25, which between 0 and 20 is 5.
  const float part = fromMin == fromMax ? 0 : engine::Clamp01((value - fromMin) / (fromMax - fromMin));
  return engine::RoundToInt(static_cast<float>(toMin) + static_cast<float>(toMax - toMin) * part);
}

// Fetches and removals in this class report to UtilityClass directly and do not pass through these
// four handlers, so a change here leaves those reports as they are.
void AddressableDownloadManager::OnAnalyticsDownloadChapter(int chapter) {
  UtilityClass::AnalyticsChapterBundleDownload(chapter);
}
void AddressableDownloadManager::OnAnalyticsDownloadLevel(int level) {
  UtilityClass::AnalyticsLevelBundleDownload(level);
}
void AddressableDownloadManager::OnAnalyticsDeleteChapter(int chapter) {
  UtilityClass::AnalyticsChapterBundleDelete(chapter);
}
void AddressableDownloadManager::OnAnalyticsDeleteLevel(int level) { UtilityClass::AnalyticsLevelBundleDelete(level); }

}  // namespace ZARN_QOX
