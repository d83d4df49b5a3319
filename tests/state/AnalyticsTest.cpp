/*
 * Checks what the game reports about its players: the exact line of each event, what happens when
 * reporting fails or is off, and how numbers become words. The reports append to a text file, and
 * Written answers what came since its last call, so the tests read one report at a time.
 */
#include "platform/Analytics.h"

#include "engine/Log.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/state/PlayerState.h"

using namespace UTF;
using namespace UTF::UtilityClass;
using namespace ZARN_QOX;

namespace {

class Reports : public PlayerState {
 protected:
  Reports() { UtilityData::firebaseInstantiated = 1; }
  // The lines that were written since the last look.
  std::string Written() {
    // No file yet counts as empty. The file grows at its end, so the length seen last time is
    // where the new lines begin.
    const std::string all = engine::Files::Read("analytics.txt").value_or("");
    const std::string written = all.substr(seen);
    seen = all.size();
    return written;
  }
  static int LogLines(std::string_view text) {
    int count = 0;
    // The comparison adds 1 or 0, so a line counts once however often it holds the text.
    for (const engine::Log::Line& line : engine::Log::Lines()) count += line.text.find(text) != line.text.npos;
    return count;
  }

 private:
  size_t seen = 0;
};

}  // namespace

TEST_F(Reports, AreOneLineEachUnderTheirNames) {
  // The names are compared letter by letter, odd spellings included, because reports are grouped
  // by them. A chapter without a name, such as 51, leaves a gap: "CATEGORY__LEVEL_5".
  const std::pair<void (*)(), std::string> reports[] = {
      {[] { AnalyticsLevelStart(901); }, R"({"event":"LEVEL_START","Level":"number","LevelNumber":901})"},
      {[] { AnalyticsRewardedBtnFreeSpinWheelClicked(); },
       R"({"event":"REWARDED_AD_CLICKED","TYPE":"REWARDED_AD_CLICKED_FREE_SPIN_WHEEL"})"},
      {[] { AnalyticsPuzzleSkip(905, 3); }, R"({"event":"PUZZLE_SKIPED","TYPE":"Level_905Puzzle_3"})"},
      {[] { AnalyticsLevelPuzzleSkipEvent(QM46, 5, 3); },
       R"({"event":"CATEGORY_CANVORA_VANISHED_LEVEL_5","PUZZLE_SKIP":"PUZZLE_NUMBER_3"})"},
      {[] { AnalyticsLevelExitToHomeEvent(51, 5, 25); },
       R"({"event":"CATEGORY__LEVEL_5","LEVEL_EXIT_TO_HOME_5":"LEVEL_PROGRESS_21-30%"})"},
      {[] { AnalyticsRating(QM1, 4); }, R"({"event":"CATEGORY_CHAPTER_1_RATING_4","RATING":"RATING"})"},
      {[] { AnalyticsDailyReward(1, 2, 3, 4, 5, 6, 7, 8); },
       R"({"event":"DAILYREWARD","DAILYREWARD":"DAILYREWARD_CoinsFreeStage_1_KeysFreeStage_2_TimerFreeStage_3)"
       R"(_LifeFreeStage_4_PurcahseCoin_5_PurcahseKeys_6_PurcahseTimer_7_PurcahseLife_8"})"},
      {[] { FullPromotionName("Some Game"); }, R"({"event":"Promotion_Some Game","Promotion":"Promotion_Some Game"})"},
      {[] { AddAchievementsAnalytics(52); }, R"({"event":"ACHIEVEMENTS","ACHIEVEMENTS":"Common_Achievement_10"})"},
  };
  for (const auto& [report, line] : reports) {
    report();
    EXPECT_EQ(Written(), line + "\n");
  }
}

TEST_F(Reports, NeverStopTheGame) {
  // One past the last achievement in the table above writes nothing. After it come a service that
  // fails and one that was never started: the calls return, the file stays empty, and a single
  // line in the log remains.
  AddAchievementsAnalytics(53);
  platform::Analytics::SetFailing(true);
  AnalyticsDonate();
  platform::Analytics::SetFailing(false);
  UtilityData::firebaseInstantiated = 0;
  AnalyticsDonate();
  AnalyticsLevelPuzzleSkipEvent(QM46, 5, 3);
  EXPECT_EQ(LogLines("Analytics Event Logged:"), 1);
  AnalyticsLevelExitToHomeEvent(QM46, 5, 25);
  EXPECT_EQ(LogLines("EventName :"), 0);
  EXPECT_EQ(Written(), "");
}

TEST_F(Reports, TellOfEveryHundredthAdvert) {
  // From 98 the first advert makes 99 and says nothing, the second makes 100 and reports, the
  // third is silent again.
  player.adsWatchedCount = 98;
  manager.AddWatchCount();
  EXPECT_EQ(Written(), "");
  manager.AddWatchCount();
  EXPECT_EQ(Written(), R"({"event":"ADS_WATCHED_COUNT","ADS_WATCHED_COUNT":"ADS_WATCHED_COUNT_100"})"
                       "\n");
  manager.AddWatchCount();
  EXPECT_EQ(Written(), "");
}

TEST_F(Reports, CountProgressInTens) {
  // The tens end on the round number: 10 is still in the first group, 11 in the second. Whatever
  // lies outside, such as 150 or -5, lands in the last group, and one group is written with a
  // hyphen instead of an underscore.
  const std::pair<int, const char*> cases[] = {{0, "1_10%"},     {10, "1_10%"},    {11, "11_20%"}, {20, "11_20%"},
                                               {21, "21-30%"},   {31, "31_40%"},   {90, "81_90%"}, {91, "91_100%"},
                                               {100, "91_100%"}, {150, "91_100%"}, {-5, "91_100%"}};
  for (const auto& [progress, text] : cases) EXPECT_EQ(ReturnProgressToString(progress), text) << progress;
}
