/*
 * Runs a sliding puzzle: a pressed piece trades places with the gap if both lie side by side.
 * SwapClick moves the objects, then swaps currenPos, which WinCheck compares with WinPos.
 * isSwapping holds clicks back during a slide and after the end, until ResetSolving clears it.
 */
#include "levels/903/SwapSolvingManger.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "level/AudioManager.h"
#include "state/SceneParts.h"

COMPONENT(QM_Common::QM_Level_903::SwapSolvingManger)

namespace QM_Common::QM_Level_903 {

void SwapSolvingManger::OnCreated() {
  for (Swappables& piece : swapObjects) {
    piece.currenPos = piece.piecevalue;
    piece.InitialPos = piece.swapButton->LocalPosition();
    if (hasClickGlow) piece.GlowObject = piece.swapButton->FirstChild();
    SetShown(piece.GlowObject, false);
    if (const auto button = piece.swapButton->Get<engine::Button>())
      button->click.Add(this, [this, id = piece.piecevalue] { SwapClick(id); });
  }
}

Swappables& SwapSolvingManger::Of(int piece) {
  // Places share the numbers of the pieces, so this also finds the piece that describes a place.
  // The number must exist, as a failed search gives a negative index.
  return swapObjects[swapObjects.IndexWhere([&](const Swappables& one) { return one.piecevalue == piece; })];
}

void SwapSolvingManger::SwapClick(int piece) {
  if (MustWait(isSwapping, [this, piece] { SwapClick(piece); })) return;
  Swappables &clicked = Of(piece), &gap = swapObjects[EmptyPointPos];
  // Neighbours belong to the place, not to the piece now on it: with piece 5 on place 2 and the
  // gap on 3, piece 2 must list 3.
  if (!Of(clicked.currenPos).nearpoints.Has(gap.currenPos)) return;
  isSwapping = true;
  PlaySound(audiosss, 0);
  PlaySound(audiosss, 1);
  clicked.swapButton->MoveLast();
  Pulse(*this, *clicked.swapButton, 1.5f, swapSpeed);
  SetShown(clicked.GlowObject, true);
  move.Take(*clicked.swapButton);
  move.Take(*gap.swapButton);
  // The lambda holds references into swapObjects, so the list must not be resized during a slide.
  move.Exchange(*this, swapSpeed, [this, &clicked, &gap] {
    std::swap(clicked.currenPos, gap.currenPos);
    SetShown(clicked.GlowObject, false);
    WinCheck();
  });
}

// The solved picture takes no clicks any more.
void SwapSolvingManger::WinCheck() {
  // No wrong piece gives an index below 0 and keeps the board closed; otherwise the same
  // assignment frees the clicks.
  isSwapping = swapObjects.IndexWhere([](const Swappables& piece) { return !piece.WinPos.Has(piece.currenPos); }) < 0;
  if (isSwapping) End(solvingManager, {saveString, 1});
}

void SwapSolvingManger::SkipSolving() {
  move.Clear();
  isSwapping = true;
  for (const Swappables& piece : swapObjects)
    if (piece.WinPos[0] == piece.piecevalue) piece.swapButton->SetLocalPosition(piece.InitialPos);
  End(solvingManager, {saveString, 1});
}

void SwapSolvingManger::ResetSolving() {
  move.Clear();
  for (Swappables& piece : swapObjects) {
    // A slide or pulse still running would overwrite the scale and position set below.
    engine::Tweens::KillAll(*piece.swapButton);
    SetShown(piece.GlowObject, false);
    piece.swapButton->SetLocalScale(1);
    piece.swapButton->SetLocalPosition(piece.InitialPos);
    piece.currenPos = piece.piecevalue;
  }
  isSwapping = false;
  BeginAgain();
}

}  // namespace QM_Common::QM_Level_903
