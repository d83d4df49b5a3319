#pragma once
#include "level/story/OwnSteps.h"

namespace QM_Common {

// The area that takes one loose thing.
class HiddenObjectItemDropArea : public OwnSteps {
 public:
  Ref<QM_Common::HiddenObjectItemDrag> HiddenObjectItemDrag;

  HiddenObjectItemDropArea() { isAside = true; }

  void OnDrop(const engine::PointerEvent& event) override;

  FIELDS(HiddenObjectItemDrag)
};

}  // namespace QM_Common
