#pragma once
#include "engine/Names.h"
#include "level/AudioManager.h"
#include "minigames/hub/Refills.h"
#include "pages/PageEvents.h"
#include "state/BaseEarnCoinManager.h"

namespace ZARN_QOX {

class CollectEffect;
class HeartBroken;

// The pages over a mini-game, and what they do to the player's record: what a win pays, lost games, adverts, and the
// way home. UtilityData::dailyPuzzleState says which game it is. "Coins" are stars here; gold is only spent.
class EarnCoinManager : public BaseEarnCoinManager {
 public:
  static constexpr int multiplier = 4;  // of what a win panel pays

  Ref<engine::Canvas> canvas;
  std::string cameraTag = "EarnCoinCameraTag";  // the camera through which the pages are seen
  Ref<ZARN_QOX::CollectEffect> CoinCollectEffect;
  Ref<engine::Text> GoldText;  // silver
  Ref<engine::Button> Home, collect;
  Ref<Object> winPanel;
  int PuzzleIDMain = 0;  // the place in its table of what was paid last, or the amount
  Ref<engine::Text> coinText;
  int collectValue = 0;  // waits on the win panel
  Ref<Object> ResetPanelObj, OutOfMovesObj, RestartPanelObj;
  Ref<engine::Text> runText;  // what the lost run has paid while it went on
  int starsOfRun = 0;
  Ref<engine::Button> ResetBtn, OutOfMovesBtn, RestartBtn;
  Ref<QM_Common::AudioManager> audioManager;
  Ref<engine::Text> oldCoinText, newCoinText;
  Ref<engine::Text> timerText;  // lives, or the play time that is left
  float timeD = 0;
  Ref<engine::Text> lifeTextTimer1, timerTextTimer1;
  Ref<engine::Text> GoldCoinText;
  Ref<Object> lifesObj, timerObj;
  Ref<HeartBroken> heartBrokenEffect;
  Ref<ZARN_QOX::CollectEffect> giveCoinsEffectRuntime, giveCostsEffectRuntimePosition;
  Ref<Object> silverPosition;  // where the second one starts
  bool isInCoinEffect = false;
  Ref<Object> EarnedCoins10Objs;  // the hint store
  bool isLoading = false, GoingHome = false;

  void InitialzeManager() override;
  void OpenHomePage() override;
  void AddCoinAndAnimate(int PuzzleID, float delayTime) override;
  void AddCoinAndAnimate(int coinValue, int PuzzleID, float delayTime) override;
  bool CoinReduce(int coinValue, int PuzzleID) override;  // games spend with reduceCoinCount
  bool reduceCoinCount(int coinValue, int PuzzleID) override;
  void MiniGameLevelCompleted(int level, int puzzleID) override;
  void AddCoinAndAnimateRuntime(int coinValue) override;
  void OpenStorePanel(int id) override;
  void AddCoinAndAnimateRuntime(int coinValue, Ref<Object> transform) override;
  void ShowPuzzleResetPanel() override;
  void ShowPuzzleOutOfMovesPanel() override;
  void ShowPuzzleRestartPanel() override;
  void UpdateUi() override;
  void LoadIntertitialAds(int levelIndex) override;
  void SaveMiniGameCompletedNew(int levelIndex) override;
  void ShowBannerAd(MiniGameBannerPos pos) override;
  void HideBannerAd() override;
  void GoHome() override;
  bool LoadLink(std::string link) override;
  int GetStarCount() override;
  void AddStar(int star) override;
  void LoadCommonRewardedAd() override;

  void CollectValue();
  void OffPanel();
  void calldelay() { OnPuzzleNext.Raise(); }
  void CompleteAnimation();
  void PuzzleReset();
  void PuzzleContinue() { OnPuzzleContinue.Raise(); }
  void LifeEffect();
  void SaveTimer();
  static int GetLastDigit(int number) { return number <= 0 ? 0 : (number - 1) % 10; }

  void OnEnabled() override;
  void OnFirstFrame() override;
  void OnDisabled() override;
  void OnPaused(bool paused) override;
  void OnQuit() override { SaveTimer(); }

  FIELDS(canvas, cameraTag, CoinCollectEffect, GoldText, Home, collect, winPanel, coinText, ResetPanelObj,
         OutOfMovesObj, RestartPanelObj, runText, ResetBtn, OutOfMovesBtn, RestartBtn, audioManager, oldCoinText,
         newCoinText, timerText, lifeTextTimer1, timerTextTimer1, GoldCoinText, lifesObj, timerObj, heartBrokenEffect,
         giveCoinsEffectRuntime, giveCostsEffectRuntimePosition, silverPosition, EarnedCoins10Objs)
  OPTIONAL(CoinCollectEffect, GoldText, RestartPanelObj, runText, RestartBtn, timerText, lifeTextTimer1,
           timerTextTimer1, GoldCoinText, lifesObj, timerObj, heartBrokenEffect)
  OPERATIONS(CollectValue, PuzzleReset, PuzzleContinue, LifeEffect)

 private:
  void ShowWinPanel();
  void UiUpdate();
  void FlyDuringPlay(int coinValue, const Ref<Object>& from);
  engine::Routine LeaveForHome();

  PageEvents events;
  Refills refills;
  engine::RoutineHandle playTime;
};

}  // namespace ZARN_QOX
