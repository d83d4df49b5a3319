#include "minigames/hub/EarnedCoinsDownloadProgressUpdater.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::EarnedCoinsDownloadProgressUpdater)
