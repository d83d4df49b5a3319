/*
 * Registers a component whose methods do nothing and report no adverts.
 */
#include "services/HuaweiAdsManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::HuaweiAdsManager)
