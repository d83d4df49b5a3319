/*
 * Decides when an achievement is due, then announces, reports and records it. The chapter
 * operations test the current chapter and level through AllOpen, LevelReached and Happened, while
 * others keep counts in the player's achievementData. All unlocks end in UnlockAcheivementById,
 * which raises an event that this component itself hears to show the popup. Unlocking and the
 * chapter tests need DataManager::Instance to exist.
 */
#include "pages/AchievementManager.h"

#include <algorithm>

#include "engine/Class.h"
#include "engine/DateTime.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/Task.h"
#include "engine/Text.h"
#include "platform/GameAccount.h"
#include "platform/Settings.h"
#include "state/DataManager.h"
#include "state/LocalizationManager.h"
#include "state/SceneParts.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

COMPONENT(ZARN_QOX::AchievementManager)

namespace ZARN_QOX {

namespace {

constexpr int achievements = 115;
// 2700 seconds; a time of exactly that still counts as quick.
constexpr int quick = 45 * 60;  // seconds

GameData& Player() { return DataManager::Instance->gameData; }
// Chapters count from 1 here but from 0 in the saved data: chapter 6 is category 5.
bool IsIn(int chapter) { return Player().CurrentLevelCategory == chapter - 1; }
bool IsLevel(int chapter, int level) {
  return IsIn(chapter) &&
         UTF::UtilityClass::GetCurrentLevelNumberFromCategory(chapter - 1, Player().CurrentLevel) == level;
}
bool IsRecorded(int id) { return Player().achievementData.allAchievements[id]; }

// The id is taken by value, because the coroutine may outlive the call that started it. A failed
// report ends in the log and doesn't reach the caller.
engine::Task<> Report(std::string platformId) {
  try {
    co_await platform::GameAccount::ReportProgress(std::move(platformId), 100);
    engine::Log::Info("Achievement unlocked successfully.");
  } catch (const std::exception& error) {
    engine::Log::Warning(std::string("Failed to unlock achievement. ") + error.what());
  }
}

}  // namespace

void AchievementManager::OnFirstFrame() {
  if (DataManager::Instance)
    DataManager::Instance->AchievementUnlocked.Add(this, &AchievementManager::ShowAchievementPopUp);
}
void AchievementManager::OnDestroyed() {
  if (DataManager::Instance) DataManager::Instance->AchievementUnlocked.Remove(this);
}
void AchievementManager::ShowAchievementPopUp(int id) {
  QM_Common::SetShown(AchievementPopUp, true);
  // Id 12 looks up QM_Medal_12; without such an entry the bare 12 is shown.
  const std::string number = engine::ToText(id), name = "QM_Medal_" + number;
  const bool hasName = LocalizationManager::DictionaryList.contains(name);
  if (achievementText) achievementText->Write(hasName ? LocalizationManager::Localize(name) : number);
}

// Who isn't signed in sees it, and sees it again: nothing is recorded for nobody.
void AchievementManager::UnlockAcheivementById(int id) {
  // Ids run from 0 to 114; others are dropped without a message.
  if (id < 0 || id >= achievements) return;
  DataManager::Instance->AchievementUnlocked.Raise(id);
  UnlockAchievement(platform::Settings::Text("achievements") + engine::ToText(id));
  if (!platform::GameAccount::IsSignedIn()) return;
  // UnlockOnce and the Once tests read this mark, so while nobody is signed in they let the same
  // id through again.
  Player().achievementData.allAchievements[id] = true;
  DataManager::Instance->SaveGameData();
}
void AchievementManager::UnlockAchievement(std::string platformId) {
  if (platform::GameAccount::IsSignedIn())
    Report(std::move(platformId));
  else
    engine::Log::Warning("User not authenticated. Cannot unlock achievement.");
}
void AchievementManager::UnlockOnce(int id) {
  if (!IsRecorded(id)) UnlockAcheivementById(id);
}

// Counts the levels that aren't locked and unlocks only when the count equals that of the chapter:
// 19 open of 20 give nothing. LevelState is a pointer to a member, so one loop serves the
// different lists in levelData.
void AchievementManager::AllOpen(int chapter, int id, Repeats repeats) {
  if (!IsIn(chapter) || (repeats == Once && IsRecorded(id))) return;
  const ChapterFields* const fields = ChapterFields::Of(chapter - 1);
  int open = 0;
  for (const int state : DataManager::Instance->levelData.*fields->LevelState)
    open += state != UTF::UtilityData::LOCK_STATE;
  if (open == fields->levels) UnlockAcheivementById(id);
}
void AchievementManager::LevelReached(int chapter, std::initializer_list<Step> steps, Repeats repeats) {
  // The level must match exactly: with steps at 10 and 15, level 12 unlocks nothing.
  for (const Step& step : steps)
    if (IsLevel(chapter, step.level) && !(repeats == Once && IsRecorded(step.id))) UnlockAcheivementById(step.id);
}
// The id is both the message and the achievement. One that isn't in known is ignored, and chapter
// 0 accepts whatever chapter is being played.
void AchievementManager::Happened(int id, std::initializer_list<int> known, int chapter) {
  if (std::find(known.begin(), known.end(), id) != known.end() && (chapter == 0 || IsIn(chapter))) UnlockOnce(id);
}

void AchievementManager::AchievementsQM6_2_3_4_5_6() {
  LevelReached(6, {{1, 1}, {10, 3}, {15, 4}, {22, 5}}, Once);
  if (Player().lastLevelCompletedTime <= quick) LevelReached(6, {{5, 2}}, Once);
}
void AchievementManager::AchievementsQM4_14_15_16_17() {
  if (Player().lastLevelCompletedTime <= quick) LevelReached(4, {{4, 13}});
  LevelReached(4, {{1, 14}, {5, 15}, {10, 16}});
}
void AchievementManager::QM1_Achievement_26(int id) {
  // The count rises only for the right id and while nothing is recorded, thanks to the order of
  // the tests. The first call makes it 1, the second makes it 2 and unlocks.
  if (id == 25 && !IsRecorded(25) && ++Player().achievementData.SpecialConditionForAchievement_26 > 1)
    UnlockAcheivementById(25);
}
void AchievementManager::QM2_Achievement_37(int id) {
  if (id == 36 && !IsRecorded(36) && ++Player().achievementData.SpecialConditionForAchievement_37 > 2)
    UnlockAcheivementById(36);
}

void AchievementManager::AchievementQM7_11() {
  AchievementData& data = Player().achievementData;
  const engine::DateTime now = engine::DateTime::Now();
  QMTimeSpanInit& day = data.SingleDayCheckQM6;
  const bool isSameDay = day.init && day.Date == now.Day() && day.Month == now.Month() && day.Year == now.Year();
  // A level counts once a day, so playing it again changes nothing.
  if (isSameDay && data.SingleDayAddedLevels.Has(Player().CurrentLevel)) return;
  if (!isSameDay) {
    if (day.init) {
      data.SingleDayCount = 0;
      data.SingleDayAddedLevels.Clear();
    }
    // Day, month and year are what the next call compares; the time of day is only stored.
    day.Date = now.Day(), day.Month = now.Month(), day.Year = now.Year();
    day.Hour = now.Hour(), day.Minute = now.Minute(), day.Second = now.Second();
    day.init = true;
  }
  data.SingleDayAddedLevels.Add(Player().CurrentLevel);
  ++data.SingleDayCount;
  DataManager::Instance->SaveGameData();
  if (isSameDay && data.SingleDayCount == 5 && IsIn(7)) UnlockOnce(10);
}

void AchievementManager::CommonAchievements_44() {
  // From the seventh day on; the count itself is kept elsewhere.
  if (Player().achievementData.DayCountDailyReward > 6) UnlockOnce(43);
}
void AchievementManager::CommonAchievements_46(int silverCoin) {
  // A reference, so the sum goes into the player's data. With 980 there, 30 more make 1010 and
  // unlock; once that is recorded, the sum stands still.
  int& total = Player().achievementData.SilverCoinCount;
  if (IsRecorded(45)) return;
  total += silverCoin;
  if (total >= 1000) UnlockOnce(45);
}
void AchievementManager::CommonAchievements_47() {
  if (Player().achievementData.FreeSpinWheelCount > 9) UnlockOnce(46);
}
void AchievementManager::CommonAchievements_51() {
  // This call does the counting itself: the tenth one unlocks.
  if (!IsRecorded(50) && ++Player().achievementData.InviteFriendsCount >= 10) UnlockOnce(50);
}

}  // namespace ZARN_QOX
