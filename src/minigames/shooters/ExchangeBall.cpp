/*
 * Swaps the loaded and the spare ball, only while a shot would be allowed too.
 */
#include "minigames/shooters/ExchangeBall.h"

#include "engine/Class.h"
#include "engine/Pointer.h"
#include "minigames/shooters/BallHolder.h"
#include "minigames/shooters/CannonController.h"
#include "minigames/shooters/Clips.h"

COMPONENT(QM_Common::Shooters::ExchangeBall)

namespace QM_Common::Shooters {

void ExchangeBall::OnPressed(const engine::PointerEvent&) {
  if (!ballHolder->isballSpawned || !ballHolder->cannonController->isPlayable) return;
  PlaySound(audioManager, ExchangeClip);
  // Both are looked up before either moves, as afterwards the first child may be another ball.
  // Each place must hold one.
  Object &loaded = ballHolder->Owner().Child(0), &spare = Owner().Child(0);
  BallHolder::Put(loaded, Owner());
  BallHolder::Put(spare, ballHolder->Owner());
}

}  // namespace QM_Common::Shooters
