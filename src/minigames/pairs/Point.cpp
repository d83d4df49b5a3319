/*
 * Turns a card over and back and reports to its manager. A touch goes to Manager::Open, which
 * starts RotateImageCoroutine when the card may turn; RotateImageCoroutineReset is started for the
 * cards of a wrong try. Both hold the manager's isRotating while they run.
 */
#include "minigames/pairs/Point.h"

#include "engine/Class.h"
#include "engine/Tween.h"
#include "level/AudioManager.h"
#include "minigames/pairs/Manager.h"

COMPONENT(QM_Common::Earn_Coins_P1::Point)

namespace QM_Common::Earn_Coins_P1 {

void Point::OnPressed(const engine::PointerEvent&) {
  if (isOpened) return;
  PlaySound(manager->audioManager, 0);
  manager->Open(*this);
}

engine::Routine Point::RotateImageCoroutine() {
  // Set before the turn, so a second touch on the turning card is ignored.
  isOpened = true;
  manager->isRotating = true;
  PlaySound(manager->audioManager, 1);
  co_await Turn(answerSprite);
  // Compared once the picture is in view, and with isRotating still set, so no third card comes in
  // between.
  manager->WinCheck();
  co_await engine::Seconds(0.1f);
  manager->SetUpdate();
  co_await engine::Seconds(0.1f);
  manager->isRotating = false;
}
engine::Routine Point::RotateImageCoroutineReset() {
  manager->isRotating = true;
  co_await Turn(defaultSprite);
  // Cleared after the turn, so the card takes no touch while it is still going back.
  isOpened = false;
  manager->isRotating = false;
}

// Seen from its edge, the card changes its picture, and comes back the same way: nothing is ever mirrored.
engine::Routine Point::Turn(std::string side) {
  const auto turnTo = [this](float angle) {
    return engine::Tweens::Turn(Owner(), {0, angle, 0}, rotationDuration).With(engine::Ease::Linear);
  };
  // Each half takes rotationDuration, so a whole turn at the default lasts 0.3 seconds.
  co_await turnTo(90);
  spriteRendenrer->Show(side);
  co_await turnTo(0);
}

void Point::ResetFunc(std::string back) {
  isOpened = false;
  // Brings a card that was left at an angle back to lying flat.
  Owner().SetLocalAngles({});
  defaultSprite = std::move(back);
  spriteRendenrer->Show(defaultSprite);
}

}  // namespace QM_Common::Earn_Coins_P1
