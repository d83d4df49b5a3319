#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// What a player has achieved. Each check belongs to a chapter that is complete once none of its levels is locked.
class AchievementManager : public engine::Component {
 public:
  static inline Ref<AchievementManager> Instance;

  void AchievementsQM6_7();
  void AchievementsQM7_13();
  void AchievementsQM4_18();
  void AchievementsQM5_23();
  void AchievementsQM1_31();
  void AchievementsQM2_38();
  void AchievementsQM3_43();
  void AchievementsQM10_87();
  void AchievementsQM11_92();
  void AchievementsQM12_96();
  void AchievementsQM13_101();
  void AchievementsQM17_105();
  void AchievementsQM15_110();
  void AchievementsQM16_115();
};

}  // namespace ZARN_QOX
