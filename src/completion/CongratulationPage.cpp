#include "completion/CongratulationPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CongratulationPage)
