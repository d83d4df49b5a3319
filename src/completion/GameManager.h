#pragma once
#include "engine/Component.h"
#include "engine/Names.h"
#include "level/Names.h"
#include "pages/Names.h"
#include "pages/PageEvents.h"
#include "state/BaseGameManager.h"

namespace ZARN_QOX {

class LevelSettingsPage;

// The game around a level: its counters, pages and flying coins, and what is noted when the level is over. It is active
// in the scene file, or the level runs as if it were alone.
class GameManager : public BaseGameManager {
 public:
  Ref<QM_Common::QMGameManager> QMGameManager;  // made by the level while it starts
  Ref<ZARN_QOX::LevelSettingsPage> LevelSettingsPage;
  Ref<ZARN_QOX::PopUpPage> PopUpPage, CoinPopUpPage;  // what the level asks, and what it sells
  Ref<ZARN_QOX::StorePage> StorePage;
  Ref<LoadingPage> loadingPage;

  Ref<engine::Button> GoldCoinButton, HintCountButton, SkipCountButton, VideoCountButton, SilverCoinCountButton,
      SilverKeyCountButton;
  Ref<Object> SilverCoinButton, SilverKeyButton;  // hidden while there is next to nothing to count
  Ref<engine::Text> GoldCoinCountText, HintCountText, SkipCountText, VideoCountText, SilverCoinCountText,
      SilverKeyCountText, SilverKeyCountTextRI;

  // A pack that makes help free for a while
  Ref<Object> PackTimer, PackTimerClock;
  Ref<engine::Text> PackTimerText, PackTimerDayCount;
  bool IsFreeForNow = false;
  float Timer = 0;  // seconds left

  Ref<engine::Canvas> LevelInGameCanvas, LevelCollectEffectCanvas;
  Ref<CollectEffect> GoldCoinCollectEffect, SilverCoinCollectEffect, SilverKeyCollectEffect, GoldCoinCollectMoveEffect,
      SilverKeyCollectEffectRI;
  Ref<Object> NoadsAvailable;
  Ref<engine::Sparkle> ClickEffect;

  // The time to beat, and whose it is
  Ref<Object> ChallengeTimerObject;
  Ref<engine::Text> ChallengeTimer;
  Ref<engine::Picture> ChallengerImage;
  bool IsChallengeTimerOver = false;
  float ChallengeTime = 0;  // what the level's clock shows

  void LoadCongratulationsPage(int id, float time) override;
  void OpenSettingsPage() override;
  void OpenStorePage() override;
  void OpenStorePage(StorePageID storePageID);
  void OpenStore() { OpenStorePage(StorePageID::EarnedCoins); }
  void ShowPopUpPage(PopPageID panelID) override;
  void ShowPopUpPage(PopUpPageID popUpPageID) override;
  void ShowNeededGoldCoinCount(int neededGoldCoinCount) override;
  void ShowNeededSkipCount(int neededSkipCount) override;
  void ShowRewardedAds(int id) override;
  void SetStorePageID(StorePageID storePageID) override;
  void OnHintUsed() override;
  void OnCoinUsed(int addCoinUsed) override;
  void OnGoldCoinCollectEffect(int goldCoinAmount, bool showEffect) override;
  void OnSilverCoinCollectEffect(int silverCoinAmount, bool showEffect) override;
  void OnSilverKeyCollectEffect(int silverKeyAmount, bool showEffect) override;
  bool OnLevelRewarded() override;
  void OnGoldCoinCollectEffectMove(int goldCoinAmount) override;

  void CloseSettingsPage();
  void CloseStorePage();
  void OnHome();
  void ResetCurrentLevel();
  void SkipCurrentLevel();
  void SkipLevel();  // for whoever makes the game: it counts as completed
  void ChangeNeedHintConfirmation(bool value);
  void ChangeIsVoiceOverOn(bool value);
  void ChangeMusicVolume(float value);
  void ChangeSFXVolume(float value);
  void ShowInLevelAdPopUp();
  void OpenNoAdsAvailablePopUp();
  void OnEarnCoinClosed();
  void RewardedIntertialAdsEffect();
  void DelayMove() { RewardedIntertialAdsEffect(); }
  void UpdateUI();

  void OnEnabled() override;
  void OnDisabled() override { shown.Leave(); }
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnLateFrame() override;
  void OnDestroyed() override;

  FIELDS(QMGameManager, LevelSettingsPage, PopUpPage, CoinPopUpPage, StorePage, loadingPage, GoldCoinButton,
         HintCountButton, SkipCountButton, VideoCountButton, SilverCoinCountButton, SilverKeyCountButton,
         SilverCoinButton, SilverKeyButton, GoldCoinCountText, HintCountText, SkipCountText, VideoCountText,
         SilverCoinCountText, SilverKeyCountText, SilverKeyCountTextRI, PackTimer, PackTimerClock, PackTimerText,
         PackTimerDayCount, LevelInGameCanvas, LevelCollectEffectCanvas, GoldCoinCollectEffect, SilverCoinCollectEffect,
         SilverKeyCollectEffect, GoldCoinCollectMoveEffect, SilverKeyCollectEffectRI, NoadsAvailable, ClickEffect,
         ChallengeTimerObject, ChallengeTimer, ChallengerImage)
  REQUIRED()
  OPERATIONS(OpenStore, CloseSettingsPage, CloseStorePage, OnHome, ResetCurrentLevel, SkipCurrentLevel, SkipLevel,
             ShowInLevelAdPopUp, OpenNoAdsAvailablePopUp, OnEarnCoinClosed, DelayMove, UpdateUI)

 private:
  void NoteTime(int seconds);
  void AddSilver(int amount, int GameData::*balance, int* noteOfLevel, const Ref<CollectEffect>& effect);
  void ShowChallenge();
  void LoseChallenge();
  void OpenCongratulationPage(int pageID, int seconds);
  engine::Routine Reload();
  PageEvents shown, played;
  Ref<QM_Common::TimerManager> levelClock;
  bool isLevelOver = false;  // the first end is the only one: by the level, or by a challenge's clock
};

}  // namespace ZARN_QOX
