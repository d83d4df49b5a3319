#pragma once
#include "engine/Component.h"
#include "level/Names.h"

namespace QM_Common {

// Glides by itself to the first place that is free.
class MoveToFreePoint : public engine::Component {
 public:
  float moveSpeed = 2;

  void OnFirstFrame() override;
  void OnFrame() override;

  FIELDS(moveSpeed)

 private:
  Ref<PointSlot> targetSlot;
};

}  // namespace QM_Common
