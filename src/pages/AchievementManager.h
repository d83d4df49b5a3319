/*
 * Turns what happens in the game into achievement ids. Most operations are one-line tables that
 * hand a chapter and its ids to one of three private helpers: AllOpen for a complete chapter,
 * LevelReached for certain levels, Happened for events inside a level. Ids count from 0, while the
 * numbers in the operations' names count from 1, so AchievementsQM6_7 unlocks id 6. The rules that
 * need a time limit or a count of their own are written out in the source file.
 */
#pragma once
#include <initializer_list>
#include <string>

#include "engine/Component.h"
#include "engine/Names.h"

namespace ZARN_QOX {

// What a player has achieved. Levels, wheels, the store and friends tell it what happens; each operation knows the
// achievements of its chapter.
class AchievementManager : public engine::Component {
 public:
  static inline Ref<AchievementManager> Instance;
  static constexpr engine::Keep kept = engine::Keep::Object;

  Ref<Object> AchievementPopUp;
  // May be empty; the popup is then shown without a text.
  Ref<engine::Text> achievementText;

  // Takes the id from 0 and does the whole work: the event, the report and, for a signed-in
  // player, the record.
  void UnlockAcheivementById(int id);
  // Takes the platform's own id and only reports it; nothing is shown or recorded.
  void UnlockAchievement(std::string platformId);
  // Only shows the popup. It also listens to AchievementUnlocked, so unlocking calls it without
  // further help.
  void ShowAchievementPopUp(int id);

  // All levels of a chapter are open. Asked at each start of a level.
  void AchievementsQM6_7() { AllOpen(6, 6, Once); }
  // Without Once it is unlocked anew each time it is asked while all levels are open, even if it
  // is recorded.
  void AchievementsQM7_13() { AllOpen(7, 12); }
  void AchievementsQM4_18() { AllOpen(4, 17); }
  void AchievementsQM5_23() { AllOpen(5, 22); }
  void AchievementsQM1_31() { AllOpen(1, 30, Once); }
  void AchievementsQM2_38() { AllOpen(2, 37); }
  void AchievementsQM3_43() { AllOpen(3, 42); }
  void AchievementsQM10_87() { AllOpen(10, 86); }
  void AchievementsQM11_92() { AllOpen(11, 91); }
  void AchievementsQM12_96() { AllOpen(12, 95); }
  void AchievementsQM13_101() { AllOpen(13, 100); }
  // Ids don't follow the order of the chapters: chapter 17 has 101 to 104, chapter 15 has 105 to
  // 109 and chapter 16 has 110 to 114.
  void AchievementsQM17_105() { AllOpen(17, 104); }
  void AchievementsQM15_110() { AllOpen(15, 109); }
  void AchievementsQM16_115() { AllOpen(16, 114); }

  // A level of a chapter is reached.
  void AchievementsQM6_2_3_4_5_6();
  // Each pair is a level, then an id: level 15 of chapter 7 unlocks id 11.
  void AchievementsQM7_8_12() { LevelReached(7, {{1, 7}, {15, 11}}, Once); }
  void AchievementsQM4_14_15_16_17();
  // Repeats, as no Once is given: each call at level 5 unlocks id 19 again.
  void AchievementsQM5_19_20_21_22() { LevelReached(5, {{1, 18}, {5, 19}, {10, 20}, {15, 21}}); }
  void AchievementsQM1_27_28_30() { LevelReached(1, {{5, 26}, {10, 27}, {23, 29}}, Once); }
  void AchievementsQM2_33_34_35_36() { LevelReached(2, {{1, 32}, {5, 33}, {10, 34}, {15, 35}}); }
  void AchievementsQM3_39_40_41_42() { LevelReached(3, {{1, 38}, {5, 39}, {10, 40}, {15, 41}}); }
  void Achievements_QM8_54_56_59_63_64() { LevelReached(8, {{1, 53}, {5, 55}, {10, 58}, {20, 62}, {25, 63}}, Once); }
  void Achievements_QM9_65_67_70_73_76() { LevelReached(9, {{1, 64}, {5, 66}, {10, 69}, {15, 72}, {20, 75}}, Once); }
  void Achievements_QM10_77_80_83_85_86() { LevelReached(10, {{1, 76}, {5, 79}, {10, 82}, {15, 84}, {20, 85}}, Once); }
  void Achievements_QM11_88_89_90_91() { LevelReached(11, {{1, 87}, {5, 88}, {10, 89}, {15, 90}}, Once); }
  void Achievements_QM12_93_94_95() { LevelReached(12, {{1, 92}, {3, 93}, {5, 94}}, Once); }
  void Achievements_QM13_97_98_99_100() { LevelReached(13, {{1, 96}, {5, 97}, {10, 98}, {15, 99}}, Once); }
  void Achievements_QM17_102_103_104() { LevelReached(17, {{1, 101}, {5, 102}, {10, 103}}, Once); }
  void AchievementsQM15_106_107_108_109() { LevelReached(15, {{1, 105}, {5, 106}, {10, 107}, {15, 108}}, Once); }
  void AchievementsQM16_111_112_113_114() { LevelReached(16, {{1, 110}, {5, 111}, {10, 112}, {15, 113}}, Once); }
  void AchievementQM7_11();  // five levels on one day

  // Something happened in a level, which names the achievement.
  void QM6_Achievements_1(int id) { Happened(id, {0}, 6); }
  // No chapter is given, so the id alone decides.
  void QM1_Achievement_9_10(int id) { Happened(id, {8, 9}); }
  void QM1_Achievement_24_25_29(int id) { Happened(id, {23, 24, 28}); }
  // Unlocks at the second call with id 25, not at the first.
  void QM1_Achievement_26(int id);
  // Id 28 is also known to QM1_Achievement_24_25_29; once either has recorded it, the other does
  // nothing.
  void QM1_Achievement_29(int id) { Happened(id, {28}); }
  void QM1_Achievement_30(int id) { Happened(id, {29}); }
  void QM2_Achievement_32(int id) { Happened(id, {31}); }
  // Unlocks at the third call with id 36.
  void QM2_Achievement_37(int id);
  void QM8_Achievement_55_57_58_60_61_62(int id) { Happened(id, {54, 56, 57, 59, 60, 61}); }
  // Counts only while chapter 9 is played; the same id sent from another chapter is ignored.
  void QM9_Achievement_66_68_69_71_72_74_75(int id) { Happened(id, {65, 67, 68, 70, 71, 73, 74}, 9); }
  void QM10_Achievement_78_79_81_82_84(int id) { Happened(id, {77, 78, 80, 81, 83}, 10); }

  // Around the levels
  void CommonAchievements_44();
  void CommonAchievements_46(int silverCoin);  // changed into gold
  void CommonAchievements_47();                // the free wheel was turned
  void CommonAchievements_51();                // a friend came

  void OnFirstFrame() override;
  // Takes back the listener that OnFirstFrame added, so the event doesn't call a destroyed
  // component.
  void OnDestroyed() override;

  FIELDS(AchievementPopUp, achievementText)
  REQUIRED()
  // For the scripts of the levels
  OPERATIONS(AchievementsQM6_2_3_4_5_6, AchievementsQM7_8_12, AchievementsQM4_14_15_16_17, AchievementsQM5_19_20_21_22,
             AchievementsQM1_27_28_30, AchievementsQM2_33_34_35_36, AchievementsQM3_39_40_41_42,
             Achievements_QM8_54_56_59_63_64, Achievements_QM9_65_67_70_73_76, Achievements_QM10_77_80_83_85_86,
             Achievements_QM11_88_89_90_91, Achievements_QM12_93_94_95, Achievements_QM13_97_98_99_100,
             Achievements_QM17_102_103_104, AchievementsQM15_106_107_108_109, AchievementsQM16_111_112_113_114,
             AchievementQM7_11, QM6_Achievements_1, QM1_Achievement_9_10, QM1_Achievement_24_25_29, QM1_Achievement_26,
             QM1_Achievement_29, QM1_Achievement_30, QM2_Achievement_32, QM2_Achievement_37,
             QM8_Achievement_55_57_58_60_61_62, QM9_Achievement_66_68_69_71_72_74_75, QM10_Achievement_78_79_81_82_84,
             CommonAchievements_44)

 private:
  enum Repeats { Always, Once };  // whether it is unlocked again whenever its condition holds
  // Both are plain numbers, so a swapped pair still compiles. The level counts within its chapter,
  // the id over all chapters.
  struct Step {
    int level, id;
  };
  // The chapter counts from 1; the helpers subtract 1 to reach the saved category.
  void AllOpen(int chapter, int id, Repeats repeats = Always);
  void LevelReached(int chapter, std::initializer_list<Step> steps, Repeats repeats = Always);
  // A chapter of 0 stands for all chapters.
  void Happened(int id, std::initializer_list<int> known, int chapter = 0);
  void UnlockOnce(int id);
};

}  // namespace ZARN_QOX
