#include "services/InAppUpdateManager.h"

#include "engine/Class.h"

COMPONENT(QOX::InAppUpdateManager)

namespace QOX {

void InAppUpdateManager::OnFirstFrame() {}

}  // namespace QOX
