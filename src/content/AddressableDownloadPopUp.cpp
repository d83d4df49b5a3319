#include "content/AddressableDownloadPopUp.h"

#include "engine/Class.h"
#include "engine/Widgets.h"

COMPONENT(ZARN_QOX::AddressableDownloadPopUp)

namespace ZARN_QOX {

void AddressableDownloadPopUp::OnFirstFrame() {}
void AddressableDownloadPopUp::OnDestroyed() {}

void AddressableDownloadPopUp::ShowAddressableDownloadChapter(int /*chapter*/) {}
void AddressableDownloadPopUp::ShowAddressableDeleteChapter(int /*chapter*/, std::string /*sizeText*/) {}
void AddressableDownloadPopUp::ShowAddressableDownloadLevel(int /*chapter*/, int /*level*/) {}
void AddressableDownloadPopUp::ShowAddressableDeleteLevel(int /*chapter*/, int /*level*/) {}

void AddressableDownloadPopUp::HideAddressableDownloadChapter() { AddressableDownloadChapter->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDeleteChapter() { AddressableDeleteChapter->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDownloadLevel() { AddressableDownloadLevel->Activate(false); }
void AddressableDownloadPopUp::HideAddressableDeleteLevel() { AddressableDeleteLevel->Activate(false); }

void AddressableDownloadPopUp::OnClickAddressableDownloadChapterButton() {}
void AddressableDownloadPopUp::OnClickAddressableDeleteChapterButton() {}
void AddressableDownloadPopUp::OnClickAddressableDownloadLevelButton() {}
void AddressableDownloadPopUp::OnClickAddressableDeleteLevelButton() {}

void AddressableDownloadPopUp::OnAddressableDownloadChapterToggle(bool /*isOn*/) {}
void AddressableDownloadPopUp::OnAddressableDeleteChapterToggle(bool /*isOn*/) {}
void AddressableDownloadPopUp::OnAddressableDownloadLevelToggle(bool /*isOn*/) {}
void AddressableDownloadPopUp::OnAddressableDeleteLevelToggle(bool /*isOn*/) {}

}  // namespace ZARN_QOX
