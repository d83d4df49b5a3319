#pragma once

namespace ZARN_QOX {

// Who pays for a watched advert: each knows some of the rewards.
enum class AdvertDispatch { General = 1, Keys = 2, Store = 4 };

// Pays what GameData::RewardedAdID names. Nothing when this dispatch doesn't know it.
void GiveAdvertReward(AdvertDispatch dispatch);

}  // namespace ZARN_QOX
