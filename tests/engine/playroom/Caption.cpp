/*
 * Shows a line: fades it in over 0.2 seconds, holds it for 2.5, fades it out over 0.8 and switches
 * the object off.
 */
#include "tests/engine/playroom/Caption.h"

#include "engine/Class.h"
#include "engine/Text.h"
#include "engine/Tween.h"

COMPONENT(playroom::Caption)

namespace playroom {

void Caption::Say(std::string line) {
  text->Write(std::move(line));
  // The routine of an earlier line would otherwise go on and hide the new one too soon.
  StopRoutines();
  engine::Tweens::KillAll(Owner());
  Owner().Activate(true);
  Start(Show());
}

engine::Routine Caption::Show() {
  co_await engine::Tweens::Fade(Owner(), 1, 0.2f);
  co_await engine::Seconds(2.5f);
  co_await engine::Tweens::Fade(Owner(), 0, 0.8f);
  Owner().Activate(false);
}

}  // namespace playroom
