/*
 * Hands the level manager to LastScene as its script; levelManager_909 must be set by then.
 */
#include "levels/909/Cutscene.h"

#include "engine/Class.h"
#include "levels/909/LevelManager_909.h"

COMPONENT(QM_Common::QM_Level_909::Cutscene)

namespace QM_Common::QM_Level_909 {

LevelScript& Cutscene::Script() const { return *levelManager_909; }

}  // namespace QM_Common::QM_Level_909
