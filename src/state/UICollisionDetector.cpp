/*
 * Compares each listed picture with the frame on every frame and starts a scaling routine when its
 * overlap begins or ends. The list overlappingImages remembers the last state, so a lasting
 * overlap starts nothing new.
 */
#include "state/UICollisionDetector.h"

#include "engine/Class.h"
#include "engine/Numbers.h"
#include "engine/Object.h"
#include "engine/Time.h"

COMPONENT(ZARN_QOX::UICollisionDetector)

namespace ZARN_QOX {

static bool Overlap(const Object& a, const Object& b) {
  const auto first = a.Corners(), second = b.Corners();  // lower left first, upper right third
  // Strict comparison: edges that merely touch do not overlap, as with x from 0 to 2 and from 2 to
  // 4.
  return first[0].x < second[2].x && second[0].x < first[2].x && first[0].y < second[2].y && second[0].y < first[2].y;
}

void UICollisionDetector::OnFrame() {
  for (const Ref<Object>& image : imagesToCheck) {
    const bool overlaps = Overlap(*image, *thisRectTransform);
    if (overlaps && overlappingImages.AddOnce(image)) Start(ScaleTo(image, targetScaleOnEnter));
    if (!overlaps && overlappingImages.Remove(image)) Start(ScaleTo(image, targetScaleOnExit));
  }
}

engine::Routine UICollisionDetector::ScaleTo(Ref<Object> image, engine::Vector3 target) {
  const engine::Vector3 start = image->LocalScale();
  for (float elapsed = 0; elapsed < 1 / scaleSpeed; elapsed += engine::Time::Delta()) {
    image->SetLocalScale(engine::Blend(start, target, elapsed * scaleSpeed));
    co_await engine::NextFrame();
  }
  // The loop stops before the blend is sure to have reached 1, so the exact target is set here.
  image->SetLocalScale(target);
}

}  // namespace ZARN_QOX
