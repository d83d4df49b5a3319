/*
 * Supplies LastScene with this level's manager; the include shows the compiler that it is a
 * LevelScript.
 */
#include "levels/916/Cutscene.h"

#include "engine/Class.h"
#include "levels/916/LevelManager_916.h"

COMPONENT(QM_Common::QM_Level_916::Cutscene)

namespace QM_Common::QM_Level_916 {

LevelScript& Cutscene::Script() const { return *levelManager_710; }

}  // namespace QM_Common::QM_Level_916
