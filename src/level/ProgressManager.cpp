// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/ProgressManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::ProgressManager)

namespace QM_Common {

void ProgressManager::InitLevelProgress() {}
void ProgressManager::SetProgressPercent() {}
void ProgressManager::OnEnabled() {}
void ProgressManager::EnableChanges() {}
void ProgressManager::IniProgress(int /*progress*/) {}
void ProgressManager::Progress(int /*progress*/) {}
int ProgressManager::SetCurrentLevelNumber(int /*enumLevelCategory*/, int /*levelID*/) { return {}; }

}  // namespace QM_Common
