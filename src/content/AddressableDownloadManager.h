#pragma once
#include <functional>
#include <map>
#include <string>

#include "engine/Component.h"

namespace platform {
class ContentDownload;
}

namespace ZARN_QOX {

class DataManager;

// Fetches levels and whole chapters ahead of play, removes them again, and tells everybody how far it is. It goes on
// while scenes change, and with chapters also at the next start. Chapters count from 1, levels are global numbers.
class AddressableDownloadManager : public engine::Component {
 public:
  static inline Ref<AddressableDownloadManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;
  static constexpr int Order = -600;  // after the player's record, before who shows its state

  enum class CurrentDownloadType { FullChapter, LevelOnly };

  std::map<int, std::map<int, std::string>> QMKeyPaths;  // by chapter and level: the keys of released levels
  std::map<int, engine::RoutineHandle> QMDownloadChapterHandles, QMDownloadLevelHandles;
  std::map<int, int> QMChapterLevelCount;  // of chapters that are being fetched: how many levels have come
  Event<int> OnQMChapterDownloadStarted, OnQMChapterDownloadCompleted;
  Event<int, float> OnQMChapterDownloadProgress;  // whole percent
  Event<int, std::string> OnQMChapterDownloadFailed;
  Event<int> OnQMLevelDownloadStarted, OnQMLevelDownloadCompleted;
  Event<int, float> OnQMLevelDownloadProgress;
  Event<int, std::string> OnQMLevelDownloadFailed;
  // Questions that the download buttons want to have asked; the first carries a chapter, the last two also a level.
  Event<int> ShowDownloadChapterPopUp;
  Event<int, std::string> ShowDeleteChapterPopUp;  // and its size, "168 MB"
  Event<int, int> ShowDownloadLevelPopUp, ShowDeleteLevelPopUp;
  Ref<ZARN_QOX::DataManager> DataManager;

  void OnStartDownloadQMChapter(int chapterIndex);
  void OnStartDownloadQMLevel(int chapterIndex, int levelIndex, bool bLog);  // bLog: a success is reported
  void CancelQMChapter(int chapterIndex);
  void DeleteQMChapter(int chapterIndex);
  void DeleteQMLevel(int chapterIndex, int level);

  // How one level is fetched. In a chapter that is fetched whole it has a place, counted from 1, and so many of the
  // chapter's 100 percent.
  struct LevelDownload {
    int chapterIndex = 0, levelIndex = 0;
    std::string qmPath;  // the key of its scene
    bool useAltLinkLevel = false;
    CurrentDownloadType currentDownloadType = CurrentDownloadType::LevelOnly;
    int count = 0, eachLevelPercent = 0;
    bool bLog = false;
  };

  std::map<int, std::string> GetQMPaths(int chapter);
  engine::Routine OnDownloadFullChapter(int chapterIndex, bool useAltLinkCommon, bool useAltLinkLevel);
  engine::Routine OnDownloadOnlyLevel(int chapterIndex, int levelIndex, bool useAltLinkCommon, bool useAltLinkLevel,
                                      bool bLog);
  engine::Routine OnDownloadQMCommonFile(int chapterIndex, int levelIndex, bool useAltLink,
                                         CurrentDownloadType currentDownloadType);
  engine::Routine OnDownloadQMLevel(LevelDownload download);
  void OnQMCommonFileDownloadComplete(const platform::ContentDownload& handle, int chapterIndex, int levelIndex,
                                      bool useAltLink, CurrentDownloadType currentDownloadType);
  void OnQMLevelDownloadComplete(const platform::ContentDownload& handle, LevelDownload download);
  engine::Routine DownloadQMLocalizationFile(int levelNumber);
  static bool HasTexts(int level);  // that belong to the level as it is now
  // Where a value between two others lies between two whole numbers; halves go to the even one.
  static int RemapToInteger(float value, float fromMin, float fromMax, int toMin, int toMax);

  void OnAnalyticsDownloadChapter(int chapter);
  void OnAnalyticsDownloadLevel(int level);
  void OnAnalyticsDeleteChapter(int chapter);
  void OnAnalyticsDeleteLevel(int level);
  void OnDownloadCompletedNotification(int /*chapter*/) {}
  void OnDownloadFailedNotification(int /*chapter*/, std::string /*reason*/) {}

  void OnFirstFrame() override;
  void OnDestroyed() override;

 private:
  engine::Routine Fetch(std::string key, std::function<void(const platform::ContentDownload&)> ended,
                        std::function<void(int percent)> tell);
  void CompleteChapter(int chapter, bool bLog);
  void FailChapter(int chapter, const std::string& reason);
  void FailLevel(int level, const std::string& reason);
};

}  // namespace ZARN_QOX
