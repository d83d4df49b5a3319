/*
 * Runs one small game from opening to result and puts its buttons to work on the first frame. A
 * win, whether the game raises OnMiniGameCompleted itself or calls ReportCompleted, ends in the
 * one handler added there, which closes the game, solves its hint and pays the coins. isWon guards
 * that path within one opening, and IsSkipped withholds the coins. While the game is open the host
 * also listens to the game manager's stop and continue events, except while the lose panel shows.
 */
#include "level/puzzles/MiniGameManager.h"

#include "engine/Class.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMAudioManager.h"
#include "level/SceneFacts.h"
#include "level/hud/QMGameManager.h"
#include "level/puzzles/Hosts.h"
#include "state/BaseQMCommonClass.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::MiniGameManager)

namespace QM_Common {

void MiniGameManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  Bind(this, CloseHintButton, &MiniGameManager::MiniGameCloseHintPanel);
  Bind(this, FreeHintButton, &MiniGameManager::MiniGameFreeHint);
  for (const auto& button : ResetButtons) Bind(this, button, &MiniGameManager::MiniGameReset);
  Bind(this, CloseMiniGameButton, [this] { MiniGameClose(false); });

  OnMiniGameCompleted.Add(this, [this] {
    isWon = true;  // also when the game has told it without its host
    // A report still waiting from a skip must not fire later: MiniGameOpen clears isWon, and it
    // would then count as a new win.
    CancelCalls(&MiniGameManager::ReportCompleted);
    MiniGameClose(true);
    MiniGameCompleted();
  });
  OnMiniGameLost.Add(this, &MiniGameManager::MiniGameLosePanelOpened);

  // These buttons get their sound here besides whatever else they do; for PaidHintButton the sound
  // is all that is bound here.
  List<Ref<engine::Button>> sounding = {
      CloseHintButton,           FreeHintButton, PaidHintButton, CloseMiniGameButton, OutOfMovesBuyWithHintButton,
      OutOfMovesBuyWithAdsButton};
  sounding.AddAll(ResetButtons);
  sounding.AddAll(SkipButtons);
  for (const auto& button : sounding) Bind(this, button, &MiniGameManager::PlayAudio);
}
// The events belong to the game manager, so the host takes itself off them before it goes.
void MiniGameManager::OnDestroyed() { ListenToPages(false); }

void MiniGameManager::PlayAudio() { PlaySound(AudioManager, 0); }
void MiniGameManager::ListenToPages(bool on) {
  QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager);
  if (!game) return;
  Hosts::Listen(this, game->OnMiniGameContinue, &MiniGameManager::MiniGameContinue, on);
  Hosts::Listen(this, game->OnMiniGameStop, &MiniGameManager::MiniGameStop, on);
}
void MiniGameManager::MiniGameStop() { OnMiniGameStop.Raise(); }
void MiniGameManager::MiniGameContinue() { OnMiniGameContinue.Raise(); }

void MiniGameManager::MiniGameOpen() {
  isWon = false;
  OnMiniGameOpened.Raise();
  SetShown({MiniGameGameObject, MiniGameCamera, MiniGameCanvas}, true);
  QMAudioManager::Play(&QMAudioManager::InnerPanelOpenSound);
  SetShown(MiniGameLoseCanvas, false);
  BaseLevelManager->ChangeBGAudioVolume(true);
  BaseLevelManager->HideHintGameObject();
  SetShown(FullBlockCanvas, false);
  ListenToPages(true);
}
void MiniGameManager::MiniGameClose(bool IsCompleted) {
  OnMiniGameReset.Raise();
  OnMiniGameClosed.Raise();
  SetShown({MiniGameGameObject, MiniGameCamera, MiniGameCanvas, MiniGameLoseCanvas}, false);
  BaseLevelManager->ChangeBGAudioVolume(false);
  if (IsCompleted) {
    Hosts::SolveHint(BaseLevelManager, HintUniqueID);
    RemoveAllListeners();
  }
  ListenToPages(false);
}
void MiniGameManager::ReportCompleted() {
  // The exchange lets the first report through and marks the win before anyone hears of it, so a
  // second one raises nothing.
  if (!std::exchange(isWon, true)) OnMiniGameCompleted.Raise();
}
void MiniGameManager::MiniGameCompleted() {
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::MINI_GAME_COMPLETE_REWARD_VALUE);
}

// The game is to finish itself on this.
void MiniGameManager::MiniGameSkip() {
  if (isWon) return;
  // Set before the game hears of the skip: it may finish inside that raise, and Reward must
  // already see that nothing is to be paid.
  IsSkipped = true;
  SetShown(MiniGameLoseCanvas, false);
  RemoveAllListeners();
  OnMiniGameSkipped.Raise();
  // A game that finishes 3 seconds after the skip cancels this call through the completion
  // handler; one that never does is reported after 5.
  if (!isWon) CallLater(&MiniGameManager::ReportCompleted, Hosts::skipSeconds);
  SetShown(FullBlockCanvas, true);
}
void MiniGameManager::RemoveAllListeners() {
  List<Ref<engine::Button>> buttons = {CloseHintButton, FreeHintButton, CloseMiniGameButton, BuyObjectButton};
  buttons.AddAll(ResetButtons);
  buttons.AddAll(SkipButtons);
  for (const auto& button : buttons)
    if (button) button->click.RemoveAll();
}

void MiniGameManager::MiniGameFreeHint() {
  MiniGameStop();
  OnMiniGameFreeHint.Raise();
  SetShown({HintCanvasGameObject, FreeHintPanel}, true);
}
void MiniGameManager::MiniGamePaidHint() {
  MiniGameStop();
  OnMiniGamePaidHint.Raise();
  SetShown({HintCanvasGameObject, PaidHintPanel}, true);
}
void MiniGameManager::MiniGameCloseHintPanel() {
  MiniGameContinue();
  SetShown({HintCanvasGameObject, FreeHintPanel, PaidHintPanel}, false);
}

// Losing: no page stops or continues the game until the player has chosen a way on.

void MiniGameManager::MiniGameLosePanelOpened() {
  OnMiniGameLosePanelOpened.Raise();
  SetShown(MiniGameLoseCanvas, true);
  ListenToPages(false);
}
void MiniGameManager::MiniGameLosePanelClosed() {
  SetShown(MiniGameLoseCanvas, false);
  // Puts back what opening the panel took away. Listen removes before it adds, so a reset without
  // a lost game doesn't make the host hear pages twice.
  ListenToPages(true);
}
void MiniGameManager::MiniGameReset() {
  OnMiniGameReset.Raise();
  SetShown(FullBlockCanvas, true);
  CallLater(&MiniGameManager::HidePuzzleBlockCanvas, Hosts::resetSeconds);
  MiniGameLosePanelClosed();
}
void MiniGameManager::HidePuzzleBlockCanvas() {
  // After a reset at 0 s and a skip at 1 s, the reset's call at 1.5 s must not lift the block that
  // the skip has put up.
  if (!IsSkipped) SetShown(FullBlockCanvas, false);
}
void MiniGameManager::MiniGameBuyObject() {
  MiniGameLosePanelClosed();
  CallLater([this] { OnMiniGameBuyObjects.Raise(); }, 1);
}
void MiniGameManager::MiniGameOutOfMovesUseHint() {
  OnMiniGameOutOfMovesUseHint.Raise();
  MiniGameLosePanelClosed();
}
void MiniGameManager::MiniGameOutOfMovesWatchAd() {
  OnMiniGameOutOfMovesWatchAd.Raise();
  MiniGameLosePanelClosed();
}

// Rules for scenes

void MiniGameManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeOpened(*this, "MiniGameOpen");
  facts.MustBeHint("HintUniqueID", HintUniqueID);
  facts.MustBeBound("OnMiniGameSkipped", OnMiniGameSkipped, "a skip would block the level");
  facts.MustBeBound("OnMiniGameCompleted", OnMiniGameCompleted, "the story does not go on");
  facts.MustGoWith(*this, "FullBlockCanvas", FullBlockCanvas);
}

}  // namespace QM_Common
