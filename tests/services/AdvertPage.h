#pragma once
#include "engine/Button.h"
#include "engine/Component.h"

// Offers gifts for watched adverts as the store, the daily gifts and the mini-games do.
class AdvertPage : public engine::Component {
 public:
  Ref<engine::Button> hints, keys, coins;  // locked from a press until the advert begins or can't come
  int hintCount = 0, keyCount = 0;         // what the player has
  int giftsTaken = 0, coinGifts = 0, earnedCoins = 0, formsClosed = 0;
  int requestsEnded = 0;  // at the network of the engine's maker
  float time = 0;         // of the game

  void Open(bool is);
  void WatchForHints();
  void WatchForKeys();
  void WatchForCoins(int id);
  void WatchForGift();
  void GoOn();  // to another page
  void PlayMiniGame();
  void LeaveMiniGame();
  void AskAgain();
  void Speak(int language);
  void SwitchOnOnly(int network);  // 1 primary, 2 mediation, 3 of the engine's maker

  void OnEnabled() override;
  void OnFrame() override;

  FIELDS(hints, keys, coins, hintCount, keyCount, giftsTaken, coinGifts, earnedCoins, formsClosed, requestsEnded, time)
  OPERATIONS(Open, WatchForHints, WatchForKeys, WatchForCoins, WatchForGift, GoOn, PlayMiniGame, LeaveMiniGame,
             AskAgain, Speak, SwitchOnOnly)
};
