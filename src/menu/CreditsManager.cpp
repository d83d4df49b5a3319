#include "menu/CreditsManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CreditsManager)

namespace ZARN_QOX {

void CreditsManager::OpenCreditPage() {}
void CreditsManager::HideCreditsPage() {}

}  // namespace ZARN_QOX
