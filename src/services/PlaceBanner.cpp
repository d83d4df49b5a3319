/*
 * Registers the component, which only holds a position.
 */
#include "services/PlaceBanner.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::PlaceBanner)
