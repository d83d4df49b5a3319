/*
 * On creation, calls LightLock on the level if loc1 already counts its clues as viewed.
 */
#include "levels/903/on.h"

#include "engine/Class.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "levels/903/LevelManager_903.h"

COMPONENT(QM_Common::on)

namespace QM_Common {

void on::OnCreated() {
  if (level->loc1->IsAllCluesViewed) level->LightLock();
}

}  // namespace QM_Common
