/*
 * Moves a stretch leftward until it has passed endPos, then switches it off and asks the manager
 * whether a new stage can begin. What the bird touches is told to the manager as a star or as the
 * end.
 */
#include "minigames/flap-runner/QmFlapIdentity.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "engine/Time.h"
#include "minigames/flap-runner/QmFlapManager.h"

COMPONENT(QM_Common::Earn_Coins_P6::QmFlapIdentity)

namespace QM_Common::Earn_Coins_P6 {

void QmFlapIdentity::CanMove(float speed) {
  StopRoutines();  // of its last way, if that is still going on
  rb = Owner().Get<engine::Body>();
  Start(ObjMoveX(speed));
}

engine::Routine QmFlapIdentity::ObjMoveX(float speed) {
  while (Owner().Position().x > endPos) {
    // This grows by one a second: at speed 0.2 the velocity goes from -9 to -9.2 in the first.
    distance += engine::Time::Delta();
    rb->SetVelocity({-speed * distance, rb->Velocity().y});
    co_await engine::NextFrame();
  }
  Owner().Activate(false);
  QmFlapManager::Instance->CheckPool();
}

void QmFlapIdentity::OnTouched(engine::Collider& own, engine::Collider& other) {
  const auto* bird = other.Owner().GetInParents<QmFlapIdentity>();
  if (!bird || bird->objIdentity != QmFlapEnum::player) return;
  if (own.IsTrigger())
    QmFlapManager::Instance->IncreaseCoinCount(Owner());
  else
    QmFlapManager::Instance->GameOver();
}

}  // namespace QM_Common::Earn_Coins_P6
