/*
 * Moves what the player owns in and out of gameData. The Deduct methods look up a price, refuse if
 * the balance is short, and otherwise take it; those for coins, hints, skips and videos do so
 * through the Remove methods, which save and refresh the display at once. The Add methods raise a
 * count, save, and refresh after a delay. The advert methods record what was earned, if anything,
 * and raise an event for the pages; where they change gameData, they save it before that event.
 */
#include "state/DataManager.h"

#include "engine/Log.h"
#include "state/AddTo.h"
#include "state/BaseAudioManager.h"
#include "state/UtilityClass.h"
#include "state/UtilityData.h"

using namespace UTF;

namespace ZARN_QOX {

namespace {

// What only a level's own data manager charges for.
bool IsFreeHere(DeductGoldCoinCountID action) {
  return action == DeductGoldCoinCountID::PUZZLE_OUT_OF_MOVES_USE_COINS ||
         action == DeductGoldCoinCountID::MINI_GAME_OUT_OF_MOVES_USE_COINS;
}
// Rests on the order of the enum: values from 5 up are free, which are the mini-game hint, both
// out-of-moves actions and both puzzle modes. A value appended there would be free here as well.
bool IsFreeHere(DeductHintCountID action) { return action >= DeductHintCountID::SHOW_MINI_GAME_HINT; }

}  // namespace

bool DataManager::DeductGoldCoinCount(DeductGoldCoinCountID goldCoinCountID) {
  engine::Log::Info("deduct coins");
  // A free use still runs through all the steps with price 0: it succeeds, saves and refreshes,
  // but plays no payment sound.
  const int price = IsFreeHere(goldCoinCountID) ? 0 : PriceOf(goldCoinCountID);
  // Checked before anything changes: 4 coins against a price of 5 return false and stay 4.
  if (GetGoldCoinCount() < price) return false;
  RemoveGoldCoinCount(price, 0);
  if (price > 0 && BaseAudioManager::Instance) BaseAudioManager::Instance->PlayPaymentSound();
  // Set only where a cloud save is available to call. It comes after the removal, which has
  // already changed and saved the count.
  if (PushCloudSave) PushCloudSave();
  return true;
}
bool DataManager::DeductHintCount(DeductHintCountID hintCountID) {
  const int price = IsFreeHere(hintCountID) ? 0 : PriceOf(hintCountID);
  if (GetHintCount() < price) return false;
  RemoveHintCount(price, 0);
  return true;
}
bool DataManager::DeductSkipCount(DeductSkipCountID skipCountID) {
  const int price = PriceOf(skipCountID);
  if (GetSkipCount() < price) return false;
  RemoveSkipCount(price, 0);
  return true;
}
bool DataManager::DeductVideoCount(DeductVideoCountID videoCountID) {
  const int price = PriceOf(videoCountID);
  if (GetVideoCount() < price) return false;
  RemoveVideoCount(price, 0);
  return true;
}

// Pays with keys for the level in currentLevelForPurchase, not for the one being played.
bool DataManager::DeductKeys() {
  const int chapter = gameData.CurrentLevelCategory;
  // Turns the purchase's level number into one within its chapter, because the price depends on
  // that place and on how many levels the chapter has.
  const int level = UtilityClass::GetCurrentLevelNumberFromCategory(chapter, gameData.currentLevelForPurchase);
  const int price =
      UtilityClass::GetLevelUnlockKeyCountValue(level, UtilityClass::GetTotalNoOfLevels(chapter, levelData));
  if (gameData.KeyCount < price) return false;
  gameData.KeyCount -= price;
  SaveGameData();
  return true;
}
// Takes a fixed 10 coins directly from the balance. Unlike DeductGoldCoinCount it adds nothing to
// GoldCoinsSpent and doesn't refresh the display, so that is left to the caller.
bool DataManager::DeductCoin() {
  constexpr int price = 10;
  if (gameData.GoldCoinCount < price) return false;
  gameData.GoldCoinCount -= price;
  SaveGameData();
  return true;
}

void DataManager::AddGoldCoinCount(int addGoldCoin, int delayTime) {
  // AddTo stops at 1,000,000,000: 999,999,998 and 5 more make exactly that. A balance already
  // above it isn't cut down, but grows no further.
  AddTo(gameData.GoldCoinCount, addGoldCoin);
  SaveAndShow(delayTime);
}
void DataManager::AddStarEarnedCoinCount(int AddStarCount, int delayTime) {
  AddTo(gameData.EarnedStarCount, AddStarCount);
  // Runs between the addition and the save, so it sees the new stars, and whatever it changes in
  // gameData is saved with them.
  CountStars();
  SaveAndShow(delayTime);
}
void DataManager::AddSilverCoinCount(int addSilverCoin, int delayTime) {
  AddTo(gameData.SilverCoinCount, addSilverCoin);
  SaveAndShow(delayTime);
}
void DataManager::AddSilverKeyCount(int addSilverKey, int delayTime) {
  AddTo(gameData.SilverKeyCount, addSilverKey);
  SaveAndShow(delayTime);
}
void DataManager::AddHintCount(int addHint, int delayTime) {
  AddTo(gameData.HintCount, addHint);
  SaveAndShow(delayTime);
}
void DataManager::AddSkipCount(int addSkip, int delayTime) {
  AddTo(gameData.SkipCount, addSkip);
  SaveAndShow(delayTime);
}
void DataManager::AddVideoCount(int addVideo, int delayTime) {
  AddTo(gameData.VideoCount, addVideo);
  SaveAndShow(delayTime);
}
void DataManager::AddKeyCount(int addKey, int delayTime) {
  AddTo(gameData.KeyCount, addKey);
  SaveAndShow(delayTime);
}
void DataManager::AddTimerCount(int addTimer, int delayTime) {
  gameData.easyMemoryGameTimeData.timeDuration += addTimer;
  SaveAndShow(delayTime);
}
void DataManager::AddLifeCount(int addLife, int delayTime) {
  AddTo(gameData.lifeLeftBallShooterGame.lifeleft, addLife);
  SaveAndShow(delayTime);
}
// Only the display waits; the save happens at once, so leaving the game during the delay doesn't
// undo the gift. A delay of 0 still goes through CallLater, and -1 leaves the refresh out.
void DataManager::SaveAndShow(int delayTime) {
  SaveGameData();
  if (delayTime != -1) CallLater(&DataManager::InvokeUIUpdate, static_cast<float>(delayTime));
}

void DataManager::RemoveGoldCoinCount(int removeGoldCoin, int) {
  // Levels count from 1, the list from 0: level 1 is entry 0. A level outside the list is not
  // tallied, but the coins are taken all the same.
  const int level = gameData.CurrentLevel - 1;
  if (levelData.GoldCoinsSpent.IsIndex(level)) levelData.GoldCoinsSpent[level] += removeGoldCoin;
  // Comes last because it saves and refreshes; the tally is up to date by then.
  Remove(gameData.GoldCoinCount, removeGoldCoin);
}
void DataManager::RemoveSilverCoinCount(int removeSilverCoin, int) {
  Remove(gameData.SilverCoinCount, removeSilverCoin);
}
void DataManager::RemoveSilverKeyCount(int removeSilverKey, int) { Remove(gameData.SilverKeyCount, removeSilverKey); }
void DataManager::RemoveHintCount(int removeHint, int) { Remove(gameData.HintCount, removeHint); }
void DataManager::RemoveSkipCount(int removeSkip, int) { Remove(gameData.SkipCount, removeSkip); }
void DataManager::RemoveVideoCount(int removeVideo, int) { Remove(gameData.VideoCount, removeVideo); }
// Works on the field of gameData itself, so the save that follows has the new number. It doesn't
// compare with the balance: the Deduct methods do that first, and whoever calls a Remove method
// directly must do it too.
void DataManager::Remove(int& count, int amount) {
  count -= amount;
  SaveGameData();
  InvokeUIUpdate();
}

void DataManager::OnHintAdWatched() {
  // Two hints, just enough for one puzzle hint.
  AddTo(gameData.HintCount, 2);
  SaveGameData();
  OnHintCollectEffect.Raise();
}
void DataManager::OnSkipAdWatched() {
  AddTo(gameData.SkipCount, 2);
  SaveGameData();
  OnSkipCollectEffect.Raise();
}
void DataManager::OnVideoAdWatched() {
  // Counts down the adverts still to watch. From 4 it goes 3, 2, 1 without pay, and the fourth
  // brings 0 and pays 2 videos; then it starts at 4 again. A count that is already 0 pays on the
  // next advert.
  const bool isPaid = --gameData.VideoCountAdsWatchCount <= 0;
  if (isPaid) {
    gameData.VideoCountAdsWatchCount = 4;
    AddTo(gameData.VideoCount, 2);
  }
  // Saved even when nothing is paid, to keep the adverts watched so far. Then a payout raises the
  // collect effect, and a mere step only refreshes the display.
  SaveGameData();
  (isPaid ? OnVideoCollectEffect : OnUIUpdate).Raise();
}
void DataManager::OnKeyAdWatched() {
  AddTo(gameData.KeyCount, 1);
  SaveGameData();
  // The event carries the number of keys, which must match the amount added above.
  OnKeyCollectEffect.Raise(1);
}
// The store gives these coins itself, once the player collects them. Until then they wait there, over restarts too.
void DataManager::OnGoldCoinAdWatched() {
  engine::Log::Info("Gold");
  // A flag and not a count: a second advert before the coins are collected leaves just one gift
  // waiting.
  gameData.GoldOfAdvertWaits = true;
  SaveGameData();
  OnFreeGoldCoinWatchedAd.Raise();
}
void DataManager::OnSilverCoinAdWatched() {
  // Silver has a flag of its own, so gold and silver can wait side by side.
  gameData.SilverOfAdvertWaits = true;
  SaveGameData();
  OnFreeSilverCoinWatchedAd.Raise();
}
// Changes and saves nothing itself; the doubling is up to those who listen.
void DataManager::OnKeyDoubleAdWatched() { OnFreeKeyDoubleWatchedAd.Raise(); }
void DataManager::OnWatchAdNeedSkipCount(int index) {
  AddTo(gameData.GoldCoinCount, 5);
  SaveGameData();
  InvokeUIUpdate();
  // Lowered before the event, so a listener who reads it sees the new number.
  --UtilityData::WatchAdTimesCount;
  OnNeedSkipAdWatched.Raise(index);
}

}  // namespace ZARN_QOX
