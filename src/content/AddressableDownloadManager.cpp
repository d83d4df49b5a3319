#include "content/AddressableDownloadManager.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "state/DataManager.h"

COMPONENT(ZARN_QOX::AddressableDownloadManager)

namespace ZARN_QOX {

void AddressableDownloadManager::OnFirstFrame() {}
void AddressableDownloadManager::OnDestroyed() {}

void AddressableDownloadManager::OnStartDownloadQMChapter(int /*chapterIndex*/) {}
void AddressableDownloadManager::OnStartDownloadQMLevel(int /*chapterIndex*/, int /*levelIndex*/, bool /*bLog*/) {}
void AddressableDownloadManager::CancelQMChapter(int /*chapterIndex*/) {}
void AddressableDownloadManager::DeleteQMChapter(int /*chapterIndex*/) {}
void AddressableDownloadManager::DeleteQMLevel(int /*chapterIndex*/, int /*level*/) {}

std::map<int, std::string> AddressableDownloadManager::GetQMPaths(int /*chapter*/) { return {}; }
engine::Routine AddressableDownloadManager::OnDownloadFullChapter(int /*chapterIndex*/, bool /*useAltLinkCommon*/,
                                                                  bool /*useAltLinkLevel*/) {
  co_return;
}
engine::Routine AddressableDownloadManager::OnDownloadOnlyLevel(int /*chapterIndex*/, int /*levelIndex*/,
                                                                bool /*useAltLinkCommon*/, bool /*useAltLinkLevel*/,
                                                                bool /*bLog*/) {
  co_return;
}
engine::Routine AddressableDownloadManager::OnDownloadQMCommonFile(int /*chapterIndex*/, int /*levelIndex*/,
                                                                   bool /*useAltLink*/,
                                                                   CurrentDownloadType /*currentDownloadType*/) {
  co_return;
}
engine::Routine AddressableDownloadManager::OnDownloadQMLevel(int /*chapterIndex*/, int /*levelIndex*/,
                                                              std::string /*qmPath*/, bool /*useAltLinkLevel*/,
                                                              CurrentDownloadType /*currentDownloadType*/,
                                                              int /*count*/, int /*eachLevelPercent*/,
                                                              int /*totalDownloadPercent*/, bool /*bLog*/) {
  co_return;
}
void AddressableDownloadManager::OnQMCommonFileDownloadComplete(const platform::ContentDownload& /*handle*/,
                                                                int /*chapterIndex*/, int /*levelIndex*/,
                                                                bool /*useAltLink*/,
                                                                CurrentDownloadType /*currentDownloadType*/) {}
void AddressableDownloadManager::OnQMLevelDownloadComplete(const platform::ContentDownload& /*handle*/,
                                                           int /*chapterIndex*/, int /*levelIndex*/,
                                                           const std::string& /*qmPath*/, bool /*useAltLinkLevel*/,
                                                           CurrentDownloadType /*currentDownloadType*/, int /*count*/,
                                                           int /*eachLevelPercent*/, int /*totalDownloadPercent*/,
                                                           bool /*bLog*/) {}
engine::Routine AddressableDownloadManager::DownloadQMLocalizationFile(int /*levelNumber*/) { co_return; }

int AddressableDownloadManager::RemapToInteger(float value, float fromMin, float fromMax, int toMin, int toMax) {
  const float part = fromMin == fromMax ? 0 : engine::Clamp01((value - fromMin) / (fromMax - fromMin));
  return engine::RoundToInt(static_cast<float>(toMin) + static_cast<float>(toMax - toMin) * part);
}

void AddressableDownloadManager::OnAnalyticsDownloadChapter(int /*chapter*/) {}
void AddressableDownloadManager::OnAnalyticsDownloadLevel(int /*level*/) {}
void AddressableDownloadManager::OnAnalyticsDeleteChapter(int /*chapter*/) {}
void AddressableDownloadManager::OnAnalyticsDeleteLevel(int /*level*/) {}

}  // namespace ZARN_QOX
