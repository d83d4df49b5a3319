#include "content/AddressableDownloadProgress.h"

#include "engine/Class.h"
#include "engine/Widgets.h"

COMPONENT(ZARN_QOX::AddressableDownloadProgress)

namespace ZARN_QOX {

void AddressableDownloadProgress::OnCreated() {}
void AddressableDownloadProgress::OnEnabled() {}
void AddressableDownloadProgress::OnFirstFrame() {}
void AddressableDownloadProgress::OnDisabled() {}

void AddressableDownloadProgress::SetCurrentLevelCategory(EnumLevelCategory /*category*/) {}
void AddressableDownloadProgress::SetCurrentLevelNumber(int /*levelNumber*/) {}
void AddressableDownloadProgress::SetCurrentCategoryLevel(EnumLevelCategory /*category*/, int /*levelNumber*/) {}
void AddressableDownloadProgress::SetButtonStatus() {}

void AddressableDownloadProgress::DownloadAllFilesProcess() {}
void AddressableDownloadProgress::DeleteAllFilesProcess() {}
void AddressableDownloadProgress::CancelAllFilesProcess() {}

int AddressableDownloadProgress::GetLevelBundleSize() { return 0; }
void AddressableDownloadProgress::SetBundleSize(bool /*state*/) {}
void AddressableDownloadProgress::CheckIsLevelAvailable() {}
void AddressableDownloadProgress::CheckChapterAvailable() {}
void AddressableDownloadProgress::SetDownloadButtonState(bool /*state*/) {}
void AddressableDownloadProgress::SetRemoveButtonState(bool /*state*/) {}
void AddressableDownloadProgress::SetCancelButtonState(bool /*state*/) {}
void AddressableDownloadProgress::SetDownloadProgressImage(bool /*state*/) {}
void AddressableDownloadProgress::SetDownloadedImageState(bool /*state*/) {}

void AddressableDownloadProgress::OnChapterDownloadStarted(int /*chapter*/) {}
void AddressableDownloadProgress::OnChapterDownloadProgress(int /*chapter*/, float /*percent*/) {}
void AddressableDownloadProgress::OnChapterDownloadCompleted(int /*chapter*/) {}
void AddressableDownloadProgress::OnChapterDownloadFailed(int /*chapter*/, std::string /*reason*/) {}
void AddressableDownloadProgress::OnLevelDownloadStarted(int /*level*/) {}
void AddressableDownloadProgress::OnLevelDownloadProgress(int /*level*/, float /*percent*/) {}
void AddressableDownloadProgress::OnLevelDownloadCompleted(int /*level*/) {}
void AddressableDownloadProgress::OnLevelDownloadFailed(int /*level*/, std::string /*reason*/) {}

}  // namespace ZARN_QOX
