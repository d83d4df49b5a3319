/*
 * Lets a stone fall to its target, fade out and find its neighbours. Falling and fading take
 * turns: when no stone moves any longer, the last to land starts the search for matches, and the
 * last to fade starts the next fall. Both run over several frames as routines, and Reset stops
 * them before it puts the stone back.
 */
#include "minigames/turning-box/Colors.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "minigames/turning-box/Manager.h"
#include "minigames/turning-box/Point.h"

COMPONENT(QM::ExtraPuzzle_2::Colors)

namespace QM::ExtraPuzzle_2 {

// Each time that its level is shown, the stone lies where it lay at first.
void Colors::OnEnabled() {
  List<Ref<Colors>>& pieces = isBlock ? manager->blocks : manager->allcolors;
  // Being enabled happens again and again, but the manager's list should hold the stone once.
  if (!pieces.Has(this)) pieces.Add(this);
  if (hasStarted) return Reset();
  hasStarted = true;
  startPos = Owner().Position().Flat();
}

void Colors::Reset() {
  StopRoutines();
  isMoving = false;
  spriteRenderer->SetAlpha(1);
  Owner().SetPosition(startPos);
  Owner().Activate(true);
}

engine::Routine Colors::move() {
  constexpr float near = 0.1f;
  const engine::Vector3 target = targetPoint->Owner().Position();
  const auto isThere = [&] { return (target - Owner().Position()).Length() <= near; };
  // Remembered so that a stone which did not have to fall makes no landing sound.
  const bool wasThere = isThere();
  while (!isThere()) {
    Owner().SetPosition(engine::Towards(Owner().Position(), target, manager->fallSpeed * engine::Time::Delta()));
    co_await engine::NextFrame();
  }
  Owner().SetPosition(target);
  if (!wasThere) PlaySound(manager->audioManager, 1);
  // Cleared before the manager is asked, or this stone could keep the round from going on.
  isMoving = false;
  if (!manager->IsMoving()) manager->startMatches();
}

engine::Routine Colors::FadeOut() {
  for (float passed = 0; passed < manager->fadeOutDuration; passed += engine::Time::Delta()) {
    spriteRenderer->SetAlpha(1 - passed / manager->fadeOutDuration);
    co_await engine::NextFrame();
  }
  spriteRenderer->SetAlpha(0);
  PlaySound(manager->audioManager, 2);
  if (Effect) {
    Object& effect = Object::Copy(*Effect, manager->MainParent.Get());
    effect.SetPosition(Owner().Position());
    effect.Activate(true);
  }
  isMoving = false;
  Owner().Activate(false);
  if (!manager->IsMoving()) manager->triggerFall();
}

void Colors::getNeighbours() {
  up = Beside({0, 1});
  down = Beside({0, -1});
  left = Beside({-1, 0});
  right = Beside({1, 0});
}

Ref<Colors> Colors::Beside(engine::Vector2 way) const {
  for (const engine::RayHit& hit :
       engine::Collider::Along(Owner().Position().Flat(), way, 1, manager->colorMask.Bits()))
    if (&hit.collider->Owner() != &Owner()) return hit.collider->Owner().Get<Colors>();
  return {};
}

}  // namespace QM::ExtraPuzzle_2
