#pragma once
#include "engine/Component.h"
#include "level/Names.h"
#include "state/PageID.h"

namespace QM_Common {

// What stands between a level and the money: it asks, takes, grants and books, with the pages of the game around it or
// with its own when the level runs alone.
class QMGameManager : public engine::Component {
 public:
  Ref<QM_Common::QMDataManager> QMDataManager;
  Ref<ZARN_QOX::BaseGameManager> BaseGameManager;  // none in a level that runs alone
  Ref<QM_Common::QMSettingsPage> QMSettingsPage;
  Ref<QM_Common::QMStorePage> QMStorePage;
  Ref<QMPopUpPage> PopUpPage;

  Event<> OnSettingsPageOpened, OnSettingsPageClosed, OnStorePageOpened, OnStorePageClosed, OnUIUpdate, OnLevelSkip,
      OnLevelReset, OnHome, OnPuzzleStop, OnPuzzleContinue, OnSolvingStop, OnSolvingContinue, OnMiniGameStop,
      OnMiniGameContinue, OnLevelWalkthrough, OnLevelHint;
  // With the id of the host
  Event<int> OnPuzzleSkip, OnPuzzlePaidHint, OnPuzzleVideo, OnPuzzleEasy, OnPuzzleMedium, OnPuzzleOutOfMovesUseHint,
      OnPuzzleOutOfMovesWatchAds, OnPuzzleChallengeAccept, OnSolvingSkip, OnMiniGamePaidHint, OnMiniGameSkip,
      OnMiniGameBuy, OnMiniGameOutOfMovesUseHint, OnMiniGameOutOfMovesWatchAds, OnHiddenGameHint, OnHiddenGameSkip;
  // The host whose action is asked for
  int _playingPuzzleID = 0, _playingSolvingID = 0, _playingMiniGameID = 0, _playingHiddenGameID = 0;
  std::string _playingMiniGameBuyObjectSprite;
  bool IsAsking = false;                                               // a question lies over the level
  Event<int, int> OnHintCountUsed, OnVideoCountUsed, OnSkipCountUsed;  // amount, 0 level 1 puzzle -1 other

  void InitiateGameManager();
  void UpdateUI() { OnUIUpdate.Raise(); }
  void ResetCurrentLevel() { OnLevelReset.Raise(); }
  void GoHome() { OnHome.Raise(); }
  void SetCurrentLevel(int levelID);
  void LoadCongratulationsPage(int id, int time);  // 0 completed, 1 skipped; whole seconds
  void OnHintUsed();
  void OnCoinUsed(int addCoinUsed);
  void OpenSettingsPage();
  void CloseSettingsPage();
  void OpenStorePage();
  void CloseStorePage();
  void ShowPopUp(ZARN_QOX::PopUpPageID popUpPageID);
  void ShowPopUp(ZARN_QOX::PopPageID panelID);
  void ClosePopUpPage();
  bool GetIsVoiceOverOn() const;
  void OnGoldCoinCollectEffectMove(int goldCoinAmount);
  void OnAddSilverCoinCount(int silverCoinAmount, bool showEffect);
  void OnAddSilverKeyCount(int silverKeyAmount, bool showEffect);
  bool OnLevelRewarded();

  // Pay flows: asked for by a button …
  void OnClickHintButton();
  void OnClickLevelWalkthroughButton();
  void OnClickLevelSkip();
  void OnClickPuzzleSkip(int puzzleID);
  void OnClickPuzzlePaidHint(int puzzleID);
  void OnClickPuzzleVideo(int puzzleID);
  void OnClickPuzzleOutOfMovesUseHint(int puzzleID);
  void OnClickPuzzleOutOfMovesWatchAds(int puzzleID);
  void OnClickPuzzleChallengeAccept(int puzzleID);
  void OnPuzzleChallengeCompleted();
  void OnClickSolvingSkip(int solvingID);
  void OnClickMiniGamePaidHint(int miniGameID);
  void OnClickMiniGameSkip(int miniGameID);
  void OnClickMiniGameOutOfMovesUseHint(int miniGameID);
  void OnClickMiniGameOutOfMovesWatchAds(int miniGameID);
  void OnClickMiniGameBuy(int miniGameID, std::string buySprite);
  void OnClickHiddenGameSkip(int hiddenGameID);
  void OnClickPuzzleEasy(int puzzleID);
  void OnClickPuzzleMedium(int puzzleID);
  // … confirmed on a pop-up or earned by an advert …
  void OnHint();
  void ShowLevelWalkthrough();
  void ShowLevelSkip();
  void ShowPuzzleVideo();
  void ShowPuzzleOutOfMovesWatchAds();
  void ShowMiniGameOutOfMovesWatchAds();
  // … and granted.
  void ShowPuzzleSkip();
  void ShowPuzzlePaidHint();
  void ShowPuzzleOutOfMovesUseHint();
  void ShowSolvingSkip();
  void ShowMiniGamePaidHint();
  void ShowMiniGameSkip();
  void ShowMiniGameOutOfMovesUseHint();
  void ShowHiddenGameSkip();

  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(QMDataManager, QMSettingsPage, QMStorePage, PopUpPage)
  OPERATIONS(OpenSettingsPage, CloseSettingsPage, OpenStorePage, CloseStorePage, ClosePopUpPage, ResetCurrentLevel,
             GoHome, OnClickLevelSkip)

 private:
  struct Help;   // one kind of help that a host grants
  struct Moves;  // one kind of game whose moves can be bought
  static const Help puzzleSkip, puzzlePaidHint, puzzleVideo, solvingSkip, miniGamePaidHint, miniGameSkip,
      hiddenGameSkip;
  static const Moves puzzleMoves, miniGameMoves;
  void Ask(const Help& help, int hostID);
  void Grant(const Help& help);
  void Buy(const Moves& moves, int hostID);
  void Grant(const Moves& moves);
  static ZARN_QOX::StorePageID Currency();  // what hints and moves are paid with
  bool CanPay() const;                      // has anything at all that hints are paid with
  void ShowNotEnough(ZARN_QOX::StorePageID missing);
  void Listen(bool on);
  void StopHosts();
  void ContinueHosts();
  void ShowHint();
  void RedirectStore(ZARN_QOX::StorePageID storePageID);
  void SetNeedHintConfirmation(bool value);
};

}  // namespace QM_Common
