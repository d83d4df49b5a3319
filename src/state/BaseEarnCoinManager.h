/*
 * Draws the line between a coin-earning mini-game and the game around it. Each method is pure
 * virtual, so a host must derive from the class and supply them all before an object can be made.
 * The events are the only data declared here; coins, stars and adverts are left to the derived
 * class.
 */
#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

ENUM(MiniGameBannerPos, Top, Bottom)

// What a coin-earning mini-game asks of its host: money, hints, pages, and the way home.
class BaseEarnCoinManager : public engine::Component {
 public:
  Event<> OnPuzzleReset, OnPuzzleContinue, OnPuzzlePlay, OnPuzzlePause, OnPuzzleNext, GiveHintsWatchAds;

  virtual void InitialzeManager() = 0;
  virtual void OpenHomePage() = 0;
  virtual void AddCoinAndAnimate(int PuzzleID, float delayTime) = 0;
  // The number of arguments picks the overload: (5, 2, 0.5f) is 5 coins for puzzle 2 after 0.5,
  // while (2, 0.5f) names no amount. Two ints also pick the shorter one, and the second becomes
  // the delay.
  virtual void AddCoinAndAnimate(int coinValue, int PuzzleID, float delayTime) = 0;
  virtual bool CoinReduce(int coinValue, int PuzzleID) = 0;
  // The amount comes first and the puzzle second. Both are ints, so swapped arguments still
  // compile.
  virtual bool reduceCoinCount(int coinValue, int PuzzleID) = 0;  // pays if the player can
  virtual void MiniGameLevelCompleted(int level, int puzzleID) = 0;
  virtual void AddCoinAndAnimateRuntime(int coinValue) = 0;
  virtual void OpenStorePanel(int id) = 0;
  // An overload like the one above, but with a starting place for the coins; an override of one
  // doesn't replace the other.
  virtual void AddCoinAndAnimateRuntime(int coinValue, Ref<Object> transform) = 0;  // the coins start there
  virtual void ShowPuzzleResetPanel() = 0;
  virtual void ShowPuzzleOutOfMovesPanel() = 0;
  virtual void ShowPuzzleRestartPanel() = 0;
  virtual void UpdateUi() = 0;
  virtual void LoadIntertitialAds(int levelIndex) = 0;
  virtual void SaveMiniGameCompletedNew(int levelIndex) = 0;
  virtual void ShowBannerAd(MiniGameBannerPos pos) = 0;
  virtual void HideBannerAd() = 0;
  virtual void GoHome() = 0;
  virtual bool LoadLink(std::string link) = 0;  // false: it was not opened
  virtual int GetStarCount() = 0;
  virtual void AddStar(int star) = 0;
  virtual void LoadCommonRewardedAd() = 0;

  OPERATIONS(InitialzeManager, OpenHomePage, AddCoinAndAnimate, reduceCoinCount, MiniGameLevelCompleted,
             AddCoinAndAnimateRuntime, OpenStorePanel, ShowPuzzleResetPanel, ShowPuzzleOutOfMovesPanel,
             ShowPuzzleRestartPanel, UpdateUi, LoadIntertitialAds, SaveMiniGameCompletedNew, ShowBannerAd, HideBannerAd,
             GoHome, LoadLink, AddStar, LoadCommonRewardedAd)
};

}  // namespace ZARN_QOX
