/*
 * Counts clicks that land on this object and, after the fifth, stops counting for WaitTime
 * seconds. OnPressed notes where the finger came down and whether it was alone; OnClick uses both
 * to drop pans and pinches, then counts the miss and marks its place. The fifth miss starts
 * Penalty, a routine that runs the countdown and ends in CanTryAgain. CanTouch keeps clicks out
 * meanwhile, and isWaiting lets OnEnabled begin a broken-off wait anew.
 */
#include "level/hunts/HiddenGameClickBlocker.h"

#include "engine/Camera.h"
#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Picture.h"
#include "engine/Pointer.h"
#include "engine/Sparkle.h"
#include "engine/Text.h"
#include "engine/Time.h"
#include "level/AudioManager.h"

COMPONENT(QM_Common::HiddenGameClickBlocker)

namespace QM_Common {

namespace {
constexpr int missesAllowed = 5;
constexpr float panAfter = 50;  // screen units: the finger has moved the picture
}  // namespace

void HiddenGameClickBlocker::OnEnabled() {
  // The hunt was left while the player had to wait: the wait begins again.
  if (isWaiting) Start(Penalty());
}
void HiddenGameClickBlocker::OnPressed(const engine::PointerEvent& event) {
  m_firstTouchPosition = event.at;
  isPinching = engine::Pointer::FingerCount() > 1;
}

void HiddenGameClickBlocker::OnClick(const engine::PointerEvent& event) {
  // The fingers are counted again because a second one may have come down after OnPressed looked.
  if (!CanTouch || isPinching || engine::Pointer::FingerCount() > 1) return;
  // A click that ends exactly 50 units away still counts as a miss.
  if ((event.at - m_firstTouchPosition).Length() > panAfter) return;
  ++TouchCount;
  // Comes after the count goes up: the first miss shows 4, the fifth shows 0.
  ShowMissesLeft();
  PlaySound(AudioManager, 2);
  ShowMiss(event.at);
  if (TouchCount < missesAllowed) return;
  TouchCount = 0;
  Start(Penalty());
}

void HiddenGameClickBlocker::ShowMiss(engine::Vector2 screenPlace) {
  const engine::Camera* camera = engine::Camera::Of(Owner());
  const engine::Vector3 at = camera ? camera->ScreenToWorld(screenPlace) : engine::Vector3();
  if (ShowParticleEffect && ClickEffect) {
    ClickEffect->Owner().SetPosition(at);
    ClickEffect->Stop();
    ClickEffect->Play();
  } else if (Stars) {
    Object& star = Stars->Owner();
    // The earlier fade must end first, or its last call would hide the star in the middle of the
    // new one.
    StarShowHide.Kill();
    star.SetPosition(at);
    star.Activate(true);
    Stars->SetAlpha(0);
    StarShowHide = engine::Sequence(*this)
                       .Append(engine::Tweens::Fade(star, 1, 0.25f))
                       .Pause(0.1f)
                       .Append(engine::Tweens::Fade(star, 0, 0.25f))
                       .Call([star = Stars] {
                         if (star) star->Owner().Activate(false);
                       })
                       .Handle();
  }
}
void HiddenGameClickBlocker::ShowMissesLeft() {
  if (CountText) CountText->Write(engine::ToText(missesAllowed - TouchCount));
}

engine::Routine HiddenGameClickBlocker::Penalty() {
  isWaiting = true;
  CanTouch = false;
  TooManyClickPanel->Activate(true);
  // Rounding up makes a wait of 5 read 5, 4, 3, 2, 1: at 4.2 left it still says 5, and 0 is not
  // written.
  for (float left = WaitTime; left > 0; left -= engine::Time::Delta()) {
    Text->Write(engine::ToText(static_cast<int>(std::ceil(left))));
    co_await engine::NextFrame();
  }
  co_await engine::Seconds(0.1f);
  CanTryAgain();
}
void HiddenGameClickBlocker::CanTryAgain() {
  isWaiting = false;
  TouchCount = 0;
  CanTouch = true;
  ShowMissesLeft();
  TooManyClickPanel->Activate(false);
}

}  // namespace QM_Common
