// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "level/TimerManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::TimerManager)
COMPONENT(QM_Common::TimerScript)

namespace QM_Common {

void TimerManager::SetTimerText() {}
void TimerManager::UpdateTimerData() {}
void TimerManager::SaveTimer(std::string /*levelName*/) {}
void TimerManager::OnCreated() {}
void TimerManager::OnEnabled() {}
void TimerManager::OnFirstFrame() {}
void TimerManager::OnFrame() {}
void TimerScript::OnFrame() {}

}  // namespace QM_Common
