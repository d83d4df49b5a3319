/*
 * Decides what a marble's touch means: the tag Player loses at once, a bucket takes the marble
 * away and then scores or loses by its colour, and anything else is ignored.
 */
#include "minigames/marble-run/Ball.h"

#include "engine/Class.h"
#include "engine/Collider.h"
#include "minigames/marble-run/Bucket.h"
#include "minigames/marble-run/Manager.h"

COMPONENT(QM_Common::QM_Extra_3::Ball)

namespace QM_Common::QM_Extra_3 {

void Ball::OnTouched(engine::Collider&, engine::Collider& other) {
  if (other.Owner().Tag() == "Player") return manager->Lose();
  // Looked for among the parents too, so a collider on a part of the bucket counts.
  Bucket* const bucket = other.Owner().GetInParents<Bucket>();
  if (!bucket) return;
  Owner().Activate(false);
  BlastEffect->SetPosition(Owner().Position());
  BlastEffect->Activate(true);
  if (bucket->colorCode != colorCode) return manager->Lose();
  // The point comes before the check, so that this marble is already counted in it.
  bucket->addPoint();
  manager->winCheck();
}

}  // namespace QM_Common::QM_Extra_3
