#include "menu/CategoryLevelCompleteData.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::CategoryLevelCompleteData)

namespace ZARN_QOX {

void CategoryLevelCompleteData::SetCategoryLevelCompleteData() {}
void CategoryLevelCompleteData::SetBrainChallengeMiniGameData() {}
void CategoryLevelCompleteData::SetRelaxMiniGameData() {}
void CategoryLevelCompleteData::SetCasualMiniGameData() {}

}  // namespace ZARN_QOX
