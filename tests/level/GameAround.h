/*
 * Takes a level's calls to the game with no game behind them. Requests that matter to a test add
 * words to heard in the order of the calls, used coins are summed up in coins, and the remaining
 * calls leave no trace.
 */
#pragma once
#include "engine/Numbers.h"
#include "state/BaseGameManager.h"

// Stands for the game around a level and writes down what the level asks of it.
class GameAround : public ZARN_QOX::BaseGameManager {
 public:
  // A used hint followed by advert 3 reads "hint advert 3 ".
  std::string heard;
  int coins = 0;  // that were noted as used

  void LoadCongratulationsPage(int id, float timer) override;
  void OpenSettingsPage() override { heard += "settings "; }
  void OpenStorePage() override { heard += "store "; }
  void ShowPopUpPage(ZARN_QOX::PopPageID id) override;
  void ShowPopUpPage(ZARN_QOX::PopUpPageID id) override;
  // An empty body keeps the call out of heard, so a test neither sees it nor fails because of it.
  void ShowNeededGoldCoinCount(int) override {}
  void ShowNeededSkipCount(int) override {}
  void ShowRewardedAds(int id) override { heard += "advert " + engine::ToText(id) + " "; }
  void SetStorePageID(ZARN_QOX::StorePageID id) override;
  void OnHintUsed() override { heard += "hint "; }
  void OnCoinUsed(int used) override { coins += used; }
  void OnGoldCoinCollectEffect(int amount, bool) override { heard += "+" + engine::ToText(amount) + " "; }
  void OnSilverCoinCollectEffect(int, bool) override {}
  void OnSilverKeyCollectEffect(int, bool) override {}
  bool OnLevelRewarded() override { return false; }
  void OnGoldCoinCollectEffectMove(int) override {}
  FIELDS(heard, coins)
};
