/*
 * Registers the component, whose whole behaviour stands in its header.
 */
#include "services/IronSourceBannerAdsManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::IronSourceBannerAdsManager)
