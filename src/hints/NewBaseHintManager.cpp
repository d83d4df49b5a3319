// STUB: only makes the program link until its package lands.
#pragma clang diagnostic ignored "-Wunused-private-field"
#include "hints/NewBaseHintManager.h"

#include "engine/Class.h"

COMPONENT(QM_Common::NewBaseHintManager)

namespace QM_Common {

void NewBaseHintManager::OnCloseButtonClicked() {}

}  // namespace QM_Common
