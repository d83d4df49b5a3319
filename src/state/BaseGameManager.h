#pragma once
#include "engine/Component.h"
#include "state/PageID.h"

namespace ZARN_QOX {

// What a level asks of the game around it: pages, adverts, flying coins, and where to go when it is over. A level that
// runs alone has none.
class BaseGameManager : public engine::Component {
 public:
  virtual void LoadCongratulationsPage(int id, float timer) = 0;  // id 1: the level was skipped; timer in seconds
  virtual void OpenSettingsPage() = 0;
  virtual void OpenStorePage() = 0;
  virtual void ShowPopUpPage(PopPageID panelID) = 0;
  virtual void ShowPopUpPage(PopUpPageID popUpPageID) = 0;
  virtual void ShowNeededGoldCoinCount(int neededGoldCoinCount) = 0;
  virtual void ShowNeededSkipCount(int neededSkipCount) = 0;
  virtual void ShowRewardedAds(int id) = 0;                  // id: what it pays, an AdvertReward
  virtual void SetStorePageID(StorePageID storePageID) = 0;  // the tab on which the store opens next
  virtual void OnHintUsed() = 0;
  virtual void OnCoinUsed(int addCoinUsed) = 0;
  // These give the goods; the effect only shows it.
  virtual void OnGoldCoinCollectEffect(int goldCoinAmount, bool showEffect) = 0;
  virtual void OnSilverCoinCollectEffect(int silverCoinAmount, bool showEffect) = 0;
  virtual void OnSilverKeyCollectEffect(int silverKeyAmount, bool showEffect) = 0;
  virtual bool OnLevelRewarded() = 0;  // whether the level's reward was given before
  virtual void OnGoldCoinCollectEffectMove(int goldCoinAmount) = 0;

  OPERATIONS(LoadCongratulationsPage, OpenSettingsPage, OpenStorePage, ShowNeededGoldCoinCount, ShowNeededSkipCount,
             ShowRewardedAds, SetStorePageID, OnHintUsed, OnCoinUsed, OnGoldCoinCollectEffect,
             OnSilverCoinCollectEffect, OnSilverKeyCollectEffect, OnGoldCoinCollectEffectMove)
};

}  // namespace ZARN_QOX
