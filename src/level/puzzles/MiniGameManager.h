/*
 * Declares the host of a small game: scene fields for its buttons, pages and events, and the
 * methods that open it, end it and offer help. Host and game talk through the scene events;
 * OnMiniGameCompleted and OnMiniGameLost carry the game's result back to handlers that
 * OnFirstFrame adds, so a result raised before the first frame is not heard here. IsSkipped and
 * isWon decide whether a result counts and pays.
 */
#pragma once
#include "engine/Component.h"
#include "level/hud/ValueCountButton.h"

namespace QM_Common {

// Hosts a small game of the level: opens it, stops it under pages, sells help, and hands its result to the story once.
class MiniGameManager : public engine::Component {
 public:
  int MiniGameUniqueID = -1;
  Ref<QM_Common::BaseLevelManager> BaseLevelManager;
  // -1 stands for no hint; then a win solves none.
  int HintUniqueID = -1;
  Ref<engine::Text> CoinText;
  ValueCountButton MiniGamePaidHintText, MiniGameSkipText, MiniGameLoseSkipText;
  std::string BuyObjectSprite;
  Ref<engine::Button> CoinButton, CloseHintButton, FreeHintButton, PaidHintButton;
  // Every reset button leads to MiniGameReset; the skip buttons are given only their sound by
  // OnFirstFrame.
  List<Ref<engine::Button>> SkipButtons, ResetButtons;
  Ref<engine::Button> BuyObjectButton, CloseMiniGameButton, OutOfMovesBuyWithHintButton, OutOfMovesBuyWithAdsButton;
  Ref<Object> MiniGameCamera, MiniGameGameObject, MiniGameCanvas, MiniGameLoseCanvas, HintCanvasGameObject,
      FreeHintPanel, PaidHintPanel, FullBlockCanvas;
  // When the scene sets none, the first frame takes the one on the host's own object; its sound 0
  // is played for the buttons.
  Ref<QM_Common::AudioManager> AudioManager;
  SceneEvent OnMiniGameOpened, OnMiniGameSkipped, OnMiniGameFreeHint, OnMiniGamePaidHint, OnMiniGameClosed,
      OnMiniGameReset, OnMiniGameCompleted, OnMiniGameBuyObjects, OnMiniGameLosePanelOpened, OnMiniGameLost,
      OnMiniGameOutOfMovesUseHint, OnMiniGameOutOfMovesWatchAd, OnMiniGameStop, OnMiniGameContinue;
  // Set by MiniGameSkip and never cleared by this class: from then on a win pays no coins, and a
  // reset's delayed call leaves the block up.
  bool IsSkipped = false;

  void MiniGameOpen();
  // With true it also solves the hint and takes the listeners off the buttons, so it is for a
  // finished game; false leaves them working for the next opening.
  void MiniGameClose(bool IsCompleted);
  void MiniGameFreeHint();
  void MiniGamePaidHint();
  void MiniGameCloseHintPanel();
  void MiniGameStop();
  void MiniGameContinue();
  void MiniGameSkip();
  void MiniGameReset();
  void MiniGameLosePanelOpened();
  void MiniGameLosePanelClosed();
  void MiniGameBuyObject();
  void MiniGameOutOfMovesUseHint();
  void MiniGameOutOfMovesWatchAd();
  void MiniGameCompleted();
  void RemoveAllListeners();
  void PlayAudio();
  // For boards that report without code
  void ReportCompleted();
  // The lose panel hangs on the event, so it opens the same way when the game raises
  // OnMiniGameLost itself.
  void ReportLost() { OnMiniGameLost.Raise(); }
  void Check(engine::Report& report) const;

  void OnFirstFrame() override;
  void OnDestroyed() override;

  FIELDS(MiniGameUniqueID, BaseLevelManager, HintUniqueID, CoinText, MiniGamePaidHintText, MiniGameSkipText,
         MiniGameLoseSkipText, BuyObjectSprite, CoinButton, CloseHintButton, FreeHintButton, PaidHintButton,
         SkipButtons, ResetButtons, BuyObjectButton, CloseMiniGameButton, OutOfMovesBuyWithHintButton,
         OutOfMovesBuyWithAdsButton, MiniGameCamera, MiniGameGameObject, MiniGameCanvas, MiniGameLoseCanvas,
         HintCanvasGameObject, FreeHintPanel, PaidHintPanel, FullBlockCanvas, AudioManager, OnMiniGameOpened,
         OnMiniGameSkipped, OnMiniGameFreeHint, OnMiniGamePaidHint, OnMiniGameClosed, OnMiniGameReset,
         OnMiniGameCompleted, OnMiniGameBuyObjects, OnMiniGameLosePanelOpened, OnMiniGameLost,
         OnMiniGameOutOfMovesUseHint, OnMiniGameOutOfMovesWatchAd, OnMiniGameStop, OnMiniGameContinue)
  OPTIONAL(BaseLevelManager, CoinText, CoinButton, CloseHintButton, FreeHintButton, PaidHintButton, BuyObjectButton,
           CloseMiniGameButton, OutOfMovesBuyWithHintButton, OutOfMovesBuyWithAdsButton, MiniGameCamera,
           MiniGameLoseCanvas, HintCanvasGameObject, FreeHintPanel, PaidHintPanel, FullBlockCanvas, AudioManager)
  OPERATIONS(MiniGameOpen, MiniGameClose, MiniGameFreeHint, MiniGameCloseHintPanel, MiniGameReset, ReportCompleted,
             ReportLost)

 private:
  void ListenToPages(bool on);
  void HidePuzzleBlockCanvas();
  bool isWon = false;  // since it was opened
};

}  // namespace QM_Common
