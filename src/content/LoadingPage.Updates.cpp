#include "content/LoadingPage.h"

#include "engine/Animator.h"

namespace ZARN_QOX {

engine::Routine LoadingPage::CheckQMCommonFile() { co_return; }
void LoadingPage::SaveCommonDownload(platform::ContentDownload& /*handle*/) {}
engine::Routine LoadingPage::CheckQMCommonFileDownloadAgain() { co_return; }
engine::Routine LoadingPage::DownloadAgainCommonFileFailed(std::string /*LevelName*/) { co_return; }

void LoadingPage::CheckForUpdates() {}
void LoadingPage::OnCheckCompleted(platform::ContentDownload& /*handle*/) {}
engine::Routine LoadingPage::downloadUpdateDependencies(std::string /*key*/) { co_return; }
engine::Routine LoadingPage::downloadDependencies(std::string /*key*/) { co_return; }

void LoadingPage::OnClearCacheComplete(platform::ContentDownload& /*handle*/) {}
bool LoadingPage::DoesKeyExist(const std::string& /*keyToCheck*/) { return false; }
void LoadingPage::MoveProgressBar(int /*currentFrame*/, Ref<engine::Animator> /*animator*/, std::string /*clipName*/,
                                  float /*frameRate*/, float /*clipLength*/) {}
void LoadingPage::SaveDownloadTextFolderName(int /*level*/) {}

}  // namespace ZARN_QOX
