#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// The bar on a mini-game's card while the game is on its way.
class EarnedCoinsDownloadProgressUpdater : public engine::Component {
 public:
  int gameIndex = 0;

  FIELDS(gameIndex)
};

}  // namespace ZARN_QOX
