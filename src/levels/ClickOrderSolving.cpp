/*
 * Compares presses of two buttons one by one with a list of expected directions. A right press
 * lights the next glow, a wrong one puts them all out and starts over, and the last right one ends
 * the riddle. CurrentIndex is the place in both lists, so glows needs an entry for each one in
 * correctorder.
 */
#include "levels/ClickOrderSolving.h"

#include "engine/Button.h"
#include "level/AudioManager.h"

namespace QM_Common {

namespace Tweens = engine::Tweens;

void ClickOrderSolving::OnFirstFrame() {
  upbutton->click.Add(this, [this] { glowfunction(1); });
  downbutton->click.Add(this, [this] { glowfunction(0); });
}

void ClickOrderSolving::glowfunction(int state) {
  if (CanPlay) return;
  PlaySound(audioManager, 0);
  const Ref<Object> button = (state == 1 ? upbutton : downbutton)->Owner();
  tweener = Tweens::Scale(*button, manner.pressed, 0.1f).Then(this, [this, button] {
    if (button) Tweens::Scale(*button, manner.released, 0.1f);
  });
  // With the default order the first press must be down: state 0 gives false, which equals entry
  // 0, while state 1 resets.
  if (correctorder[CurrentIndex] != (state == 1)) return resetgame();
  glows[CurrentIndex]->Activate(true);
  if (++CurrentIndex == correctorder.Count()) Solve();
}

void ClickOrderSolving::Solve() {
  CanPlay = true;
  End(solvingManager, {.marker = manner.marker, .celebrated = false});
}

void ClickOrderSolving::resetgame() {
  // The running press tween is stopped first, else it would go on changing the scale that is set
  // below.
  tweener.Kill();
  for (const Ref<Object>& glow : glows) glow->Activate(false);
  CurrentIndex = 0;
  for (const auto& button : {upbutton, downbutton}) button->Owner().SetLocalScale(manner.wrong);
}

void ClickOrderSolving::SaveOnLoad() {
  CanPlay = true;
  for (const Ref<Object>& glow : glows) glow->Activate(true);
}

void ClickOrderSolving::Skip() {
  if (CanPlay) return;
  SaveOnLoad();
  Solve();
}

}  // namespace QM_Common
