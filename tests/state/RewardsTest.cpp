/*
 * Checks what the player gets back with time, such as wheel spins, the daily gift and the lives of
 * mini games, besides offers, packs and purchase counts. A test sets the clocks, calls the manager
 * and reads the player's record. StartAt begins with Reload, so what a test changes must be saved
 * before it, as SpendAll does. Where only DateTime's clock is moved, the time of
 * platform::Services stays at start.
 */
#include "engine/Numbers.h"
#include "engine/Web.h"
#include "platform/Services.h"
#include "state/Stamp.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"
#include "tests/Errors.h"
#include "tests/state/PlayerState.h"

using namespace ZARN_QOX;
using engine::DateTime;

namespace {

const DateTime start(2026, 12, 22, 10, 0, 0);
constexpr double day = 86400, minute = 60;

// The server's clock and the device's are set to the same time.
class Days : public PlayerState {
 protected:
  Days() {
    platform::Services::Serve();
    SetClocks(start);
  }
  static void SetClocks(DateTime time) {
    platform::Services::SetNow(time);
    DateTime::SetNow(time);
  }
  // What the game's start does, with or without the server.
  void StartAt(DateTime time, bool isOnline = true) {
    Reload();
    SetClocks(time);
    manager.GotServerTime = isOnline;
    // Without the server only the wheel is handled and the daily gift is not checked, so offline
    // steps look at FreeSpinCount alone.
    if (!isOnline) return manager.FailedCheckFreeSpinWheel();
    manager.CheckFreeSpinWheel(time);
    manager.CheckDailyGift(time);
  }
  void SpendAll() {
    player.FreeSpinCount = 0;
    player.DailyGiftOffer.completed = true;
    manager.SaveGameData();
  }
  std::string Offers() {
    return engine::ToText(player.FreeSpinCount) + (player.DailyGiftOffer.completed ? " taken" : " gift");
  }
};

}  // namespace

TEST_F(Days, SpinsAndGiftComeBackAfterADayOfServerTime) {
  StartAt(start);
  EXPECT_EQ(Offers(), "5 gift");
  SpendAll();
  StartAt(start.AddSeconds(day - minute));
  EXPECT_EQ(Offers(), "0 taken");
  StartAt(start.AddSeconds(day));
  EXPECT_EQ(Offers(), "5 gift");
  SpendAll();
  // The second refill came at start + day, so only 86399 seconds of the new day have passed here.
  StartAt(start.AddSeconds(2 * day - 1));
  EXPECT_EQ(Offers(), "0 taken");
}

TEST_F(Days, AfterAFirstStartWithoutServerTheNextOneRefills) {
  StartAt(start, false);
  EXPECT_EQ(player.FreeSpinCount, 5);
  SpendAll();
  StartAt(start.AddSeconds(minute), false);
  EXPECT_EQ(player.FreeSpinCount, 0);
  // The offline refill was not counted as the start of a day of server time, so the first start
  // with the server refills again. That refill does count, and a minute later nothing comes.
  StartAt(start.AddSeconds(2 * minute));
  EXPECT_EQ(player.FreeSpinCount, 5);
  SpendAll();
  StartAt(start.AddSeconds(3 * minute));
  EXPECT_EQ(player.FreeSpinCount, 0);
}

TEST_F(Days, ARefillGivesWhatThePlayerIsOwed) {
  // held is the count before the refill, after the expected one. A refill raises the count to 5,
  // or 3 for an expert, and to one more after a purchase: 2 become 6, not 8. A higher count such
  // as 7 stays.
  const struct {
    bool isExpert, hasBought;
    int held, after;
  } cases[] = {{false, false, 0, 5}, {true, false, 0, 3}, {false, true, 2, 6}, {true, true, 3, 4}, {false, true, 7, 7}};
  for (const auto& [isExpert, hasBought, held, after] : cases) {
    player.FreeSpinWheelTimeSpan = {};
    StartAt(start);
    // Set after the first start, so that its refill does not change held, and saved for the Reload
    // of the next one.
    player.DifficultyExpert = isExpert;
    player.FreeSpinBought = hasBought;
    player.FreeSpinCount = held;
    manager.SaveGameData();
    StartAt(start.AddSeconds(day));
    EXPECT_EQ(player.FreeSpinCount, after) << isExpert << hasBought << held;
    player = {};
    manager.SaveGameData();
  }
}

TEST_F(Days, ADateThatCannotBeKeepsNothingFromComingBack) {
  StartAt(start);
  SpendAll();
  player.FreeSpinWheelTimeSpan.MonthData = player.DailyGiftOffer.MonthData = player.lifeLeftBallShooterGame.YearData =
      13000;
  manager.SaveGameData();
  // No time has passed since the offers were taken, so only the impossible dates can bring them
  // back.
  StartAt(start);
  EXPECT_EQ(Offers(), "5 gift");
  manager.CheckMoveGameLifeLeft(player.lifeLeftBallShooterGame);
  EXPECT_EQ(player.lifeLeftBallShooterGame.lifeleft, 5);
}

TEST_F(Days, AClockThatWasAheadCostsNoMoreThanADay) {
  MemoryGameTimeData& play = player.easyMemoryGameTimeData;
  LifeLeft& lives = player.lifeLeftBallShooterGame;
  const auto startAt = [&](DateTime time) {
    StartAt(time);
    manager.CheckPurchaseTimerEasyP1(play);
    manager.CheckMoveGameLifeLeft(lives);
    manager.SaveGameData();
  };
  startAt(start.AddDays(3650));
  SpendAll();
  play.timeDuration = 0;
  lives.lifeleft = 0;
  manager.SaveGameData();
  startAt(start);
  EXPECT_EQ(Offers(), "0 taken");
  EXPECT_EQ(lives.lifeleft, 0);
  // The lives were last checked with a clock 3650 days ahead. The wait must be one day from now,
  // not the ten years until that date.
  EXPECT_EQ(UTF::UtilityClass::CalculateTimeLeftRetSeconds(lives), day);
  startAt(start.AddSeconds(day));
  EXPECT_EQ(Offers(), "5 gift");
  EXPECT_EQ(lives.lifeleft, 5);
  EXPECT_GT(play.timeDuration, 0);

  // The same for the countdown after the last spin.
  Stamp(player.FreeSpinTimeSpan, start.AddDays(3650));
  player.FreeSpinCount = 0;
  // On the first day the stamp still lies 3649 days ahead and the wait begins anew; on the second
  // that wait is over and the spins return.
  for (const double days : {1, 2}) {
    SetClocks(start.AddDays(days));
    manager.OnFreeSpinTimerOver(nullptr, [](bool) {});
    Wait(0.5f);
  }
  EXPECT_EQ(player.FreeSpinCount, 5);
}

TEST_F(Days, TheWheelCountsFromTheLastSpin) {
  std::string answers;
  // Asks once and returns the answers of the next half second. The text is emptied for the next
  // question, and a callback that ran twice would show as "over over ".
  const auto ask = [&](engine::Entity* page) {
    manager.OnFreeSpinTimerOver(page, [&](bool isOver) { answers += isOver ? "over " : "wait "; });
    EXPECT_EQ(answers, "") << "never inside the call";
    Wait(0.5f);
    return std::exchange(answers, "");
  };
  player.FreeSpinCount = 0;
  manager.OnSpinCountOver();
  Wait(0.5f);
  Reload();
  EXPECT_EQ(Stamped(player.FreeSpinTimeSpan), start);
  SetClocks(start.AddSeconds(day - minute));
  EXPECT_EQ(ask(nullptr), "wait ");
  SetClocks(start.AddSeconds(day));
  EXPECT_EQ(ask(nullptr), "over ");
  EXPECT_EQ(refreshes, 1);
  Reload();
  EXPECT_EQ(player.FreeSpinCount, 5);
  // A refill clears the stamp. Asking while spins are left must not set a new one, or the next
  // wait would begin before the last spin.
  EXPECT_TRUE(Stamped(player.FreeSpinTimeSpan).IsNone());
  EXPECT_EQ(ask(nullptr), "wait ") << "there are spins left";
  EXPECT_TRUE(Stamped(player.FreeSpinTimeSpan).IsNone());

  // The last spin is spent without the server: its day begins when the wheel asks.
  engine::Web::SetReachable(false);
  ExpectError("Error: ");
  player.FreeSpinCount = 0;
  manager.OnSpinCountOver();
  EXPECT_EQ(ask(nullptr), "wait ");
  EXPECT_TRUE(Stamped(player.FreeSpinTimeSpan).IsNone());
  engine::Web::SetReachable(true);
  SetClocks(start.AddSeconds(2 * day));
  EXPECT_EQ(ask(nullptr), "wait ");
  // The stamp is the time of this question, not of the spin, so the wait ends at 3 * day.
  EXPECT_EQ(Stamped(player.FreeSpinTimeSpan), start.AddSeconds(2 * day));

  // A page that has gone gets no answer, but the player his spins.
  SetClocks(start.AddSeconds(3 * day));
  // The reply takes half a second, so the page is destroyed while the request is under way, and
  // Wait(1) outlasts it.
  engine::Web::SetDelay(0.5f);
  Object& page = Object::Make("page");
  manager.OnFreeSpinTimerOver(&page, [&](bool) { answers += "gone"; });
  page.Destroy();
  Wait(1);
  EXPECT_EQ(answers, "");
  EXPECT_EQ(player.FreeSpinCount, 5);
}

TEST_F(Days, PlayTimeAndLivesOfMiniGamesAreRenewedEveryDay) {
  const auto check = [&] {
    manager.CheckPurchaseTimerEasyP1(player.easyMemoryGameTimeData);
    manager.CheckMoveGameLifeLeft(player.lifeLeftBallShooterGame);
    Reload();
    return std::pair(player.easyMemoryGameTimeData.timeDuration, player.lifeLeftBallShooterGame.lifeleft);
  };
  EXPECT_EQ(check(), std::pair(2700.0f, 5));
  manager.AddTimerCount(100, -1);
  manager.AddLifeCount(-4, -1);
  DateTime::SetNow(start.AddSeconds(day - 1));
  EXPECT_EQ(check(), std::pair(2800.0f, 1));
  DateTime::SetNow(start.AddSeconds(day));
  // Renewing sets the values back instead of adding to them: 2800 becomes 2700 again, and 1 life
  // becomes 5.
  EXPECT_EQ(check(), std::pair(2700.0f, 5));
}

TEST_F(Days, AnOfferLastsOneDay) {
  player.offer1TimeSpan.initialCheck = true;  // but no time was stored
  // With no stored time the first check begins the day, so the offer is open at 86399 seconds and
  // completed at 86400.
  manager.CheckOffer1(player.offer1TimeSpan);
  EXPECT_FALSE(player.offer1TimeSpan.completed);
  DateTime::SetNow(start.AddSeconds(day - 1));
  manager.CheckOffer1(player.offer1TimeSpan);
  EXPECT_FALSE(player.offer1TimeSpan.completed);
  DateTime::SetNow(start.AddSeconds(day));
  manager.CheckOffer1(player.offer1TimeSpan);
  Reload();
  EXPECT_TRUE(player.offer1TimeSpan.completed);
}

TEST_F(Days, FreePacksAddUpUntilTheyAreOver) {
  manager.OnClaimDifficultPackBeginner();
  manager.OnClaimDifficultPanelExpert();
  Reload();
  EXPECT_TRUE(manager.GetIsFreeForNow());
  EXPECT_EQ(player.PackTimer, 4500);
  EXPECT_TRUE(player.PackType1 && player.PackType5 && player.PackType1Free && player.IsDifficultOfferUsed);
  EXPECT_EQ(player.PackDate, 22);
  manager.OnPackOfferOver();
  Reload();
  EXPECT_FALSE(manager.GetIsFreeForNow() || player.PackType1 || player.PackType5);
  EXPECT_EQ(player.PackTimer, 0);
  EXPECT_EQ(refreshes, 3);
}

TEST_F(Days, ThePiggyBankPaysAndRemembers) {
  for (int id : {0, 5, 3, 4, 7}) manager.PiggyBankFreeRewardCollect(id);
  Reload();
  // The ids 3, 4 and 5 mark the characters at these places, counted from one, whatever the order
  // of the calls; 0 and 7 leave no mark.
  EXPECT_EQ(player.PiggyBankFreeReward1, "001110");
  EXPECT_EQ(player.HintCount, 11);
  EXPECT_EQ(player.SkipCount, 4);
  EXPECT_EQ(player.VideoCount, 2);
}

TEST_F(Days, OnlyGiftsOfCoinsStopCountingAtThree) {
  for (int i = 0; i < 4; ++i) {
    manager.DailyGiftPurchaseCoin();
    manager.DailyGiftPurchaseKey();
  }
  Reload();
  EXPECT_EQ(player.DailyGiftCoinPurchaseCount, 3);
  EXPECT_EQ(player.DailyGiftKeyPurchaseCount, 4);
}

TEST_F(Days, AClockThatWasSetBackByAnHourIsNoticed) {
  const auto at = [](DateTime time) {
    QMCommonTimeSpan record;
    Stamp(record, time);
    return record;
  };
  const DateTime saved(2023, 5, 15, 10, 30);
  // The second time lies 11 hours before the saved one and is noticed, while 25 minutes are let
  // pass. January 1 of 2024 has a smaller month and day than the saved date but is later, so the
  // year has to be compared first.
  EXPECT_TRUE(DataManager::IsCheated(at(saved), at({2023, 5, 14, 23, 30})));
  EXPECT_FALSE(DataManager::IsCheated(at(saved), at({2023, 5, 15, 10, 5})));
  EXPECT_FALSE(DataManager::IsCheated(at(saved), at({2024, 1, 1, 0, 0})));
  player.FreeSpinWheelTimeSpan = at(start);
  manager.CheckSpinWheelIsCheated();
  EXPECT_FALSE(player.cheated);
  DateTime::SetNow(start.AddSeconds(-day));
  manager.CheckSpinWheelIsCheated();
  EXPECT_TRUE(player.cheated);
}
