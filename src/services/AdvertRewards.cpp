/*
 * Finds the reward named by RewardedAdID in a table and calls its handler if the dispatch is
 * allowed to pay it. Each row joins an ID, a function on DataManager and a set of dispatch bits.
 * Some handlers call a DataManager method, others raise an event for whoever has joined it.
 */
#include "services/AdvertRewards.h"

#include "state/AdvertReward.h"
#include "state/DataManager.h"

namespace ZARN_QOX {

namespace {

// Plain integers, because an enum class can't be combined with | without a cast. Each value is a
// separate bit, so a row can hold several.
constexpr int general = static_cast<int>(AdvertDispatch::General), keys = static_cast<int>(AdvertDispatch::Keys),
              store = static_cast<int>(AdvertDispatch::Store);

constexpr struct {
  int id;
  // A plain function pointer, so the lambdas in the table can't capture anything and get the
  // player as an argument.
  void (*give)(DataManager& player);
  // general | store is 1 | 4 = 5. Keys is 2, and 5 & 2 is 0, so that dispatch pays nothing for
  // such a row.
  int dispatches;
} rewards[] = {
    {AdvertReward::Hint, [](DataManager& player) { player.OnHintAdWatched(); }, general | keys | store},
    {AdvertReward::Skip, [](DataManager& player) { player.OnSkipAdWatched(); }, general | keys | store},
    {AdvertReward::Video, [](DataManager& player) { player.OnVideoAdWatched(); }, general | keys | store},
    {AdvertReward::Key, [](DataManager& player) { player.OnKeyAdWatched(); }, general | keys | store},
    {AdvertReward::GoldCoins, [](DataManager& player) { player.OnGoldCoinAdWatched(); }, general | keys | store},
    {AdvertReward::SilverCoins, [](DataManager& player) { player.OnSilverCoinAdWatched(); }, general | store},
    {AdvertReward::KeysOfLevel, [](DataManager& player) { player.OnKeyDoubleAdWatched(); }, store},
    {AdvertReward::PuzzleMoves, [](DataManager& player) { player.OnPuzzleOutOfMovesWatchAds.Raise(); },
     general | keys | store},
    {AdvertReward::MiniGameMoves, [](DataManager& player) { player.OnMiniGameOutOfMovesWatchAds.Raise(); },
     general | keys | store},
    {AdvertReward::PuzzleSkip, [](DataManager& player) { player.OnWatchAdNeedSkipCount(0); }, general | keys | store},
    {AdvertReward::MiniGameSkip, [](DataManager& player) { player.OnWatchAdNeedSkipCount(1); }, general | keys | store},
    {AdvertReward::SolvingSkip, [](DataManager& player) { player.OnWatchAdNeedSkipCount(2); }, general | keys | store},
    {AdvertReward::HuntSkip, [](DataManager& player) { player.OnWatchAdNeedSkipCount(3); }, general | keys | store},
    {AdvertReward::MiniGameHint, [](DataManager& player) { player.GiveEarnedCoinsRewardWatchAds.Raise(); },
     general | store},
    {AdvertReward::DailyGift, [](DataManager& player) { player.OnDailyGiftAdWatched.Raise(); }, general | store},
    {AdvertReward::Spin, [](DataManager& player) { player.GiveSpinWheelReward(); }, general | store},
    {AdvertReward::TaskCoinsTwice, [](DataManager& player) { player.RewardedIntertitialAdsDoubleEvent.Raise(); },
     general},
};

}  // namespace

void GiveAdvertReward(AdvertDispatch dispatch) {
  DataManager& player = *DataManager::Instance;
  // Read once before the loop, so a handler that changes RewardedAdID can't redirect the search.
  const int id = player.gameData.RewardedAdID;
  // The loop doesn't stop at a match, so an ID should have one row; a second row open to the same
  // dispatch would be paid as well.
  for (const auto& reward : rewards)
    if (reward.id == id && reward.dispatches & static_cast<int>(dispatch)) reward.give(player);
}

}  // namespace ZARN_QOX
