/*
 * Hosts a small game: opens and closes it, passes stops and continuations on, shows hints and the
 * panel after a loss, and pays for a win. A win comes in through ReportCompleted, whose event
 * closes the game, solves its hint and gives the reward. While the game is open it listens to the
 * level's game manager, except while the losing panel is up. isWon lasts for one opening, whereas
 * IsSkipped stays set once a skip has been made.
 */
#include "hints/MiniGameManager.h"

#include "engine/Class.h"
#include "hints/Hosts.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/QMGameManager.h"
#include "level/SceneFacts.h"
#include "state/BaseQMCommonClass.h"

COMPONENT(QM_Common::MiniGameManager)

namespace QM_Common {

void MiniGameManager::OnFirstFrame() {
  FindLevel(BaseLevelManager);
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  Hosts::Bind(this, CloseHintButton, &MiniGameManager::MiniGameCloseHintPanel);
  Hosts::Bind(this, FreeHintButton, &MiniGameManager::MiniGameFreeHint);
  for (const auto& button : ResetButtons) Hosts::Bind(this, button, &MiniGameManager::MiniGameReset);
  if (CloseMiniGameButton) CloseMiniGameButton->click.Add(this, [this] { MiniGameClose(false); });

  // Closing comes first: it resets and hides the game and solves the hint, and the reward follows.
  OnMiniGameCompleted.Add(this, [this] {
    MiniGameClose(true);
    MiniGameCompleted();
  });
  OnMiniGameLost.Add(this, &MiniGameManager::MiniGameLosePanelOpened);

  // The sound is a second listener beside the action. For PaidHintButton and the skip and buying
  // buttons it is the sole one added here.
  List<Ref<engine::Button>> sounding = {
      CloseHintButton,           FreeHintButton, PaidHintButton, CloseMiniGameButton, OutOfMovesBuyWithHintButton,
      OutOfMovesBuyWithAdsButton};
  sounding.AddAll(ResetButtons);
  sounding.AddAll(SkipButtons);
  for (const auto& button : sounding) Hosts::Bind(this, button, &MiniGameManager::PlayAudio);
}
// The game manager may outlive this host, so it must not keep a listener into it.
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
  Hosts::Show({MiniGameGameObject, MiniGameCamera, MiniGameCanvas}, true);
  Hosts::Show({MiniGameLoseCanvas}, false);
  BaseLevelManager->ChangeBGAudioVolume(true);
  BaseLevelManager->HideHintGameObject();
  Hosts::Show({FullBlockCanvas}, false);
  ListenToPages(true);
}
void MiniGameManager::MiniGameClose(bool IsCompleted) {
  // Raised on a win as well as on leaving, so that the game can return to its beginning before it
  // is hidden.
  OnMiniGameReset.Raise();
  OnMiniGameClosed.Raise();
  Hosts::Show({MiniGameGameObject, MiniGameCamera, MiniGameCanvas, MiniGameLoseCanvas}, false);
  BaseLevelManager->ChangeBGAudioVolume(false);
  if (IsCompleted) {
    Hosts::SolveHint(BaseLevelManager, HintUniqueID);
    RemoveAllListeners();
  }
  ListenToPages(false);
}
void MiniGameManager::ReportCompleted() {
  // The first report after an opening raises the event and later ones do nothing, so a game may
  // report its win twice without a second reward.
  if (!std::exchange(isWon, true)) OnMiniGameCompleted.Raise();
}
void MiniGameManager::MiniGameCompleted() {
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::MINI_GAME_COMPLETE_REWARD_VALUE);
}

// The game is to finish itself on this.
void MiniGameManager::MiniGameSkip() {
  // Set before OnMiniGameSkipped is raised, since the game may finish at once and
  // MiniGameCompleted then reads it.
  IsSkipped = true;
  Hosts::Show({MiniGameLoseCanvas}, false);
  RemoveAllListeners();
  OnMiniGameSkipped.Raise();
  Hosts::Show({FullBlockCanvas}, true);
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
  Hosts::Show({HintCanvasGameObject, FreeHintPanel}, true);
}
void MiniGameManager::MiniGamePaidHint() {
  MiniGameStop();
  OnMiniGamePaidHint.Raise();
  Hosts::Show({HintCanvasGameObject, PaidHintPanel}, true);
}
void MiniGameManager::MiniGameCloseHintPanel() {
  MiniGameContinue();
  Hosts::Show({HintCanvasGameObject, FreeHintPanel, PaidHintPanel}, false);
}

// Losing: no page stops or continues the game until the player has chosen a way on.

void MiniGameManager::MiniGameLosePanelOpened() {
  OnMiniGameLosePanelOpened.Raise();
  Hosts::Show({MiniGameLoseCanvas}, true);
  ListenToPages(false);
}
void MiniGameManager::MiniGameLosePanelClosed() {
  Hosts::Show({MiniGameLoseCanvas}, false);
  ListenToPages(true);
}
void MiniGameManager::MiniGameReset() {
  OnMiniGameReset.Raise();
  Hosts::Show({FullBlockCanvas}, true);
  CallLater(&MiniGameManager::HidePuzzleBlockCanvas, Hosts::resetSeconds);
  // This also takes up listening again, which the losing panel had ended. After a reset without a
  // loss it changes nothing, as Hosts::Listen removes before it adds.
  MiniGameLosePanelClosed();
}
void MiniGameManager::HidePuzzleBlockCanvas() {
  // After a reset at 0 s and a skip at 1 s this runs at 1.5 s. The skip's block has to stay then,
  // because the game is finishing itself.
  if (!IsSkipped) Hosts::Show({FullBlockCanvas}, false);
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
}

}  // namespace QM_Common
