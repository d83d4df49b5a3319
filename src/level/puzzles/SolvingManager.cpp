/*
 * Runs a riddle in the scene from the moment its object is enabled until its reward. Enabling it
 * shows or hides the buttons by CanShowSolvingCanvas, and while they show it listens to the game's
 * pages. A riddle ends by a celebration, by a plain report or by a skip, and all three meet in
 * OnSolvingCompleted, whose handler cleans up and pays. The flag isSolved is set before that event
 * goes out, so a second report changes nothing. Help stops the riddle, opens a picture in the
 * level's shared panels and lets it continue when they close.
 */
#include "level/puzzles/SolvingManager.h"

#include "level/puzzles/SolvingHintPanelManager.h"

#include <tuple>

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Report.h"
#include "engine/Schedule.h"
#include "level/AudioManager.h"
#include "level/BaseLevelManager.h"
#include "level/SceneFacts.h"
#include "level/hints/BaseHintManager.h"
#include "level/hud/QMGameManager.h"
#include "level/puzzles/BaseNumberSolving.h"
#include "level/puzzles/Hosts.h"
#include "level/views/InnerPanelManager.h"
#include "level/views/ZoomShotManager.h"
#include "state/BaseQMCommonClass.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::SolvingManager)

namespace QM_Common {

void SolvingManager::OnCreated() { FindLevel(BaseLevelManager); }
void SolvingManager::OnEnabled() {
  if (CanShowSolvingCanvas)
    ShowSolvingCanvas();
  else
    HideSolvingCanvas();
}
void SolvingManager::OnFirstFrame() {
  // Without one set in the scene, the sounds come from an AudioManager on the same object, if
  // there is one.
  if (!AudioManager) AudioManager = Owner().Get<QM_Common::AudioManager>();
  Bind(this, FreeHintButton, &SolvingManager::SolvingFreeHint);
  Bind(this, ResetSolvingButton, &SolvingManager::SolvingReset);
  Bind(this, PaidHintButton, &SolvingManager::SolvingPaidHint);
  // The host listens to its own events, so a riddle that raises them directly gets the same ending
  // as one that calls the report methods.
  OnSolvingCompletionAnimation.Add(this, &SolvingManager::SolvingCompletionAnimationOn);
  OnSolvingCompleted.Add(this, &SolvingManager::SolvingCompleted);
  for (const auto& button : {FreeHintButton, PaidHintButton, SkipButton, ResetSolvingButton})
    Bind(this, button, &SolvingManager::PlayAudio);
}
void SolvingManager::OnDestroyed() { ListenToPages(false); }

void SolvingManager::PlayAudio() { PlaySound(AudioManager, 0); }
// Used with false as well when nothing was added, for instance when a hidden riddle is enabled or
// destroyed. Without a game manager there are no pages to follow.
void SolvingManager::ListenToPages(bool on) {
  QMGameManager* game = Hosts::GameManagerOf(BaseLevelManager);
  if (!game) return;
  Hosts::Listen(this, game->OnSolvingContinue, &SolvingManager::SolvingContinue, on);
  Hosts::Listen(this, game->OnSolvingStop, &SolvingManager::SolvingStop, on);
  // Going home settles the riddle just as quitting does.
  Hosts::Listen(this, game->OnHome, &SolvingManager::OnQuit, on);
}
// Some can be played with before they give help. A lock can't, and is only made ready when its close-up opens.
bool SolvingManager::IsOpen() const {
  // A riddle without a lock above it is open as soon as it is active and unsolved. One below a
  // BaseNumberSolving also needs CanShowSolvingCanvas, so a lock whose close-up has not been
  // opened does not count.
  return Owner().IsActive() && !isSolved && (CanShowSolvingCanvas || !Owner().GetInParents<BaseNumberSolving>());
}
void SolvingManager::Settle() const {
  // Settles from the parent and not from the host's own object, so that what lies beside the host
  // is included. A host without a parent has nothing to settle.
  if (const Object* riddle = Owner().Parent()) engine::Schedule::Settle(*riddle);
}
void SolvingManager::SolvingContinue() { OnSolvingContinue.Raise(); }
void SolvingManager::SolvingStop() { OnSolvingStop.Raise(); }

void SolvingManager::ShowSolvingCanvas() {
  OnSolvingOpened.Raise();
  SetShown(SolvingButtonPanel, true);
  // True lowers the music and false brings it back.
  BaseLevelManager->ChangeBGAudioVolume(true);
  SetShown(FullBlockCanvas, false);
  ListenToPages(true);
}
void SolvingManager::HideSolvingCanvas() {
  SetShown(SolvingButtonPanel, false);
  BaseLevelManager->ChangeBGAudioVolume(false);
  ListenToPages(false);
}

void SolvingManager::SolvingSkip() {
  if (isSolved) return;
  IsSkipped = true;
  OnSolvingSkipped.Raise();
  // The listeners of the skip may already have solved the riddle during the event. Only if they
  // have not is the end reported from here, after a delay that leaves them time to finish by
  // themselves.
  if (!isSolved) CallLater(&SolvingManager::ReportCompleted, Hosts::skipSeconds);
  SetShown(FullBlockCanvas, !isSolved);  // most are over by now
}
// Whoever looked into the bag right after the last move sees what it has done.
void SolvingManager::ComeUp() {
  const auto& closeUps = BaseLevelManager->ZoomShotManager;
  // Closes the inner panel only if this very riddle lies beneath it. A riddle elsewhere that
  // finishes leaves the player's page alone.
  if (closeUps && closeUps->RiddleBeneath() == this) BaseLevelManager->InnerPanelManager->CloseCurrentInnerPanel(false);
}
void SolvingManager::SolvingCompletionAnimationOn() {
  ComeUp();
  // Sets the flag and asks for its old value in one step. A second call stops here, so the
  // celebration and the reward are not started twice.
  if (std::exchange(isSolved, true)) return;
  // A skipped riddle gets no celebration and goes straight to its end.
  if (IsSkipped) return OnSolvingCompleted.Raise();
  SetShown(SolvingCompletionAnimation, true);
  BaseLevelManager->SetAnimationCanvasState(true);
  CallLater(&SolvingManager::SolvingAfterAnimationCompletion, Hosts::celebrationSeconds);
}
void SolvingManager::SolvingAfterAnimationCompletion() {
  SetShown(SolvingCompletionAnimation, false);
  BaseLevelManager->SetAnimationCanvasState(false);
  OnSolvingCompleted.Raise();
}
void SolvingManager::ReportCompleted() {
  ComeUp();
  if (!std::exchange(isSolved, true)) OnSolvingCompleted.Raise();
}
// Nothing of a riddle that is over may lie on what else can be done beside it.
void SolvingManager::SolvingCompleted() {
  // A riddle that ended by itself after a skip still has the delayed report waiting.
  CancelCalls(&SolvingManager::ReportCompleted);
  // Needed for riddles that raise OnSolvingCompleted directly and so pass by the methods that set
  // it.
  isSolved = true;
  CanShowSolvingCanvas = false;
  HideSolvingCanvas();
  const bool isInView = BaseLevelManager->GetIsInZoomShot() || BaseLevelManager->GetIsInInnerPanel();
  // HideSolvingCanvas has just brought the music back, so this has to come after it. With a
  // close-up or a page still open the value is true and the music is lowered again.
  BaseLevelManager->ChangeBGAudioVolume(isInView);  // the music stays low until that closes
  SetShown(FullBlockCanvas, false);
  Hosts::Reward(BaseLevelManager, IsSkipped, BaseQMCommonClass::SOLVING_COMPLETE_REWARD_VALUE);
}

void SolvingManager::SolvingReset() {
  // A report still waiting from a skip would otherwise end the riddle that is being set back.
  CancelCalls(&SolvingManager::ReportCompleted);
  isSolved = false;
  OnSolvingReset.Raise();
  // Blocks input while the pieces return to their places.
  SetShown(FullBlockCanvas, true);
  CallLater(&SolvingManager::HideSolvingBlockCanvas, Hosts::resetSeconds);
}
void SolvingManager::HideSolvingBlockCanvas() {
  if (!IsSkipped || isSolved) SetShown(FullBlockCanvas, false);
}

void SolvingManager::ShowHintPanel(int index) {
  FindLevel(BaseLevelManager);  // the level also shows help for riddles that were never seen
  const Ref<SolvingHintPanelManager> panels = BaseLevelManager->SolvingHintPanelManager;
  if (!panels) return;
  panels->ShowSolvingHints(index);
  // The level's riddles share these panels, so the handler is added at opening and taken off at
  // closing. If it stayed, closing another riddle's help would continue this one too.
  Hosts::Listen(this, panels->OnCloseSolving, &SolvingManager::SolvingCloseHintPanel, true);
}
void SolvingManager::SolvingFreeHint() {
  SolvingStop();
  OnSolvingFreeHint.Raise();
  ShowHintPanel(FreeHintPanelIndex);
}
// It is a hint of the level, which knows what comes first.
void SolvingManager::SolvingPaidHint() {
  if (BaseLevelManager->BaseHintManager) BaseLevelManager->BaseHintManager->OnClickHintButton();
}
void SolvingManager::ShowSolvingPaidHint() {
  SolvingStop();
  OnSolvingPaidHint.Raise();
  ShowSolvingSideHint();
  OnSolvingSideHint.Raise();
  ShowHintPanel(PaidHintPanelIndex);
}
void SolvingManager::ShowSolvingSideHint() { SetShown(SolvingSideHint, true); }
void SolvingManager::SolvingCloseHintPanel() {
  SolvingContinue();
  if (BaseLevelManager->SolvingHintPanelManager)
    BaseLevelManager->SolvingHintPanelManager->OnCloseSolving.Remove(this, &SolvingManager::SolvingCloseHintPanel);
}

void SolvingManager::Check(engine::Report& report) const {
  const SceneFacts facts(*this, report);
  facts.MustBeBound("OnSolvingSkipped", OnSolvingSkipped, "a skip would block the level");
  facts.MustGoWith(*this, "FullBlockCanvas", FullBlockCanvas);
  const auto* panels = facts.Find<QM_Common::SolvingHintPanelManager>();
  for (const auto& [button, field, index] : {std::tuple(FreeHintButton, "FreeHintPanelIndex", FreeHintPanelIndex),
                                             std::tuple(PaidHintButton, "PaidHintPanelIndex", PaidHintPanelIndex)})
    if (button && (!panels || !panels->SolvingHints.IsIndex(index)))
      report.Problem(field, "there is no picture " + engine::ToText(index));
  // A lock decides at every opening whether its host shows its buttons, so it must be asked first.
  for (const BaseNumberSolving* lock : facts.FindAll<BaseNumberSolving>()) {
    // A scene may hold several locks, and only the one that names this host matters.
    if (lock->SideSolvingManager != this) continue;
    // Climbs from the host's own object, so a host on the same object as its lock passes as well
    // as one further down. Reaching the top without meeting the lock leaves null.
    const Object* above = &Owner();
    while (above && above != &lock->Owner()) above = above->Parent();
    if (!above) report.Problem("must lie below its lock, " + lock->Owner().Path());
  }
}

}  // namespace QM_Common
