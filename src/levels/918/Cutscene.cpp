/*
 * Hands LastScene its level script, the LevelManager_918 held in levelManager_710.
 */
#include "levels/918/Cutscene.h"

#include "engine/Class.h"
#include "levels/918/LevelManager_918.h"

COMPONENT(QM_Common::QM_Level_918::Cutscene)

namespace QM_Common::QM_Level_918 {

LevelScript& Cutscene::Script() const { return *levelManager_710; }

}  // namespace QM_Common::QM_Level_918
