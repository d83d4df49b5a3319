#include "menu/RestoreProgressPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::RestoreProgressPage)

namespace ZARN_QOX {

void RestoreProgressPage::Close() {}
void RestoreProgressPage::UIUpdate() {}
void RestoreProgressPage::LoadFromCloud() {}
void RestoreProgressPage::LoadFromDevice() {}
void RestoreProgressPage::LoadingCloud() {}
void RestoreProgressPage::LoadingDevice() {}

}  // namespace ZARN_QOX
