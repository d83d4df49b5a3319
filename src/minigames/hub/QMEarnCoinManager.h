#pragma once
#include "state/BaseEarnCoinManager.h"

namespace QM_Common {

// Asks what a reference names, if there is anything; else the answer is false, 0 or nothing.
template <class Target, class Question>
auto AskIfThere(const Ref<Target>& target, Question question) -> decltype(question(*target)) {
  if (target) return question(*target);
  return decltype(question(*target))();
}

// Stands between a mini-game's host and the coin manager, so that the host needs to know nothing of the player's
// record. Without a coin manager a panel takes the place of all its pages, and nothing is paid.
class QMEarnCoinManager : public engine::Component {
 public:
  Ref<ZARN_QOX::BaseEarnCoinManager> BaseEarnCoinManager;
  Ref<Object> CoinCollectPanel;
  Event<> PuzzleReset, PuzzleContine, OnPuzzleNext, PuzzlePlay, PuzzlePause, GiveHintsWatchAds;

  void InitializeEarnCoinManager();
  void AddCoinAndAnimate(int PuzzleID, float delayTime);
  void AddCoinAndAnimate(int coinValue, int PuzzleID, float delayTime);
  void AddCoinAtRuntime(int coinValue);
  void AddCoinAtRuntime(int coinValue, Ref<Object> transform);
  void MiniGameLevelCompleted(int level, int puzzleID);
  void SaveMiniGameCompletedNew(int levelIndex);
  bool ReduceCoun(int coinValue, int puzlID);
  bool reduceCoinCount(int coinValue, int puzlID);
  int GetStarCount();
  void AddStar(int star);
  void ShowPuzzleResetPanel();
  void ShowPuzzleOutOfMovesPanel();
  void ShowPuzzleRestartPanel();
  void OpenStorePanel(int id);
  void LoadIntertitialAds(int levelIndex);
  void ShowBannerAds(ZARN_QOX::MiniGameBannerPos pos);
  void HideBannerAds();
  void LoadCommonRewardedAd();
  bool LoadLink(std::string link);
  void GoHome();
  void HideCoinCollectPanel();

  // What the coin manager says, passed on
  void OnPuzzleReset() { PuzzleReset.Raise(); }
  void OnPuzzleContinue() { PuzzleContine.Raise(); }
  void onPuzzleNext() { OnPuzzleNext.Raise(); }
  void OnPuzzlePlay() { PuzzlePlay.Raise(); }
  void OnPuzzlePause() { PuzzlePause.Raise(); }
  void OnGiveHintWatchAds() { GiveHintsWatchAds.Raise(); }

  void OnDestroyed() override;

  FIELDS(BaseEarnCoinManager, CoinCollectPanel)
  OPTIONAL(BaseEarnCoinManager, CoinCollectPanel)
  OPERATIONS(ShowPuzzleResetPanel, ShowPuzzleOutOfMovesPanel, ShowPuzzleRestartPanel, OpenStorePanel,
             LoadIntertitialAds, HideBannerAds, LoadCommonRewardedAd, GoHome)

 private:
  void ShowInstead(void (QMEarnCoinManager::*afterwards)());
};

}  // namespace QM_Common
