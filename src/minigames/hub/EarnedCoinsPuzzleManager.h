#pragma once
#include "engine/Component.h"
#include "state/BaseEarnCoinManager.h"
#include "state/GameData.h"

namespace QM_Common {

class QMEarnCoinManager;

// The host of a coin-earning mini-game: it keeps the game's level and marks, and is its only way to money, adverts,
// panels and home. What it can't pass on yet, because the hub is still on its way or missing, does nothing.
class EarnedCoinsPuzzleManager : public engine::Component {
 public:
  static constexpr int Order = -500;  // the game reads its level when it is created

  std::string CurrentPuzzleName;           // of the save; each game has its own
  Ref<QMEarnCoinManager> EarnCoinManager;  // from the frame after the scene has opened
  SceneEvent OnPuzzleReset, OnPuzzleContinue, OnPuzzleNext, OnPuzzlePlay, OnPuzzlePause;
  SceneEvent GiveHintsWatchAds;                            // an advert has brought a hint
  ZARN_QOX::MiniGameType::MiniGameName minigameName = {};  // in the list of best times
  Ref<Object> rules;                                       // shown by itself at the first visit
  Ref<Object> gold;                                        // its counter shakes when there is too little
  Event<> OnWin;                                           // a level is won, before anything is paid

  // The level or stage that the game goes on with
  int GetCurrentEarnedCoinsPuzzleState();
  void SaveCurrentEarnedCoinsPuzzleState(int puzzleState);
  int GetLevelBelow(int count);              // the same in a game of so many levels: a number that none has becomes 0
  int SaveLevelAfter(int level, int count);  // behind the last one comes the first
  // Marks, each kept once
  bool HasCustomString(const std::string& customValue) const;
  void AddCustomStringToSaveData(std::string customValue);
  void RemoveCustomStringFromSaveData(std::string customValue);

  // A level is won: the panel pays what the game's table says for its level, or so many stars, each four times.
  void ShowCoinCollectEffect(float delayTime);
  void ShowCoinCollectEffect(int coinValue, float delayTime);
  void Skip();
  // A level is won, and its game still shows how it ends: `pay` follows after so many seconds, else at PayWin, or at
  // once when somebody leaves.
  void KeepWin(engine::Component* game, std::function<void()> pay);
  void KeepWin(engine::Component* game, float seconds, std::function<void()> pay);
  void PayWin();
  bool HasWin() const { return win.HasListeners(); }  // that is not paid yet
  void ForgetWin();
  // Stars while the game goes on: only in games that UtilityData::allGiveCoinsRuntime names
  void GiveCoinsRuntime(int coinValue);
  void GiveCoinsRuntime(int coinValue, Ref<Object> transform);  // they fly from there
  bool reduceCoinCountOfMini(int coinValue, int PuzzleId);      // spends gold, if the player has so much
  bool reduceCoinCount(int coinValue, int PuzzleId);
  int GetStarCount();
  void AddStar(int star);
  void MiniGameLevelCompleted(int level, int puzzleID);
  void SaveMiniGameCompletedNew(int level);

  // Each asks whether to begin again; the answer is OnPuzzleReset.
  void ShowCurrentPuzzleResetPanel();
  void ShowCurrentPuzzleOutOfMovesPanel();
  void ShowCurrentPuzzleRestartPanel();
  void OpenStorePanel(int id);

  void ShowBannerAds(ZARN_QOX::MiniGameBannerPos bannerPos);
  void HideBannerAds();
  void LoadIntertitialAds(int level);
  void LoadCommonRewardedAd();
  bool LoadLink(std::string link);  // false: it was not opened
  void GoHome();
  void Leave();                               // by way of the page with the result, right after a win
  bool ShowResult();                          // false when nothing was won, or something has been begun or lost since
  void ForgetResult() { hasResult = false; }  // the host sees touches by itself, but no buttons

  // Writes down a finished level; the second form then shows it on a page of its own.
  void KeepResult(int levelNumber, int timer);
  void onLevelComplete(int levelNumber, int timer);
  void onLevelComplete();

  // What the hub says, passed on to the game
  void PuzzleReset();
  void PuzzleContinue() { OnPuzzleContinue.Raise(); }
  void PuzzlePlay() { OnPuzzlePlay.Raise(); }
  void PuzzlePause() { OnPuzzlePause.Raise(); }
  void onPuzzleNext() { OnPuzzleNext.Raise(); }
  void GiveHintWatchAds() { GiveHintsWatchAds.Raise(); }

  void OnCreated() override;
  void OnFirstFrame() override;
  void OnFrame() override;
  void OnDestroyed() override;
  void OnQuit() override { PayWin(); }

  FIELDS(CurrentPuzzleName, OnPuzzleReset, OnPuzzleContinue, OnPuzzleNext, OnPuzzlePlay, OnPuzzlePause,
         GiveHintsWatchAds, minigameName, rules, gold)
  OPTIONAL(rules, gold)
  OPERATIONS(SaveCurrentEarnedCoinsPuzzleState, AddCustomStringToSaveData, RemoveCustomStringFromSaveData,
             ShowCoinCollectEffect, Skip, GiveCoinsRuntime, reduceCoinCountOfMini, reduceCoinCount, AddStar,
             MiniGameLevelCompleted, SaveMiniGameCompletedNew, ShowCurrentPuzzleResetPanel,
             ShowCurrentPuzzleOutOfMovesPanel, ShowCurrentPuzzleRestartPanel, OpenStorePanel, ShowBannerAds,
             HideBannerAds, LoadIntertitialAds, LoadCommonRewardedAd, LoadLink, GoHome, Leave, onLevelComplete)

 private:
  engine::Routine MakeHub();
  void LoadRecord();

  Event<> win;  // that is not paid yet
  bool hasResult = false;
};

}  // namespace QM_Common
