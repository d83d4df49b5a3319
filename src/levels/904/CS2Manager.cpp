/*
 * Lets two picked stones exchange places until each lies over a collider that bears its name.
 * ImageSwapper sends presses to Pick, PickTwo tells which half of the pair it was, and the second
 * one starts SwapObjects. CheckWin runs when the exchange is over.
 */
#include "levels/904/CS2Manager.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "level/AudioManager.h"
#include "level/puzzles/SolvingManager.h"
#include "levels/904/ImageSwapper.h"

COMPONENT(QM_Common::QM_Level_904::CS2Manager)

namespace QM_Common::QM_Level_904 {

void CS2Manager::Pick(ImageSwapper& gem) {
  if (!canPlay || MustWait(picked.IsGliding(), [this, &gem] { Pick(gem); })) return;
  const PickTwo::Pick pick = picked.Take(gem.Owner());
  // Only a first pick glows; a pick that counts as Again puts the glow out and makes no sound.
  gem.SetGlow(pick == PickTwo::Pick::First);
  if (pick != PickTwo::Pick::Again) PlaySound(audioManager, 0);
  if (pick == PickTwo::Pick::Second) SwapObjects();
}

void CS2Manager::SwapObjects() {
  PlaySound(audioManager, 1);
  const Ref<Object> pair[] = {picked.First(), picked.Second()};
  for (const Ref<Object>& gem : pair) gem->MoveLast();
  auto& first = *pair[0]->Get<ImageSwapper>();
  first.SetGlow(false);
  // swapSpeed is a rate, so 2 gives a move of 0.5 seconds. The first stone's value counts for
  // both.
  picked.Exchange(*this, 1 / first.swapSpeed, [this] { CheckWin(); });
}

void CS2Manager::CheckWin() {
  for (const Ref<ImageSwapper>& gem : gems) {
    const engine::Collider* marker = engine::Collider::At(gem->Owner().Position().Flat());
    // A stone with no collider under it counts as misplaced.
    if (!marker || marker->Owner().Name() != gem->Owner().Name()) return;
  }
  canPlay = false;
  End(CS2, {"AfterSolving2"});
}

void CS2Manager::Skip() {
  canPlay = false;
  End(CS2, {"AfterSolving2", 0.5f});
}

void CS2Manager::Reset() {
  ForgetPresses();
  picked.Clear();
  for (const Ref<ImageSwapper>& gem : gems) gem->ResetGem();
}

}  // namespace QM_Common::QM_Level_904
