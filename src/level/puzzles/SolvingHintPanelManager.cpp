/*
 * Shows the level's help pictures one at a time on a shared canvas, and plays the phone that scans
 * a clue as a timed routine. Closing the canvas raises OnCloseSolving, by which the riddle that
 * asked for help learns that it may go on.
 */
#include "level/puzzles/SolvingHintPanelManager.h"

#include <tuple>

#include "engine/Animator.h"
#include "engine/Button.h"
#include "engine/Class.h"
#include "engine/Object.h"
#include "engine/Picture.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::SolvingHintPanelManager)

namespace QM_Common {

void SolvingHintPanelManager::OnFirstFrame() {
  CloseButton->click.Add(this, &SolvingHintPanelManager::OnClickCloseSolvingButton);
}
void SolvingHintPanelManager::ShowSolvingHints(int index) {
  SolvingHintCanvas->Activate(true);
  // Clears the picture of an earlier call first. An index outside the list, such as -1, then
  // leaves the canvas open without a picture.
  HideAllSolvingHints();
  if (SolvingHints.IsIndex(index)) SolvingHints[index]->Activate(true);
}
void SolvingHintPanelManager::HideAllSolvingHints() {
  for (const Ref<Object>& picture : SolvingHints) picture->Activate(false);
}
void SolvingHintPanelManager::OnClickCloseSolvingButton() {
  HideAllSolvingHints();
  // SolvingManager takes its handler off during this call, so the event must bear a removal while
  // it is being raised.
  OnCloseSolving.Raise();
  SolvingHintCanvas->Activate(false);
  PlaySound(AudioManager, 0);
}

void SolvingHintPanelManager::ShowSolvingClueScanning(int SpriteIndex, bool canShow) {
  if (!canShow) return;
  if (PhoneSolvingClue.SolvingClues.IsIndex(SpriteIndex) && PhoneSolvingClue.ClueImage)
    PhoneSolvingClue.ClueImage->Show(PhoneSolvingClue.SolvingClues[SpriteIndex]);
  if (PhoneSolvingClue.Canvas && PhoneSolvingClue.animator) Start(ScanClue());
}
engine::Routine SolvingHintPanelManager::ScanClue() {
  PlaySound(AudioManager, 1);
  PhoneSolvingClue.Canvas->Activate(true);
  PhoneSolvingClue.animator->Trigger("Phone Up");
  // Six seconds to read the clue, then two for the phone to go down before its canvas is switched
  // off: eight in all.
  co_await engine::Seconds(6);
  PlaySound(AudioManager, 1);
  PhoneSolvingClue.animator->Trigger("Phone Down");
  co_await engine::Seconds(2);
  PhoneSolvingClue.Canvas->Activate(false);
}

}  // namespace QM_Common
