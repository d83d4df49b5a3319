/*
 * Hands out and refills what comes back with time: free spins, the daily gift, offers, free packs
 * and the allowances of mini-games. Times are kept in the records, written with Stamp, read with
 * Stamped and mostly compared through HasDayPassed. Spins and the gift go by the server's time,
 * while offers, packs and allowances go by the device's clock. Spins have two times:
 * FreeSpinWheelTimeSpan for the check at the start and FreeSpinTimeSpan for the countdown after
 * the last spin. A daily refill by either way clears the countdown and renews the wheel's time, or
 * the other way would refill again on the same day.
 */
#include "state/DataManager.h"

#include <tuple>

#include "engine/Log.h"
#include "state/AddTo.h"
#include "state/Stamp.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

namespace {

bool HasDayPassed(engine::DateTime since, engine::DateTime now) {
  // The day runs from the stored time, not from midnight, and is over at the exact second.
  return since.AddSeconds(UtilityData::TwentyFourHour) <= now;
}

// What is refilled once a day by the device's clock: true when it is due, which begins the next day.
template <class Record>
bool BeginsNewDay(Record& record) {
  const engine::DateTime now = engine::DateTime::Now();
  // A record never used before is due at once.
  if (record.initialCheck && !HasDayPassed(Stamped(record, now), now)) return false;
  // Changes the record in memory; the caller has to save it along with what it refilled.
  Stamp(record, now);
  record.initialCheck = true;
  return true;
}

std::string TimeAddress() { return UtilityData::TimerServerLink + engine::DateTime::Now().Write(); }

}  // namespace

void DataManager::CheckFreeSpinWheel(engine::DateTime ServerAppOpenDateTime) {
  // Set before the early return, so the number holds even when the server gave no time.
  UtilityData::FREE_SPIN_COUNT = gameData.DifficultyExpert ? 3 : 5;
  if (!GotServerTime) return;
  try {
    QMCommonTimeSpan& wheel = gameData.FreeSpinWheelTimeSpan;
    const engine::DateTime refilled = Stamped(wheel, ServerAppOpenDateTime);
    // The first start, or one without a stored time, gives the full number of spins.
    if (!wheel.initialCheck || refilled.IsNone()) {
      wheel.initialCheck = wheel.serverTimeChange = true;
      gameData.FreeSpinCount = UtilityData::FREE_SPIN_COUNT;
    } else if (!wheel.serverTimeChange) {
      // The stored time didn't come from the server, so it is replaced without a refill and the
      // day is counted from here.
      Stamp(wheel, ServerAppOpenDateTime);
      wheel.serverTimeChange = true;
      return;  // the next save writes it
    } else if (!HasDayPassed(refilled, ServerAppOpenDateTime)) {
      return;
    } else if (gameData.FreeSpinCount <= UtilityData::FREE_SPIN_COUNT) {
      // With 5 daily spins, a player with 2 left gets 5, or 6 when FreeSpinBought adds its one. A
      // player with 8 is above the daily number and keeps them.
      gameData.FreeSpinCount = UtilityData::FREE_SPIN_COUNT + gameData.FreeSpinBought;
    }
    gameData.FreeSpinTimeSpan = {};  // or yesterday's countdown would refill it once more today
    Stamp(wheel, ServerAppOpenDateTime);
    SaveGameData();
    InvokeUIUpdate();  // its page may be open already
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("CHECK SPIN WHEEL ERROR : ") + error.what());
  }
}

void DataManager::FailedCheckFreeSpinWheel() {
  QMCommonTimeSpan& wheel = gameData.FreeSpinWheelTimeSpan;
  // A player who has had the first spins gets none here, or each start without the server would
  // refill them.
  if (wheel.initialCheck) return;
  gameData.FreeSpinCount = UtilityData::FREE_SPIN_COUNT;
  wheel.initialCheck = wheel.serverTimeChange = true;
  SaveGameData();
}

void DataManager::OnSpinCountOver() {
  GetRequest(TimeAddress(), this, [this](engine::DateTime serverTime) {
    // Without an answer the countdown has no beginning; EndFreeSpinCountdown sets one later.
    if (serverTime.IsNone()) return;
    engine::Log::Info("onspincount");
    Stamp(gameData.FreeSpinTimeSpan, serverTime);
    SaveGameData();
  });
}

void DataManager::OnFreeSpinTimerOver(engine::Entity* owner, std::function<void(bool)> action) {
  engine::Log::Info("free spin request");
  // The spins are refilled also when the page that asked has gone.
  const auto answer = [this, isOwned = owner != nullptr, page = Ref<engine::Entity>(owner),
                       action = std::move(action)](engine::DateTime serverTime) {
    bool isOver = false;
    // A failure inside leaves isOver false, and the page still gets its answer.
    engine::Guarded(this, "free spin countdown", [&] { isOver = EndFreeSpinCountdown(serverTime); });
    // Someone who gave no owner is always answered; one who gave an owner is answered while it
    // still exists.
    if (!isOwned || page) action(isOver);
  };
  // The request belongs to the manager, not to the page, so it outlives the page.
  GetRequest(TimeAddress(), this, answer);
}

// With no spins and no stored time, the countdown starts and the answer is false. A day or more
// after the stored time the spins are refilled and the answer is true. After three hours nothing
// changes and nothing is saved.
bool DataManager::EndFreeSpinCountdown(engine::DateTime serverTime) {
  if (serverTime.IsNone()) return false;
  engine::Log::Info("Received DateTime: " + serverTime.Write("yyyy-MM-dd HH:mm:ss"));
  const engine::DateTime spent = Stamped(gameData.FreeSpinTimeSpan, serverTime);
  if (spent.IsNone()) {
    if (gameData.FreeSpinCount > 0) return false;
    // The last spin was spent without the server: its day begins now.
    Stamp(gameData.FreeSpinTimeSpan, serverTime);
  } else if (HasDayPassed(spent, serverTime)) {
    gameData.FreeSpinCount = UtilityData::FREE_SPIN_COUNT + gameData.FreeSpinBought;
    gameData.FreeSpinTimeSpan = {};
    Stamp(gameData.FreeSpinWheelTimeSpan, serverTime);  // the next start would refill it once more today
  } else {
    return false;
  }
  SaveGameData();
  InvokeUIUpdate();
  return !spent.IsNone();
}

void DataManager::GiveSpinWheelReward() {
  // Adds no spin now: the flag counts as one more in later refills.
  gameData.FreeSpinBought = true;
  WatchAdSpin.Raise();
  SaveGameData();
}

void DataManager::CheckDailyGift(engine::DateTime serverAppOpenTime) {
  try {
    QMTimeSpanOneDayOffer& gift = gameData.DailyGiftOffer;
    const engine::DateTime opened = Stamped(gift, serverAppOpenTime);
    if (gift.initialCheck && !opened.IsNone()) {
      // A gift whose time didn't come from the server is opened again without waiting for the day
      // to pass.
      if (gift.serverTimeChange && !HasDayPassed(opened, serverAppOpenTime)) return;
      gift.completed = false;
    }
    Stamp(gift, serverAppOpenTime);
    gift.initialCheck = gift.serverTimeChange = true;
    SaveGameData();
  } catch (const std::exception& error) {
    engine::Log::Error(std::string("CHECK DAILY GIFT ERROR : ") + error.what());
  }
}

void DataManager::DailyGiftPurchaseCoin() {
  // The count stops at 3, unlike the counts of the other daily gifts below.
  if (gameData.DailyGiftCoinPurchaseCount < 3) ++gameData.DailyGiftCoinPurchaseCount;
  SaveGameData();
}
void DataManager::DailyGiftPurchaseKey() {
  ++gameData.DailyGiftKeyPurchaseCount;
  SaveGameData();
}
void DataManager::DailyGiftPurchaseTimer1() {
  ++gameData.DailyGiftTimer1PurchaseCount;
  SaveGameData();
}
void DataManager::DailyGiftPurchaseLife() {
  ++gameData.DailyGiftLifePurchaseCount;
  SaveGameData();
}
void DataManager::DailyGiftPurchaseTimer2() {
  ++gameData.DailyGiftTimer2PurchaseCount;
  SaveGameData();
}

// Goes round in turns: the first call begins the offer, calls within a day change nothing, the
// first call after a day completes it, and the call after that begins it again.
void DataManager::CheckOffer1(QMTimeSpanOneDayOffer& offer) {
  const engine::DateTime now = engine::DateTime::Now(), begun = Stamped(offer, now);
  if (!offer.initialCheck || offer.completed || begun.IsNone()) {
    Stamp(offer, now);
    offer.initialCheck = true;
  } else if (HasDayPassed(begun, now)) {
    offer.completed = true;
  } else {
    return;
  }
  SaveGameData();
}

void DataManager::OnClaimDifficultPackBeginner() {
  engine::Log::Info("Claim Beginner");
  // Set before the pack begins, because BeginFreePack saves the record.
  gameData.IsDifficultOfferUsed = true;
  PurchaseOffer1Free();
}
void DataManager::OnClaimDifficultPanelExpert() {
  gameData.IsDifficultOfferUsed = true;
  PurchaseOffer5Free();
}
void DataManager::PurchaseOffer1Free() { BeginFreePack(gameData.PackType1, UtilityData::Pack1); }
void DataManager::PurchaseOffer5Free() { BeginFreePack(gameData.PackType5, UtilityData::Pack5); }
void DataManager::BeginFreePack(bool& packType, float seconds) {
  const engine::DateTime now = engine::DateTime::Now();
  packType = gameData.IsFreeForNow = gameData.PackType1Free = true;
  // Time is added to what is left of a running pack: 100 seconds left and a pack of 600 give 700.
  gameData.PackTimer += seconds;
  gameData.PackDate = now.Day();
  gameData.PackMonth = now.Month();
  gameData.PackYear = now.Year();
  SaveGameData();
  InvokeUIUpdate();
}
void DataManager::OnPackOfferOver() {
  gameData.IsFreeForNow = gameData.PackType1 = gameData.PackType5 = false;
  gameData.PackTimer = 0;
  SaveGameData();
  InvokeUIUpdate();
}

void DataManager::PiggyBankFreeRewardCollect(int id) {
  constexpr struct {
    int hints, skips, videos;
  } rewards[] = {{1, 0, 0}, {2, 0, 0}, {0, 2, 0}, {0, 0, 1}, {1, 1, 0}, {2, 0, 0}};
  // Reward 5 takes the fifth row, one hint and one skip, and marks the character at index 4. An id
  // outside 1 to 6 gives nothing.
  if (id >= 1 && id <= static_cast<int>(std::size(rewards))) {
    const auto& reward = rewards[id - 1];
    AddTo(gameData.HintCount, reward.hints);
    AddTo(gameData.SkipCount, reward.skips);
    AddTo(gameData.VideoCount, reward.videos);
    gameData.PiggyBankFreeReward1 = UtilityClass::ChangeCharacterOfString(gameData.PiggyBankFreeReward1, id - 1, '1');
  }
  SaveGameData();
  InvokeUIUpdate();
}

// The record passed in must be part of gameData, since that is what gets saved.
void DataManager::CheckPurchaseTimerEasyP1(MemoryGameTimeData& memoryGameTimeData) {
  if (!BeginsNewDay(memoryGameTimeData)) return;
  memoryGameTimeData.timeDuration = UtilityData::timeDurationDefault_45min;
  SaveGameData();
}
void DataManager::CheckMoveGameLifeLeft(LifeLeft& lifeLeft) {
  if (!BeginsNewDay(lifeLeft)) return;
  lifeLeft.lifeleft = UtilityData::LifeleftDefault_5;
  SaveGameData();
}

void DataManager::AddBehaviourOfferPurchaseCoin(int coin) {
  BehaviourCoinPurchase& offers = gameData.behaviourCoinPurchase;
  offers.offerCoinValueShow.AddOnce(coin);
  // The second list takes the coin only while ShowCountCoin is unset, so the two lists can differ.
  if (!offers.ShowCountCoin) offers.offerCoinValueForApproximate.AddOnce(coin);
  SaveGameData();
}
void DataManager::RemoveBehaviourOfferPurchaseCoin(int coin) {
  gameData.behaviourCoinPurchase.offerCoinValueShow.Remove(coin);
}
void DataManager::AddBehaviourOfferPurchaseKey(int key) {
  gameData.behaviourCoinPurchase.offerKeyValue.AddOnce(key);
  SaveGameData();
}

// An hour is near enough: clocks are corrected by minutes.
bool DataManager::IsCheated(const QMCommonTimeSpan& saveTimeData, const QMCommonTimeSpan& currentTime) {
  // Tuples compare from the year down to the hour. With 14:50 stored, 14:10 on the same day is no
  // cheating, but 13:59 is.
  const auto hour = [](const QMCommonTimeSpan& time) {
    return std::tuple(time.YearData, time.MonthData, time.DateData, time.HourData);
  };
  return hour(currentTime) < hour(saveTimeData);
}
void DataManager::CheckSpinWheelIsCheated() {
  QMCommonTimeSpan now;
  Stamp(now, engine::DateTime::Now());
  if (!IsCheated(gameData.FreeSpinWheelTimeSpan, now)) return;
  gameData.cheated = true;
  UtilityClass::AnalyticsCheatedPerson();
  SaveGameData();
}

}  // namespace ZARN_QOX
