#include "services/AdvertRewards.h"

#include "state/DataManager.h"

namespace ZARN_QOX {

namespace {

constexpr int general = static_cast<int>(AdvertDispatch::General), keys = static_cast<int>(AdvertDispatch::Keys),
              store = static_cast<int>(AdvertDispatch::Store);

constexpr struct {
  int id;
  void (*give)(DataManager& player);
  int dispatches;
} rewards[] = {
    {1, [](DataManager& player) { player.OnHintAdWatched(); }, general | keys | store},
    {2, [](DataManager& player) { player.OnSkipAdWatched(); }, general | keys | store},
    {3, [](DataManager& player) { player.OnVideoAdWatched(); }, general | keys | store},
    {4, [](DataManager& player) { player.OnKeyAdWatched(); }, general | keys | store},
    {5, [](DataManager& player) { player.OnGoldCoinAdWatched(); }, general | keys | store},
    {6, [](DataManager& player) { player.OnSilverCoinAdWatched(); }, general | store},
    {7, [](DataManager& player) { player.OnKeyDoubleAdWatched(); }, store},
    {10, [](DataManager& player) { player.OnPuzzleOutOfMovesWatchAds.Raise(); }, general | keys | store},
    {11, [](DataManager& player) { player.OnMiniGameOutOfMovesWatchAds.Raise(); }, general | keys | store},
    {12, [](DataManager& player) { player.OnWatchAdNeedSkipCount(0); }, general | keys | store},
    {13, [](DataManager& player) { player.OnWatchAdNeedSkipCount(1); }, general | keys | store},
    {14, [](DataManager& player) { player.OnWatchAdNeedSkipCount(2); }, general | keys | store},
    {15, [](DataManager& player) { player.OnWatchAdNeedSkipCount(3); }, general | keys | store},
    {16, [](DataManager& player) { player.GiveEarnedCoinsRewardWatchAds.Raise(); }, general | store},
    {17, [](DataManager& player) { player.OnDailyGiftAdWatched.Raise(); }, general | store},
    {18, [](DataManager& player) { player.GiveSpinWheelReward(); }, general | store},
    {19, [](DataManager& player) { player.RewardedIntertitialAdsDoubleEvent.Raise(); }, general},
};

}  // namespace

void GiveAdvertReward(AdvertDispatch dispatch) {
  DataManager& player = *DataManager::Instance;
  const int id = player.gameData.RewardedAdID;
  for (const auto& reward : rewards)
    if (reward.id == id && reward.dispatches & static_cast<int>(dispatch)) reward.give(player);
}

}  // namespace ZARN_QOX
