/*
 * Registers AchievementManager as a component and defines its fourteen chapter checks with empty
 * bodies: calling one changes no state and returns nothing, so a caller can't learn from it
 * whether a chapter is complete.
 */
#include "completion/AchievementManager.h"

#include "engine/Class.h"

COMPONENT(ZARN_QOX::AchievementManager)

namespace ZARN_QOX {

void AchievementManager::AchievementsQM6_7() {}
void AchievementManager::AchievementsQM7_13() {}
void AchievementManager::AchievementsQM4_18() {}
void AchievementManager::AchievementsQM5_23() {}
void AchievementManager::AchievementsQM1_31() {}
void AchievementManager::AchievementsQM2_38() {}
void AchievementManager::AchievementsQM3_43() {}
void AchievementManager::AchievementsQM10_87() {}
void AchievementManager::AchievementsQM11_92() {}
void AchievementManager::AchievementsQM12_96() {}
void AchievementManager::AchievementsQM13_101() {}
void AchievementManager::AchievementsQM17_105() {}
void AchievementManager::AchievementsQM15_110() {}
void AchievementManager::AchievementsQM16_115() {}

}  // namespace ZARN_QOX
