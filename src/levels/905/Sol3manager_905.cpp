/*
 * Checks pressed letters against correctOrder and moves the sheet one stop for each right one. A
 * wrong letter resets the row, and the last right one ends the board. CurrentIndex serves both
 * lists, so Positions needs one entry more than correctOrder.
 */
#include "levels/905/Sol3manager_905.h"

#include "engine/Button.h"
#include "engine/Class.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::QM_Level_905::Sol3manager_905)

namespace QM_Common::QM_Level_905 {

namespace Tweens = engine::Tweens;

void Sol3manager_905::OnFirstFrame() {
  ResetGame();
  for (const Ref<engine::Button>& button : buttons)
    button->click.Add(this, [this, button] { Buttonclick(button->Owner().Name(), button); });
}

void Sol3manager_905::Buttonclick(const std::string& ans, const Ref<engine::Button>& button) {
  Tweens::Scale(button->Owner(), 0.8f, 0.1f).Then(this, [button] {
    if (button) Tweens::Scale(button->Owner(), 1, 0.1f);
  });
  PlaySound(AudioManager, 0);
  // Once the row is complete, a press still bounces and sounds, but must not read past the end of
  // correctOrder.
  if (CurrentIndex == correctOrder.Count()) return;
  if (ans != correctOrder[CurrentIndex]) return ResetGame();
  // Stop 0 is the start, so the first right letter raises the index to 1 and goes to Positions[1].
  MoveTo(++CurrentIndex, 1);
  if (CurrentIndex == correctOrder.Count()) End(SolvingManager, {.marker = "Sol3_completed", .celebrated = false});
}

void Sol3manager_905::MoveTo(int stop, float seconds) {
  PlaySound(AudioManager, 1);
  feed.Kill();
  feed = Tweens::Move(*paper, Positions[stop]->Position(), seconds);
}

void Sol3manager_905::ResetGame() {
  // A feed still running would pull the sheet away from the start again.
  feed.Kill();
  paper->SetPosition(Positions[0]->Position());
  CurrentIndex = 0;
  BeginAgain();
}

void Sol3manager_905::M_skip() {
  MoveTo(Positions.Count() - 1, 2);
  End(SolvingManager, {.marker = "Sol3_completed", .reportAfter = 2, .celebrated = false});
}

}  // namespace QM_Common::QM_Level_905
