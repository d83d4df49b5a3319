#include "services/AppOpenAdController.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::AppOpenAdController)

namespace ZARN_QOX {

void AppOpenAdController::Initialize() {}

}  // namespace ZARN_QOX
