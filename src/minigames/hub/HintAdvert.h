#pragma once

namespace ZARN_QOX {

class RewardedAdManager;

// Asks all networks for the advert that brings a hint, or more moves, in a mini-game: the first by one of its ways.
void ShowHintAdvert(void (RewardedAdManager::*ask)());

}  // namespace ZARN_QOX
