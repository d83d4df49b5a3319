/*
 * Counts the marbles in a bucket and shows each new one by a shake, a sound and a higher filling.
 * Full means that FilledSize equals the manager's TotalSize, so the manager must be set, with a
 * TotalSize above 0, before the first point.
 */
#include "minigames/marble-run/Bucket.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Time.h"
#include "engine/Tween.h"
#include "minigames/marble-run/Manager.h"
#include "minigames/marble-run/QmBallBinManager.h"

COMPONENT(QM_Common::QM_Extra_3::Bucket)

namespace QM_Common::QM_Extra_3 {

void Bucket::addPoint() {
  ++FilledSize;
  doShake();
  PlaySound(manager->mainManager->audioManager, 2);
  scaleFilling();
}

void Bucket::scaleFilling() {
  // With a scaleHight of 2 and 3 of 4 marbles, the height is 1.5.
  const float height = scaleHight * static_cast<float>(FilledSize) / static_cast<float>(manager->TotalSize);
  engine::Tweens::Scale(*filledElement, {1, height, 1}, 0.4f).With(engine::Ease::OutBack);
}

bool Bucket::winCheck() const { return FilledSize == manager->TotalSize; }

void Bucket::resetBucket() {
  FilledSize = 0;
  // A growth that is still running would overwrite the height of 0, so it is ended first.
  engine::Tweens::KillAll(*filledElement);
  filledElement->SetLocalScale({1, 0, 1});
}

// It glides in softly.
engine::Vector3 Bucket::Next(engine::Vector3 from, engine::Vector3 to) const {
  return engine::Blend(from, to, movingSpeed * engine::Time::Delta());
}

}  // namespace QM_Common::QM_Extra_3
