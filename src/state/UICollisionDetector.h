#pragma once
#include "engine/Component.h"

namespace ZARN_QOX {

// Lets pictures grow a little while they pass a frame.
class UICollisionDetector : public engine::Component {
 public:
  List<Ref<Object>> imagesToCheck;
  Ref<Object> thisRectTransform;  // the frame
  float scaleSpeed = 5;           // a change takes 1 / scaleSpeed seconds
  engine::Vector3 targetScaleOnEnter{1.05f, 1.05f, 1.05f}, targetScaleOnExit{1, 1, 1};

  void OnFrame() override;

  FIELDS(imagesToCheck, thisRectTransform, scaleSpeed, targetScaleOnEnter, targetScaleOnExit)

 private:
  engine::Routine ScaleTo(Ref<Object> image, engine::Vector3 target);
  List<Ref<Object>> overlappingImages;
};

}  // namespace ZARN_QOX
