/*
 * Swaps a ball's picture for its sparks and back, while its object stays active throughout.
 */
#include "minigames/shooters/BallColor.h"

#include "engine/Class.h"
#include "engine/Sprite.h"

COMPONENT(QM_Common::Shooters::BallColor)

namespace QM_Common::Shooters {

void BallColor::Pop() {
  Owner().Get<engine::Sprite>()->Switch(false);
  burst->Switch(true);
}

void BallColor::Restore() {
  // A ball that is used again may hang in any row.
  isTopConnected = false;
  burst->Switch(false);
  Owner().Get<engine::Sprite>()->Switch(true);
}

}  // namespace QM_Common::Shooters
