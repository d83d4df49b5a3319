#include "menu/CreditsPage.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CreditsPage)
